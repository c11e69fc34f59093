/*
 * Turns match events into the excitement that the scenery shows. GamePlayEventReceiver only sets
 * two aims, a passing thrill and a lasting mood; Tick then moves Scenery.Excitement towards the
 * higher of them on the match clock. It listens from Enabled to Disabled, and needs a Scenery on
 * the same object.
 */
using Framework.Graphics;
using static Game.Match.GamePlayEventBroadcasting;

namespace Game.Presentation.Stadiums;

/// <summary>Gets people off their seats when something happens, and lets them sit down again: after a boundary not before the next ball.</summary>
public sealed class CrowdAnimManager : Component
{
    private const float Calm = 0.05f;
    private const float Cheering = 0.75f;
    private const float SecondsToRise = 0.5f;
    private const float SecondsToSit = 6;

    private static readonly Dictionary<Event, float> Thrills = new()
    {
        [Event.RUN_SIX] = 1,
        [Event.RUN_FOUR] = 0.85f,
        [Event.RUN_FOUR_OVERINFIELD] = 0.85f,
        [Event.CATCH_OUT] = 0.9f,
        [Event.BOWLED_OUT] = 0.9f,
        [Event.RUN_OUT] = 0.9f,
        [Event.EDGED_OUT] = 0.9f,
        [Event.UMPIRE_LBW_OUT] = 0.8f,
        [Event.THIRD_UMPIRE_OUT] = 0.9f,
        [Event.RUN_FIFTY] = 0.9f,
        [Event.RUN_CENTURY] = 1,
        [Event.BALL_HIGH_IN_AIR] = 0.5f,
        [Event.BOWLER_RUNNING] = 0.2f,
    };

    private Scenery scenery = null!;

    /// <summary>What they rise to, while they do.</summary>
    private float thrill;

    /// <summary>What they sink back to.</summary>
    private float mood = Calm;

    public void GamePlayEventReceiver(Event happened)
    {
        if (StaticGameData.bSimulationState)
            return;
        // A lesser event can't lower a thrill they are still rising to. One that isn't in the
        // table counts as 0 and changes nothing.
        thrill = MathF.Max(thrill, Thrills.GetValueOrDefault(happened));
        if (happened is Event.RUN_FOUR or Event.RUN_SIX)
            ActivateCrowdForForAndSixEvent();
        else if (happened == Event.BOWLER_READYTO_BOWL)
            ActivateNormalCrowd();
    }

    public void ActivateCrowdForForAndSixEvent() => mood = Cheering;

    public void ActivateNormalCrowd() => mood = Calm;

    protected override void Enabled()
    {
        scenery = GetComponent<Scenery>()!;
        scenery.Excitement = Calm;
        RegisterGamePlayEventCallback(GamePlayEventReceiver);
    }

    protected override void Disabled() => UnRegisterGamePlayEventCallback(GamePlayEventReceiver);

    protected override void Tick()
    {
        var (now, seconds) = (scenery.Excitement, Clocks.Match.Delta);
        // Once reached, the thrill is spent and the mood alone holds them up. A thrill below the
        // present level is dropped here at once.
        if (now >= thrill)
            thrill = 0;
        // Limits the step, not the aim: after a four it goes from 0.05 to 0.85 in 0.4 s, sinks to
        // 0.75 in 0.6 s, and once the mood is calm takes 4.2 s down to 0.05.
        scenery.Excitement = Math.Clamp(MathF.Max(thrill, mood), now - seconds / SecondsToSit, now + seconds / SecondsToRise);
    }
}
