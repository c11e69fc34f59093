using Framework;

namespace Desktop.Drawing;

/// <summary>One kind of thing in the picture: the stadium, the figures, the ball's trail.</summary>
public interface ISceneLayer : IDisposable
{
    /// <summary>Runs once a frame, before any camera draws: poses, uploads, and what throws a shadow.</summary>
    /// <param name="world">The game as it stands; drawing never changes it.</param>
    /// <param name="blend">How far drawing is from the last tick (0) to this one (1).</param>
    /// <param name="shadows">Add here whatever moves and throws a shadow.</param>
    void Prepare(World world, float blend, ShadowAtlas shadows)
    {
    }

    /// <summary>Draws what hides the things behind it, near ones first.</summary>
    void DrawSolid(View view)
    {
    }

    /// <summary>Draws what lets the things behind it show, after everything solid.</summary>
    void DrawSeeThrough(View view)
    {
    }
}
