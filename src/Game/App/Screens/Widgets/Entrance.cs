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
}
