namespace Game.Services;

/// <summary>How the gateway is tuned.</summary>
public sealed class GWData
{
    /// <summary>Seconds between two questions for the server's time; with 0 it is asked only when the player comes back.</summary>
    public float refreshRate;

    /// <summary>Seconds before something that failed is asked for again.</summary>
    public float _RefreshRateTORETRY = 5;
}
