/*
 * Draws each Model of the world that has a known mesh. Prepare runs first in a frame and pairs
 * every such model with its mesh and its pose between ticks in a Placed. DrawSolid then draws
 * these for a camera, while those that cast shadows are also handed to the ShadowAtlas as
 * IShadowCaster. What depends on the viewer, enlargement and outline, is worked out for each view
 * and not stored.
 */
using System.Numerics;
using Framework;
using Framework.Graphics;

namespace Desktop.Drawing;

/// <summary>The solid things of the scene: ball, stumps, markers.</summary>
internal sealed class ModelLayer : ISceneLayer
{
    /// <summary>
    /// Holds up to twice the model's LeastPixels and fades to nothing at three times: at 2.5 times
    /// the outline is 0.4.
    /// </summary>
    private const float DarkestOutline = 0.8f;

    private readonly SceneShader shader = new("solid.vert", "solid.frag");
    private readonly SceneShader shape = new("shape.vert", "shape.frag");
    private readonly MeshLibrary meshes = new();
    private readonly List<Placed> placed = [];
    private readonly Stack<Placed> spare = [];

    public void Prepare(World world, float blend, ShadowAtlas shadows)
    {
        // Last frame's objects are used again instead of allocating new ones. Prepare overwrites
        // them, so a Placed holds good for one frame only.
        foreach (var old in placed)
            spare.Push(old);
        placed.Clear();
        foreach (var model in world.Drawn.Of<Model>())
        {
            // A model without a mesh is left out altogether, and so throws no shadow either.
            if (meshes.Find(model.Mesh) is not { } mesh)
                continue;
            var place = spare.TryPop(out var used) ? used : new Placed(shape);
            place.Set(model, mesh, model.Transform.WorldBetweenTicks(blend));
            placed.Add(place);
            if (model.CastsShadow)
                shadows.Add(place);
        }
    }

    public void DrawSolid(View view)
    {
        shader.Begin(view);
        foreach (var place in placed)
        {
            if (!view.Sees(place.Centre, place.Radius))
                continue;
            var material = place.Model.Material;
            shader.Set("model", place.WorldFor(view));
            shader.Set("tint", new Vector4(material.Tint.R, material.Tint.G, material.Tint.B, material.Tint.A));
            shader.Set("gloss", material.Gloss);
            shader.Set("outline", place.OutlineFor(view));
            place.Mesh.Draw();
        }
    }

    public void Dispose()
    {
        shader.Dispose();
        shape.Dispose();
        meshes.Dispose();
    }

    /// <summary>A model where it is drawn in this frame.</summary>
    private sealed class Placed(SceneShader shape) : IShadowCaster
    {
        public Model Model { get; private set; } = null!;

        public GpuMesh Mesh { get; private set; } = null!;

        public Matrix4x4 World { get; private set; }

        public Vector3 Centre { get; private set; }

        public float Radius { get; private set; }

        public ShadowTile Shadow { get; set; }

        public void Set(Model model, GpuMesh mesh, in Matrix4x4 world)
        {
            (Model, Mesh, World) = (model, mesh, world);
            // The mesh's centre need not be its origin, so it has to go through the whole pose.
            Centre = Vector3.Transform(mesh.Centre, world);
            // The length of the matrix's first row is the scale along X, taken to hold for the
            // other axes too.
            Radius = mesh.Radius * new Vector3(world.M11, world.M12, world.M13).Length();
        }

        /// <summary>Where it is drawn: enlarged round its middle when it would be too small to follow.</summary>
        public Matrix4x4 WorldFor(View view)
        {
            // With LeastPixels 6 and a width of 2, the model grows threefold. The scaling comes
            // after World and is centred on Centre, so the middle stays where it is. With
            // LeastPixels 0 nothing is enlarged.
            var wide = PixelsWide(view);
            return wide >= Model.LeastPixels ? World : World * Matrix4x4.CreateScale(Model.LeastPixels / wide, Centre);
        }

        /// <summary>What must not be lost from sight has a dark edge while it is small: a white ball over a pale pitch.</summary>
        public float OutlineFor(View view) => Model.LeastPixels > 0 ? DarkestOutline * Math.Clamp(3 - PixelsWide(view) / Model.LeastPixels, 0, 1) : 0;

        /// <summary>
        /// Uses World and not WorldFor, so the shadow keeps the model's true size even where the
        /// model is drawn enlarged.
        /// </summary>
        public void DrawShape(View light)
        {
            shape.Begin(light);
            shape.Set("model", World);
            Mesh.Draw();
        }

        /// <summary>
        /// Counted as if the picture were 720 pixels high, so that limits mean the same share of it
        /// at any resolution: 12 pixels of 1440 count as 6.
        /// </summary>
        private float PixelsWide(View view) => 2 * Radius * view.PixelsPerUnit(Centre) * 720 / view.PixelsHigh;
    }
}
