using System.Numerics;
using Desktop.Drawing.Stadium;
using Framework.Graphics;
using Raylib_cs;

namespace Desktop.Drawing;

/// <summary>
/// Lays the shadows of everything that moves on the ground, and touches only the ground beneath them. Where
/// shadows of one lamp overlap, they don't add up: the picture's alpha collects them before they are laid.
/// </summary>
internal sealed class GroundShadows : IDisposable
{
    private const int Zero = 0;
    private const int One = 1;
    private const int DestinationAlpha = 0x0304;
    private const int OneMinusDestinationAlpha = 0x0305;
    private const int Add = 0x8006;
    private const int Least = 0x8007;

    /// <summary>Grass in linear light: shadows are as dark as they look on it.</summary>
    private static readonly Vector3 Turf = new(0.05f, 0.09f, 0.025f);

    private readonly SceneShader collect = new("shadow.vert", "shadow.frag");
    private readonly SceneShader lay = new("shadow.vert", "shadow_lay.frag");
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
        if (shadows.Parts.Count == 0 || view.LightMap == null)
            return;
        Rlgl.DisableBackfaceCulling();
        Rlgl.DisableDepthMask();
        for (var lamp = 0; lamp < view.Light.Lamps.Count; lamp++)
        {
            Blend(Zero, One, One, One, Least);
            collect.Begin(view);
            collect.Set("shade", ShadeOf(view.Light, lamp));
            collect.Set("sunOnly", lamp == 0 ? 1f : 0f);
            collect.Set("lightMapSize", LightMap.Reach * 2);
            collect.SetTexture("shapes", 0, shadows.Texture);
            collect.SetTexture("lightMap", 1, view.LightMap.Texture);
            DrawSheets(collect, shadows, view.Light, lamp);

            Blend(OneMinusDestinationAlpha, DestinationAlpha, One, Zero, Add);
            lay.Begin(view);
            DrawSheets(lay, shadows, view.Light, lamp);
        }
        Rlgl.SetBlendMode(BlendMode.Alpha);
        Rlgl.EnableDepthMask();
        Rlgl.EnableBackfaceCulling();
    }

    public void Dispose()
    {
        collect.Dispose();
        lay.Dispose();
        sheet.Dispose();
    }

    /// <summary>Comes before a shader begins: raylib lets go of it when the blending changes.</summary>
    private static void Blend(int source, int destination, int sourceAlpha, int destinationAlpha, int alphaRule)
    {
        Rlgl.SetBlendMode(BlendMode.Alpha);
        Rlgl.SetBlendFactorsSeparate(source, destination, sourceAlpha, destinationAlpha, Add, alphaRule);
        Rlgl.SetBlendMode(BlendMode.CustomSeparate);
    }

    private void DrawSheets(SceneShader shader, ShadowAtlas shadows, SceneLight light, int lamp)
    {
        var toLight = light.Lamps[lamp].Direction;
        var turn = Framework.Transform.Look(-toLight);
        var (aside, along) = (Vector3.Transform(Vector3.UnitX, turn), Vector3.Transform(Vector3.UnitY, turn));
        shader.Set("toLight", toLight);
        for (var index = 0; index < shadows.Parts.Count; index++)
        {
            var part = shadows.Parts[index];
            if (part.Lamp != lamp)
                continue;
            shader.Set("worldToTile", part.Tile.WorldToTile);
            shader.Set("bounds", part.Tile.Bounds);
            shader.Set("centre", part.Caster.Centre);
            shader.Set("radius", part.Caster.Radius);
            shader.Set("aside", aside * part.Caster.Radius);
            shader.Set("along", along * part.Caster.Radius);
            sheet.Draw();
        }
    }

    /// <summary>How bright the ground stays without that lamp, 0 to 1.</summary>
    private static float ShadeOf(SceneLight light, int lamp)
    {
        var full = light.Sky.Linear;
        foreach (var each in light.Lamps)
            full += each.Light.Linear * each.Direction.Y;
        var left = full - light.Lamps[lamp].Light.Linear * light.Lamps[lamp].Direction.Y;
        var share = light.OnScreen(Turf * left) / light.OnScreen(Turf * full);
        return (share.X + share.Y + share.Z) / 3;
    }
}
