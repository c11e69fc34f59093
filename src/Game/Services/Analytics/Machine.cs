/*
 * Describes the computer in plain texts and a number, asked anew on each read, for the device
 * event.
 */
using System.Runtime.InteropServices;

namespace Game.Services;

/// <summary>What kind of computer this is. Nothing here tells one from another of its kind.</summary>
internal static class Machine
{
    public static string Model => RuntimeInformation.RuntimeIdentifier;

    public static string Processor => RuntimeInformation.ProcessArchitecture.ToString();

    /// <summary>
    /// The memory available to the garbage collector, which a container limit can lower, in whole
    /// mebibytes.
    /// </summary>
    public static long Megabytes => GC.GetGCMemoryInfo().TotalAvailableMemoryBytes / (1024 * 1024);

    public static string System => RuntimeInformation.OSDescription;

    /// <summary>
    /// Whatever is neither Windows nor macOS counts as Linux.
    /// </summary>
    public static string Family => OperatingSystem.IsWindows() ? "Windows" : OperatingSystem.IsMacOS() ? "MacOSX" : "Linux";

    public static string Graphics => World.Current.Drawn.GraphicsName;

    public static string Network => Backend.InternetReachabilityVerifier.IsVerified ? "LocalAreaNetwork" : "NoConnectivity";
}
