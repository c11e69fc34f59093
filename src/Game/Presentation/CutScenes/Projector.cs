using Framework.Timelines;

namespace Game.Presentation.CutScenes;

/// <summary>
/// Shows one scene at a time, with its graphics. A wipe is laid over whatever was seen before it, a scene that has
/// ended too, and lets go of that when it covers the picture.
/// </summary>
internal sealed class Projector
{
    private readonly BindingDataHolder holder;
    private readonly SceneGraphics graphics;
    private Timeline scene = Timeline.Empty;
    private bool isWipe;
    private float time;

    public Projector(BindingDataHolder holder, SceneGraphics graphics)
    {
        (this.holder, this.graphics) = (holder, graphics);
        holder.mPlayableDirector.GraphicIsDue.Add(graphics.Show);
    }

    public bool IsHalfWay => time >= scene.Seconds / 2;

    public bool IsOver => time >= scene.Seconds;

    public void Begin(Timeline next)
    {
        (scene, time, isWipe) = (next, 0, next.Graphics is [(_, ["wipe"])]);
        if (!isWipe)
            holder.InitBindingData(next);
        Advance(0);
        holder.Film();
    }

    public void Advance(float seconds)
    {
        time += seconds;
        holder.mPlayableDirector.Advance(seconds);
        if (isWipe)
            graphics.Wipe(time / scene.Seconds);
    }

    /// <summary>Call it when the figures have moved.</summary>
    public void Film()
    {
        if (isWipe && IsHalfWay)
            holder.Clear();
        holder.Film();
    }

    /// <summary>Its last picture stays until the next scene, or until the stage is cleared.</summary>
    public void End()
    {
        if (!isWipe)
            holder.Finish();
        graphics.Clear();
    }

    public void ClearStage() => holder.Clear();
}
