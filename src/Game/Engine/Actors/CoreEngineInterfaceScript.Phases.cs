/*
 * Gives the engine its words for the state of a ball: the phase it is in, the umpire's part, the
 * runs, the dismissal and the no-ball. Phase, runs and dismissal are separate values, so a change
 * to one doesn't bring the others along.
 */
namespace Game.Engine;

public partial class CoreEngineInterfaceScript
{
    /// <summary>Where the delivery stands. Readers also test ranges, so the numbers of unused phases stay taken.</summary>
    public enum CEI_GAMESTATE
    {
        WAITFORSTARTBOWLING,
        BOWLERRUN,
        BALLRELEASE,
        INBOWLING,
        BALLHITBAT,
        BALLMISSBAT,
        INFIELDING,
        FIELDERPICKUPBALL,
        FIELDERTHROWBALL,
        FIDLERTHROWINPROGRESS,
        BALLWITHWK,
        BALLCATCHOUT,
        BOWLEDOUT,
        UMPIRE_STATE,
        LBWSTATE,
        THIRD_UMPIRE_STATE,
        /// <summary>
        /// setUserControlStatus(true) enters this phase, but passing false only clears the flag and
        /// leaves the phase for other code to move on.
        /// </summary>
        USER_CONTROL_ON,
        BOWLER_REGRET,
        BOWLER_MARKUP,
        BOWLER_FIELD_ADJUST,
        BATSMAN_CELEBRATION,
        BATSMAN_SLEDGING,
        BATSMAN_STRIKER_NONSTRIKER,
        DRS_REVIEW_WAIT_FOR_USER,
        DRS_IN_REVIEW_STATE,
        DRS_REVIEW_STATE_FINISHED,
    }

    /// <summary>What the umpire has to say while the phase is his.</summary>
    public enum CEI_UMPIRE_GAMESTATES
    {
        UMPIRE_DEFAULT,
        UMPIRE_NOT_OUT,
        UMPIRE_OUT,
        UMPIRE_FOUR,
        UMPIRE_SIX,
        UMPIRE_THIRD_UMPIRE,
        UMPIRE_LBW,
        UMPIRE_FREEHIT,
        UMPIRE_NOBALL,
        UMPIRE_WIDEBALL,
        UMPIRE_BYES,
        UMPIRE_LEGBYE,
        UMPIRE_DECISION_DISPLAY,
        UMPIRE_DEAD_BALL,
        UMPIRE_DECISION_CHALLENGE_PHASE,
        UMPIRE_DRS_REVIEW,
        UMPIRE_DRS_REVIEW_CHANGE,
        UMPIRE_DRS_NOT_OUT,
    }

    /// <summary>
    /// ResetGame grants a replay for FOURRUNS but not for FOURRUNSRUNNING, so the two mustn't be
    /// merged.
    /// </summary>
    public enum CEI_RUNSTATE
    {
        NORUN,
        ONERUN,
        TWORUNS,
        THREERUNS,
        FOURRUNSRUNNING,
        FOURRUNS,
        FIVERUNSRUNNING,
        FIVERUNS,
        SIXRUNS,
        OUTCATCH,
        OUTBOWLED,
        OUTRUNOUT,
        RUNSTATE_WIDE,
    }

    /// <summary>
    /// Leg-before and stumping have no member in CEI_RUNSTATE, so ResetGame has to test this value
    /// as well.
    /// </summary>
    public enum CEI_OUTSTATE
    {
        NOTOUT,
        OUTCATCH,
        OUTBOWLED,
        OUTRUNOUT,
        LBWOUT,
        STUMPINGOUT,
    }

    public enum CEI_NOBALL_STATUS
    {
        NONE,
        NO_BALL,
    }
}
