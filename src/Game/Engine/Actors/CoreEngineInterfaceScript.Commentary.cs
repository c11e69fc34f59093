/*
 * Passes the moments worth a remark from the engine to whoever speaks or shows them.
 * AskForCommentary raises a signal with the kind of moment and one number, and keeps nothing
 * itself, so the engine doesn't depend on who listens.
 */
namespace Game.Engine;

public partial class CoreEngineInterfaceScript
{
    /// <summary>What there is to comment on, with 4 or 6 for the replay of a boundary, the clip for a piece of fielding, else 0.</summary>
    public readonly Signal<TriggerCommentaryType, int> myCommentaryDelegate = new();

    /// <summary>
    /// Members are numbered by their order, from 0 for UMPIRE_LBW_NOTOUT. One added at the end
    /// leaves the other numbers as they are; one put in between shifts those after it.
    /// </summary>
    public enum TriggerCommentaryType
    {
        UMPIRE_LBW_NOTOUT,
        APPEAL_LBW_OUT,
        RUN_TWO_TRIGGERED,
        RUN_SINGLE_TRIGGERED,
        LEFT_ALONE,
        HIT_BY_THE_BALL,
        FIELDING_CATCH_DIVE,
        WICKETKEEPER_PRAISE,
        BATSMAN_PRAISE,
        EDGED_OUT_TRIGGER,
        DIVE_AND_MISS,
        DEFENCE_SHOT,
        OUT_BOWLED,
        OUT_STUMPING,
        OUT_RUNOUT,
        OUT_CAUGHT,
        REPLAY_BOUNDARY,
        REPLAY_OUT,
        UMPIRE_LBW_OUT,
        CATCH_TRIGGERED,
        FIELDING_ANIM,
        BALL_RELEASE,
        BOUNDARY_FOUR,
        BOUNDARY_SIX,
        UMPIRE_SIGNAL_WIDE,
        THIRD_UMPIRE_OUT,
        THIRD_UMPIRE_NOT_OUT,
        CANCEL_RUN,
        PARTNERSHIP_FIFTY,
        PARTNERSHIP_CENTURY,
        BOWLER_SIDE_CHANGE,
        FIELD_CHANGE,
        TOSS_SELECT_BAT,
        TOSS_SELECT_BOWL,
        UMPIRE_SIGNAL_NOBALL,
        DROP_CATCH,
        UMPIRE_SIGNAL_DEADBALL,
        DRS_WAITING_CALL,
        DRS_DECIDED_YES,
        DRS_DECIDED_NO,
        DRS_PITCHING_IN,
        DRS_PITCHING_OUT_OFF,
        DRS_HITTING_WICKETS,
        DRS_NOT_HITTING_WICKETS,
        DRS_RETAINED_OUT,
        DRS_LOST,
        DRS_RETAINED_NOT_OUT,
        HAWK_EYE_START,
        UMPIRE_SIGNAL_THIRD_UMPIRE,
        DRS_PITCHING_OUT_LEG,
        TOSS_CALL_HEADS,
        TOSS_RESULT,
        RUN_OUT_CHANCE,
        TOSS_CALL_TAILS,
    }

    /// <summary>
    /// Without a value the listeners get 0: SetBowlingSideType, for one, raises BOWLER_SIDE_CHANGE
    /// with 0.
    /// </summary>
    public void AskForCommentary(TriggerCommentaryType type, int value = 0) => myCommentaryDelegate.Raise(type, value);
}
