using Framework;

namespace Desktop.Drawing;

/// <summary>One kind of thing in the picture: the sky, the stadium, the figures, the ball's trail.</summary>
public interface ISceneLayer : IDisposable
{
    /// <param name="blend">How far drawing is from the last tick (0) to this one (1).</param>
    void Draw(World world, float blend);
}
