using Game.Match;

namespace Game.Pvp;

/// <summary>League points of a match. Who beats a stronger side wins more, and who loses to one loses more than to a weaker.</summary>
public static class PvpPoints
{
    /// <summary>Beyond that a rating counts no further.</summary>
    private const float LargestRatio = 2;
    private const int Scale = 10;

    /// <summary>What a side wins; after a defeat what it loses.</summary>
    /// <param name="league">1 is the lowest.</param>
    public static int Of(GameResult result, int league, double own, double other)
    {
        var (settings, index) = (StaticGameData.Instance.mPvpModeGlobalData, league - 1);
        var ratio = Math.Min(LargestRatio, (float)(Math.Max(own, other) / Math.Min(own, other)));
        var share = Math.Clamp((float)(other / own), 1 / LargestRatio, 1);
        var bracket = settings._PvpModeTeamRatingBracket[index];
        return result switch
        {
            GameResult.WON => Round((MathF.Pow(Scale, ratio) / bracket + 1) * (settings._PvpModeScoreSpreadWin[index] * share * Scale)),
            GameResult.LOST => Round((Scale / ratio / bracket + 1) * (settings._PvpModeScoreSpreadLoss[index] * share * Scale) - settings._LPReductionFactor[index]),
            _ => 0,
        };
    }

    private static int Round(float points) => (int)Math.Max(0, Math.Round((double)points, MidpointRounding.ToEven));
}
