/*
 * Plays season fixtures through whole matches and checks what the season keeps of them: wins,
 * losses, challenge points, best figures and the saved state from which a match is resumed. Most
 * tests call Open, which stages a two-over fixture with four challenges, then dictate balls to it
 * as text and read the result through Season, Record and Outcome. Tests that open a match again
 * rely on the shared folder, and dispose the first match before they open the next.
 */
using Framework.Input;
using Framework.Stores;
using Game.App.Screens;
using Game.Career;
using Game.Data;
using Game.Home;
using Game.Launch;
using Game.Match;
using Game.MatchScreens;
using Game.Modes;
using Game.Tests.Tournaments;
using static Game.Match.GamePlayMode;

namespace Game.Tests.Modes;

public sealed class SeasonMatchTests : IDisposable
{
    /// <summary>
    /// Six balls without a run make one over, which is half of the innings that Open sets.
    /// </summary>
    private const string Maiden = ". . . . . .";

    /// <summary>
    /// xUnit builds a new instance for each case, so no two cases share a folder. Matches opened
    /// one after another within a case do, and that lets the later one resume the earlier.
    /// </summary>
    private readonly string folder = Directory.CreateTempSubdirectory().FullName;

    /// <summary>
    /// Looked up afresh at each use, as Record and Outcome are, so a test that reopens a match
    /// doesn't read an object kept from before.
    /// </summary>
    private static SeasonModeData Season => StaticGameData.Instance.GetSeasonModeData()!;

    private static SeasonModeGWData Record => Season.GetSeasonModeGwData();

    private static PlayoffMatchRewardUIData Outcome => OfflineModeProfileData.Instance.GetPendingMatchRewardStatus<PlayoffMatchRewardUIData>(Season.SeasonId)!;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Theory]
    [InlineData(BATTING)]
    [InlineData(BOWLING)]
    [InlineData(BOTH)]
    public void The_model_player_plays_each_kind_of_fixture_and_comes_home(GamePlayMode kind)
    {
        using var match = new ModelMatch(new StagedFixture(kind), seed: 3);

        // No balls are dictated here, so the result hangs on the seed and the model player, and
        // the expected values are derived from it. A MatchIndex of -1 means that the slot holds no
        // match any more.
        var hasWon = match.PlayMatch() == GameResult.WON;
        Assert.Equal((hasWon, hasWon ? 1 : 0, -1), (Outcome.isMatchWon, Record._TotalTourMacthWinCount, match.Match.Slot.MatchIndex));
        match.Player.Destroy();
        match.World.Tick(60);
        Account.Visitor.Press(Key.Enter);
        match.Until(static () => UiHome.Current is { IsReady: true });
    }

    /// <summary>
    /// The target is 12. 4+4+6 makes 14: 10 points for the win and 20 for two fours. 4+4+1+1+1
    /// makes 11 after twelve balls, a tie that pays only for the fours. Two wickets without a run
    /// conceded pay 30 on top of the win. Two sixes conceded reach 12 and lose.
    /// </summary>
    [Theory]
    [InlineData(BATTING, "4 4 6", GameResult.WON, 10 + 20)]
    [InlineData(BATTING, "4 4 1 1 1 . . . . . . .", GameResult.TIE, 20)]
    [InlineData(BOWLING, "W . . . . . W . . . . .", GameResult.WON, 10 + 30)]
    [InlineData(BOWLING, "W 6 6", GameResult.LOST, 0)]
    public void A_result_is_booked_once_with_the_points_of_its_challenges(GamePlayMode kind, string balls, GameResult result, int points)
    {
        using var match = Open(kind);

        match.Enter(balls);
        match.Follow();
        match.Game.World.Tick(60);

        // A tie is booked as a loss: wins is 0, so the lose count must be 1.
        var wins = result == GameResult.WON ? 1 : 0;
        Assert.Equal(result, match.Game.Match.pResult);
        Assert.Equal((wins, 1 - wins), (Record._TotalTourMacthWinCount, OfflineModeProfileData.Instance.GetMatchLoseCount(Season.KeySuffix)));
        Assert.Equal((points, points), (Outcome.milestoneRewardUIData.earnedCPPoints, Season.GetSeasonEarnedMilestonePoints(0)));
        // Runs conceded stay out of the season's total, so a bowling fixture leaves it at 0.
        Assert.Equal(kind == BATTING ? match.Game.Score.mRun : 0, Record._TotalRuns);
        // Saves are written in the background, so the writer must finish first or the folder could
        // be listed too early.
        BackgroundWriter.Finish();
        Assert.Empty(Directory.GetFiles(folder, $"*{Season.SeasonId}*"));
    }

    [Theory]
    [InlineData(BATTING, "4 4 6")]
    [InlineData(BOWLING, "W 6 6")]
    public void The_card_after_the_last_ball_turns_by_itself_to_the_score_board_that_repeats_it(GamePlayMode kind, string balls)
    {
        using var match = Open(kind);
        match.Enter(balls);
        // With the model player gone, the score board has to come without any key from it.
        match.Game.Player.Destroy();

        match.Game.Until(() => match.Game.World.Scenes.FindFirst<UISeasonModeScoreBoard>() is { IsReady: true });
    }

    [Fact]
    public void What_follows_auto_play_meets_no_challenge_but_what_was_met_before_stays()
    {
        using var match = Open(BATTING);
        match.Enter("4 4");
        // The two fours have already earned their 20. The six takes 8 to 14 and wins, but the 10
        // for the win must not be added once auto play is on.
        Season.SaveMatchAutoPlayStatus(true);

        match.Enter("6");

        Assert.Equal((true, 20), (Outcome.isMatchWon, Outcome.milestoneRewardUIData.earnedCPPoints));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_forfeit_is_one_loss_and_is_called_a_forfeit(bool isFromPause)
    {
        using var match = Open(BATTING);
        match.Enter("4 4");
        match.Follow();
        match.Game.Player.Destroy();

        var board = match.Game.World.Scenes.FindFirst<UISeasonModeScoreBoard>(includeInactive: true)!;
        if (isFromPause)
        {
            match.Game.Match.mUIGame!.PauseGame();
            match.Game.World.Tick(30);
            ((UiDialog)UiScreenManager.pInstance!.pCurrentScreen!).ButtonClick((int)Game.Hud.PauseChoice.Forfeit);
        }
        else
        {
            match.Game.Match.mUIGame!.ShowChildScreen(board.pID);
            board.OnForfiet();
        }
        // Both ways lead to the same question, which needs some ticks to become the current screen
        // before it can be answered.
        match.Game.World.Tick(30);
        ((UiDialog)UiScreenManager.pInstance!.pCurrentScreen!).ButtonClick(UiDialog.BTN_YES);
        match.Game.World.Tick(60);

        Assert.Contains("forfeit", board._InfoTxt.Text, StringComparison.OrdinalIgnoreCase);
        Assert.Equal((1, 8, 20, -1), (OfflineModeProfileData.Instance.GetMatchLoseCount(Season.KeySuffix), Record._TotalRuns, Outcome.milestoneRewardUIData.earnedCPPoints, SeasonSlot.Current.MatchIndex));
    }

    [Fact]
    public void A_resumed_match_has_its_ground_its_target_and_what_its_first_innings_did()
    {
        string ground;
        using (var first = Open(BOTH))
        {
            // As the toss falls with this seed.
            Assert.Equal(BATTING, first.Game.Match.pCurrMatchData._currentGamePlayMode);
            ground = first.Game.Match.pCurrMatchData._StadiumSceneName;
            // The first innings is 20 runs in twelve balls, so the target is 21. W and 1 are then
            // two balls of the second innings, the 2 expected in mBall below.
            first.Enter($"4 4 6 6 . . {Maiden} W 1");
            first.Follow();
        }
        // Other seeds would draw another ground if it weren't saved. No ball is entered, so each
        // round finds the match as the last one did.
        for (ulong seed = 1; seed <= 3; seed++)
        {
            using var again = Open(BOTH, isResumed: true, seed);
            var data = again.Game.Match.pCurrMatchData;
            Assert.Equal((ground, 21, Inning.SECOND, 2), (data._StadiumSceneName, data._TargetScore, data._matchInning, again.Game.Score.mBall));
        }
        using var match = Open(BOTH, isResumed: true);

        match.Enter($". . . . {Maiden}");
        match.Follow();

        // 10 for the win, 20 for two fours, 40 for two sixes; one wicket is too few for the 30.
        // The boundaries were hit before the match was left, so their counts must have been saved
        // with it.
        Assert.Equal(10 + 20 + 40, Outcome.milestoneRewardUIData.earnedCPPoints);
        Assert.Equal((20, 2, 2, 1), (Record._TotalRuns, Record._TotalFours, Record._TotalSixes, Record._TotalWickets));
        var best = Record._SeriesCompleteUserData;
        Assert.Equal((20, 1), (best.mBatsmanData.Sum(static row => row.Runs), best.mBowlerData.Sum(static row => row.Wickets)));
    }

    [Fact]
    public void An_innings_that_was_revived_counts_once_for_the_best_of_the_series()
    {
        using var match = Open(BATTING);
        // Seven runs in twelve balls, with a wicket on the last. After the revive the six makes
        // 13. If the innings were also booked at the wicket, the best of the series would show 7 +
        // 13 = 20.
        match.Enter($"{Maiden} 6 1 . . . W");
        match.Game.Match.Revive();

        match.Enter("6");

        Assert.Equal((1, 13), (Record._TotalTourMacthWinCount, Record._SeriesCompleteUserData.mBatsmanData.Sum(static row => row.Runs)));
        Assert.Equal((1, 0), (StaticGameData.Instance.OfPlayer.mLastSeasonModeReviveCount, Season.GetSeasonModeReviveData()._TotaoReviveCount));
    }

    [Fact]
    public void A_match_that_was_left_while_its_last_wicket_waited_for_a_revive_ends_as_it_stood()
    {
        using (var first = Open(BATTING))
            first.Enter($"{Maiden} 1 . . . . W");

        // No ball is entered after this: opening the match must be enough to end it as one loss.
        using var match = Open(BATTING, isResumed: true);

        Assert.Equal((GameResult.LOST, 12, 1), (match.Game.Match.pResult, match.Game.Score.mBall, OfflineModeProfileData.Instance.GetMatchLoseCount(Season.KeySuffix)));
    }

    [Fact]
    public void Who_left_before_his_first_ball_is_asked_for_his_bowler_again()
    {
        Open(BOWLING).Dispose();
        var world = Startup.CreateWorld(seed: 1, folder);
        GameScenes.Open(new StagedFixture(BOWLING) with { IsResumed = true });
        new ModelPlayer { Seed = 1 }.TakeControls();
        using var player = new HomePlayer(world);

        // Play waiting for input also ends the wait, so a skipped bowler selection fails at the
        // assertion below instead of keeping the loop going.
        player.Until(() => player.Find<GamePlaySeasonMode>() is { AwaitedScreen: MatchScreen.BowlerSelection } or { mCurrGamePlayState: GamePlayState.STATE_WAIT_FOR_USER_INPUT });

        Assert.Equal(MatchScreen.BowlerSelection, player.Find<GamePlaySeasonMode>()!.AwaitedScreen);
    }

    [Fact]
    public void A_live_season_forgets_its_first_innings_under_the_key_that_it_was_kept_by()
    {
        using var match = Open(BOTH);
        StaticGameData.Instance.OfPlayer.mCurrSeasonGameMode = GameSeasonMode.TIME_TRAVEL_SEASON;
        SeasonSlot.Current.Target = 40;
        // Shows that the target just set is kept under the key TAG, so the null after Delete means
        // that this entry is gone.
        Assert.True(OfflineModeProfileData.Instance.GetFirstInningComplete(OfflineModeProfileData.ProfileDataFor.eForSeasonMode, "TAG"));

        SeasonSlot.Delete(fixture: 0);

        Assert.Null(SeasonSlot.Current.Target);
    }

    [Theory]
    [InlineData(BATTING, "Target 121 (20 overs)", "Required run rate 6.05")]
    [InlineData(BOWLING, "Defend 120 (20 overs)", "")]
    public void The_last_screen_says_what_is_to_be_done_and_starts_the_match(GamePlayMode kind, string target, string rate)
    {
        using var player = new HomePlayer();
        // Equal limits fix the target at 121. Over 20 overs that is 6.05 an over, and the side
        // that batted first made one run less, 120.
        new StagedFixture(kind) { Change = static fixture => (fixture.MinScore, fixture.MaxScore, fixture.OverCount) = (121, 121, 20) }.Choose();
        UiHome.Current!.ShowChildScreen(UiScreenID.SCREEN_SEASON_MODE_TARGET_SCREEN);
        var screen = player.Await<UISeasonModeTargetScreen>();
        player.Press(Key.Escape);

        Assert.Equal((target, rate, "Tarnwick"), (screen._textTargetScore.Text, screen._textTargetRunRate.Text, screen._Sides[0]._TeamName.Text));
        Assert.Equal($"{screen._Sides[kind == BATTING ? 1 : 0]._TeamName.Text} scored 120 runs in 20 overs", screen._textTargetSummry.Text);
        Assert.IsType<GamePlaySeasonMode>(player.EnterMatch().Game.Match);
    }

    [Fact]
    public void Without_a_connection_the_last_screen_offers_another_try_and_the_way_home()
    {
        using var player = new HomePlayer();
        new StagedFixture(BATTING).Choose();
        UiHome.Current!.ShowChildScreen(UiScreenID.SCREEN_SEASON_MODE_TARGET_SCREEN);
        var screen = player.Await<UISeasonModeTargetScreen>();
        Backend.GWManager.instance.IsUnplugged = true;
        Backend.InternetReachabilityVerifier.Instance.Note(new(503, "", null));

        // BTN_CANCEL is the button that tries again: the connection is still down, so the popup
        // returns. Escape then leads home, and the fixture stays in its slot.
        player.EnterTo<NotCurrencyPopup>().ButtonClick(UiDialog.BTN_CANCEL);
        player.Await<NotCurrencyPopup>();
        player.Press(Key.Escape);
        player.World.Tick(60);

        Assert.Equal((false, false, true), (screen.IsActive, UiScreenManager.pInstance!.GetDialog(), SeasonSlot.Current.MatchIndex >= 0));
    }

    /// <summary>
    /// Counts pair with metrics by position. CHALLENGE_TYPE is put in front, so counts needs a
    /// leading number for it: "0,1,2" with "WIN,SIX" asks for one win and two sixes.
    /// </summary>
    private static PlayoffChallengeData Challenge(string metrics, string counts, ConditionsEnum counted, int points) =>
        new() { Metrics = "CHALLENGE_TYPE," + metrics, Count = counts, ProgressionMatrix = (int)counted, ChallengePoints = points };

    /// <summary>Two overs, and twelve runs win a single innings.</summary>
    private DictatedMatch Open(GamePlayMode kind, bool isResumed = false, ulong seed = 1) => new(new ModelMatch(
        new StagedFixture(kind)
        {
            Change = static fixture => (fixture.OverCount, fixture.MinScore, fixture.MaxScore, fixture.ChallengeDetails) = (2, 12, 12,
            [
                Challenge("WIN", "0,1", ConditionsEnum.WIN, 10),
                Challenge("FOUR", "0,2", ConditionsEnum.FOUR, 20),
                Challenge("WICKETS_TAKEN", "1,2", ConditionsEnum.WICKETS_TAKEN, 30),
                Challenge("WIN,SIX", "0,1,2", ConditionsEnum.SIX, 40),
            ]),
        },
        seed, dataFolder: folder, isResumed: isResumed));
}
