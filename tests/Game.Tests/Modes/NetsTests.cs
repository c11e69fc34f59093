/*
 * Plays balls and whole overs in the practice scene through NetsPlayer and checks what the player
 * would notice: verdicts, pauses, the camera, remembered choices and when the next ball may be
 * called for. A test usually takes guard, calls for a ball, awaits a phase and then reads the
 * engine, the score card or the screen. Events broadcast by the match gather in one list, which
 * BatAnOver counts and some tests clear to look only at what follows. PressInPause is the shared
 * way through the pause menu.
 */
using System.Numerics;
using Framework;
using Framework.Animation;
using Framework.Input;
using Framework.Ui;
using Game.App.Lifetime;
using Game.App.Screens;
using Game.Data.Stores;
using Game.Home;
using Game.Match;
using Game.MatchScreens;
using Game.Presentation.Cameras;
using Game.Tests.Account;
using static Game.Engine.CoreEngineInterfaceScript;
using static Game.Match.GamePlayEventBroadcasting;

namespace Game.Tests.Modes;

/// <summary>The nets as a player meets them.</summary>
public sealed class NetsTests : IDisposable
{
    /// <summary>
    /// BatAnOver expects six of each in an over, so one told twice or left out fails.
    /// </summary>
    private static readonly Event[] OnceABall = [Event.BOWLER_READYTO_BOWL, Event.BOWLER_RUNNING, Event.BOWLER_RELEASE_BALL];

    /// <summary>
    /// The test framework makes a new instance for each test case, so neither the world nor the
    /// list of events is shared between them.
    /// </summary>
    private readonly NetsPlayer player = new();
    private readonly List<Event> news = [];

    public NetsTests() => RegisterGamePlayEventCallback(news.Add);

    public void Dispose()
    {
        // This delegate is a new object, but it equals the registered one because both have the
        // same target and method. Registration goes through a static method, so it is undone here
        // rather than left to outlast the test.
        UnRegisterGamePlayEventCallback(news.Add);
        player.Dispose();
    }

    [Fact]
    public void An_over_in_the_nets_ends_with_a_verdict_and_can_be_batted_again()
    {
        player.TakeGuard();
        for (var over = 0; over < 3; over++)
        {
            BatAnOver();
            // The cast gives null while another screen is current, so the waiting goes on until
            // the verdict itself is up.
            var verdict = player.Until(() => UiScreenManager.pInstance!.GetDialog() ? UiScreenManager.pInstance.pCurrentScreen as PracticeVerdict : null);
            Assert.Equal("WELL DONE", verdict._TextBody!.Text);
            player.World.Tick(30);
            player.Press(Key.Enter);
            player.World.Tick(60);
            Assert.False(verdict.IsAlive);
        }
    }

    [Fact]
    public void The_next_ball_comes_when_the_player_wants_it_and_else_when_this_one_has_been_seen()
    {
        player.TakeGuard();
        player.CallForBall();
        player.Hit(new Vector2(-200, 0));
        player.Await(CEI_GAMESTATE.INFIELDING);
        player.World.Tick(World.TicksPerSecond / 2);
        // Half a second into the fielding the key must change nothing; a second later the same key
        // brings the next run-up.
        player.Press(Key.Space);
        Assert.Equal(CEI_GAMESTATE.INFIELDING, player.Engine.currGameState);

        player.World.Tick(World.TicksPerSecond);
        player.CallForBall();
        // The first ball is on the card although the call cut its aftermath short, and the second
        // isn't there yet.
        Assert.Single(player.Match.pScoreCardData.mSavedBallList);

        player.Await(CEI_GAMESTATE.BALLRELEASE);
        // No key is pressed here: an unplayed ball has to lead back to waiting by itself within
        // this time, and count as missed.
        player.World.Tick(3 * World.TicksPerSecond + 35);
        Assert.Equal(GamePlayState.STATE_WAIT_FOR_USER_INPUT, player.Match.mCurrGamePlayState);
        Assert.True(player.Match.pScoreCardData.mSavedBallList[^1]._IsMissed);
    }

    [Fact]
    public void A_left_hander_is_seen_at_once_stands_on_the_other_side_and_is_remembered()
    {
        // The default batsman stands at negative X. Choosing the left-hander must move him to
        // positive X before any ball is bowled.
        Assert.True(player.StrikerX < 0);
        player.TakeGuard("LHB", "OFFSPIN");
        Assert.True(player.StrikerX > 0);
        // 0 and 5 are the values stored for the choices LHB and OFFSPIN.
        Assert.Equal((0, 5), (PlayerPrefsPlus.GetInt("KEY_SELECTED_BATTING_HAND"), PlayerPrefsPlus.GetInt("KEY_SELECTED_BOWLING_TYPE")));
        player.CallForBall();
        Assert.True(player.Engine.isBatsmanLefty);
        Assert.Equal(CEI_BOWLER_TYPE_ID.OFF_SPINNER_1, player.Engine.bowlerIdType);
    }

    [Fact]
    public void A_ball_leaves_the_hand_and_waits_in_the_air_while_the_player_looks_at_another_window()
    {
        player.TakeGuard();
        player.CallForBall();
        player.Await(CEI_GAMESTATE.BALLRELEASE);
        Assert.InRange(Vector3.Distance(player.Engine.GetBallPos().Position, player.Engine.mCoreBowlingScript.getHandPos()), 0, 0.4f);
        player.World.Tick(10);
        InterruptHandler.Instance.IsPaused = true;
        var ball = player.Engine.GetBallPos().Position;
        // Coming back to the window doesn't set the ball going again: it must hang at the same
        // place for ten seconds, until Escape is pressed.
        InterruptHandler.Instance.IsPaused = false;
        player.World.Tick(10 * World.TicksPerSecond);
        Assert.Equal(ball, player.Engine.GetBallPos().Position);

        player.Press(Key.Escape);
        player.World.Tick(5);
        // Five ticks after going on, the ball has moved at least 1 unit but no more than 6, so it
        // neither stays stuck nor jumps ahead by the time spent waiting.
        Assert.InRange(Vector3.Distance(ball, player.Engine.GetBallPos().Position), 1, 6);
    }

    /// <summary>
    /// Both "again" and "choose" drop the ball in the air, so the card is empty afterwards, while
    /// "resume" lets it finish and count as one.
    /// </summary>
    [Theory]
    [InlineData("again", 0)]
    [InlineData("choose", 0)]
    [InlineData("resume", 1)]
    public void The_pause_menu_leads_out_of_a_ball_in_the_air(string button, int ballsThen)
    {
        player.TakeGuard();
        player.CallForBall();
        player.Await(CEI_GAMESTATE.BALLRELEASE);
        PressInPause(button);
        player.World.Tick(30);
        Assert.Equal(button == "choose", player.SetUp.IsActive);
        // Only "choose" leads back to the set-up, which has to be left again before a ball can be
        // awaited.
        if (player.SetUp.IsActive)
            player.TakeGuard("LHB");
        player.Await(GamePlayState.STATE_WAIT_FOR_USER_INPUT);
        Assert.Equal(ballsThen, player.Match.pScoreCardData.mSavedBallList.Count);
        player.CallForBall();
    }

    [Fact]
    public void The_bowler_rues_only_the_ball_that_nobody_hit()
    {
        player.TakeGuard();
        // One regret in four missed balls is enough, since he needn't show it after each. ToArray
        // has all four bowled before the search, which could otherwise stop at the first.
        Assert.Contains(true, Enumerable.Range(0, 4).Select(_ => IsRued(hit: false)).ToArray());
        Assert.False(IsRued(hit: true));

        bool IsRued(bool hit)
        {
            player.CallForBall();
            if (hit)
                player.Hit(new Vector2(-200, 0));
            player.Await(CEI_GAMESTATE.WAITFORSTARTBOWLING);
            // The animation is read as soon as the ball is over, before waiting for the next
            // prompt, by which time it may have ended.
            var isRued = player.Engine.mCoreBowlingScript.bowlerObj!.GetComponent<Animator>()!.IsIn("regret");
            player.Await(GamePlayState.STATE_WAIT_FOR_USER_INPUT);
            return isRued;
        }
    }

    [Fact]
    public void The_click_that_ends_a_pause_is_no_shot()
    {
        player.TakeGuard();
        player.CallForBall();
        player.Await(CEI_GAMESTATE.BALLRELEASE);
        player.World.Tick(20);
        player.Press(Key.Escape);
        player.World.Tick(30);
        // The left button both presses "resume" and swings the bat. If the click reached the
        // batsman too, the ball might be hit, so it must end up as missed.
        player.World.Input.MovePointer(PauseButton("resume").ScreenPosition);
        player.Press(Key.MouseLeft);
        player.Await(GamePlayState.STATE_WAIT_FOR_USER_INPUT);
        Assert.True(player.Match.pScoreCardData.mSavedBallList[^1]._IsMissed);
    }

    /// <summary>
    /// The pause comes 2 or 40 ticks after the call, to catch it at different stages. Five seconds
    /// into the new over the match must still be waiting, and a fresh call must work.
    /// </summary>
    [Theory]
    [InlineData(2)]
    [InlineData(40)]
    public void A_ball_that_was_called_for_is_not_bowled_in_the_next_over(int ticksBefore)
    {
        player.TakeGuard();
        player.World.Tick(60);
        player.Press(Key.Space);
        player.World.Tick(ticksBefore);
        PressInPause("again");
        player.World.Tick(5 * World.TicksPerSecond);
        Assert.Equal(GamePlayState.STATE_WAIT_FOR_USER_INPUT, player.Match.mCurrGamePlayState);
        player.CallForBall();
    }

    [Theory]
    [InlineData(CEI_GAMESTATE.BOWLERRUN, "choose")]
    [InlineData(CEI_GAMESTATE.BOWLERRUN, "again")]
    [InlineData(CEI_GAMESTATE.BALLRELEASE, "choose")]
    public void Nothing_of_a_ball_that_was_broken_off_goes_on(CEI_GAMESTATE phase, string button)
    {
        player.TakeGuard();
        player.CallForBall();
        // One ball is bowled to its end first, so the one broken off is the second and leftovers
        // of the first would show as well.
        player.Await(GamePlayState.STATE_WAIT_FOR_USER_INPUT);
        player.CallForBall();
        player.Await(phase);
        player.World.Tick(20);
        // When the phase is BALLRELEASE, the release has already been told by now. Clearing the
        // list makes the check below concern only what comes after the menu.
        news.Clear();
        PressInPause(button);
        player.World.Tick(World.TicksPerSecond);
        Assert.DoesNotContain(Event.BOWLER_RELEASE_BALL, news);
        Assert.Equal(CEI_GAMESTATE.WAITFORSTARTBOWLING, player.Engine.currGameState);
        Assert.Equal(player.Match.pCurrGamePlayState, player.Match.mCurrGamePlayState);
        Assert.False(player.Hud._TimingMeter._BattingTimingMeterObj.IsActive);
        Assert.False(player.Engine.ballPhysicsScriptRef.mBallPathController.GetMarkerActiveState());
    }

    [Fact]
    public void The_pause_menu_leads_home()
    {
        player.TakeGuard();
        PressInPause("home");
        player.Until(() => player.World.Scenes.FindFirst<UiHome>());
        // Going home from the pause menu must also let the match clock run again.
        Assert.False(Clocks.Match.IsPaused);
    }

    [Fact]
    public void The_match_waits_while_the_settings_are_open()
    {
        player.TakeGuard();
        player.CallForBall();
        player.Hud._PauseButtons.OnSetting();
        // Ten seconds pass with the settings open, yet the bowler must still be in his run-up;
        // closing them with Escape lets him release the ball.
        player.World.Tick(10 * World.TicksPerSecond);
        Assert.Equal(CEI_GAMESTATE.BOWLERRUN, player.Engine.currGameState);
        player.Press(Key.Escape);
        player.Await(CEI_GAMESTATE.BALLRELEASE);
    }

    [Theory]
    [InlineData(Key.Digit2, -200, 0)]
    [InlineData(Key.Digit2, 0, -200)]
    [InlineData(Key.Digit3, 30, -200)]
    public void The_ball_is_still_in_the_picture_when_the_next_may_be_called_for(Key shot, float x, float y)
    {
        player.TakeGuard();
        player.CallForBall();
        player.Press(shot);
        player.Hit(new Vector2(x, y));
        player.Await(CEI_GAMESTATE.INFIELDING);
        player.World.Tick(World.TicksPerSecond + 10);
        var seen = CMainCamera.Cam!.WorldToViewport(player.Engine.GetBallPos().Position);
        // Both coordinates must lie between 0 and 1 to be in the picture. Z must be positive too,
        // because a point behind the camera can also project into that range.
        Assert.True(seen is { X: > 0 and < 1, Y: > 0 and < 1, Z: > 0 }, $"It is at {seen}");
    }

    [Theory]
    [InlineData("FAST")]
    [InlineData("MEDIUM")]
    [InlineData("LEGSPIN")]
    [InlineData("OFFSPIN")]
    public void The_ball_is_seen_all_the_way_to_a_batsman_who_is_large_by_then(string bowler)
    {
        player.TakeGuard(bowler);
        var camera = CMainCamera.Cam!;
        for (var ball = 0; ball < 6; ball++)
        {
            player.Await(GamePlayState.STATE_WAIT_FOR_USER_INPUT);
            player.CallForBall();
            player.Await(CEI_GAMESTATE.BALLRELEASE);
            // Checks the ball at each tick from the release until its Z has fallen to -10 or
            // below, so losing it for a single tick fails.
            for (; player.Engine.GetBallPos().Position is { Z: > -10 } place; player.World.Tick())
                Assert.True(camera.WorldToViewport(place) is { X: > 0 and < 1, Y: > 0 and < 1 }, $"It is lost at {place}");
            // Projects a height of 2.4 units at Z -12, about where the batsman is, and asks that
            // it fill 30 to 50 percent of the picture's height: from 0.2 to 0.6, for example,
            // would be 0.4 and pass.
            Assert.InRange(camera.WorldToViewport(new Vector3(0, 2.4f, -12)).Y - camera.WorldToViewport(new Vector3(0, 0, -12)).Y, 0.3f, 0.5f);
        }
    }

    [Theory]
    [InlineData(0, "WORK ON YOUR SHOT TIMING")]
    [InlineData(3, "YOU CAN PLAY BETTER")]
    public void The_verdict_counts_the_hits_and_the_back_key_does_not_get_past_it(int hits, string advice)
    {
        player.TakeGuard();
        for (var ball = 0; ball < 6; ball++)
        {
            player.Await(GamePlayState.STATE_WAIT_FOR_USER_INPUT);
            player.CallForBall();
            // The first balls are hit and the rest let go: with 3, balls 0 to 2 are swung at and 3
            // to 5 are not.
            if (ball < hits)
                player.Hit(new Vector2(-200, -200));
        }
        var verdict = player.Until(() => UiScreenManager.pInstance!.pCurrentScreen as PracticeVerdict);
        player.World.Tick(30);
        player.Press(Key.Escape);
        player.World.Tick(60);
        Assert.True(verdict.IsAlive && Visitor.Reads("Escape can't answer this"));
        Assert.Equal(advice, verdict._TextAdvice.Text);
    }

    private void PressInPause(string button)
    {
        player.Press(Key.Escape);
        // The menu gets thirty ticks before the button is looked up and its position read. Callers
        // that count time must add these ticks to their own.
        player.World.Tick(30);
        player.World.Input.MovePointer(PauseButton(button).ScreenPosition);
        player.Press(Key.MouseLeft);
    }

    /// <summary>
    /// Single throws unless exactly one button on the current screen has the name, so the menu must
    /// already be showing.
    /// </summary>
    private static Button PauseButton(string name) =>
        UiScreenManager.pInstance!.pCurrentScreen!.Object.GetComponentsInChildren<Button>().Single(button => button.Object.Name == name);

    private void BatAnOver()
    {
        for (var ball = 0; ball < 6; ball++)
        {
            player.Await(GamePlayState.STATE_WAIT_FOR_USER_INPUT);
            player.World.Tick(2);
            player.CallForBall();
            player.Hit(new Vector2(-200, -200));
            player.Await(CEI_GAMESTATE.WAITFORSTARTBOWLING);
        }
        player.World.Tick(5);
        var balls = player.Match.pScoreCardData.mSavedBallList;
        Assert.Equal(6, balls.Count);
        // Compares the hits told with those on the card instead of expecting six, so a swing that
        // misses is allowed as long as both agree.
        Assert.Equal(balls.Count(static ball => !ball._IsMissed), news.Count(static told => told == Event.BAT_HIT_BALL));
        foreach (var moment in OnceABall)
            Assert.Equal(6, news.Count(told => told == moment));
        // Emptied so that the next over is counted from zero.
        news.Clear();
    }
}
