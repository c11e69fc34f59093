/*
 * Looks up, for an umpire's decision, the clip to play and the words to ask for. Umpire starts the
 * clip from its beginning and asks for commentary only where Words isn't null.
 */
using static Game.Engine.CoreEngineInterfaceScript;
using static Game.Engine.CoreEngineInterfaceScript.CEI_UMPIRE_GAMESTATES;
using static Game.Engine.CoreEngineInterfaceScript.TriggerCommentaryType;

namespace Game.Fielding;

/// <summary>How a decision is shown, and what the commentator is asked to say as the arm goes up.</summary>
internal readonly record struct UmpireSignal(string Clip, TriggerCommentaryType? Words = null)
{
    /// <summary>
    /// Umpire and StepAside also play this to bring a figure back to rest, so it must name a state
    /// of both animators.
    /// </summary>
    public const string AtEase = "alert";

    /// <summary>
    /// A decision without a row gets the resting clip and no words. Umpire waits for that clip like
    /// any other before it moves on.
    /// </summary>
    public static UmpireSignal Of(CEI_UMPIRE_GAMESTATES decision) => decision switch
    {
        UMPIRE_NOT_OUT => new("notout", UMPIRE_LBW_NOTOUT),
        UMPIRE_OUT or UMPIRE_LBW => new("out"),
        UMPIRE_FOUR => new("four"),
        UMPIRE_SIX => new("six"),
        UMPIRE_THIRD_UMPIRE => new("thirdumpire", UMPIRE_SIGNAL_THIRD_UMPIRE),
        UMPIRE_FREEHIT => new("Freehit"),
        UMPIRE_NOBALL => new("noball", UMPIRE_SIGNAL_NOBALL),
        UMPIRE_WIDEBALL => new("wideball", UMPIRE_SIGNAL_WIDE),
        UMPIRE_BYES => new("bye"),
        UMPIRE_LEGBYE => new("legbye"),
        UMPIRE_DEAD_BALL => new("dead_ball_gesture_V2", UMPIRE_SIGNAL_DEADBALL),
        UMPIRE_DRS_REVIEW => new("thirdumpire"),
        UMPIRE_DRS_REVIEW_CHANGE => new("Drs_Review_Change"),
        UMPIRE_DRS_NOT_OUT => new("dead_ball_gesture_V2", UMPIRE_LBW_NOTOUT),
        _ => new(AtEase),
    };
}
