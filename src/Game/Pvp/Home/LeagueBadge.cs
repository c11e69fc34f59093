namespace Game.Pvp;

/// <summary>The badges of the leagues.</summary>
public static class LeagueBadge
{
    private const int Drawn = 5;

    /// <param name="league">1 is the lowest.</param>
    public static string Of(int league) => $"icons/leagues/{Math.Clamp(league, 1, Drawn)}";
}
