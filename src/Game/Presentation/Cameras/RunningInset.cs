using Framework.Graphics;
using Framework.Ui;

namespace Game.Presentation.Cameras;

/// <summary>Makes its camera a small framed picture at the right edge. The frame's template has the same measures.</summary>
public sealed class RunningInset : Component
{
    private static readonly ViewRectangle Place = new(0.68f, 0.42f, 0.3f, 0.16f);

    private Panel frame = null!;

    protected override void Created()
    {
        GetComponent<Camera>()!.Viewport = Place;
        frame = World.Current.Ui.Templates.Get("InGameUI/RunningInset").Create<Panel>();
    }

    protected override void Enabled() => frame.Object.IsActive = true;

    protected override void Disabled()
    {
        if (frame.IsAlive)
            frame.Object.IsActive = false;
    }
}
