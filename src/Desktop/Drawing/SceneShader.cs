using System.Numerics;
using Framework;
using Framework.Graphics;
using Raylib_cs;

namespace Desktop.Drawing;

/// <summary>
/// A pair of shaders from content/shaders that knows how the scene is lit. Begin it once per view, set what is
/// its own, and draw.
/// </summary>
public sealed unsafe class SceneShader : IDisposable
{
    private readonly Dictionary<string, int> places = [];
    private readonly Shader shader;

    /// <param name="vertex">File name of the vertex shader.</param>
    /// <param name="fragment">File name of the fragment shader.</param>
    public SceneShader(string vertex, string fragment)
    {
        shader = Raylib.LoadShaderFromMemory("#version 330\n" + ShaderSource.Read(vertex), "#version 330\n" + ShaderSource.Read(fragment));
        if (shader.Id == Rlgl.GetShaderIdDefault())
            Log.Error($"The shaders {vertex} and {fragment} don't suit this graphics driver: what they draw will look plain");
    }

    /// <summary>Makes it current and tells it about the camera and the light.</summary>
    public void Begin(View view)
    {
        Rlgl.EnableShader(shader.Id);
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

    public void Dispose() => Raylib.UnloadShader(shader);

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
            places[uniform] = place = Raylib.GetShaderLocation(shader, uniform);
        return place;
    }
}
