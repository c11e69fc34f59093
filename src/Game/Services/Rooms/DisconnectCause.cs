namespace Game.Services;

/// <summary>Why the line to the rooms is down.</summary>
public enum DisconnectCause
{
    /// <summary>The server isn't reached, or not heard from any more.</summary>
    Timeout,

    /// <summary>The server ended it: a ban, maintenance, or the same player came in from elsewhere.</summary>
    ByServerLogic,
}
