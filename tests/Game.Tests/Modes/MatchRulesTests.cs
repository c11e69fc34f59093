/*
 * Dictates whole innings of friendlies and checks what the rules make of them: scenes, results,
 * revives, reviews, bowling turns and power play. A typical test enters the balls of the first
 * innings, then those of interest, and calls Follow to run on to the next ball or the end before
 * it reads result and card. Enter stops right after its last ball, so what follows is only seen
 * through Follow or a further Enter. The batting tuning is shared by all matches, so Dispose puts
 * back what a test has changed in it.
 */
using Framework.Stores;
using Game.Data;
using Game.Engine;
using Game.Match;
using Game.Modes;
using Game.Services;

namespace Game.Tests.Modes;

public sealed class MatchRulesTests : IDisposable
{
    /// <summary>
    /// Six balls without a run, one whole over; joined with other balls it moves a test to a chosen
    /// point of the innings.
    /// </summary>
    private const string Maiden = ". . . . . .";
    private const string WalkOff = "Striker_Back_To_Pavilion FilerderCelebration";
    private const string WalkIn = "Static_Cam_Anim Striker_Entry_To_Ground";
    private const string Cards = "Manhattan InningsComplete";

    /// <summary>
    /// Taken when the test is constructed, before its body can put another distribution in place.
    /// </summary>
    private readonly AIWicketLostDistribution usualWickets = BattingTuning.BuiltIn._AIWicketLostDistribution;

    /// <summary>Every later match has the same tuning.</summary>
    public void Dispose() => BattingTuning.BuiltIn._AIWicketLostDistribution = usualWickets;

    /// <summary>
    /// The ball's place in the over matters: a wicket on the sixth ball shows the nonstriker
    /// walking off, as the ends have changed. In the long run of sixes, the single on the last ball
    /// keeps the same man on strike, so he goes 30, 31, 49 and reaches 55 with the last six.
    /// </summary>
    [Theory]
    [InlineData(TossDecision.BAT, "1", "")]
    [InlineData(TossDecision.BAT, "4", "replay")]
    [InlineData(TossDecision.BAT, "6", "Batsman_Celebration_Boundary")]
    [InlineData(TossDecision.BAT, "6 6 6 6 6 1 6 6 6 6", "Batsman_50_100_Celebration")]
    [InlineData(TossDecision.BAT, "W", $"{WalkOff} replay BatsmanSelection {WalkIn}")]
    [InlineData(TossDecision.BAT, "lbw", $"{WalkOff} replay tracking BatsmanSelection {WalkIn}")]
    [InlineData(TossDecision.BAT, "runout", "Nonstriker_Back_To_Pavilion FilerderCelebration BatsmanSelection Static_Cam_Anim Nonstriker_Entry_Into_Ground")]
    [InlineData(TossDecision.BAT, ". . . . . wide", "")]
    [InlineData(TossDecision.BAT, Maiden, "BattingCard")]
    [InlineData(TossDecision.BAT, $"{Maiden} dead", "")]
    [InlineData(TossDecision.BAT, $"{Maiden} {Maiden} {Maiden}", "Partnerships BattingCard")]
    [InlineData(TossDecision.BAT, ". . . . . W", "Nonstriker_Back_To_Pavilion FilerderCelebration replay BattingCard BatsmanSelection Static_Cam_Anim Nonstriker_Entry_Into_Ground")]
    [InlineData(TossDecision.BOWL, "W", $"{WalkOff} replay")]
    [InlineData(TossDecision.BOWL, ". . . . . W", "Nonstriker_Back_To_Pavilion FilerderCelebration replay tracking BowlingCard BowlerSelection")]
    [InlineData(TossDecision.BOWL, "W W W W W W W W W W", $"BowlingCard {Cards}")]
    public void WhatFollowsABall(TossDecision first, string balls, string shown)
    {
        using var match = new DictatedMatch(new Friendly { First = first });
        // Held from before the balls, as an innings that closes may be replaced by the next while
        // it is followed.
        var innings = match.Game.Match;

        match.Enter(balls);

        Assert.Equal(shown, match.Follow());
        // A dead ball leaves no trace on the card, while a wide is saved although it does not
        // count towards the over.
        Assert.Equal(balls.Split(' ').Count(static ball => ball != "dead"), innings.mScoreCard.mSavedBallList.Count);
        // Two batsmen are in while the innings lives; after ten wickets only the one who is not
        // out remains.
        Assert.Equal(innings.IsAlive ? 2 : 1, innings.mBattingLineup._ListBatsMan.Count(static batsman => batsman is { mIsOnField: true, mIsOut: false }));
    }

    /// <summary>
    /// The first side always makes 4, so 5 wins. BOWL lets the player chase: 4 and 1 win, 4 alone
    /// is a tie whether the balls or the wickets run out. With BAT the other side chases, so its
    /// scoreless innings is a win for the player and its late six a defeat.
    /// </summary>
    [Theory]
    [InlineData(TossDecision.BOWL, "4 1", GameResult.WON, "Not Defined", "Batsman_Win_Reaction Fielder_Lose_Exit BattingCard")]
    [InlineData(TossDecision.BOWL, $"{Maiden} . . . . . 4", GameResult.TIE, "Not Defined", "Batsman_Lose_Reaction BattingCard")]
    [InlineData(TossDecision.BOWL, "4 W W W W W W W W W W", GameResult.TIE, "Not Defined", "Batsman_Lose_Reaction BattingCard")]
    [InlineData(TossDecision.BOWL, $"{Maiden} . . . . . W", GameResult.LOST, "No delivery left", "Fielder_Match_Win_Reaction Batsman_Lose_Exit BattingCard")]
    [InlineData(TossDecision.BOWL, "W W W W W W W W W W", GameResult.LOST, "No wicket left", "Fielder_Match_Win_Reaction Batsman_Lose_Exit BattingCard")]
    [InlineData(TossDecision.BAT, $"{Maiden} {Maiden}", GameResult.WON, "Not Defined", "Fielder_Match_Win_Reaction Batsman_Lose_Exit BowlingCard")]
    [InlineData(TossDecision.BAT, $"{Maiden} . . . . . 6", GameResult.LOST, "No wicket left", "Batsman_Win_Reaction Fielder_Lose_Exit BowlingCard")]
    public void AChaseOfFiveEnds(TossDecision first, string balls, GameResult result, string reason, string shown)
    {
        using var match = new DictatedMatch(new Friendly { First = first, Overs = 2 });
        // One four and eleven dots fill both overs, so the next ball entered belongs to the chase.
        match.Enter($"4 . . . . . {Maiden}");

        match.Enter(balls);

        Assert.Equal($"{shown} {Cards}", match.Follow());
        Assert.Equal((result, reason), (match.Game.Match.pResult, match.Game.Match.loseReason));
        Assert.Equal(-1, match.Game.Match.Slot.MatchIndex);
        // The slot is already free, but its files are deleted or written in the background;
        // looking before that is done would prove nothing.
        BackgroundWriter.Finish();
        Assert.Empty(Directory.GetFiles(DataFolder.Root, $"*{Friendly.Slot}*"));
    }

    /// <summary>
    /// Ten balls are left after ". W", worth 60 at most. Twelve sixes ask for 73, which is out of
    /// reach, so the walks are left out and the pauses shrink; 40 runs ask for 41, and everything
    /// is shown.
    /// </summary>
    [Theory]
    [InlineData("6 6 6 6 6 6 6 6 6 6 6 6", "BatsmanSelection", 0, 3)]
    [InlineData("6 6 6 6 6 6 4 . . . . .", $"{WalkOff} replay BatsmanSelection {WalkIn}", 60, 1000)]
    public void AMatchThatIsDecidedEarlyWastesNoTimeBetweenItsBalls(string target, string afterWicket, int leastTicks, int mostTicks)
    {
        using var match = new DictatedMatch(new ModelMatch(new Friendly { First = TossDecision.BOWL, Overs = 2 }, player: new ModelPlayer { IsInAHurry = false, TimingError = 0.4f }));
        match.Enter(target);
        match.Enter(". W");
        Assert.Equal(afterWicket, match.Follow());

        var ticks = 0;
        // Replaces the watcher that notes scenes and skips replays. From here on, only the time
        // during which the ball lies settled is counted, over four balls together.
        match.Game.Watch = () => ticks += match.Game.Engine.ballPhysicsScriptRef.IsSettled ? 1 : 0;
        for (var ball = 0; ball < 4; ball++)
            match.Game.PlayBall();
        Assert.InRange(ticks, leastTicks, mostTicks);
    }

    /// <summary>
    /// After a scoreless over six balls are left, worth 36. Against 42 runs that is hopeless, and
    /// no tracking is shown; against 36 it can still bring a tie, so the match is open.
    /// </summary>
    [Theory]
    [InlineData("6 6 6 6 6 6", "BowlingCard BowlerSelection")]
    [InlineData("6 6 6 6 6 .", "tracking BowlingCard BowlerSelection")]
    public void TheBallsOfAnOverAreShownAgainOnlyWhileTheMatchIsOpen(string runs, string shown)
    {
        using var match = new DictatedMatch(new Friendly { First = TossDecision.BAT, Overs = 2 });
        match.Enter($"{runs} 6 . . . . .");

        match.Enter(Maiden);

        Assert.Equal(shown, match.Follow());
    }

    [Fact]
    public void AReviveTakesTheBallBackAsOftenAsAllowedAndOnlyTheFinalResultIsBooked()
    {
        using var match = new DictatedMatch(new Friendly { First = TossDecision.BOWL, Overs = 2 });
        // The first side makes 12 without loss. The chase stands at 5 after eleven balls, so each
        // run-out below falls on the very last ball and would end the match.
        match.Enter($"6 6 . . . . {Maiden} 1 4 . . . . . . . . .");
        var innings = match.Game.Match;
        innings.mUIGame!.Object.IsActive = false;
        innings.mGameMode = GameMode.TOURNAMENTS;
        // Three revives a match but two for each cricketer: since the same man is out each time,
        // the second limit is the one that bites.
        RemoteConfigHandler.Values["KEY_QMT_MAX_REVIVES_INMATCH"] = "3";
        RemoteConfigHandler.Values["KEY_QMT_MAX_REVIVES_PER_CRICKETER"] = "2";
        var (offers, booked) = (0, new List<PlayedMatch>());
        GamePlayBase.RegisterRevivePopupTriggerCallback(() => offers++);
        QMTStateApplyGameRule.OnTournamentMatchDecided.Add(booked.Add);
        // A copy of the whole card, so the revive is compared in all it must restore and not only
        // in runs and wickets.
        var before = WholeCard.Of(innings.mScoreCard);

        for (var revive = 1; revive <= 2; revive++)
        {
            match.Enter("runout");
            Assert.Equal(revive, offers);
            innings.Revive();
            Assert.Equal(before, WholeCard.Of(innings.mScoreCard));
            // A defeat that can still be taken back must not be reported.
            Assert.Empty(booked);
        }
        match.Enter("runout");

        // The third run-out brings no further offer, so the result is final and booked once, with
        // the run made on that ball: 5 + 1 = 6 for 1.
        Assert.Equal(2, offers);
        Assert.Equal(new PlayedMatch(new(TeamId: 1, Runs: 12, Balls: 12, Wickets: 0), new(TeamId: 2, Runs: 6, Balls: 12, Wickets: 1)), Assert.Single(booked));
        // The count of revives is cleared with the end of the match, so the next one in the slot
        // starts with none used.
        Assert.Equal(0, OfflineModeProfileData.Instance.GetQMTReviveCount(Friendly.Slot));
    }

    [Theory]
    [InlineData(TossDecision.BAT)]
    [InlineData(TossDecision.BOWL)]
    public void SimulatedAndPlayedOversKeepTheLawsOfBowling(TossDecision first)
    {
        using var match = new DictatedMatch(new Friendly { First = first, Overs = 10 });
        var (innings, answers) = (match.Game.Match, 0);
        // Asks for three wickets in the last quarter, so that the simulation has some to take; the
        // upper bound of the wickets below rests on it.
        BattingTuning.BuiltIn._AIWicketLostDistribution = new() { _NumOfAIWicketsInFourthQuarter = 3 };

        match.Enter(". . . . .");
        // An over that has begun counts as the first of those simulated: three overs from 0.5 end
        // at 3.0, and two from 4.2 end at 6.0. Ten from 7.0 stop at the end of the innings.
        Simulate(SimulatorUtility.eSimulationType.THREE_OVER, upTo: "3.0");
        match.Enter($"{Maiden} . .");
        Simulate(SimulatorUtility.eSimulationType.CUSTOM_OVERS, upTo: "6.0");
        match.Enter(Maiden);
        Simulate(SimulatorUtility.eSimulationType.TEN_OVERS, upTo: "10.0");

        var card = innings.mScoreCard;
        // Cuts the saved balls into sixes and demands a single bowler in each, also where an over
        // was begun by hand and finished by the simulation.
        var bowlers = card.mSavedBallList.Chunk(CurrentOver.BallsInOver).Select(static over => Assert.Single(over.DistinctBy(static ball => ball._BowlerId))._BowlerId).ToArray();
        Assert.Equal(GameResult.INNING_COMPLETE, innings.pResult);
        Assert.All(bowlers.Zip(bowlers.Skip(1)), static overs => Assert.NotEqual(overs.First, overs.Second));
        // Ten overs allow each bowler two, so whoever bowled has between one and two full overs.
        Assert.All(card.Bowled, static bowler => Assert.InRange(bowler.mBall, 6, 12));
        Assert.InRange(card.mScore.mWicket, 1, 3);
        // Two open the innings and each wicket brings in one more.
        Assert.Equal(card.mScore.mWicket + 2, card.Batted.Count());
        Assert.Equal(card.mScore.mRun, card.mSavedBallList.Sum(static ball => ball._run));
        Assert.Equal((3, false), (answers, StaticGameData.bSimulationState));

        void Simulate(SimulatorUtility.eSimulationType type, string upTo)
        {
            // Dictated balls leave the match in the middle of what follows them; the simulation
            // starts from where the next ball is awaited.
            match.Game.AwaitBall();
            SimulatorUtility.SimulateMatch(() => answers++, type, innings, customOvers: 2);
            // Read right after the call, so the overs must be on the card by the time it returns.
            Assert.Equal(upTo, innings.mScoreCard.mScore.Overs);
        }
    }

    /// <summary>
    /// The second bowler has bowled two overs, more than either limit allows. He still follows the
    /// first, as nobody may bowl twice in a row and there is no one else.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void ASideOfTwoBowlersAlwaysFindsTheOtherWhateverTheirShare(int mostOvers)
    {
        using var match = new DictatedMatch(new Friendly());
        var side = match.Game.Match.mBowlingLineup;
        side._ListBowler = side._ListBowler[..2];
        side._ListBowler[1].mBall = 2 * CurrentOver.BallsInOver;
        StaticGameData.Instance._MaxOver = mostOvers;

        Assert.Equal((1, 0), (BowlerChoice.InTurn(side, last: 0), BowlerChoice.InTurn(side, last: 1)));
    }

    [Fact]
    public void AReviewIsSpentOnceItsBallIsOnTheCard()
    {
        using var match = new DictatedMatch(new Friendly());
        var full = match.Game.Match;
        var reviews = full.mDrs_Count_BattingTeam;

        // A kill may come at once.
        full.UpdateBattingDrsCount(isDrsRetained: false);
        // The review is used up in the running match but not in the store. Were it saved before
        // its ball, a kill would bring the ball back with the review lost.
        Assert.Equal(reviews, StaticGameData.Instance.GetSeasonModeBattingDrsCountDetail(full.mTotalOvers));
        full.SaveMatch();
        Assert.Equal(reviews, StaticGameData.Instance.GetSeasonModeBattingDrsCountDetail(full.mTotalOvers));

        match.Enter("W");
        full.SaveMatch();
        // Now the ball is on the card as well, so saving stores both together.
        Assert.Equal(reviews - 1, StaticGameData.Instance.GetSeasonModeBattingDrsCountDetail(full.mTotalOvers));

        // The batsman is revived: his ball is bowled again.
        full.Replay();
        // Both the running and the stored count return, since the ball on which the review was
        // spent no longer exists.
        Assert.Equal((reviews, reviews), (full.mDrs_Count_BattingTeam, StaticGameData.Instance.GetSeasonModeBattingDrsCountDetail(full.mTotalOvers)));
    }

    [Fact]
    public void AModeThatCannotBeSimulatedAnswersAllTheSame()
    {
        using var nets = new NetsPlayer();
        nets.TakeGuard();
        var answers = 0;

        SimulatorUtility.SimulateMatch(() => answers++, SimulatorUtility.eSimulationType.ONE_OVER, nets.Match);

        // The caller waits for its answer, so it must come exactly once even when no ball is
        // simulated, and the simulation flag must not stay set.
        Assert.Equal((1, 0, false), (answers, nets.Match.mScoreCard.mScore.mBall, StaticGameData.bSimulationState));
    }

    [Fact]
    public void ThePowerPlayIsAnnouncedOverByOverAndEnds()
    {
        using var match = new DictatedMatch(new Friendly());
        var told = new List<string>();
        GamePlayEventBroadcasting.RegisterGamePlayEventCallback(happened =>
        {
            // The text is made while the event is told, so it shows the score and the engine's
            // flag at that very moment.
            if (happened is GamePlayEventBroadcasting.Event.POWER_PLAY_ON or GamePlayEventBroadcasting.Event.POWER_PLAY_OFF)
                told.Add($"{match.Game.Score.Overs} {happened} {match.Game.Engine.powerPlayOn}");
        });

        // The two balls after the second over carry the match past its end, where the power play
        // is switched off.
        match.Enter($"{Maiden} {Maiden} . .");

        Assert.Equal(["1.0 POWER_PLAY_ON True", "2.0 POWER_PLAY_OFF False"], told);
    }
}
