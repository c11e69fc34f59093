namespace Framework.Graphics;

/// <summary>A component that is seen. While it is active it stands in the list of its kind, for whoever draws that kind.</summary>
public abstract class Drawable<T> : Component
    where T : Drawable<T>
{
    protected internal override void Enabled() => World.Current.Drawn.Of<T>().Add((T)this);

    protected internal override void Disabled() => World.Current.Drawn.Of<T>().Remove((T)this);
}
