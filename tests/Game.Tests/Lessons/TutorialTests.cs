/*
 * Takes a new account through the tutorial match to the home screen, and checks the lessons, the
 * reward and what happens when the game is killed or offline. Start opens the game afresh against
 * the same server, so calling it again within a test acts as a restart with the stored progress.
 * Steps are then either played by a model player through PlayUntil or done by hand with Reach,
 * Continue, Skip and Answer. Most tests end by comparing Owned with Unpaid or PaidOnce.
 */
using System.Numerics;
using Framework;
using Framework.Input;
using Framework.Ui;
using Game.App.Content;
using Game.App.Scenes;
using Game.App.Screens;
using Game.Career;
using Game.Data;
using Game.Data.Stores;
using Game.Engine;
using Game.Home;
using Game.Hud;
using Game.Launch;
using Game.Match;
using Game.Modes;
using Game.Tests.Account;
using static Game.Engine.BallPathController;
using static Game.Engine.FTUEType;
using static Game.Match.GamePlayEventBroadcasting;
using static Game.Tests.Account.Visitor;
using static Game.Tests.Lessons.Pupil;

namespace Game.Tests.Lessons;

/// <summary>A new player's first match, from the start of the game to the home screen.</summary>
public sealed class TutorialTests : IDisposable
{
    /// <summary>
    /// What the account holds before and after the reward, which is thus 10 gems, 25 XP and 100 RP.
    /// A second payment would show as a third set of numbers.
    /// </summary>
    private static readonly (int Gems, int Xp, int Rp) Unpaid = (20, 0, 0);
    private static readonly (int Gems, int Xp, int Rp) PaidOnce = (30, 25, 100);
    /// <summary>
    /// Where the swipes begin.
    /// </summary>
    private static readonly Vector2 OnTheGrass = new(900, 500);

    /// <summary>
    /// One server for each test, kept across every Start, so the account outlives a killed game.
    /// </summary>
    private readonly OwnServer server = new();

    private static ProfileManager Player => ProfileManager.Instance;

    private static (int Gems, int Xp, int Rp) Owned => (Player.GetCurrPremiumCurrencyCnt(), Player.GetCurrUserXP(), Player.GetCurrUserRP());

    /// <summary>
    /// Gives null while the tutorial HUD isn't up, so it can be used only once that HUD has been
    /// reached.
    /// </summary>
    private static UiIngameFTUE Hud => Find<UiIngameFTUE>()!;

    /// <summary>
    /// Null when no lesson is waiting for input, as on the home screen.
    /// </summary>
    private static FTUEType? Step => Find<UIFTUEWaitForInput>()?.mCurrentFTUEStatus;

    private static CoreEngineInterfaceScript Engine => Hud._RefGameManager!.mCoreEngineRef;

    public void Dispose() => server.Dispose();

    /// <summary>
    /// The two rows draw at different quality. Neither may change the timing of a ball.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(4)]
    public void With_the_keys_alone_every_ball_is_timed_perfectly_and_reaches_the_rope(int quality)
    {
        Start();
        var boundaries = new List<TimingStatus>();
        // The timing is noted when the four or six is reported, because the next ball will
        // overwrite it.
        RegisterGamePlayEventCallback(happened =>
        {
            if (happened is Event.RUN_FOUR or Event.RUN_SIX)
                boundaries.Add(Hud._RefBallPathController!.mCurrentTimingStatus);
        });
        Await<UIFTUEWaitForInput>();
        World.Current.Drawn.Quality = quality;
        PlayUntil(static () => Find<UiHome>() != null);

        // Three taught balls, each a boundary with perfect timing. One ball that stays in the
        // field makes the list too short.
        Assert.Equal(Enumerable.Repeat(TimingStatus.ePerfact, 3), boundaries);
        Assert.Equal((PaidOnce, GameMode.NONE, (int)UserInputControlType.Swipe2), (Owned, Player.mCurrGameMode, Player.GetInputType()));
        // The whole way to the home screen may take at most 75 seconds on the screen clock.
        Assert.InRange(Clocks.Screen.Now, 0, 75);
    }

    [Fact]
    public void With_the_mouse_alone_each_ball_waits_for_what_is_taught_and_takes_nothing_else()
    {
        Start();
        Continue(eWelcomeInfoLegendaryFTUE);
        Reach(eMoveBatsmanInfo);
        Press(Key.Escape);
        // Five seconds pass after Escape. Neither the key nor the wait may start the ball or open
        // a dialog, since a step to the right is what is taught.
        World.Current.Tick(5 * World.TicksPerSecond);
        Assert.Equal((CoreEngineInterfaceScript.CEI_GAMESTATE.WAITFORSTARTBOWLING, null), (Engine.currGameState, Find<UiDialog>()));
        Drag(Hud._Batting._Steps._StepRight.ScreenPosition, by: default);

        Until(static () => Hud._RefBallPathController!.mIsActualBallStart);
        // This swipe comes as soon as the ball starts, before the lesson asks for one. It has to
        // be ignored, or the step awaited next would not come.
        Drag(OnTheGrass, new Vector2(-150, -150));
        Reach(eSpineBallSwipeShotInfo);
        Drag(OnTheGrass, new Vector2(150, -150));
        // The game holds still with the ball's Z above that of the pitching point, which means
        // that it has not bounced yet. The swipe to the right has not set it going again.
        Assert.True(Engine.isPaused && Engine.GetBallPos().Position.Z > Hud.Path.mActualPointerPos.Z, "The moment to play is before the ball pitches.");
        Assert.Contains("Down and to the left", Find<SwipeHint>()!._FtueSwipeDirText.Text, StringComparison.Ordinal);
        // Left and down but not at an exact diagonal, and still accepted.
        Drag(OnTheGrass, new Vector2(-150, -50));
        Until(static () => Engine.batHitBall);

        Continue(eJoystickControlInfo);
        Reach(eJoystickControlButtonPress);
        var shots = Hud._Batting._Shots;
        // Neither the wrong button nor the key 1 may play the shot. The game stays paused until
        // the taught button is clicked.
        Drag(shots._StickShots[2].ScreenPosition, by: default);
        Press(Key.Digit1);
        Assert.True(Engine.isPaused);
        Click(shots._StickShots[1]);

        Continue(eProJoystickControlInfo);
        Click(shots._Swipe2ButtonLoft);
        Click(shots._Feet[1]);
        var choice = Await<UiDialog>();
        // Escape is tried only after the focus is visible on the default button, so the dialog is
        // ready for keys by then.
        Until(static () => World.Current.Ui is { IsFocusShown: true, Focused: Framework.Ui.Button { IsDefault: true } });
        Press(Key.Escape);
        Assert.True(Reads("Escape can't answer this"));
        Click(choice.Object.GetComponentsInChildren<Button>().First(static button => button.Object.Name == "yes"));
        Continue(eTutorialEndLegendaryMode);
        Continue(eResultScreenInfo);
        Await<UiHome>();
        // Saying yes keeps the joystick, where the run with keys alone ends with Swipe2. The
        // reward is the same.
        Assert.Equal((PaidOnce, (int)UserInputControlType.Joystick), (Owned, Player.GetInputType()));
    }

    [Fact]
    public void A_ball_whose_timing_is_too_late_is_still_held_before_the_bat()
    {
        Start();
        // Changed after Start and before the first ball is bowled. Reaching the joystick lesson
        // proves that the ball could still be played.
        StaticGameData.Instance._FTUEParam._List_FTUE_Delivery[0]._ForceShotParam._Timing = 5;
        PlayUntil(static () => Step == eJoystickControlInfo);
    }

    [Fact]
    public void Killed_at_any_step_it_goes_on_with_the_ball_that_was_not_played_and_pays_once()
    {
        (Func<bool> KilledAt, FTUEType? GoesOnWith)[] lives =
        [
            (static () => Step == eSpineBallSwipeShotInfo, eWelcomeInfoLegendaryFTUE),
            (static () => Step == eJoystickControlButtonPress, eJoystickControlInfo),
            (static () => Step == eProJoystickControlButtonPress, eProJoystickControlInfo),
            (static () => Player.IsLegendaryFtueCompleted(), null),
        ];
        // Each entry says when the game is killed and which step the next start must show. Killed
        // during a ball, it begins again with the introduction to that ball; killed after the
        // last, it goes home, where the step is null.
        Start();
        foreach (var (killedAt, goesOnWith) in lives)
        {
            PlayUntil(killedAt);
            Start();
            Until(static () => Find<FTUEPopUp>() != null || Find<UiHome>() != null);
            // The reward is there only after the last life, and once only, although the game was
            // started five times.
            Assert.Equal((goesOnWith, goesOnWith == null ? PaidOnce : Unpaid), (Step, Owned));
        }
    }

    [Fact]
    public void An_account_that_has_had_the_reward_is_told_so()
    {
        Start();
        Skip();
        // While the reward is still flying, the top bar has to show the old amounts and not run
        // ahead of it.
        Until(static () => RewardFlight.IsPlaying);
        World.Current.Tick(3);
        var bar = UiTopBar.Current!;
        Assert.Equal(($"{Unpaid.Gems}", $"{Unpaid.Xp}"), (bar.ViewOf(SetRewardType.PREMIUMCURRENCY)!._Count.Text, bar._Level._TextLevelXp.Text));
        // The device forgets the tutorial but the account on the server does not. The second run
        // through has to be told so and pay nothing more.
        PlayerPrefsPlus.DeleteKey("KEY_LEGENDARY_FTUE_COMPLETE_NEW_V3");
        Start();
        Skip();
        Answer("already");
        Await<UiHome>();
        Assert.Equal(PaidOnce, Owned);
    }

    [Fact]
    public void Offline_the_reward_waits_for_the_next_start_with_a_server()
    {
        // The server is stopped before the game starts, so the whole tutorial runs without it.
        server.Stop();
        Start();
        Skip();
        Answer("offline");
        Await<UiHome>();
        server.Start();
        // This start goes home without another Skip: the tutorial counts as done and only the
        // reward was outstanding.
        Start();
        Await<UiHome>();
        Assert.Equal(PaidOnce, Owned);
    }

    [Fact]
    public void With_a_connection_but_no_account_another_try_starts_the_game_anew_and_pays()
    {
        Start();
        Await<UIFTUEWaitForInput>();
        // Set once the game is up, so the server can be reached while the game believes itself
        // offline. Enter on the notice then starts again and the reward is paid.
        Player.isGameOffline = true;
        Skip();
        Answer("Try again");
        Await<UiHome>();
        Assert.Equal(PaidOnce, Owned);
    }

    [Fact]
    public void The_first_match_of_the_story_begins_with_the_moment_to_play_and_no_lesson_in_presets()
    {
        Start();
        PlayUntil(static () => Find<UiHome>() != null);
        // The data for the mode is fetched and the match chosen before the scene is switched, as
        // the match scene is opened on what the profile holds.
        StaticGameData.Instance.FetchBeforeAnyModeClickRelatedData();
        StaticGameData.Instance.FetchLegendaryRelatedData();
        Player.mCurrGameMode = GameMode.LEGEND;
        Player.mCurrPlayingMatchData = Player.CurrentPlace.Match;
        MainContoller.pInstance.SwitchScene(SceneNames.Match);
        PlayUntil(static () => Find<UILegendaryModeHUD>()?._RefGamePlayAdapter!.mScoreCard.mSavedBallList.Count > 0);
        // One ball has been played and the batting lesson is still not marked as done. The hint
        // about timing appears in its place.
        Assert.Equal(0, Player.IsNewBattingFtueCompleted());
        Assert.Contains("just before the ball pitches", Find<UILegendaryModeHUD>()!._Batting._Hints._HintText.Text, StringComparison.Ordinal);
    }

    [Fact]
    public void A_hand_leads_into_the_story_and_nothing_greets_him_there()
    {
        Start();
        Skip();
        Await<UICommentaryOncePopUp>();
        Press(Key.Enter);
        Await<Spotlight>();
        Assert.Null(Find<UiDialog>());
        Press(Key.Enter);
        Await<UiLegendaryTimeline>();

        // Acts as a return from a match, which has to lead back to the story's timeline. Five
        // quiet seconds follow, and the daily reward may show up only after he goes home himself.
        Player.SetMatchFinishedFlag();
        MainContoller.pInstance.SwitchScene(SceneNames.Home);
        Await<UiLegendaryTimeline>();
        World.Current.Tick(5 * World.TicksPerSecond);
        Assert.False(Spotlight.IsShown || Find<UiDialog>() != null);
        UiHome.Current!.OnClickHome();
        Await<UiDailyReward>();
    }

    [Fact]
    public void The_level_that_opens_the_career_says_so_and_a_hand_waits_at_its_tile()
    {
        Start();
        Skip();
        Await<UICommentaryOncePopUp>();
        Press(Key.Enter);
        Await<Spotlight>();
        // The experience is added while the hand is still waiting, so the new level is announced
        // on the way into the story.
        Player.AddXp(200);
        Press(Key.Enter);
        var levelUp = Await<LevelUpPopup>();
        Assert.True(levelUp._Career.IsActive);
        Click(levelUp._Continue);
        // The timeline must have come to rest before the test goes home to look for the hand at
        // the career tile.
        Until(static () => Find<UiLegendaryTimeline>()!.IsAtRest);

        UiHome.Current!.OnClickHome();
        Click(Await<Spotlight>()._Continue);
        Await<Spotlight>();
        Press(Key.Enter);
        Await<UiSeasonMainScreen>();
    }

    [Fact]
    public void A_profile_that_never_comes_is_given_up()
    {
        Start();
        Await<UIFTUEWaitForInput>();
        // The profile is marked as not loaded and nothing in the test marks it again. The game has
        // to stop waiting, say that it is offline and go home unpaid.
        Player.mIsFullUserProfileInitialized = false;
        Skip();
        Answer("offline");
        Await<UiHome>();
        Assert.Equal(Unpaid, Owned);
    }

    /// <summary>
    /// The step alone is not enough, since a fade or the loading scene may still be in the way. One
    /// more second then lets the screen settle before any input.
    /// </summary>
    private static void Reach(FTUEType step)
    {
        Until(() => Step == step && !MainContoller.pInstance.IsFading && World.Current.Scenes.Find(SceneNames.Loading) == null);
        World.Current.Tick(World.TicksPerSecond);
    }

    private static void Continue(FTUEType step)
    {
        Reach(step);
        Click(Await<FTUEPopUp>()._ContinueButton);
    }

    /// <summary>
    /// Leaves the tutorial from its first text and goes on past the result screen, where the matter
    /// of the reward begins.
    /// </summary>
    private static void Skip()
    {
        Reach(eWelcomeInfoLegendaryFTUE);
        Click(Await<FTUEPopUp>()._SkipButton);
        Continue(eResultScreenInfo);
    }

    /// <summary>
    /// The notice is matched with upper and lower case as written, then Enter gives the default
    /// answer.
    /// </summary>
    private static void Answer(string notice)
    {
        Assert.Contains(notice, Await<UiDialog>()._TextBody!.Text, StringComparison.Ordinal);
        Press(Key.Enter);
    }

    /// <summary>
    /// The model player is removed once the condition holds, so that it doesn't mix its input with
    /// that of the test.
    /// </summary>
    private static void PlayUntil(Func<bool> isSo)
    {
        var model = new ModelPlayer().TakeControls();
        Until(isSo);
        model.Object.Destroy();
    }

    /// <summary>The game before it is killed, with what its last tick stored.</summary>
    private void Start()
    {
        // Flushed first, so the new world finds what the old one had stored. The world then has to
        // exist before the start scene can be opened in it.
        Preferences.Store.Flush();
        server.CreateWorld();
        GameScenes.Open("start");
    }
}
