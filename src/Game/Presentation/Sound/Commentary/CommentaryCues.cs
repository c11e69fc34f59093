using Game.Engine;
using Game.Match;
using Game.Presentation.CutScenes;
using static Game.Engine.CoreEngineInterfaceScript;
using static Game.Match.GamePlayEventBroadcasting;
using static Game.Presentation.Sound.CommentaryData;
using static Game.Presentation.Sound.CommentaryData.COMMENTARY_EVENT;

namespace Game.Presentation.Sound;

/// <summary>Tells the commentator when to speak: at the events of a match, at its cut-scenes, and a while after a quiet ball.</summary>
internal sealed class CommentaryCues(Commentator box)
{
    private const float AfterthoughtSeconds = 7;
    private const float InnerCircle = 30;

    /// <summary>When the afterthoughts about a delivery and about the fielding are due.</summary>
    private readonly Queue<double> deliveries = new(8);
    private readonly Queue<double> pickUps = new(8);
    private Event mLastRcvdEvent;
    private bool mIsPowerPlayOn;
    private bool IsCommentoryPlayedOnBowlerEntry;

    public bool IsCommentaryPlayedOnSingleDoubleRun { get; set; }

    private CoreEngineInterfaceScript Engine => box.Engine;

    public void Hear(Event happened)
    {
        if (StaticGameData.bSimulationState)
            return;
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
        if (IsDue(deliveries) && box.Ball is { } delivered)
            RecallDelivery(delivered);
        if (IsDue(pickUps) && !IsCommentaryPlayedOnSingleDoubleRun && box.Ball is { } fielded && LineRules.AboutFielding(fielded) is { } line)
        {
            box.Speak(line);
            deliveries.Clear();
        }

        static bool IsDue(Queue<double> moments) => moments.TryPeek(out var first) && first <= Clocks.Match.Now && moments.TryDequeue(out _);
    }

    public void DropAfterthoughts()
    {
        deliveries.Clear();
        pickUps.Clear();
    }

    private bool IsPassedOver(Event happened, in BallFacts ball) => GameManager.pGameMode == GameMode.FTUE_LEGEND || (happened, mLastRcvdEvent)
        is (Event.RUN_CANCEL, _) or (Event.RUN_SINGLE, Event.CATCH_TRIGGERED) or (Event.THIRD_UMPIRE_STATE, Event.THIRD_UMPIRE_SIGNAL)
        || (happened == Event.CATCH_TRIGGERED && ball.Edge != Edge.None);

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
        switch (happened)
        {
            case Event.RUN_SIX or Event.RUN_FOUR or Event.RUN_FOUR_OVERINFIELD or Event.BATSMAN_MISS:
                DropAfterthoughts();
                break;
            case Event.BALL_BACK_FROM_FIELDING when LineRules.RunOutChance(ball, Engine.mCoreBattingScript.GetNonStrikerBatsman().Transform.Position.Z):
                DropAfterthoughts();
                return FIELDING_RUN_OUT_CHANCE;
            case Event.BOWLER_RELEASE_BALL:
                IsCommentaryPlayedOnSingleDoubleRun = false;
                deliveries.Enqueue(Clocks.Match.Now + AfterthoughtSeconds);
                break;
            case Event.FIELDING_PICK_UP:
                pickUps.Enqueue(Clocks.Match.Now + AfterthoughtSeconds);
                break;
        }
        return happened switch
        {
            Event.RUN_SIX => LineRules.OnSix(ball),
            Event.RUN_FOUR or Event.RUN_FOUR_OVERINFIELD => LineRules.OnFour(ball, happened == Event.RUN_FOUR_OVERINFIELD),
            Event.BATSMAN_MISS => LineRules.OnMiss(ball),
            Event.BOWLER_READYTO_BOWL when !IsCommentoryPlayedOnBowlerEntry && ball.Over is { _ListBall.Count: 1 } =>
                ball.IsSpinner ? BOWLER_READYTO_BOWL_SPINNER : BOWLER_READYTO_BOWL_FAST,
            Event.FIELDING_DIVE_CATCH => Engine.ballHitPos.Length() > InnerCircle ? FIELDING_DIVE_CATCH_OUTER_CIRCLE : FIELDING_DIVE_CATCH_INNER_CIRCLE,
            Event.CATCH_DROP => LineRules.OnCatchDrop(ball),
            Event.CATCH_OUT => LineRules.OnCaught(ball),
            Event.GAME_IN_ACTION_REPLAY => LineRules.OnGameReplayStart(ball),
            Event.REPLAY_BOUNDARY => LineRules.OnFourReplay(ball),
            Event.RUN_CENTURY => ball.IsLegendMatch ? RAVLO_HUNDRED : BATSMAN_HUNDRED,
            _ => null,
        };
    }

    /// <summary>Running is worth a word only while nothing greater is going on.</summary>
    private bool onRunOnTwo(in BallFacts ball)
    {
        DropAfterthoughts();
        return !ball.IsReplay && !Engine.isFour && !Engine.isSix && !box.IsSpeaking && mLastRcvdEvent is not (
            Event.RUN_SIX or Event.RUN_FOUR or Event.CATCH_OUT or Event.BOWLED_OUT or Event.FIELDING_DIVE_MISS or Event.RUN_FIRST_SIX
            or Event.REPLAY_BOUNDARY or Event.REPLAY_OUT or Event.CATCH_TRIGGERED or Event.REPLAY_SIX);
    }

    private void RecallDelivery(in BallFacts ball)
    {
        if (ball.IsReplay || ball.IsWide || ball.IsNoBall || Engine.currGameState == CEI_GAMESTATE.THIRD_UMPIRE_STATE)
            return;
        var runs = Engine.ballPhysicsScriptRef.mBallPathController.pFinalRunOutput;
        if (runs is 1 or 2 || (runs == 0 && LineRules.EvenChance()))
        {
            if (ball is { IsSpinner: false, Delivery: Cricketer.BOWLING_DELIVERY_TYPE.STRAIGHT })
                return;
            if (LineRules.AboutDelivery(ball) is { } line)
                box.Speak(line);
        }
        if (ball.Over is { _ListBall.Count: > 0 })
            IsCommentoryPlayedOnBowlerEntry = false;
    }
}
