/*
 * Events come in through Hear, cut-scenes through See, and both hand at most one line to
 * Commentator.Speak, which decides whether it is said. Choose lets the voice's table lead: the
 * count of lines for an event picks the method that judges it. Beside that, the facts of a ball
 * are kept from its release and its pick-up until the bowler is ready again; then they may give an
 * afterthought, which Tick speaks later if nothing has dropped it. A greater moment clears them
 * through DropAfterthoughts. Hear notes the event last, so the rules see the one before it.
 */
using Game.Engine;
using Game.Match;
using Game.Presentation.CutScenes;
using static Game.Match.GamePlayEventBroadcasting;
using static Game.Presentation.Sound.CommentaryData;
using static Game.Presentation.Sound.CommentaryData.COMMENTARY_EVENT;

namespace Game.Presentation.Sound;

/// <summary>Tells the commentator when to speak: at the events of a match, at its cut-scenes, and when a quiet ball is over.</summary>
internal sealed class CommentaryCues(Commentator box)
{
    private const float InnerCircle = 30;

    /// <summary>The ball as it left the hand and as it was fielded, for when it is over: by then the next one is being set up.</summary>
    private BallFacts? delivery;
    private BallFacts? pickUp;

    /// <summary>Words for the replay of a four, if there will be one.</summary>
    private COMMENTARY_EVENT? replayOfFour;

    /// <summary>Is said unless this moment has words of its own.</summary>
    private COMMENTARY_EVENT? afterthought;
    /// <summary>
    /// The event before the one being judged, whether or not it got a line. Events in a simulation
    /// aren't noted.
    /// </summary>
    private Event mLastRcvdEvent;
    private bool mIsPowerPlayOn;
    private bool IsCommentoryPlayedOnBowlerEntry;

    /// <summary>
    /// Raised by Commentator.Speak for a RUN_SINGLE or RUN_TWO line, lowered when the next release
    /// is remembered. While it is up, the fielding isn't recalled.
    /// </summary>
    public bool IsCommentaryPlayedOnSingleDoubleRun { get; set; }

    private CoreEngineInterfaceScript Engine => box.Engine;

    public void Hear(Event happened)
    {
        if (StaticGameData.bSimulationState)
            return;
        // Nobody sees any more what he had still to say.
        if (happened is Event.BOWLER_READYTO_BOWL or Event.GAME_IN_ACTION_REPLY_OVER)
            box.DropLateLine();
        // The toss is answered before box.Ball is asked for, as that is null until Init has given
        // a score card.
        if (happened is Event.TOSS_CALL_HEADS or Event.TOSS_CALL_TAILS or Event.TOSS_RESULT_HEADS or Event.TOSS_RESULT_TAILS or Event.TOSS_BAT or Event.TOSS_BOWL)
            box.Speak(box._Data.LinesFor(happened)[0]);
        else if (box.Ball is { } ball && !IsPassedOver(happened, ball) && Choose(happened, ball) is { } line)
            box.Speak(line);
        mLastRcvdEvent = happened;
    }

    public void See(TimelineType scene)
    {
        COMMENTARY_EVENT? line = scene switch
        {
            TimelineType.BowlerEntry => box.Ball is { IsSpinner: true } ? SPIN_BOWLER_ENTRY : FAST_BOWLER_ENTRY,
            TimelineType.Stadium_Intro when StaticGameData.Instance.mIsFreshMatchStart =>
                ProfileManager.Instance.mCurrPlayingMatchData?._StadiumSceneName.Contains("_Night") == true ? INTRO_NIGHT : INTRO_DAY,
            TimelineType.Two_Batsman_Entry or TimelineType.Two_Batsman_Entry_Without_Fielder => ENTRY_BATSMAN,
            TimelineType.Batsman_Win_Reaction or TimelineType.Fielder_Lose_Exit => MATCH_WIN_EXIT,
            TimelineType.Striker_Entry_To_Ground or TimelineType.Nonstriker_Entry_Into_Ground => ENTRY_NEW_BATSMAN,
            TimelineType.Batsman_50_100_Celebration => COMMON_BATSMAN_CELEBRATION,
            TimelineType.Batsman_Lose_Exit => MATCH_LOST_EXIT,
            TimelineType.Fielder_Entry => ENTRY_TEAM,
            _ => null,
        };
        if (line != null)
            box.Speak(line.Value);
        IsCommentoryPlayedOnBowlerEntry |= scene == TimelineType.BowlerEntry;
    }

    public void Tick()
    {
        if (afterthought is not { } line)
            return;
        // Cleared before speaking, so it is tried once: if Speak refuses it, it is lost.
        afterthought = null;
        box.Speak(line);
    }

    /// <summary>
    /// Clearing delivery also keeps a later FIELDING_PICK_UP of this ball from being remembered.
    /// </summary>
    public void DropAfterthoughts() => (delivery, pickUp, afterthought) = (null, null, null);

    /// <summary>
    /// A single right after CATCH_TRIGGERED gets no line, nor does a catch off an edge. These still
    /// become mLastRcvdEvent.
    /// </summary>
    private bool IsPassedOver(Event happened, in BallFacts ball) => GameManager.pGameMode == GameMode.FTUE_LEGEND || (happened, mLastRcvdEvent)
        is (Event.RUN_CANCEL, _) or (Event.RUN_SINGLE, Event.CATCH_TRIGGERED) or (Event.THIRD_UMPIRE_STATE, Event.THIRD_UMPIRE_SIGNAL)
        || (happened == Event.CATCH_TRIGGERED && ball.Edge != Edge.None);

    /// <summary>
    /// One recorded line is judged by TheOnlyLine, several by OneOfSeveral. So the bookkeeping in
    /// OneOfSeveral, such as remembering the ball at its release, takes place only if the table has
    /// two or more lines for that event.
    /// </summary>
    private COMMENTARY_EVENT? Choose(Event happened, in BallFacts ball) => box._Data.LinesFor(happened) switch
    {
        [] => null,
        [var only, ..] when happened == Event.RUN_TWO => onRunOnTwo(ball) ? only : null,
        [var only] => TheOnlyLine(happened, only, ball),
        _ => OneOfSeveral(happened, ball),
    };

    private COMMENTARY_EVENT? TheOnlyLine(Event happened, COMMENTARY_EVENT line, in BallFacts ball)
    {
        switch (happened)
        {
            case Event.BOWLED_OUT or Event.UMPIRE_LBW_OUT:
                return LineRules.OnOut(ball, line);
            case Event.RUN_SINGLE when !onRunOnTwo(ball):
            case Event.POWER_PLAY_ON when mIsPowerPlayOn:
            case Event.POWER_PLAY_OFF when GameManager.pGameMode is GameMode.PVP or GameMode.LOBBY or GameMode.PVP_ESPORTS:
            // A match goes on that was left in the middle of an over.
            case Event.POWER_PLAY_ON or Event.POWER_PLAY_OFF when ball.Over is { IsComplete: false, _ListBall.Count: > 0 }:
                return null;
            case Event.POWER_PLAY_ON:
                mIsPowerPlayOn = true;
                return POWER_PLAY_ON;
            default:
                return line;
        }
    }

    private COMMENTARY_EVENT? OneOfSeveral(Event happened, in BallFacts ball)
    {
        // This first switch brings the memory up to date, and two of its cases return their answer
        // at once; for the rest the second switch chooses the line.
        switch (happened)
        {
            case Event.RUN_SIX or Event.RUN_FOUR or Event.RUN_FOUR_OVERINFIELD or Event.BATSMAN_MISS:
                DropAfterthoughts();
                break;
            case Event.BALL_BACK_FROM_FIELDING when LineRules.RunOutChance(ball, Engine.mCoreBattingScript.GetNonStrikerBatsman().Transform.Position.Z):
                DropAfterthoughts();
                return FIELDING_RUN_OUT_CHANCE;
            case Event.BOWLER_RELEASE_BALL:
                (IsCommentaryPlayedOnSingleDoubleRun, replayOfFour) = (false, null);
                (delivery, pickUp) = (ball, null);
                break;
            // After a dropped catch, say, nobody praises the field.
            case Event.FIELDING_PICK_UP when delivery != null:
                pickUp = ball;
                break;
            case Event.BOWLER_READYTO_BOWL:
                // Both recalls must come before the facts are cleared below. The delivery goes
                // first, the fielding only if that gives nothing. The line from Announce goes to
                // Speak at once, the afterthought at a later Tick.
                afterthought = RecallDelivery() ?? RecallFielding(ball.Over);
                (delivery, pickUp) = (null, null);
                return Announce(ball);
            case Event.REPLAY_BOUNDARY:
                replayOfFour = LineRules.OnFourReplay(ball);
                break;
            case Event.GAME_IN_ACTION_REPLAY:
                afterthought = replayOfFour ?? LineRules.OnGameReplayStart(ball);
                break;
        }
        return happened switch
        {
            Event.RUN_SIX => LineRules.OnSix(ball),
            Event.RUN_FOUR or Event.RUN_FOUR_OVERINFIELD => LineRules.OnFour(ball, happened == Event.RUN_FOUR_OVERINFIELD),
            Event.BATSMAN_MISS => LineRules.OnMiss(ball),
            Event.FIELDING_DIVE_CATCH => Engine.ballHitPos.Length() > InnerCircle ? FIELDING_DIVE_CATCH_OUTER_CIRCLE : FIELDING_DIVE_CATCH_INNER_CIRCLE,
            Event.CATCH_DROP => LineRules.OnCatchDrop(ball),
            Event.CATCH_OUT => LineRules.OnCaught(ball),
            Event.RUN_CENTURY => ball.IsLegendMatch ? RAVLO_HUNDRED : BATSMAN_HUNDRED,
            _ => null,
        };
    }

    /// <summary>Running is worth a word only while nothing greater is going on.</summary>
    private bool onRunOnTwo(in BallFacts ball)
    {
        // Happens whatever the answer is: a run drops the afterthoughts even when it gets no line.
        DropAfterthoughts();
        return !ball.IsReplay && !Engine.isFour && !Engine.isSix && !box.IsSpeaking && mLastRcvdEvent is not (
            Event.RUN_SIX or Event.RUN_FOUR or Event.CATCH_OUT or Event.BOWLED_OUT or Event.FIELDING_DIVE_MISS or Event.RUN_FIRST_SIX
            or Event.REPLAY_BOUNDARY or Event.REPLAY_OUT or Event.CATCH_TRIGGERED or Event.REPLAY_SIX);
    }

    /// <summary>Before the second ball of an over, unless the bowler has just been introduced.</summary>
    private COMMENTARY_EVENT? Announce(in BallFacts ball)
    {
        if (ball.Over is not { _ListBall.Count: 1 })
            return null;
        // Say a bowler is introduced before his first ball: the flag waits while the over before
        // still stands on the card, then at one ball it is lowered and nothing is said. An over
        // with no introduction gets its line at that point.
        var isIntroduced = IsCommentoryPlayedOnBowlerEntry;
        IsCommentoryPlayedOnBowlerEntry = false;
        return isIntroduced ? null : ball.IsSpinner ? BOWLER_READYTO_BOWL_SPINNER : BOWLER_READYTO_BOWL_FAST;
    }

    private COMMENTARY_EVENT? RecallDelivery()
    {
        if (delivery is not { IsNoBall: false } bowled)
            return null;
        var runs = Engine.ballPhysicsScriptRef.mBallPathController.pFinalRunOutput;
        // One or two runs recall the delivery, no run does so only if EvenChance agrees, and three
        // or more never do.
        return runs is 1 or 2 || (runs == 0 && LineRules.EvenChance()) ? LineRules.AboutDelivery(bowled) : null;
    }

    /// <summary>
    /// The ball was not yet on the card at the pick-up, so its over is replaced by the one that
    /// stands there now.
    /// </summary>
    private COMMENTARY_EVENT? RecallFielding(CurrentOver? over) =>
        pickUp is { IsNoBall: false } fielded && !IsCommentaryPlayedOnSingleDoubleRun ? LineRules.AboutFielding(fielded with { Over = over }) : null;
}
