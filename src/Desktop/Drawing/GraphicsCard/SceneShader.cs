using System.Numerics;
using System.Text;
using Desktop.Start;
using Framework.Graphics;
using Raylib_cs;

namespace Desktop.Drawing;

/// <summary>
/// A pair of shaders from content/shaders that knows how the scene is lit. Begin it once per view, set what is
/// its own, and draw.
/// </summary>
public sealed unsafe class SceneShader : IDisposable
{
    private const int VertexShader = 0x8B31;
    private const int FragmentShader = 0x8B30;

    private readonly Dictionary<string, int> places = [];
    private readonly uint program;

    /// <param name="vertex">File name of the vertex shader.</param>
    /// <param name="fragment">File name of the fragment shader.</param>
    public SceneShader(string vertex, string fragment)
    {
        // Compiled one by one: raylib would put its own plain shader in the place of a faulty one and say nothing.
        var (first, second) = (Compile(vertex, VertexShader), Compile(fragment, FragmentShader));
        program = Rlgl.LoadShaderProgram(first, second);
        if (program == 0)
            throw new CannotStartException($"This display's OpenGL can't join {vertex} and {fragment}.");
    }

    /// <summary>Makes it current and tells it about the camera and the light.</summary>
    public void Begin(View view)
    {
        Rlgl.EnableShader(program);
        Set("worldToScreen", view.WorldToScreen);
        Set("eye", view.Position);
        SetLight(view.Light);
    }

    public void Set(string uniform, in Matrix4x4 value) => Rlgl.SetUniformMatrix(PlaceOf(uniform), Matrix4x4.Transpose(value));

    public void Set(string uniform, int value) => Rlgl.SetUniform(PlaceOf(uniform), &value, (int)ShaderUniformDataType.Int, 1);

    public void Set(string uniform, float value) => Rlgl.SetUniform(PlaceOf(uniform), &value, (int)ShaderUniformDataType.Float, 1);

    public void Set(string uniform, Vector2 value) => Rlgl.SetUniform(PlaceOf(uniform), &value, (int)ShaderUniformDataType.Vec2, 1);

    public void Set(string uniform, Vector3 value) => Rlgl.SetUniform(PlaceOf(uniform), &value, (int)ShaderUniformDataType.Vec3, 1);

    public void Set(string uniform, Rgba colour) => Set(uniform, new Vector3(colour.R, colour.G, colour.B));

    public void Set(string uniform, Vector4 value) => Rlgl.SetUniform(PlaceOf(uniform), &value, (int)ShaderUniformDataType.Vec4, 1);

    public void Set(string uniform, ReadOnlySpan<Vector3> values)
    {
        fixed (Vector3* first = values)
            Rlgl.SetUniform(PlaceOf(uniform), first, (int)ShaderUniformDataType.Vec3, values.Length);
    }

    public void Set(string uniform, ReadOnlySpan<Vector4> values)
    {
        fixed (Vector4* first = values)
            Rlgl.SetUniform(PlaceOf(uniform), first, (int)ShaderUniformDataType.Vec4, values.Length);
    }

    /// <summary>Lets the shader read a picture through one of the card's slots, 0 to 7.</summary>
    public void SetTexture(string uniform, int slot, uint texture)
    {
        Rlgl.ActiveTextureSlot(slot);
        Rlgl.EnableTexture(texture);
        Set(uniform, slot);
        Rlgl.ActiveTextureSlot(0);
    }

    /// <summary>For shaders that include reach.glsl: which part of the shadow picture is the caster's own.</summary>
    public void SetShadow(int slot, View view, ShadowAtlas shadows, IShadowCaster caster)
    {
        SetTexture("shapes", slot, shadows.Texture);
        Set("worldToTile", caster.Shadow.WorldToTile);
        Set("tileBounds", caster.Shadow.Bounds);
        Set("sunHere", view.SunAt(caster.Centre));
    }

    public void Dispose() => Rlgl.UnloadShaderProgram(program);

    private void SetLight(SceneLight light)
    {
        Span<Vector3> directions = stackalloc Vector3[SceneLight.MostLamps];
        Span<Vector3> colours = stackalloc Vector3[SceneLight.MostLamps];
        var count = Math.Min(light.Lamps.Count, SceneLight.MostLamps);
        for (var index = 0; index < count; index++)
            (directions[index], colours[index]) = (light.Lamps[index].Direction, light.Lamps[index].Light.Linear);
        Set("lampCount", count);
        Set("lampDirections", directions);
        Set("lampColours", colours);
        Set("skyColour", light.Sky.Linear);
        Set("bounceColour", light.Bounce.Linear);
        Set("haze", new Vector4(light.Haze.Linear, 1 / light.HazeDistance));
        Set("exposure", light.Exposure);
    }

    private int PlaceOf(string uniform)
    {
        if (!places.TryGetValue(uniform, out var place))
            places[uniform] = place = LocationOf(uniform);
        return place;
    }

    private int LocationOf(string uniform)
    {
        fixed (byte* name = Encoding.ASCII.GetBytes(uniform + '\0'))
            return Rlgl.GetLocationUniform(program, (sbyte*)name);
    }

    private static uint Compile(string file, int kind)
    {
        fixed (byte* code = Encoding.ASCII.GetBytes("#version 330\n" + ShaderSource.Read(file) + '\0'))
        {
            var compiled = Rlgl.CompileShader((sbyte*)code, kind);
            return compiled != 0 ? compiled : throw new CannotStartException($"This display's OpenGL can't read the shader {file}.");
        }
    }
}
