using System.Numerics;
using Framework.Tweens;
using Framework.Ui;

namespace Game.App.Screens;

/// <summary>Lets its widget glide in from somewhere near each time it is shown.</summary>
public sealed class Entrance : Component
{
    private const float Seconds = 0.25f;

    /// <summary>Where it comes from, in points from its place: x right, y up.</summary>
    public Vector2 _From;

    public float _Delay;

    private bool isLeaving;

    /// <summary>Lets it glide out, and then switches it off. Meanwhile it is only seen.</summary>
    /// <param name="to">Where it goes, in points from its place.</param>
    public void Leave(Vector2 to, float seconds)
    {
        if (isLeaving || !Object.IsActive)
            return;
        isLeaving = true;
        var group = GetComponent<CanvasGroup>()!;
        group.IsInteractable = group.BlocksPointer = false;
        Tween.Start(Object, seconds, (group, widget: GetComponent<Widget>()!, to), static (glide, t) =>
        {
            glide.group.Alpha = 1 - t * t * t;
            glide.widget.Offset = glide.to * t * t;
        }, Clocks.Screen).Ease(static t => t).Replacing("entrance").Then(() => Object.IsActive = false);
    }

    protected override void Enabled()
    {
        var widget = GetComponent<Widget>()!;
        var group = GetComponent<CanvasGroup>() ?? Object.AddComponent<CanvasGroup>();
        group.Alpha = 0;
        widget.Offset = _From;
        Tween.Start(Object, Seconds, (group, widget, from: _From), static (glide, t) =>
        {
            glide.group.Alpha = t;
            glide.widget.Offset = glide.from * (1 - t);
        }, Clocks.Screen).After(_Delay).Replacing("entrance");
    }

    protected override void Disabled()
    {
        if (!isLeaving)
            return;
        isLeaving = false;
        var group = GetComponent<CanvasGroup>()!;
        group.IsInteractable = group.BlocksPointer = true;
        Object.IsActive = false;
    }
}
