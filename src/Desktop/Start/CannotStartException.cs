namespace Desktop.Start;

/// <summary>What keeps the game from starting, as one sentence for whoever started it.</summary>
public sealed class CannotStartException(string message) : Exception(message);
