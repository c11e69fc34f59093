/*
 * Draws camera flashes and fireworks from two meshes of random numbers that are uploaded once.
 * Flashes sit at randomly picked seats and follow the crowd's seconds and excitement. The mesh of
 * sparks is drawn again for each firework that burns in view, with its place, colour and age
 * handed to the shader.
 */
using System.Numerics;
using Framework;
using Framework.Graphics;
using Raylib_cs;

namespace Desktop.Drawing.Stadium;

/// <summary>Camera flashes in the stands, and fireworks. Their shaders work out where each light is: nothing is moved here.</summary>
internal sealed class Sparkle : IDisposable
{
    private const int Cameras = 1500;
    private const int SparksOfOne = 240;
    private const float FaceHeight = 1.9f;
    private const float Reach = 16;

    private readonly SceneShader flashShader = new("flash.vert", "sparks.frag");
    private readonly SceneShader sparkShader = new("sparks.vert", "sparks.frag");
    private readonly GpuMesh cameras;
    private readonly GpuMesh sparks;
    private bool isRehearsed;

    public Sparkle(IReadOnlyList<Seat> seats)
    {
        var chance = new Random(6);
        // Needs at least one seat, since Next(0) gives 0 and an empty list has no such entry. A
        // seat may be picked more than once.
        cameras = Upload(Cameras, () => new Vector4(seats[chance.Next(seats.Count)].Place + Vector3.UnitY * FaceHeight, chance.NextSingle()));
        sparks = Upload(SparksOfOne, () => new Vector4(chance.NextSingle(), chance.NextSingle(), chance.NextSingle(), chance.NextSingle()));

        static GpuMesh Upload(int count, Func<Vector4> card) =>
            new CardMesh<Vector4>([.. Enumerable.Range(0, count).Select(_ => card())], default, float.MaxValue).Upload(new GpuMesh.VertexPart(4));
    }

    public void Draw(View view, CrowdState crowd)
    {
        Rlgl.DisableBackfaceCulling();
        // Lights are still hidden by what stands before them but don't hide one another. The
        // fireworks rely on this state too, so it is restored after them.
        Rlgl.DisableDepthMask();
        flashShader.Begin(view);
        flashShader.Set("seconds", crowd.Seconds);
        flashShader.Set("excitement", crowd.Excitement);
        cameras.Draw();
        DrawFireworks(view);
        Rlgl.EnableDepthMask();
        Rlgl.EnableBackfaceCulling();
    }

    public void Dispose()
    {
        flashShader.Dispose();
        sparkShader.Dispose();
        cameras.Dispose();
        sparks.Dispose();
    }

    private void DrawFireworks(View view)
    {
        sparkShader.Begin(view);
        // The driver builds its program at the first drawing, which must not be the first six. A firework of no length shows nothing.
        if (!isRehearsed)
        {
            sparkShader.Set("firework", Vector3.Zero);
            sparks.Draw();
            isRehearsed = true;
        }
        foreach (var firework in World.Current.Drawn.Of<Sparks>())
        {
            // No age means that it isn't burning. The rest are skipped when a ball of radius 16
            // around them is out of view.
            if (firework.Burnt is not { } age || !view.Sees(firework.Transform.Position, Reach))
                continue;
            sparkShader.Set("origin", firework.Transform.Position);
            sparkShader.Set("colour", firework.Colour);
            sparkShader.Set("firework", new Vector3(age, firework.Seconds, firework.Bursts ? 1 : 0));
            sparks.Draw();
        }
    }
}
