/*
 * Keeps the list of his last innings in the season's record and works out his run rate from it.
 * Enter appends the innings, drops the oldest beyond the limit and then sets the new rate. It
 * reads runs, balls and streak from the record, so PvpMatchResult.Book writes them first, and
 * saves the record afterwards.
 */
using System.Globalization;
using Game.Match;

namespace Game.Pvp;

/// <summary>How fast the player has batted lately. Others chase that rate, and bots are made to match it.</summary>
internal static class PvpForm
{
    private const int BestRate = 0;

    private static PvpModeGlobalData Settings => StaticGameData.Instance.mPvpModeGlobalData;

    /// <summary>Adds the innings that the record holds to his last ones.</summary>
    public static void Enter(PvpModeGWData record, long points)
    {
        // Runs per over: 30 runs off 12 balls are 2.5 a ball, times BallsInOver. Without a ball
        // played the former rate stands in, which avoids a division by zero.
        var rate = record._CurrentBallPlay > 0 ? Math.Round((double)record._CurrentRun / record._CurrentBallPlay * CurrentOver.BallsInOver, 2) : record._CurrentRunRate;
        record._listGhostData.Add(new()
        {
            score = new() { trophy = points, action = "add" },
            win_streak = record.GetWinStreakModulus(false),
            team_rating = record._CurrentTeamRating,
            run_rate = rate,
            custom_attrib = new()
            {
                teamLineUp = string.Join(',', PvpTeam.LineUp.Select(static id => id.ToString(CultureInfo.InvariantCulture))),
                teamId = record._CurrentUserTeamID,
                run = record._CurrentRun,
                ballplay = record._CurrentBallPlay,
                wicket = record._CurrentWicket,
                battingStrength = record._CurrentTeamBattingStrength,
                ballingStrength = record._CurrentTeamBowlingStrength,
            },
        });
        // The oldest stand first and go first: with 11 innings and a limit of 10 one is dropped,
        // with 4 none. At least one stays, since Max and Average fail on an empty list.
        record._listGhostData.RemoveRange(0, Math.Max(0, record._listGhostData.Count - Math.Max(1, Settings._PvpModeMatchCountForBotScore)));
        var rates = record._listGhostData.ConvertAll(static innings => innings.run_rate);
        record._CurrentRunRate = Math.Round(Math.Max(Settings._PvpDefaultRunRate, Settings._PvpRunRateMode == BestRate ? rates.Max() : rates.Average()), 2);
    }
}
