namespace Game.Events;

/// <summary>Seconds for which a booster doubles milestone points, and until the next one can begin.</summary>
public readonly record struct BoosterData(long activatedTime, long cooldownTime);
