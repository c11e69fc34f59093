namespace Game.Services;

/// <summary>Reads the table of sources. It may name several networks; only behind one of them are there adverts.</summary>
internal static class AdSources
{
    private const string Mediation = "MEDIATION";
    private const int LastPriority = 4;

    public static bool MayUseMediation(List<AdsPriority> sources) => MayUseMediation(sources, Machine.Megabytes, Environment.OSVersion.Version);

    /// <summary>The computer needs more memory and a newer system than the row names.</summary>
    public static bool MayUseMediation(List<AdsPriority> sources, long megabytes, Version system) =>
        sources.FindLast(static source => source._NetworkName == Mediation) is { _Priority: >= 1 and <= LastPriority } row
        && megabytes > row._Ram
        && Numbers(system).AsSpan().SequenceCompareTo(row._OS) > 0;

    private static int[] Numbers(Version version) => [.. new[] { version.Major, version.Minor, version.Build, version.Revision }.TakeWhile(static part => part >= 0)];
}
