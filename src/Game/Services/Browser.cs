using System.ComponentModel;
using System.Diagnostics;

namespace Game.Services;

/// <summary>Shows web pages outside the game.</summary>
public static class Browser
{
    private static readonly PerWorld<bool> Absent = new();

    /// <summary>Nobody sits at this machine: no page opens.</summary>
    public static ref bool IsAbsent => ref Absent.Value;

    public static void Open(string address)
    {
        // Addresses come with downloaded tables, and the system would just as well start a program by its path.
        if (!Uri.TryCreate(address, UriKind.Absolute, out var page) || page.Scheme is not ("https" or "http"))
        {
            Log.Warning($"\"{address}\" isn't the address of a web page.");
            return;
        }
        if (IsAbsent)
            return;
        try
        {
            Process.Start(new ProcessStartInfo(page.AbsoluteUri) { UseShellExecute = true })?.Dispose();
        }
        catch (Win32Exception fault)
        {
            Log.Warning($"No browser opens {page}: {fault.Message}");
        }
    }
}
