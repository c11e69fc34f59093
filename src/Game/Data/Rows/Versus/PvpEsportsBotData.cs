namespace Game.Data;

/// <summary>How a computer opponent of the e-sports tournaments scores with a team.</summary>
public sealed class PvpEsportsBotData
{
    public int _TeamId;

    /// <summary>Runs an over.</summary>
    public float _RunRateRangeMin;
    public float _RunRateRangeMax;

    /// <summary>The upper bound isn't reached.</summary>
    public int _WicketsRangeMin;
    public int _WicketsRangeMax;
}
