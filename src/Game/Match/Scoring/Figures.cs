namespace Game.Match;

/// <summary>How scorecards write their numbers.</summary>
public static class Figures
{
    /// <summary>A quotient to two decimals. Exact, so that a tie really goes to the even digit.</summary>
    public static float Rounded(int total, int count) => (float)Math.Round((decimal)total / count, 2, MidpointRounding.ToEven);
}
