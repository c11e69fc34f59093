/*
 * Each day he tries up to four matches against rivals, and every finished one is kept with its
 * margin, league and whether the board shows his new points. PlayOne goes back to the lobby and
 * repeats the base class's GoOn until that returns a match. The day closes with an audit, the end
 * of the session and 24 hours passing.
 */
using Game.App.Scenes;
using Game.Backend;
using Game.Launch;
using Game.Match;
using Game.Modes;
using Game.Pvp;
using static Game.Tests.Walk.WatchedGame;

namespace Game.Tests.Walk;

/// <summary>Lives a season against others, some matches a day.</summary>
internal sealed class SeasonGoer(int seed) : DailyVisitor(seed)
{
    private const int MatchesADay = 4;

    public List<Match> Matches { get; } = [];

    protected override IWayIn Way => new StagedPvp(static home => home.OnClickPvp());

    protected override bool IsAtDoor => Top is UiPvpLobbyScreen { IsReady: true };

    private static PvpSeasonFrameworkManager Season => PvpSeasonFrameworkManager.Instance;

    public void Play(int days)
    {
        for (var day = 0; day < days; day++)
        {
            Come();
            for (var match = 0; match < MatchesADay && HasTime; match++)
                PlayOne(day);
            Game.Audit();
            Game.End(isKilled: false);
            Game.PassHours(24);
        }
    }

    protected override void GoThroughDoor() => ((UiPvpLobbyScreen)Top!).OnMatchMaingBtnClicked();

    private void PlayOne(int day)
    {
        ReturnToDoor();
        // Asked at the lobby, before he enters. If the fee isn't covered one hour passes, but the
        // record still says it wasn't affordable, even when he plays afterwards.
        var isAffordable = PvpEntry.Fee.IsCovered;
        if (!isAffordable)
            Game.PassHours(1);
        // When time runs out first, nothing is recorded, so Matches can hold fewer than four a
        // day.
        while (HasTime)
            if (GoOn() is GamePlayVersusMode race)
            {
                // The result is read only after the server's replies are in.
                GWManager.instance.WaitForReplies();
                var result = Season.LastResult!;
                // The gap counts alike for a win and a loss: 120 against 131 gives 11, and so does
                // 131 against 120.
                var margin = Math.Abs(race.mScoreCard.mScore.mRun - race.Race.Rival.Runs);
                Matches.Add(new(day, result.League, result.Result == GameResult.WON, isAffordable, margin, IsOnBoard(result.PointsAfter)));
                return;
            }
    }

    private bool IsOnBoard(long points)
    {
        // Stays null if the callback never runs, which equals no number of points and so becomes a
        // finding too.
        long? shown = null;
        Season.RequestForSeasonLB(Season, (_, rows) => shown = rows.Find(static row => row.local_user).trophy);
        GWManager.instance.WaitForReplies();
        if (shown != points)
            Game.Find($"He has {points} league points, and the board shows {shown}");
        return shown == points;
    }

    /// <param name="League">1 is the lowest.</param>
    /// <param name="Margin">In runs.</param>
    public sealed record Match(int Day, int League, bool IsWon, bool IsAffordable, int Margin, bool IsOnBoard);
}
