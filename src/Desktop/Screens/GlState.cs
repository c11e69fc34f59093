/*
 * Resets the OpenGL state that Skia and raylib share, so that raylib can draw after Skia has.
 * GiveBackToRaylib has to run on the thread that holds the GL context, once Skia's drawing is done
 * and before raylib's next. What Rlgl doesn't cover goes through entry points looked up by name.
 */
using Desktop.Drawing;
using Raylib_cs;

namespace Desktop.Screens;

/// <summary>
/// Skia leaves the GPU context as it last used it, and raylib expects it as raylib left it: without this,
/// 3D models vanish after the first frame with a screen on top.
/// </summary>
internal static unsafe class GlState
{
    private const uint Texture2D = 0x0DE1;
    private const uint Texture0 = 0x84C0;
    private const uint ArrayBuffer = 0x8892;
    private const uint ElementArrayBuffer = 0x8893;
    private const uint CounterClockwise = 0x0901;
    private const uint StencilTest = 0x0B90;
    private const int TextureUnits = 8;

    /// <summary>
    /// These pointers are looked up once, when the class is initialised, and kept from then on.
    /// </summary>
    private static readonly delegate* unmanaged<uint, void> ActiveTexture = (delegate* unmanaged<uint, void>)Gl.Address("glActiveTexture");
    private static readonly delegate* unmanaged<uint, uint, void> BindSampler = (delegate* unmanaged<uint, uint, void>)Gl.Address("glBindSampler");
    private static readonly delegate* unmanaged<uint, uint, void> BindTexture = (delegate* unmanaged<uint, uint, void>)Gl.Address("glBindTexture");
    private static readonly delegate* unmanaged<uint, void> BindVertexArray = (delegate* unmanaged<uint, void>)Gl.Address("glBindVertexArray");
    private static readonly delegate* unmanaged<uint, uint, void> BindBuffer = (delegate* unmanaged<uint, uint, void>)Gl.Address("glBindBuffer");
    private static readonly delegate* unmanaged<uint, void> UseProgram = (delegate* unmanaged<uint, void>)Gl.Address("glUseProgram");
    private static readonly delegate* unmanaged<uint, void> FrontFace = (delegate* unmanaged<uint, void>)Gl.Address("glFrontFace");
    private static readonly delegate* unmanaged<uint, void> Disable = (delegate* unmanaged<uint, void>)Gl.Address("glDisable");

    public static void GiveBackToRaylib()
    {
        Rlgl.DisableFramebuffer();
        Rlgl.Viewport(0, 0, Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
        for (uint unit = 0; unit < TextureUnits; unit++)
        {
            // BindTexture works on the active unit, so each unit is made active first; BindSampler
            // takes the unit's number itself.
            ActiveTexture(Texture0 + unit);
            BindSampler(unit, 0);
            BindTexture(Texture2D, 0);
        }
        // The loop ends on unit 7; later texture calls that choose no unit expect 0.
        ActiveTexture(Texture0);
        // Goes before the buffers: the element buffer's binding belongs to the bound vertex array,
        // and clearing it first would strip Skia's array of its indices.
        BindVertexArray(0);
        BindBuffer(ArrayBuffer, 0);
        BindBuffer(ElementArrayBuffer, 0);
        UseProgram(0);
        FrontFace(CounterClockwise);
        Disable(StencilTest);
        Rlgl.DisableScissorTest();
        Rlgl.ColorMask(true, true, true, true);
        Rlgl.EnableDepthMask();
        Rlgl.EnableDepthTest();
        Rlgl.DisableDepthTest();
        Rlgl.EnableColorBlend();
        // Rlgl skips a blend mode it believes is set already. The detour through Additive makes
        // the change to Alpha reach the GPU even if Skia changed the blending behind its back.
        Rlgl.SetBlendMode(BlendMode.Additive);
        Rlgl.SetBlendMode(BlendMode.Alpha);
    }
}
