using System.Numerics;
using Framework.Graphics;
using Raylib_cs;

namespace Desktop.Drawing.Stadium;

/// <summary>The white lines on the ground: creases at both ends of each pitch, and the inner circle.</summary>
internal sealed class Markings : IDisposable
{
    private const float Stumps = 13.6f;
    private const float Popping = 11.95f;
    private const float PoppingReaches = 3.8f;
    private const float LineWidth = 0.09f;

    /// <summary>Cameras look along the pitch, and lines across it would be lost.</summary>
    private const float AcrossWidth = 0.15f;

    private const float InnerCircle = 37;

    private readonly SceneShader shader = new("marking.vert", "marking.frag");
    private readonly GpuMesh mesh;

    /// <param name="laneWidth">From pitch to pitch in the nets; 0 for a ground with one pitch.</param>
    public Markings(float laneWidth)
    {
        var lines = new MeshBuilder();
        for (var lane = laneWidth > 0 ? -1 : 0; lane <= (laneWidth > 0 ? 1 : 0); lane++)
        {
            AddCreases(lines, lane * laneWidth, -1);
            AddCreases(lines, lane * laneWidth, 1);
        }
        if (laneWidth == 0)
            AddInnerCircle(lines);
        mesh = lines.Upload();
    }

    public void Draw(View view, LightMap map, Painting grain)
    {
        shader.Begin(view);
        shader.Set("lightMapSize", LightMap.Reach * 2);
        shader.SetTexture("lightMap", 0, map.Texture);
        shader.SetTexture("grain", 1, grain.Texture);
        Rlgl.EnableColorBlend();
        // Shadows are collected in the picture's alpha: it stays whole until then.
        Rlgl.ColorMask(true, true, true, false);
        mesh.Draw();
        Rlgl.ColorMask(true, true, true, true);
        Rlgl.DisableColorBlend();
    }

    public void Dispose()
    {
        shader.Dispose();
        mesh.Dispose();
    }

    private static void AddCreases(MeshBuilder lines, float x, float end)
    {
        AddLine(lines, new(x - PoppingReaches, end * Popping), new(x + PoppingReaches, end * Popping), AcrossWidth);
        AddLine(lines, new(x - 1.78f, end * Stumps), new(x + 1.78f, end * Stumps), AcrossWidth);
        for (var side = -1; side <= 1; side += 2)
        {
            AddLine(lines, new(x + side * 1.78f, end * Popping), new(x + side * 1.78f, end * (Stumps + 1.65f)), LineWidth);
            // How far a ball may go down the side before it is a wide.
            AddLine(lines, new(x + side * 1.2f, end * Popping), new(x + side * 1.2f, end * (Stumps - 0.35f)), LineWidth * 0.6f);
        }
    }

    /// <summary>Two half circles round the stumps, joined by straight lines, in dashes.</summary>
    private static void AddInnerCircle(MeshBuilder lines)
    {
        const float dash = 2.2f;
        const float width = 0.16f;
        const int inHalf = 22;
        for (var end = -1; end <= 1; end += 2)
        {
            for (var number = 0; number < inHalf; number++)
            {
                var turn = (number + 0.5f) * MathF.PI / inHalf;
                var half = dash / 2 / InnerCircle;
                AddLine(lines, On(turn - half, end), On(turn + half, end), width);
            }
        }
        for (var side = -1; side <= 1; side += 2)
            for (var z = -Stumps; z <= Stumps; z += Stumps / 2.5f)
                AddLine(lines, new(side * InnerCircle, z - dash / 2), new(side * InnerCircle, z + dash / 2), width);

        static Vector2 On(float turn, int end) => new(MathF.Cos(turn) * InnerCircle, end * (Stumps + MathF.Sin(turn) * InnerCircle));
    }

    private static void AddLine(MeshBuilder lines, Vector2 from, Vector2 to, float width)
    {
        var along = Vector2.Normalize(to - from) * (width / 2);
        var aside = new Vector2(along.Y, -along.X);
        // Corners must run one way round as seen from above, whichever way the line was drawn.
        lines.Quad(At(from - along - aside), At(from - along + aside), At(to + along + aside), At(to + along - aside), Rgba.White);

        static Vector3 At(Vector2 place) => new(place.X, 0, place.Y);
    }
}
