/*
 * Plays the offline league through its real screens and match scene, with dictated balls instead
 * of batting. ChooseClub leads from home to the fixtures, WalkOut from there to the first ball,
 * Play scores the balls, and ReadResult passes the scoreboard to the screen that follows. Between
 * balls a model player takes the controls to get through whatever the match shows. The tests share
 * one HomePlayer and the league's saved profile, so what one step leaves behind is what the next
 * begins with.
 */
using Framework.Input;
using Framework.Stores;
using Game.App.Scenes;
using Game.App.Screens;
using Game.App.Texts;
using Game.Data;
using Game.Data.Stores;
using Game.Home;
using Game.Match;
using Game.MatchScreens;
using Game.Modes;
using Game.Tests.Modes;
using Game.Tournaments;

namespace Game.Tests.Tournaments;

/// <summary>The offline league, from the choice of a club to its trophy.</summary>
public sealed class LeagueTests : IDisposable
{
    /// <summary>
    /// Not readonly, because one test exchanges it for a player without a server.
    /// </summary>
    private HomePlayer player = new();

    private static OfflineModeProfileData League => OfflineModeProfileData.Instance;

    /// <summary>
    /// Looked up on each use, since every change of scene brings another match object. It is null
    /// outside the match, in spite of the declared type.
    /// </summary>
    private GamePlayOfflineMode Match => player.Find<GamePlayOfflineMode>()!;

    public void Dispose() => player.Dispose();

    [Fact]
    public void A_win_opens_the_next_fixture_and_a_match_left_is_resumed_or_forfeited()
    {
        var fixtures = ChooseClub();
        Assert.Equal((14, 13), (Tiles(fixtures).Length, Tiles(fixtures).Count(tile => tile._LockPanel.IsActive)));
        var targets = new HashSet<string>();
        // Looking repeatedly must not draw a new target.
        for (var look = 0; look < 8; look++)
        {
            player.Find<UIOfflineModeFixture>()!.OnClickContinue();
            targets.Add(player.Await<UIOfflineModeTargetScreen>()._Target.Text);
            player.Press(Key.Escape);
            player.Await<UIOfflineModeFixture>();
        }
        Assert.Single(targets);
        WalkOut();
        Assert.InRange(Match.pCurrMatchData._TargetScore, 12, 15);
        // After the 4 there are 11 runs, one fewer than the lowest target, and the last six makes
        // 17, more than the highest. The chase is therefore won exactly at the end, whichever
        // target was drawn.
        Play("6 W 1 . . W 4 6");
        fixtures = ReadResult<UIOfflineModeFixture>();
        Assert.Equal((1, 12), (fixtures._Pages.Page, Tiles(fixtures).Count(tile => tile._LockPanel.IsActive)));

        WalkOut();
        var target = Match.pCurrMatchData._TargetScore;
        Play("4 W 1");
        // No keeps the match that was left: although the first fixture is on show, the second goes
        // on with its 5 runs, its wicket and its target.
        AskAtFirstFixture().ButtonClick(UiDialog.BTN_NO);
        player.Await<UIOfflineModeTargetScreen>();
        player.Press(Key.Enter);
        AwaitBall();
        Assert.Equal((1, 5, 1, target), (Match.FixtureIndex, Match.mScoreCard.mScore.mRun, Match.mScoreCard.mScore.mWicket, Match.pCurrMatchData._TargetScore));

        // Yes gives that match up and starts the fixture on show from nothing.
        AskAtFirstFixture().ButtonClick(UiDialog.BTN_YES);
        player.Await<UIOfflineModeTargetScreen>();
        player.Press(Key.Enter);
        AwaitBall();
        Assert.Equal((0, 0), (Match.FixtureIndex, Match.mScoreCard.mScore.mRun));
        Play("6 6 6");
        // Winning the first fixture again opens nothing further, as the second has not been won.
        Assert.Equal(1, ReadResult<UIOfflineModeFixture>()._Pages.Page);
    }

    /// <summary>
    /// The target is one more than the opponents made. Five short of it is therefore a loss by 4
    /// runs, and one short is a tie.
    /// </summary>
    [Theory]
    [InlineData(5, "You lost by 4 runs")]
    [InlineData(1, "The match is tied")]
    public void A_chase_that_falls_short_is_measured_by_the_opponents_runs_and_not_by_the_target(int shortOfTarget, string words)
    {
        ChooseClub();
        WalkOut();
        var runs = Match.pCurrMatchData._TargetScore - shortOfTarget;
        // Builds the runs from fours and ones: 10 becomes "4 4 1 1". The dots use up the remaining
        // balls, and Play drops those left over when the match ends.
        Play(string.Join(' ', [.. Enumerable.Repeat("4", runs / 4), .. Enumerable.Repeat("1", runs % 4), .. Enumerable.Repeat(".", 30)]));
        PressOnUntil(() => Match.mCurrGamePlayState == GamePlayState.STATE_GAME_OVER);

        Assert.Equal(words, player.Await<ScoreBoardScreen>()._InfoTxt.Text);
        // Nobody may be listed without having bowled, nor with more than one over.
        Assert.All(Match.mScoreCard.Bowled, static bowler => Assert.InRange(bowler.mBall, 1, CurrentOver.BallsInOver));
    }

    [Fact]
    public void Saved_balls_count_only_in_their_own_fixture()
    {
        ChooseClub();
        LeaveAfter("4 1");

        // Sides and overs stay the same, so only the fixture's number tells the two apart.
        League.InterruptedLeagueMatch = 7;
        MainContoller.pInstance.SwitchScene(SceneNames.Match);
        AwaitBall();

        // The five runs scored before would show here if the saved balls had been taken.
        Assert.Equal((0, 0), (Match.FixtureIndex, Match.mScoreCard.mScore.mRun));
    }

    [Fact]
    public void A_damaged_file_of_balls_is_set_aside_and_the_chase_begins_anew()
    {
        ChooseClub();
        LeaveAfter("4 1");
        // The save is written in the background, so it must be on disk before the test can
        // overwrite it.
        BackgroundWriter.Finish();
        var file = Directory.GetFiles(DataFolder.Root, "KEY_LAST_SAVED_OFFLINE_MATCH_DATA*").Single();
        File.WriteAllBytes(file, [.. File.ReadAllBytes(file).Select(static _ => (byte)0x7F)]);

        player.EnterTo<UIOfflineModeTargetScreen>();
        // No asks for the old match to go on, yet with its balls unreadable the chase starts at 0.
        player.EnterTo<UiDialog>().ButtonClick(UiDialog.BTN_NO);
        AwaitBall();

        Assert.Equal(0, Match.mScoreCard.mScore.mRun);
        // The damaged file is kept under another name, not deleted.
        Assert.Single(Directory.GetFiles(DataFolder.Root, "KEY_LAST_SAVED_OFFLINE_MATCH_DATA*damaged*"));
    }

    [Fact]
    public void A_match_forfeited_in_the_pause_is_lost_and_does_not_wait()
    {
        ChooseClub();
        WalkOut();
        // One run short of the target, so the loss can only come from the forfeit and not from the
        // score.
        var runs = Match.pCurrMatchData._TargetScore - 1;
        Play(string.Join(' ', [.. Enumerable.Repeat("4", runs / 4), .. Enumerable.Repeat("1", runs % 4)]));
        AwaitBall();
        player.World.Tick(60);
        player.Press(Key.Escape);
        player.Await<Game.Hud.PausePopup>()._ForefitButton!.Submit();
        player.World.Tick(40);
        ((UiDialog)UiScreenManager.pInstance!.pCurrentScreen!).ButtonClick(UiDialog.BTN_YES);
        player.World.Tick(2);
        Assert.Equal(GameResult.LOST, Match.pResult);
        Assert.EndsWith("forfeited the match", player.Await<ScoreBoardScreen>()._InfoTxt.Text);
        Assert.Equal(0, ReadResult<UIOfflineModeFixture>()._Pages.Page);
        // WalkOut expects the target screen and then the match, so a question about an unfinished
        // match would stop it here.
        WalkOut();
        Assert.Equal(0, Match.mScoreCard.mScore.mRun);
    }

    [Fact]
    public void A_lost_fixture_file_is_drawn_anew_a_level_is_waited_for_and_the_last_win_brings_the_trophy()
    {
        ChooseClub();
        UiHome.Current!.OnClickHome();
        // With the file gone the fixtures must be drawn again at the next launch, while the
        // progress set below is kept.
        ObjectPrefsManager.Instance.Delete<OfflineModeProfileData.OfflineModeFileData>("FIXTURE_TEAM_ID_FILE");
        League.SetLastUnlockLeagueIndex(12);
        League.SetLastWinLeagueIndex(13);
        UiHome.Current.LaunchOfflineModeGame();
        var last = Tiles(player.Await<UIOfflineModeFixture>())[13];
        // The last tile stays locked by the player's level alone, as the earlier fixtures count as
        // won.
        Assert.Equal((true, "Opens at level 7"), (last._LockPanel.IsActive, last._Requirement.Text));

        UiHome.Current.OnClickHome();
        Launch.Veteran.Make();
        UiHome.Current.LaunchOfflineModeGame();
        Assert.Equal(13, player.Await<UIOfflineModeFixture>()._Pages.Page);
        WalkOut();
        while (Match.pResult == GameResult.IN_PROGRESS)
            Play("6");
        ReadResult<UIOfflineModeCongratulationScreen>();
        player.EnterTo<UIOfflineModeTeamSelection>();
        // The trophy stays, and the league begins again at its first fixture.
        Assert.Equal((true, 0), (League.GetOfflineTrophyStatus(), League.GetLastUnlockLeagueIndex()));
    }

    [Fact]
    public void The_model_player_bats_a_real_chase_to_its_end()
    {
        ChooseClub();
        WalkOut();
        var model = new ModelPlayer { Seed = 2 }.TakeControls();
        // Each round waits until one more ball has been saved than at the last count, so a model
        // that stops batting is noticed at that ball.
        for (var balls = 0; Match.pResult == GameResult.IN_PROGRESS; balls = Match.mScoreCard.mSavedBallList.Count)
            player.Until(() => Match.mScoreCard.mSavedBallList.Count > balls);
        model.Destroy();
        var isWon = Match.pResult == GameResult.WON;
        // Either result will do; the page must only agree with it.
        Assert.Equal(isWon ? 1 : 0, ReadResult<UIOfflineModeFixture>()._Pages.Page);
    }

    [Fact]
    public void It_is_played_without_a_server()
    {
        // The first world is ended before the second is made; Dispose later ends the second one.
        player.Dispose();
        player = new HomePlayer(isOffline: true);
        Assert.True(ProfileManager.Instance.isGameOffline);

        Assert.Equal(I2Utility.GetTermValue("KEY_LEAGUE_NO_NETWORK"), ChooseClub()._Tip.Text);
        WalkOut();
        Play("6 6 6");

        Assert.Equal(1, ReadResult<UIOfflineModeFixture>()._Pages.Page);
    }

    private static LeagueFixture[] Tiles(UIOfflineModeFixture screen) => [.. screen.Object.GetComponentsInChildren<LeagueFixture>()];

    private UIOfflineModeFixture ChooseClub()
    {
        UiHome.Current!.LaunchOfflineModeGame();
        player.Await<UIOfflineModeTeamSelection>().Object.GetComponentsInChildren<LeagueTeamSelection>().First().Press();
        // Pressing a club only asks for confirmation, so the dialog has to be passed before the
        // fixtures appear.
        player.EnterTo<UiDialog>();
        return player.EnterTo<UIOfflineModeFixture>();
    }

    private void WalkOut()
    {
        // The rate is read before Enter leaves the screen, but can be checked only once the match
        // has its data. For example, 13 runs from 12 balls need 6.5 an over.
        var rate = player.EnterTo<UIOfflineModeTargetScreen>()._RequiredRunRate.Text;
        player.Press(Key.Enter);
        AwaitBall();
        Assert.EndsWith(FormattableString.Invariant($" {Match.pCurrMatchData._TargetScore * 6f / Match.pCurrMatchData._BallsToPlay:0.##}"), rate);
    }

    /// <summary>
    /// The pattern is also false while there is no match, so this may be called before the scene
    /// has opened.
    /// </summary>
    private void AwaitBall() => PressOnUntil(() => Match is { mCurrGamePlayState: GamePlayState.STATE_WAIT_FOR_USER_INPUT });

    private void PressOnUntil(Func<bool> isSo)
    {
        // The model only plays until the condition holds and is removed at once, so that it does
        // not bat the ball the test wants to dictate.
        var model = new ModelPlayer { Seed = 1 }.TakeControls();
        player.Until(isSo);
        model.Destroy();
    }

    private void Play(string balls)
    {
        // The result is looked at before each ball, so balls after the decision are ignored.
        foreach (var ball in balls.Split(' ').TakeWhile(_ => Match.pResult == GameResult.IN_PROGRESS))
        {
            AwaitBall();
            var engine = Match.pGameManagerRef.mCoreEngineRef;
            // The outcome is written into the engine and the state set straight to the rules, so
            // no ball has to fly and no replay holds up the next one.
            DictatedMatch.Dictate(engine, ball);
            engine.isReplayOn = false;
            Match.ChangeState(GamePlayState.STATE_APPLY_GAME_RULE);
        }
    }

    private T ReadResult<T>()
        where T : UiScreen
    {
        PressOnUntil(() => Match.mCurrGamePlayState == GamePlayState.STATE_GAME_OVER);
        player.Await<ScoreBoardScreen>();
        player.World.Tick(60);
        return player.EnterTo<T>();
    }

    private void LeaveAfter(string balls)
    {
        WalkOut();
        Play(balls);
        // Waiting for the next ball makes sure that the last one has been scored before the scene
        // is left.
        AwaitBall();
        MainContoller.pInstance.SwitchScene(SceneNames.Home);
        player.Await<UIOfflineModeFixture>();
    }

    private UiDialog AskAtFirstFixture()
    {
        AwaitBall();
        MainContoller.pInstance.SwitchScene(SceneNames.Home);
        // Going to the first page shows a fixture other than the one left open when that is the
        // second, and that brings up the question.
        player.Await<UIOfflineModeFixture>()._Pages.JumpTo(0);
        return player.EnterTo<UiDialog>();
    }
}
