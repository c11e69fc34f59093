namespace Desktop;

/// <summary>The game can't open its window; the message tells the player why, in one sentence.</summary>
public sealed class WindowUnavailableException(string message) : Exception(message);
