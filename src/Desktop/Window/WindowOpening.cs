using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Desktop.Start;
using Raylib_cs;

namespace Desktop.Window;

/// <summary>Where the system refuses a window, the process dies in the middle of opening it: what was refused has to be said before that.</summary>
internal static unsafe class WindowOpening
{
    /// <summary>A wish that a system doesn't know, such as a place for the window: it opens all the same.</summary>
    private static readonly string[] Harmless = ["65548", "65549"];

    public static void Open(int width, int height, string title)
    {
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        Raylib.SetTraceLogCallback(&Hear);
        Raylib.InitWindow(width, height, title);
        Raylib.SetTraceLogCallback(null);
        Raylib.SetTraceLogLevel(TraceLogLevel.Error);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Hear(int level, sbyte* format, sbyte* values)
    {
        var news = Logging.GetLogMessage((nint)format, (nint)values);
        if (!news.StartsWith("GLFW: Error", StringComparison.Ordinal) || Array.Exists(Harmless, news.Contains))
            return;
        ParentTerminal.Complain($"The game needs a graphics driver with OpenGL 3.3. The system says: {news[(news.LastIndexOf("Description: ", StringComparison.Ordinal) + "Description: ".Length)..]}");
        Environment.Exit(1);
    }
}
