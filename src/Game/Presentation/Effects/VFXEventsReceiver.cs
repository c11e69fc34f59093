using Framework.Tweens;
using Game.Presentation.Stadiums;
using static Game.Match.GamePlayEventBroadcasting;
using static Game.Presentation.Effects.VFXManager;

namespace Game.Presentation.Effects;

/// <summary>Asks the manager beside it for the graphic of a four, a six or a wicket.</summary>
public sealed class VFXEventsReceiver : Component
{
    /// <summary>Seconds. The graphic rests where the bowler sees the stumps, so it lets them fall first.</summary>
    private const float StumpsFlyFor = 1.2f;

    private readonly MomentWatch moment = new();

    public void cbGameplayEventsReceiver(Event aEvent)
    {
        if (aEvent == Event.BOWLER_READYTO_BOWL)
            moment.Forget();
        else if (EffectOf(aEvent) != null && !StaticGameData.bSimulationState)
            moment.Await(aEvent);
    }

    protected override void Enabled() => RegisterGamePlayEventCallback(cbGameplayEventsReceiver);

    protected override void Disabled() => UnRegisterGamePlayEventCallback(cbGameplayEventsReceiver);

    protected override void Tick()
    {
        var happened = moment.HasCome();
        if (happened == Event.BOWLED_OUT)
            Tween.Call(Object, StumpsFlyFor, this, static effects => effects.GetComponent<VFXManager>()?.PlayVFX(VFX_E.Wicket), Clocks.Match);
        else if (EffectOf(happened) is { } effect)
            GetComponent<VFXManager>()?.PlayVFX(effect);
    }

    // Leg before has none: a review may take it back.
    private static VFX_E? EffectOf(Event? happened) => happened switch
    {
        Event.RUN_FOUR => VFX_E.Four,
        Event.RUN_SIX => VFX_E.Six,
        Event.BOWLED_OUT or Event.CATCH_OUT or Event.RUN_OUT => VFX_E.Wicket,
        _ => null,
    };
}
