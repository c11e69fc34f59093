namespace Game.Data;

/// <summary>How a computer opponent scores against a player of a certain run rate; arrays go by win streak.</summary>
public sealed class PvpModeBotData
{
    public float _PvpModeSlabRangeMin;
    public float _PvpModeSlabRangeMax;

    /// <summary>Added to the player's run rate.</summary>
    public float[] _PvpModeRunRateRangeMin = [];
    public float[] _PvpModeRunRateRangeMax = [];

    /// <summary>The upper bound isn't reached.</summary>
    public int[] _PvpModeWicketsRangeMin = [];
    public int[] _PvpModeWicketsRangeMax = [];
}
