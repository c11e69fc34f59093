namespace Framework.Tests;

/// <summary>An empty folder for one test.</summary>
public sealed class TemporaryFolder : IDisposable
{
    public string Path { get; } = Directory.CreateTempSubdirectory("ravlo-test-").FullName;

    public void Dispose() => Directory.Delete(Path, recursive: true);
}
