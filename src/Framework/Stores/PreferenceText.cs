using System.Globalization;

namespace Framework.Stores;

/// <summary>
/// The text of a preference file: one change a line (kind, key, value, with tabs between), and after each group of
/// changes that belong together a line with their checksum. A group without it never happened.
/// </summary>
internal static class PreferenceText
{
    private const char End = '=';

    /// <summary>What a line can begin with.</summary>
    private const string Kinds = "ifs-";

    public static string Line(string key, object? value) => value switch
    {
        int whole => $"i\t{Escape(key)}\t{whole.ToString(CultureInfo.InvariantCulture)}\n",
        float real => $"f\t{Escape(key)}\t{real.ToString("R", CultureInfo.InvariantCulture)}\n",
        string text => $"s\t{Escape(key)}\t{Escape(text)}\n",
        _ => $"-\t{Escape(key)}\n",
    };

    public static string Close(string lines) => $"{lines}{End}{Checksum.Of(lines)}\n";

    /// <summary>The values after all whole groups. A group that a crash cut off at the end isn't damage, but leaves the text unfinished.</summary>
    public static Dictionary<string, object> Read(string text, out bool isDamaged, out bool isWhole)
    {
        var values = new Dictionary<string, object>();
        isDamaged = false;
        var begin = 0;
        for (var at = 0; at < text.Length;)
        {
            var next = text.IndexOf('\n', at) + 1;
            if (next == 0)
                break;
            if (text[at] == End)
            {
                var group = text[begin..at];
                if (Checksum.Of(group) != text[(at + 1)..(next - 1)] || !TryApply(group, values))
                    isDamaged = true;
                begin = next;
            }
            at = next;
        }
        isWhole = begin == text.Length;
        isDamaged |= !isWhole && !Kinds.Contains(text[begin]);
        return values;
    }

    /// <summary>One line that can't be read spoils its whole group.</summary>
    private static bool TryApply(string group, Dictionary<string, object> values)
    {
        var changes = Array.ConvertAll(group.Split('\n', StringSplitOptions.RemoveEmptyEntries), Change);
        if (changes.Contains(null))
            return false;
        foreach (var (key, value) in changes.Select(static change => change!.Value))
        {
            if (value == null)
                values.Remove(Unescape(key));
            else
                values[Unescape(key)] = value;
        }
        return true;
    }

    private static (string Key, object? Value)? Change(string line) => line.Split('\t') switch
    {
        ["-", var key] => (key, null),
        ["i", var key, var text] when int.TryParse(text, CultureInfo.InvariantCulture, out var whole) => (key, whole),
        ["f", var key, var text] when float.TryParse(text, CultureInfo.InvariantCulture, out var real) => (key, real),
        ["s", var key, var text] => (key, Unescape(text)),
        _ => null,
    };

    // Every backslash in the file begins an escape, so the order of undoing them doesn't matter.
    private static string Escape(string text) =>
        text.Replace("\\", "\\b").Replace("\t", "\\t").Replace("\n", "\\n");

    private static string Unescape(string text) =>
        text.Replace("\\t", "\t").Replace("\\n", "\n").Replace("\\b", "\\");
}
