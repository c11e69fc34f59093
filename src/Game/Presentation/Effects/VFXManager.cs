/*
 * Created makes a hidden overlay for each effect that has a template. PlayVFX hides the current
 * one and starts the next, and Tick hides it once its IsOver is true.
 */
namespace Game.Presentation.Effects;

/// <summary>Keeps the graphics that sweep over the picture at a great moment, and shows one at a time.</summary>
public sealed class VFXManager : Component
{
    private readonly Dictionary<VFX_E, VFXHandler> _vFXScreensContainerList = [];
    private VFXHandler? _currentVFX;

    /// <summary>Each has its template in InGameUI/Effects.</summary>
    public enum VFX_E
    {
        Four,
        Six,
        Wicket,
        CardUnlock,
    }

    public static VFXManager? Instance => World.Current.Scenes.FindFirst<VFXManager>();

    public void PlayVFX(VFX_E effect)
    {
        // Without this the earlier graphic would play on beside the new one and stay active after
        // its end, since Tick watches only the current one.
        OnAnimationComplete();
        // Gives null for an effect without a template; then nothing plays.
        _currentVFX = _vFXScreensContainerList.GetValueOrDefault(effect);
        _currentVFX?.Play();
    }

    public void OnAnimationComplete()
    {
        _currentVFX?.Object.IsActive = false;
        _currentVFX = null;
    }

    protected override void Created()
    {
        foreach (var effect in Enum.GetValues<VFX_E>())
        {
            // VFX_E.Four, for one, needs InGameUI/Effects/FourEffect.
            if (World.Current.Ui.Templates.Find($"InGameUI/Effects/{effect}Effect")?.Create<VFXHandler>(Object) is not { } overlay)
                continue;
            overlay.Object.IsActive = false;
            _vFXScreensContainerList[effect] = overlay;
        }
    }

    protected override void Tick()
    {
        if (_currentVFX is { IsOver: true })
            OnAnimationComplete();
    }
}
