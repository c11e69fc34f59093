using Framework.Stores;

namespace Desktop.Drawing;

/// <summary>Reads shaders from content/shaders and puts in the files that they include.</summary>
internal static class ShaderSource
{
    private const string Include = "#include ";

    public static string Read(string file)
    {
        var lines = File.ReadAllLines(ContentFolder.PathOf($"shaders/{file}"))
            .Select(static line => line.StartsWith(Include, StringComparison.Ordinal) ? Read(line[Include.Length..].Trim('"')) : line);
        return string.Join('\n', lines);
    }
}
