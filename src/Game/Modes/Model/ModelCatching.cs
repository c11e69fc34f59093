using Framework.Input;
using Game.Hud;

namespace Game.Modes;

/// <summary>The model player under a catch: he waits for the ring to turn green, and needs a moment to see that it has.</summary>
internal sealed class ModelCatching(ModelPlayer player, MatchHud hud, RandomSource chance)
{
    private const float Reaction = 0.25f;

    private double? pressesAt;

    public void Tick()
    {
        if (hud._Catch.mCurrentManualCatchState is ManualCatch.ManualCatchState.eNone or ManualCatch.ManualCatchState.eEarly)
        {
            pressesAt = null;
            return;
        }
        pressesAt ??= Clocks.Screen.Now + Reaction + chance.Normal(player.TimingError);
        if (Clocks.Screen.Now < pressesAt)
            return;
        pressesAt = double.MaxValue;
        Hands.Tap(Key.Space);
    }
}
