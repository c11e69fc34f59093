/*
 * Turns a bowler's type, arm and variation into the engine's action. The table gives a right and a
 * left action for each type, and a few spin actions are then swapped for their second form.
 */
using static Game.Data.Cricketer.BOWLING_TYPE;
using static Game.Engine.CoreEngineInterfaceScript;
using static Game.Engine.CoreEngineInterfaceScript.CEI_BOWLER_TYPE_ID;

namespace Game.Match;

/// <summary>With which run-up and action each type of bowler bowls.</summary>
internal static class BowlerActions
{
    private const int SecondVariation = 2;

    /// <summary>
    /// The three quickest plain types share one left-handed action, so they differ only for
    /// right-handers.
    /// </summary>
    private static readonly Dictionary<Cricketer.BOWLING_TYPE, (CEI_BOWLER_TYPE_ID Right, CEI_BOWLER_TYPE_ID Left)> Actions = new()
    {
        [FAST] = (FAST_BOWLER_1, FAST_BOWLER_LEFTY),
        [FAST_MEDIUM] = (FAST_BOWLER_2, FAST_BOWLER_LEFTY),
        [MEDIUM_FAST] = (FAST_BOWLER_3, FAST_BOWLER_LEFTY),
        [MEDIUM] = (MEDIUM_PACER_1, MEDIUM_PACER_LEFTY_1),
        [LEG_SPIN] = (LEG_SPINNER_1, LEG_SPINNER_LEFTY_1),
        [OFF_SPIN] = (OFF_SPINNER_1, OFF_SPINNER_LEFTY_1),
        [FAST_YORVIX] = (FAST_YORVIX_FOR_RIGHTY, FAST_YORVIX_FOR_LEFTY),
        [FAST_PESTREL] = (FAST_PESTREL_FOR_RIGHTY, FAST_PESTREL_FOR_LEFTY),
        [LEG_SPIN_WENDROW] = (LEG_SPIN_WENDROW_FOR_RIGHTY, LEG_SPIN_WENDROW_FOR_LEFTY),
        [OFF_SPIN_SCARPO] = (OFF_SPIN_SCARPO_FOR_RIGHTY, OFF_SPIN_SCARPO_FOR_LEFTY),
    };

    public static CEI_BOWLER_TYPE_ID Of(Cricketer.BOWLING_TYPE type, bool isLefty, int variation)
    {
        // A type without a row bowls as FAST. That row is read on every call, so removing it would
        // make them all throw.
        var (right, left) = Actions.GetValueOrDefault(type, Actions[FAST]);
        // Left-handed OFF_SPIN with variation 2 becomes OFF_SPINNER_LEFTY_2, but left-handed
        // LEG_SPIN has no second form here and stays LEG_SPINNER_LEFTY_1.
        return (isLefty ? left : right) switch
        {
            LEG_SPINNER_1 when variation == SecondVariation => LEG_SPINNER_2,
            OFF_SPINNER_1 when variation == SecondVariation => OFF_SPINNER_2,
            OFF_SPINNER_LEFTY_1 when variation == SecondVariation => OFF_SPINNER_LEFTY_2,
            var action => action,
        };
    }
}
