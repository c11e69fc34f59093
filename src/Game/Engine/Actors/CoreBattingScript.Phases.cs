/*
 * Moves the batsmen's animations along with the engine's game state. Tick places the pair once,
 * then follows the player's drag and compares the state with the last one handled; EnterPhase runs
 * only when they differ.
 */
using static Game.Engine.CoreEngineInterfaceScript;

namespace Game.Engine;

// What the batsmen do while the ball goes through its phases.
public sealed partial class CoreBattingScript
{
    private bool hasTakenField;
    /// <summary>
    /// The last state acted on, not necessarily the engine's current one.
    /// </summary>
    private CEI_GAMESTATE phase = CEI_GAMESTATE.USER_CONTROL_ON;

    protected override void Tick()
    {
        // With an empty team, fetching the striker by index would throw.
        if (Engine.initialWait || battingTeam.Count == 0)
            return;
        if (!hasTakenField)
        {
            hasTakenField = true;
            resetBatting(assignDefaultPosToBatsman: true);
            return;
        }
        // Comes before the phase check because dragging must work in every tick of the run-up, not
        // just the first.
        FollowDrag();
        // A change during a pause stays unhandled in phase and is entered afterwards; the tutorial
        // doesn't wait.
        if (phase == Engine.currGameState || (Engine.isPaused && !_IsFTUE))
            return;
        phase = Engine.currGameState;
        EnterPhase();
    }

    private void EnterPhase()
    {
        var striker = AnimatorOf(GetStrikerBatsman());
        striker.Watched = phase is CEI_GAMESTATE.BOWLERRUN or CEI_GAMESTATE.BALLRELEASE or CEI_GAMESTATE.INFIELDING ? Engine.GetBallPos() : null;
        switch (phase)
        {
            case CEI_GAMESTATE.WAITFORSTARTBOWLING:
                // Cleared before the idle starts, so that no reaction from the last ball carries
                // over.
                ClearReactions();
                striker.Play("waitidle");
                AnimatorOf(GetNonStrikerBatsman()).Play("nonstrikeridle");
                break;
            case CEI_GAMESTATE.BOWLERRUN:
                striker.SetBool("IdleToTap", true);
                striker.SetBool("IdleTrigger", true);
                break;
            case CEI_GAMESTATE.BOWLEDOUT:
                striker.SetBool("IdleTrigger", false);
                striker.SetBool("Bowled1Trigger", true);
                break;
        }
    }

    private void ClearReactions()
    {
        var striker = AnimatorOf(GetStrikerBatsman());
        striker.SetBool("IdleToTap", false);
        striker.SetBool("Bowled1Trigger", false);
        striker.SetBool("Bowled2Trigger", false);
        striker.SetInt("AnimId", -1);
    }
}
