/*
 * Translates what the delivery engine and the scorecard report into broadcast events. An engine
 * word is first looked up in the EngineNews table; one that isn't there goes to Judge, which can
 * also weigh the value sent along, the engine's state or what has been told of this ball. Score
 * events come from cbScoreEvent and go through ScoreNews instead. On both paths null means that
 * nothing is broadcast. Judge shares the told set with the tick-by-tick watch, and Reset empties
 * it for a new ball.
 */
using static Game.Engine.CoreEngineInterfaceScript;
using Said = Game.Engine.CoreEngineInterfaceScript.TriggerCommentaryType;

namespace Game.Match;

/// <summary>What the engine and the scorecard say, and which events that makes.</summary>
public sealed partial class GamePlayEventBroadcasting
{
    // What isn't here is told by somebody else, or depends on more than the word.
    private static readonly Dictionary<Said, Event> EngineNews = new()
    {
        [Said.UMPIRE_LBW_NOTOUT] = Event.UMPIRE_LBW_NOTOUT,
        [Said.APPEAL_LBW_OUT] = Event.APPEAL_LBW_OUT,
        [Said.RUN_TWO_TRIGGERED] = Event.RUN_TWO,
        [Said.RUN_SINGLE_TRIGGERED] = Event.RUN_SINGLE,
        [Said.LEFT_ALONE] = Event.LEFT_ALONE,
        [Said.HIT_BY_THE_BALL] = Event.HITBYTHE_BALL,
        [Said.FIELDING_CATCH_DIVE] = Event.FIELDING_DIVE_CATCH,
        [Said.WICKETKEEPER_PRAISE] = Event.WICKETKEEPER_PRAISE,
        [Said.BATSMAN_PRAISE] = Event.BATSMAN_PRAISE,
        [Said.EDGED_OUT_TRIGGER] = Event.EDGED_OUT,
        [Said.DIVE_AND_MISS] = Event.FIELDING_DIVE_MISS,
        [Said.DEFENCE_SHOT] = Event.SHOT_DEFENSE,
        [Said.OUT_BOWLED] = Event.BOWLED_OUT,
        [Said.OUT_RUNOUT] = Event.RUN_OUT,
        [Said.OUT_CAUGHT] = Event.CATCH_OUT,
        [Said.REPLAY_OUT] = Event.REPLAY_OUT,
        [Said.UMPIRE_LBW_OUT] = Event.UMPIRE_LBW_OUT,
        [Said.CATCH_TRIGGERED] = Event.CATCH_TRIGGERED,
        [Said.FIELDING_ANIM] = Event.FIELDING_PICK_UP,
        [Said.BOUNDARY_FOUR] = Event.RUN_FOUR,
        [Said.BOUNDARY_SIX] = Event.RUN_SIX,
        [Said.UMPIRE_SIGNAL_WIDE] = Event.UMPIRE_SIGNAL_WIDE,
        [Said.THIRD_UMPIRE_OUT] = Event.THIRD_UMPIRE_OUT,
        [Said.THIRD_UMPIRE_NOT_OUT] = Event.THIRD_UMPIRE_NOT_OUT,
        [Said.CANCEL_RUN] = Event.RUN_CANCEL,
        [Said.FIELD_CHANGE] = Event.FIELD_CHANGE,
        [Said.TOSS_SELECT_BAT] = Event.TOSS_BAT,
        [Said.TOSS_SELECT_BOWL] = Event.TOSS_BOWL,
        [Said.UMPIRE_SIGNAL_NOBALL] = Event.UMPIRE_SIGNAL_NOBALL,
        [Said.DROP_CATCH] = Event.CATCH_DROP,
        [Said.UMPIRE_SIGNAL_DEADBALL] = Event.UMPIRE_SIGNAL_DEADBALL,
        [Said.DRS_WAITING_CALL] = Event.DRS_WAITING_CALL,
        [Said.DRS_DECIDED_YES] = Event.DRS_DECIDED_YES,
        [Said.DRS_PITCHING_IN] = Event.DRS_PITCHING_IN,
        [Said.DRS_PITCHING_OUT_OFF] = Event.DRS_PITCHING_OUT_OFF,
        [Said.DRS_PITCHING_OUT_LEG] = Event.DRS_PITCHING_OUT_LEG,
        [Said.DRS_HITTING_WICKETS] = Event.DRS_HITTING_WICKETS,
        [Said.DRS_NOT_HITTING_WICKETS] = Event.DRS_NOT_HITTING_WICKETS,
        [Said.DRS_RETAINED_OUT] = Event.DRS_RETAINED_OUT,
        [Said.DRS_LOST] = Event.DRS_LOST,
        [Said.DRS_RETAINED_NOT_OUT] = Event.DRS_RETAINED_NOT_OUT,
        [Said.HAWK_EYE_START] = Event.HAWK_EYE_START,
        [Said.UMPIRE_SIGNAL_THIRD_UMPIRE] = Event.THIRD_UMPIRE_STATE,
        [Said.TOSS_CALL_HEADS] = Event.TOSS_CALL_HEADS,
        [Said.TOSS_CALL_TAILS] = Event.TOSS_CALL_TAILS,
    };

    /// <summary>
    /// The told parameter is the score event and hides the field of that name, so nothing here is
    /// held to once a ball. The milestone is the first value of the score event. For BATSMAN_SCORE,
    /// 1 gives RUN_FIRST_SINGLE and 2 gives null. In a legendary match that started the star on,
    /// say, 20 runs, 1 gives null as well, since he was off the mark already.
    /// </summary>
    private Event? ScoreNews(ScoreCard.ScoreEvent told, int milestone) => told switch
    {
        // The star's story may take him over when he has runs already.
        ScoreCard.ScoreEvent.BATSMAN_SCORE when milestone == 1 && match.pCurrMatchData is not LegendaryModeMatchData { _RavloStartScore: > 0 } => Event.RUN_FIRST_SINGLE,
        ScoreCard.ScoreEvent.BATSMAN_MISS => Event.BATSMAN_MISS,
        ScoreCard.ScoreEvent.BOWLER_WIDE => Event.POST_WIDE,
        ScoreCard.ScoreEvent.BOWLER_NO_BALL => Event.POST_NOBALL,
        ScoreCard.ScoreEvent.BOUNDARY_FOUR => Event.POST_FOUR,
        ScoreCard.ScoreEvent.BOUNDARY_SIX => Event.POST_SIX,
        _ => null,
    };

    /// <summary>
    /// Reads the face from the shared game data; the value that comes with the engine's word isn't
    /// used. A face other than head or tail gives no event.
    /// </summary>
    private static Event? TossNews() => StaticGameData.Instance.pTossFace switch
    {
        TossFace.HEAD => Event.TOSS_RESULT_HEADS,
        TossFace.TAIL => Event.TOSS_RESULT_TAILS,
        _ => null,
    };

    private void CoreEngineComentryEventReceiver(Said aEventType, int aval)
    {
        // While the match is simulated the engine's words are dropped. Score events don't pass
        // this check.
        if (StaticGameData.bSimulationState)
            return;
        // The table comes first, so a word listed there never reaches Judge. Giving one of Judge's
        // words an entry in the table would bypass its conditions.
        Event? news = EngineNews.TryGetValue(aEventType, out var plain) ? plain : Judge(aEventType, aval);
        if (news is { } happened)
            BroadCastEvent(happened);
    }

    /// <summary>
    /// Each partnership word passes once a ball: told.Add is true only the first time, and a repeat
    /// falls through to null until Reset. For a replay, 4 means a four and any other value counts
    /// as a six. For a change of side, a right-armer over the wicket compares true with false,
    /// which gives BOWLER_CHOOSING_OVER; a left-armer there compares true with true, which gives
    /// BOWLER_CHOOSING_ROUND. Round the wicket the two results swap.
    /// </summary>
    private Event? Judge(Said said, int value) => said switch
    {
        Said.REPLAY_BOUNDARY => value == 4 ? Event.REPLAY_BOUNDARY : Event.REPLAY_SIX,
        Said.PARTNERSHIP_FIFTY when told.Add(Moment.PartnershipOfFifty) => Event.PARTENERSHIP_FIFTY,
        Said.PARTNERSHIP_CENTURY when told.Add(Moment.PartnershipOfHundred) => Event.PARTENERSHIP_HUNDRED,

        // A left-arm bowler over the wicket comes from the side of a right-arm bowler round it.
        Said.BOWLER_SIDE_CHANGE => (Engine.mCurrentBowlingSideType == BowlingSideType.eSideOvertheWicket) == Engine.bowlerLefty
            ? Event.BOWLER_CHOOSING_ROUND
            : Event.BOWLER_CHOOSING_OVER,
        Said.TOSS_RESULT => TossNews(),
        _ => null,
    };
}
