using Framework.Tweens;
using Framework.Ui;

namespace Game.App.Screens;

/// <summary>Keeps what a great moment is left by out of sight and reach for a while: however fast somebody presses, he sees it.</summary>
public sealed class LateButtons : Component
{
    private const float SecondsToLook = 1.2f;
    private const float FadeSeconds = 0.25f;

    /// <summary>They are still to come. Whatever else leads away from the moment waits as long.</summary>
    public bool AreAwaited => IsActive && GetComponent<CanvasGroup>() is { IsInteractable: false };

    protected override void Enabled()
    {
        var group = GetComponent<CanvasGroup>() ?? Object.AddComponent<CanvasGroup>();
        (group.IsInteractable, group.Alpha) = (false, 0);
        Tween.Start(Object, FadeSeconds, group, static (buttons, part) => (buttons.IsInteractable, buttons.Alpha) = (true, part), Clocks.Screen)
            .After(SecondsToLook).Replacing("late");
    }
}
