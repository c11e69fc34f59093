/*
 * Exercises the race, in which the player and a rival bat at the same time and the match ends as
 * soon as the result can no longer change. Most tests run in a ModelMatch opened on a StagedRace,
 * with a rival who bats by himself from given totals or is marked as live. DictateBoth goes
 * further: the test types the player's balls with Enter and moves the rival with CatchUp, so every
 * figure is known. The remaining tests cover boosters, power plays, giving up, absence, a lost
 * server and a game closed in the middle of a race.
 */
using Framework;
using Framework.Input;
using Game.App.Screens;
using Game.App.Texts;
using Game.Backend;
using Game.Data;
using Game.Launch;
using Game.Match;
using Game.Modes;
using Game.Pvp;
using Game.Tests.Account;
using Game.Tests.Tournaments;
using Game.VersusUi;
using Tests;
using static Game.Match.GameResult;

namespace Game.Tests.Modes;

public sealed class RaceMatchTests
{
    private const string Maiden = ". . . . . .";
    /// <summary>
    /// Eleven balls for 4 runs and ten wickets. The innings thus ends one ball short of the two
    /// overs, with no wicket left rather than no delivery.
    /// </summary>
    private const string AllOut = "4 W W W W W W W W W W";

    /// <summary>Twelve balls against a rival of whom more is heard only afterwards.</summary>
    [Theory]
    [InlineData($"4 4 4 4 4 4 {Maiden}", 15, 9, INNING_COMPLETE, 20, 12, 2, WON, "Not Defined")]
    [InlineData($"4 4 4 4 4 . {Maiden}", 15, 9, INNING_COMPLETE, 20, 12, 2, TIE, "Not Defined")]
    [InlineData($"4 4 4 4 4 . {Maiden}", 15, 9, INNING_COMPLETE, 21, 10, 2, LOST, "No delivery left")]
    [InlineData($"4 4 4 4 4 . {Maiden}", 15, 9, INNING_COMPLETE, 15, 10, 10, WON, "Not Defined")]
    [InlineData($"4 4 4 1 1 . {Maiden}", 15, 9, LOST, 15, 9, 0, LOST, "No delivery left")]
    [InlineData(AllOut, 3, 5, INNING_COMPLETE, 5, 6, 0, LOST, "No wicket left")]
    [InlineData(AllOut, 5, 5, LOST, 5, 5, 0, LOST, "No wicket left")]
    public void TheMatchWaitsForTheRivalAndEndsWithTheBallThatDecidesIt(
        string balls, int runs, int bowled, GameResult first, int finalRuns, int finalBalls, int finalWickets, GameResult result, string reason)
    {
        // In the first row the player has 24 and the rival 15 after 9 balls, so the match waits;
        // the rival's 20 after 12 then makes it WON. With 20 for the player, the same 20 is a TIE,
        // 21 after only 10 balls is LOST at once, and ten wickets at 15 end it as WON with two
        // balls unbowled. With 14 against 15 it is LOST without any waiting.
        using var match = DictateBoth();
        var (race, rival, booked) = (match.Game.Race, match.Game.Race.Race.Rival, new List<GameResult>());
        VersusRules.OnRaceDecided.Add(decided => booked.Add(decided.pResult));
        Assert.True(rival.CatchUp(runs, bowled, 0));

        match.Enter(balls);
        Assert.Equal(first, race.pResult);
        // Space and Enter are struck in turn while the player waits. They may neither bring
        // another ball nor settle the match, so the result and the count of saved balls must be
        // unchanged afterwards.
        for (var press = 0; press < 60; press++)
        {
            var key = press % 2 == 0 ? Key.Space : Key.Enter;
            match.Game.World.Input.Press(key);
            match.Game.World.Tick();
            match.Game.World.Input.Release(key);
        }
        Assert.Equal((first, balls.Split(' ').Length), (race.pResult, race.mScoreCard.mSavedBallList.Count));

        rival.CatchUp(finalRuns, finalBalls, finalWickets);
        Assert.Equal((result, reason, GamePlayState.STATE_GAME_OVER), (race.pResult, race.loseReason, race.mCurrGamePlayState));
        // Exactly one entry: in the rows that are LOST from the start, the second CatchUp repeats
        // the same figures and must not book the race again.
        Assert.Equal([result], booked);
    }

    [Fact]
    public void ABallInPlayCountsThoughTheRivalHasJustLost()
    {
        using var match = DictateBoth();
        match.Enter("6 6");
        match.Game.AwaitBall();

        // The rival ends on 11 after all twelve balls while the player already has 12. The race is
        // won on paper, but the ball that is due is still played and its six counts: 18, not 12.
        match.Game.Race.Race.Rival.CatchUp(11, 12, 3);
        Assert.Equal(IN_PROGRESS, match.Game.Race.pResult);
        match.Enter("6");

        Assert.Equal((WON, 18), (match.Game.Race.pResult, match.Game.Score.mRun));
    }

    [Fact]
    public void ARecordedRivalBatsBesideThePlayerAndEndsOnHisTotals()
    {
        using var match = new ModelMatch(new StagedRace { Overs = 2, Runs = 40, Wickets = 3 }, seed: 5);
        var (rival, times) = (match.Race.Race.Rival, new List<double>());
        // The screen clock is noted at each of the rival's balls, for the check of his pace below.
        rival.BallIsBowled.Add(_ => times.Add(Clocks.Screen.Now));

        match.PlayInnings();
        match.Until(() => match.Race.IsDecided);
        var result = match.Race.pResult;

        Assert.Equal(RaceResult.Of(new(match.Score.mRun, true), rival.ForResult), result);
        // A player who is overtaken loses before the rival has batted to his end, so the recorded
        // totals are demanded only when the result is not LOST.
        Assert.True(result == LOST || (rival.Runs, rival.Balls, rival.Wickets) == (40, 12, 3));
        // Pairing the list with itself shifted by one gives the gap between each two neighbouring
        // balls.
        Assert.All(times.Zip(times.Skip(1)), static pair => Assert.InRange(pair.Second - pair.First, 4.9, 60));
    }

    [Fact]
    public void ABoosterIsTakenWhenItsBallIsScoredAndAWideLeavesIt()
    {
        using var match = DictateBoth();
        var (race, item) = (match.Game.Race, StaticGameData.Instance.pGlobalDataInstance._StoreItemIdForBoosterDoubleScore);
        var owned = ProfileManager.Instance.GetInventoryItemCount(item);

        // The wide adds 1 run and uses nothing up: two boosters are left and the stock is as
        // before. The 4 that follows is doubled to 8, which makes 9, and only now does one leave
        // the inventory.
        With(eBoosterType.DOUBLE_SCORE, "wide");
        Assert.Equal((2, owned), (race.Boosters.Left, ProfileManager.Instance.GetInventoryItemCount(item)));
        With(eBoosterType.DOUBLE_SCORE, "4");
        Assert.Equal((1, owned - 1, 9), (race.Boosters.Left, ProfileManager.Instance.GetInventoryItemCount(item), match.Game.Score.mRun));
        // The bonus ball's 6 makes 15, yet the count of balls stays at the 1 from the four before.
        With(eBoosterType.BONUS_BALL, "6");
        Assert.Equal((0, 15, 1), (race.Boosters.Left, match.Game.Score.mRun, match.Game.Score.mBall));
        // Both boosters are used, so this choice is refused: Chosen stays NONE, the 4 counts
        // singly for 19, and still only two are paid.
        With(eBoosterType.FREE_HIT, "4");
        Assert.Equal((eBoosterType.NONE, 19, 2), (race.Boosters.Chosen, match.Game.Score.mRun, race.Boosters.Paid.Count));

        void With(eBoosterType booster, string ball)
        {
            // A booster is chosen for the ball that is due, so the match must be waiting for one
            // before the choice and the entry.
            match.Game.AwaitBall();
            race.Boosters.Choose(booster);
            match.Enter(ball);
        }
    }

    [Fact]
    public void AFreeHitIsNotSpentOnABallThatIsOneAnyway()
    {
        using var match = DictateBoth();
        // The no ball makes the next ball a free hit already. Choosing that booster is therefore
        // refused, while another kind is still accepted for the same ball.
        match.Enter("noball");
        match.Game.AwaitBall();
        match.Game.Race.Boosters.Choose(eBoosterType.FREE_HIT);
        Assert.Equal((true, eBoosterType.NONE), (match.Game.Engine.freeHitOn, match.Game.Race.Boosters.Chosen));
        match.Game.Race.Boosters.Choose(eBoosterType.DOUBLE_SCORE);
        Assert.Equal((true, eBoosterType.DOUBLE_SCORE), (match.Game.Engine.freeHitOn, match.Game.Race.Boosters.Chosen));
    }

    /// <summary>One over of five may be a power play. Nobody answers: the time that runs out takes it, and bowls.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void UntouchedTheBallComesAndThePowerPlayWithIt(bool isAskedWhetherHeGivesUp)
    {
        using var match = new ModelMatch(new StagedRace { Overs = 5, IsRivalLive = true, PowerPlay = [-1, 1] });
        match.Player.IsEnabled = false;
        // In the second case the question whether to give up is opened and left standing; it must
        // not hold back the ball or the power play.
        if (isAskedWhetherHeGivesUp)
            World.Current.Scenes.FindFirst<UIPvpModeHud>()!.OnBack();
        var began = Clocks.Screen.Now;

        match.Until(() => match.Playing.mCurrGamePlayState == GamePlayState.STATE_IN_CORE_LOOP);

        Assert.InRange(Clocks.Screen.Now - began, 3, 7);
        Assert.True(match.Engine.powerPlayOn);
        // The one power play has been used by the timer, so it can not be called again.
        Assert.False(match.Race.MayCallPowerPlay());
    }

    /// <summary>A room stops the race when somebody is gone. What it says then decides the match, so the timer must not take it away.</summary>
    [Fact]
    public void ANoticeStaysWhileTheRaceStandsStillAndThenTheBallComes()
    {
        using var match = new ModelMatch(new StagedRace { Overs = 2, IsRivalLive = true, PowerPlay = [0] });
        match.Player.IsEnabled = false;
        // The timer must already be counting down, or the notice would not be put to the test.
        match.Until(static () => World.Current.Scenes.FindFirst<BallTimer>() is { SecondsLeft: > 0 });
        var isRead = false;
        match.Engine.CEI_setPauseStatus(true);
        var notice = Dialogs.Tell("KEY_PVP_POWERPLAY_TITLE", "KEY_PVP_POWERPLAY_TEXT", () => isRead = true)!;

        // Eight seconds are longer than the seven within which an untouched ball must come, so a
        // timer still running behind the pause would have closed the notice by now.
        match.World.Tick(8 * World.TicksPerSecond);
        Assert.True(notice.IsAlive);
        // The notice is answered before the pause is lifted, so it is the button and not the timer
        // that sets isRead.
        notice.ButtonClick(UiDialog.BTN_YES);
        match.Engine.CEI_setPauseStatus(false);

        match.Until(() => match.Playing.mCurrGamePlayState == GamePlayState.STATE_IN_CORE_LOOP);
        Assert.True(isRead);
    }

    [Fact]
    public void WhoIsAllOutMayGiveUpAndIsToldSo()
    {
        using var match = DictateBoth();
        // The rival's 3 is below the player's 4 and he has balls left. The player is all out but
        // the race is open, which is when giving up is possible.
        match.Game.Race.Race.Rival.CatchUp(3, 5, 0);
        match.Enter(AllOut);
        // Removed so that the model's own input can not answer the question that the test is about
        // to open.
        match.Game.Player.Destroy();
        var board = World.Current.Scenes.FindFirst<UIPvpModeScoreBoard>()!;

        board.OnForfiet();
        match.Game.World.Tick(30);
        ((UiDialog)UiScreenManager.pInstance!.pCurrentScreen!).ButtonClick(UiDialog.BTN_YES);

        Assert.Equal((LOST, GamePlayBase.LOSE_REASON_FORFEITED), (match.Game.Race.pResult, match.Game.Race.loseReason));
        Assert.Equal(I2Utility.GetTermValue("KEY_RACE_GIVEN_UP"), board._InfoTxt.Text);
    }

    /// <summary>He waits with the lead, and hesitates over the question whether to go.</summary>
    [Fact]
    public void WhoHasWonMeanwhileIsNotAskedAnyMoreWhetherHeGivesUp()
    {
        using var match = DictateBoth();
        match.Game.Race.Race.Rival.CatchUp(0, 5, 0);
        // Twelve balls for 10 runs: the player has finished and can only wait for a rival who
        // still stands at 0.
        match.Enter("6 " + AllOut);
        match.Game.Player.Destroy();
        World.Current.Scenes.FindFirst<UIPvpModeScoreBoard>()!.OnForfiet();
        match.Game.World.Tick(30);
        Assert.NotNull(Popup());

        // The rival's last balls pass without a run. That decides the race, and the open question
        // must go with it.
        match.Game.Race.Race.Rival.CatchUp(0, 12, 0);
        match.Game.World.Tick(30);
        Assert.Equal((WON, null), (match.Game.Race.pResult, Popup()));
    }

    [Fact]
    public void WhoMustGoIsAskedAndHasTimeToAnswer()
    {
        using var match = new ModelMatch(new StagedRace { Overs = 2, IsRivalLive = true, PowerPlay = [0] });
        match.Player.IsEnabled = false;

        match.World.Strike(Key.Escape, after: 2);
        match.Until(() => match.Playing.mCurrGamePlayState == GamePlayState.STATE_IN_CORE_LOOP);
        // The popup must still be there when the ball is in play; had the start of the ball closed
        // it, this line would fail on null.
        Popup()!.ButtonClick(UiDialog.BTN_YES);

        Assert.Equal((LOST, GamePlayBase.LOSE_REASON_FORFEITED), (match.Race.pResult, match.Race.loseReason));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhoClosesTheGameInTheMiddleOfARaceHearsAtTheNextStartThatItIsLost(bool isDecided)
    {
        var folder = Directory.CreateTempSubdirectory().FullName;
        // Leaving this block disposes the world in the middle of the race, which stands for
        // closing the game. The folder outlives it, and the next world starts from what was
        // written there.
        using (var match = new ModelMatch(new StagedRace { Overs = 2, Runs = 12, Wickets = 0 }, dataFolder: folder))
        {
            match.PlayBall();
            if (isDecided)
                match.Race.Decide(WON);
            match.World.Tick();
        }

        using (var player = new HomePlayer(Startup.CreateWorld(seed: 3, folder)))
        {
            GameScenes.Open("own-home");
            player.Until(static () => Popup() != null);
            // A popup comes in both cases, so its title is what tells them apart: the lost race is
            // announced only if it had not been decided before the game was closed.
            Assert.Equal(!isDecided, player.Reads(I2Utility.GetTermValue("KEY_RACE_LEFT_TITLE")));
        }
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void APowerPlayThatIsDeclinedComesInTheLastOver()
    {
        var calls = new PowerPlayCalls(overs: 5, allowed: 1);

        // The overs are counted from 0, so 4 is the last of five. One allowed call need not be
        // forced while a later over can still take it.
        Assert.Equal([false, false, false, false, true], Enumerable.Range(0, 5).Select(calls.MustCall));
        calls.Call();
        // Once the call has been made nothing is owed, not even in the last over.
        Assert.False(calls.MustCall(4));
    }

    [Fact]
    public void WhoIsAwayTooLongHasLostOnce()
    {
        using var match = new ModelMatch(new StagedRace { Overs = 2, Runs = 12, Wickets = 0 });
        var (race, away, booked) = (match.Race, match.Race.GetComponent<PlayerAbsence>()!, 0);
        VersusRules.OnRaceDecided.Add(_ => booked++);

        // An absence of 20 leaves the race open, and the rival bats on meanwhile.
        away.StoodStill(20);
        Assert.Equal(IN_PROGRESS, race.pResult);
        Assert.InRange(race.Race.Rival.Balls, 2, 4);
        away.StoodStill(11);
        // The repeated absence meets a race that is to be lost only once; the counter would show 2
        // if it were booked again.
        away.StoodStill(11);

        Assert.Equal((LOST, GamePlayBase.LOSE_REASON_INACTIVITY, 1), (race.pResult, race.loseReason, booked));
    }

    /// <summary>Nothing is bowled while the server is gone, and the rival bats on. Soon after, the race goes on; later only the way home is left.</summary>
    [Theory]
    [InlineData(25, true)]
    [InlineData(31, false)]
    public void WithoutTheServerTheNextBallWaits(int seconds, bool goesOn)
    {
        using var server = new OwnServer();
        var world = server.CreateWorld();
        GameScenes.Open(new StagedRace { Overs = 2, Runs = 12, Wickets = 0 });
        using var match = new ModelMatch(world);
        match.Player.IsEnabled = false;
        server.Stop();
        // Asks for a new check, so that the stopped server is noticed without waiting for the next
        // regular one.
        InternetReachabilityVerifier.Instance.forceReverification();

        match.Until(() => Popup() is NotCurrencyPopup);
        // Both counts are taken when the notice appears: the player's must not move while it
        // stands, and the rival's is the start for measuring how far he gets.
        var (balls, rivals) = (match.Card.mSavedBallList.Count, match.Race.Race.Rival.Balls);
        world.Tick(seconds * World.TicksPerSecond);
        Assert.Equal((1, 1), (balls, match.Card.mSavedBallList.Count));
        // The server is back before the button is pressed, so in the 25-second case the press
        // finds a connection. After 31 seconds it stays away.
        if (goesOn)
            server.Start();
        Popup()!.ButtonClick(UiDialog.BTN_CANCEL);

        if (goesOn)
        {
            match.Until(() => match.Playing.mCurrGamePlayState == GamePlayState.STATE_IN_CORE_LOOP);
            // The rival did not wait: he is 3 to 6 balls further on when the player's next ball
            // comes.
            Assert.InRange(match.Race.Race.Rival.Balls - rivals, 3, 6);
        }
        else
        {
            // Waits for a dialog of another kind than the connection notice; its button leads out
            // of the match without another ball.
            match.Until(() => Popup() is not (null or NotCurrencyPopup));
            Popup()!.ButtonClick(UiDialog.BTN_YES);
            Assert.Equal((GameMode.NONE, 1), (ProfileManager.Instance.mCurrGameMode, match.Card.mSavedBallList.Count));
        }
    }

    [Fact]
    public void WhoHasWonAndLosesTheServerIsNotToldThatTheRaceCannotGoOn()
    {
        using var server = new OwnServer();
        var world = server.CreateWorld();
        GameScenes.Open(new StagedRace { Overs = 2, Runs = 12, Wickets = 0 });
        using var match = new ModelMatch(world);
        match.Player.IsEnabled = false;
        match.Race.Decide(WON);
        match.Until(() => world.Scenes.FindFirst<UIPvpModeScoreBoard>() is { IsReady: true });
        server.Stop();
        InternetReachabilityVerifier.Instance.forceReverification();
        // The connection must be known as lost before the player goes on, or the notice would not
        // come.
        match.Until(static () => InternetReachabilityVerifier.Instance.status == InternetReachabilityVerifier.Status.Offline);

        world.Scenes.FindFirst<UIPvpModeScoreBoard>()!.OnContinue();
        // As long as the wait after which an undecided race can not be continued; here the win
        // must stand all the same.
        world.Tick(31 * World.TicksPerSecond);
        Popup()!.ButtonClick(UiDialog.BTN_CANCEL);
        match.Until(static () => Popup() is not (null or NotCurrencyPopup));

        Assert.True(Visitor.Reads("Your result stands"));
    }

    /// <summary>
    /// The cast gives null both when no screen is open and when the top one is not a dialog, so
    /// callers can wait on null alone.
    /// </summary>
    private static UiDialog? Popup() => UiScreenManager.pInstance!.pCurrentScreen as UiDialog;

    /// <summary>Two overs in which the rival has no balls but those of the test, and this game decides.</summary>
    private static DictatedMatch DictateBoth()
    {
        var match = new DictatedMatch(new ModelMatch(new StagedRace { Overs = 2, IsRivalLive = true, PowerPlay = [0] }));
        // Switched off only once the race is open. A rival staged as not live would bat by
        // himself, and the test's figures would no longer be the only ones.
        match.Game.Race.Race._IsRivalLive = false;
        return match;
    }
}
