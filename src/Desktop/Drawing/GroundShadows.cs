using System.Numerics;
using Desktop.Drawing.Stadium;
using Framework.Graphics;
using Raylib_cs;

namespace Desktop.Drawing;

/// <summary>Lays the shadows of everything that moves on the ground, and touches only the ground beneath them.</summary>
internal sealed class GroundShadows : IDisposable
{
    /// <summary>Grass in linear light: shadows are tinted as they look on it.</summary>
    private static readonly Vector3 Turf = new(0.07f, 0.14f, 0.03f);

    private readonly SceneShader shader = new("shadow.vert", "shadow.frag");
    private readonly GpuMesh sheet;

    public GroundShadows()
    {
        var mesh = new MeshBuilder();
        mesh.Quad(new(-1, 0, -1), new(1, 0, -1), new(1, 0, 1), new(-1, 0, 1), Rgba.White);
        sheet = mesh.Upload();
    }

    /// <param name="view">Who looks.</param>
    /// <param name="shadows">Already drawn for this view.</param>
    public void Draw(View view, ShadowAtlas shadows)
    {
        if (shadows.Casters.Count == 0 || view.LightMap == null)
            return;
        var toLight = view.Light.Lamps[0].Direction;
        var turn = Framework.Transform.Look(-toLight);
        var (aside, along) = (Vector3.Transform(Vector3.UnitX, turn), Vector3.Transform(Vector3.UnitY, turn));

        // First of all: raylib lets go of the shader when the blending changes.
        Rlgl.SetBlendMode(BlendMode.Multiplied);
        shader.Begin(view);
        shader.Set("toLight", toLight);
        shader.Set("shade", ShadeOf(view.Light));
        shader.Set("lightMapSize", LightMap.Reach * 2);
        shader.SetTexture("shapes", 0, shadows.Texture);
        shader.SetTexture("lightMap", 1, view.LightMap.Texture);
        Rlgl.DisableBackfaceCulling();
        Rlgl.DisableDepthMask();
        foreach (var (caster, side) in shadows.Casters)
        {
            if (side == 0)
                continue;
            shader.Set("worldToTile", caster.Shadow.WorldToTile);
            shader.Set("bounds", caster.Shadow.Bounds);
            shader.Set("centre", caster.Centre);
            shader.Set("radius", caster.Radius);
            shader.Set("aside", aside * caster.Radius);
            shader.Set("along", along * caster.Radius);
            sheet.Draw();
        }
        Rlgl.SetBlendMode(BlendMode.Alpha);
        Rlgl.EnableDepthMask();
        Rlgl.EnableBackfaceCulling();
    }

    public void Dispose()
    {
        shader.Dispose();
        sheet.Dispose();
    }

    private static Vector3 ShadeOf(SceneLight light)
    {
        var lamp = light.Lamps[0];
        var full = light.Sky.Linear + lamp.Light.Linear * lamp.Direction.Y;
        var tinted = light.OnScreen(Turf * light.Sky.Linear) / light.OnScreen(Turf * full);
        // As it stands it would be bluer than any eye sees it.
        return Vector3.Lerp(tinted, new Vector3((tinted.X + tinted.Y + tinted.Z) / 3), 0.6f);
    }
}
