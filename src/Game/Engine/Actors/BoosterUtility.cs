namespace Game.Engine;

/// <summary>The booster of the current ball, as an <c>eBoosterType</c>: the one switched last counts.</summary>
public static class BoosterUtility
{
    private static readonly PerWorld<int> Booster = new();

    public static ref int currentBooster => ref Booster.Value;
}
