/*
 * Draws the world's models with one shared shader; Prepare must run before DrawSolid, which reads
 * the world and blend kept there.
 */
using System.Numerics;
using Framework;
using Framework.Graphics;

namespace Desktop.Drawing;

/// <summary>The solid things of the scene: ball, stumps, markers.</summary>
internal sealed class ModelLayer : ISceneLayer
{
    private readonly SceneShader shader = new("solid.vert", "solid.frag");
    private readonly MeshLibrary meshes = new();
    private World? world;
    private float blend;

    /// <summary>
    /// Adds nothing to the atlas, so models throw no shadows through it.
    /// </summary>
    public void Prepare(World world, float blend, ShadowAtlas shadows) => (this.world, this.blend) = (world, blend);

    public void DrawSolid(View view)
    {
        // Comes before the Set calls, which write to whichever shader is current.
        shader.Begin(view);
        foreach (var model in world!.Drawn.Of<Model>())
        {
            // A model without a mesh is skipped; the others are still drawn.
            if (meshes.Find(model.Mesh) is not { } mesh)
                continue;
            var tint = model.Material.Tint;
            // Uniforms keep their values between draws, so each model sets all three.
            shader.Set("model", model.Transform.WorldBetweenTicks(blend));
            shader.Set("tint", new Vector4(tint.R, tint.G, tint.B, tint.A));
            shader.Set("gloss", model.Material.Gloss);
            mesh.Draw();
        }
    }

    public void Dispose()
    {
        shader.Dispose();
        meshes.Dispose();
    }
}
