/*
 * Reaches the driver's own OpenGL functions through pointers, for drawing indexed triangles,
 * multisampled renderbuffers, copies between framebuffers, and a few switches. Address finds each
 * function by name in the way its platform needs, and the static fields keep the results when the
 * class is initialised. The methods wrap those pointers, so they work on whichever OpenGL context
 * is current on the calling thread. That context must exist before the first use, since Windows
 * looks functions up through it. AttachMultisampled and Copy bind framebuffer 0 when they finish,
 * so a caller that goes on drawing elsewhere must bind its target again.
 */
using System.Runtime.InteropServices;

namespace Desktop.Drawing;

/// <summary>The few OpenGL calls that raylib has no name for.</summary>
internal static unsafe partial class Gl
{
    public const uint Texture2D = 0x0DE1;
    /// <summary>
    /// Linear and Nearest serve as the filter of Copy.
    /// </summary>
    public const uint Linear = 0x2601;
    public const uint Nearest = 0x2600;
    public const uint ColourBit = 0x4000;
    public const uint PolygonOffsetFill = 0x8037;

    private const uint Renderer = 0x1F01;
    private const uint Triangles = 4;
    private const uint UnsignedInt = 0x1405;
    private const uint Framebuffer = 0x8D40;
    private const uint ReadFramebuffer = 0x8CA8;
    private const uint DrawFramebuffer = 0x8CA9;
    private const uint Renderbuffer = 0x8D41;
    private const uint ColourAttachment = 0x8CE0;
    private const uint DepthAttachment = 0x8D00;
    private const uint Rgba8 = 0x8058;
    private const uint Depth24 = 0x81A6;

    private static readonly delegate* unmanaged<int, uint*, void> GenRenderbuffers = (delegate* unmanaged<int, uint*, void>)Address("glGenRenderbuffers");
    private static readonly delegate* unmanaged<int, uint*, void> DeleteRenderbuffers = (delegate* unmanaged<int, uint*, void>)Address("glDeleteRenderbuffers");
    private static readonly delegate* unmanaged<uint, uint, void> BindRenderbuffer = (delegate* unmanaged<uint, uint, void>)Address("glBindRenderbuffer");
    private static readonly delegate* unmanaged<uint, int, uint, int, int, void> RenderbufferStorageMultisample = (delegate* unmanaged<uint, int, uint, int, int, void>)Address("glRenderbufferStorageMultisample");
    private static readonly delegate* unmanaged<uint, uint, void> BindFramebuffer = (delegate* unmanaged<uint, uint, void>)Address("glBindFramebuffer");
    private static readonly delegate* unmanaged<uint, uint, uint, uint, void> FramebufferRenderbuffer = (delegate* unmanaged<uint, uint, uint, uint, void>)Address("glFramebufferRenderbuffer");
    private static readonly delegate* unmanaged<int, int, int, int, int, int, int, int, uint, uint, void> BlitFramebuffer = (delegate* unmanaged<int, int, int, int, int, int, int, int, uint, uint, void>)Address("glBlitFramebuffer");
    private static readonly delegate* unmanaged<uint, void> EnablePointer = (delegate* unmanaged<uint, void>)Address("glEnable");
    private static readonly delegate* unmanaged<uint, void> DisablePointer = (delegate* unmanaged<uint, void>)Address("glDisable");
    private static readonly delegate* unmanaged<float, float, void> PolygonOffsetPointer = (delegate* unmanaged<float, float, void>)Address("glPolygonOffset");
    /// <summary>
    /// The last argument is a byte offset into the bound element buffer, not a corner number:
    /// DrawTriangles turns first corner 6 into 6 * 4 = 24.
    /// </summary>
    private static readonly delegate* unmanaged<uint, int, uint, nint, void> DrawElements = (delegate* unmanaged<uint, int, uint, nint, void>)Address("glDrawElements");
    private static readonly delegate* unmanaged<uint, nint> GetString = (delegate* unmanaged<uint, nint>)Address("glGetString");

    /// <summary>What the driver calls the graphics card.</summary>
    public static string RendererName => Marshal.PtrToStringUTF8(GetString(Renderer)) ?? "";

    public static void Enable(uint what) => EnablePointer(what);

    public static void Disable(uint what) => DisablePointer(what);

    /// <summary>
    /// Takes effect on filled triangles only while PolygonOffsetFill is enabled.
    /// </summary>
    public static void PolygonOffset(float slope, float units) => PolygonOffsetPointer(slope, units);

    /// <summary>Draws triangles of the current vertex array by their 32-bit corner numbers.</summary>
    public static void DrawTriangles(int firstCorner, int corners) =>
        DrawElements(Triangles, corners, UnsignedInt, firstCorner * sizeof(uint));

    /// <summary>
    /// Makes a renderbuffer for colour or depth and hangs it on the framebuffer. With 0 samples the
    /// storage is an ordinary one without multisampling. The caller gets the buffer's name and has
    /// to see that it is released.
    /// </summary>
    public static uint AttachMultisampled(uint framebuffer, bool depth, int samples, int width, int height)
    {
        uint buffer;
        GenRenderbuffers(1, &buffer);
        BindRenderbuffer(Renderbuffer, buffer);
        // Storage goes to the renderbuffer bound just before, so the binding must come first.
        RenderbufferStorageMultisample(Renderbuffer, samples, depth ? Depth24 : Rgba8, width, height);
        BindFramebuffer(Framebuffer, framebuffer);
        FramebufferRenderbuffer(Framebuffer, depth ? DepthAttachment : ColourAttachment, Renderbuffer, buffer);
        BindFramebuffer(Framebuffer, 0);
        return buffer;
    }

    /// <summary>
    /// OpenGL wants a list of names, so the parameter's own address serves as a list of one.
    /// </summary>
    public static void DeleteRenderbuffer(uint buffer) => DeleteRenderbuffers(1, &buffer);

    /// <summary>
    /// Copies colour only, from the lower left corner of the source. OpenGL refuses to scale a
    /// multisampled source, so such a picture must be resolved at its own size first.
    /// </summary>
    public static void Copy(uint from, (int Width, int Height) size, uint to, (int X, int Y, int Width, int Height) place, uint filter)
    {
        BindFramebuffer(ReadFramebuffer, from);
        BindFramebuffer(DrawFramebuffer, to);
        // The blit takes opposite corners instead of a size: a place at (10, 20) of 300 by 200
        // ends at (310, 220).
        BlitFramebuffer(0, 0, size.Width, size.Height, place.X, place.Y, place.X + place.Width, place.Y + place.Height, ColourBit, filter);
        BindFramebuffer(Framebuffer, 0);
    }

    /// <summary>Where the driver keeps a function.</summary>
    public static nint Address(string function)
    {
        if (OperatingSystem.IsWindows())
        {
            // wglGetProcAddress gives null for functions as old as OpenGL 1.1, such as glEnable
            // and glDrawElements; those are plain exports of opengl32.dll.
            var address = WindowsAddress(function);
            return address != 0 ? address : NativeLibrary.GetExport(NativeLibrary.Load("opengl32.dll"), function);
        }
        return OperatingSystem.IsMacOS()
            ? NativeLibrary.GetExport(NativeLibrary.Load("/System/Library/Frameworks/OpenGL.framework/OpenGL"), function)
            : LinuxAddress(function);
    }

    [LibraryImport("libGL.so.1", EntryPoint = "glXGetProcAddressARB", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint LinuxAddress(string function);

    [LibraryImport("opengl32.dll", EntryPoint = "wglGetProcAddress", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint WindowsAddress(string function);
}
