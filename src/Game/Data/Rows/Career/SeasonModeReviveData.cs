namespace Game.Data;

/// <summary>The revives of the season match that is being played. A new record is one without any.</summary>
public sealed class SeasonModeReviveData
{
    public int _TotaoReviveCount;

    /// <summary>Who was revived, and beside it how often.</summary>
    public List<int> _SingleCricketerId = [];
    public List<int> _SingleCricketerReviveCount = [];
}
