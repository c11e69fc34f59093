namespace Game.Home;

/// <summary>Lays a bar in front of a popup for a while, and remembers where it belongs.</summary>
public sealed class BarLender(SceneObject bar)
{
    private (Transform? Parent, int Index)? home;

    /// <param name="index">Its place among what lies in the parent; −1 is in front of all.</param>
    public void Lend(SceneObject parent, int index = -1)
    {
        home ??= (bar.Transform.Parent, bar.Transform.SiblingIndex);
        bar.Transform.SetParent(parent.Transform, keepWorldPose: false);
        if (index >= 0)
            bar.Transform.SiblingIndex = index;
    }

    public void TakeBack()
    {
        if (home is var (parent, index) && bar.IsAlive && parent?.Object.IsAlive != false)
        {
            bar.Transform.SetParent(parent, keepWorldPose: false);
            if (parent != null)
                bar.Transform.SiblingIndex = index;
        }
        home = null;
    }
}
