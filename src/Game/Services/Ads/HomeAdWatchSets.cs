namespace Game.Services;

/// <summary>Videos to watch one after another: places in the table of their rewards, from 1, separated by commas.</summary>
public sealed class HomeAdWatchSets
{
    public string adSets = "";

    /// <summary>Seconds after the last video.</summary>
    public long coolDownTimer;
}
