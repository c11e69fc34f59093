using Framework.Graphics;
using Framework.Ui;

namespace Game.Presentation.Cameras;

/// <summary>Makes its camera a small framed picture at the top, where the large one has only stands and sky. The frame's template has the same measures.</summary>
public sealed class RunningInset : Component
{
    private static readonly ViewRectangle Place = new(0.33f, 0.84f, 0.34f, 0.14f);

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
