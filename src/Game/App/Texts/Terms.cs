using System.Text;

namespace Game.App.Texts;

/// <summary>The texts in the player's language, by key, gathered from the tables in content/texts.</summary>
public static class Terms
{
    private static readonly Lazy<Dictionary<string, string>> Texts = new(Read);

    public static string? Find(string key) => Texts.Value.GetValueOrDefault(key);

    private static Dictionary<string, string> Read()
    {
        var texts = new Dictionary<string, string>();
        foreach (var path in Directory.EnumerateFiles(ContentFolder.PathOf("texts"), "Txt_*.csv"))
            foreach (var line in File.ReadLines(path).Skip(1))
                if (Cells(line) is [var key, var text, ..] && key.Length > 0)
                    texts[key] = text;
        return texts;
    }

    /// <summary>The cells of a line; one in quotation marks may hold commas, and two marks in it stand for one.</summary>
    private static List<string> Cells(string line)
    {
        var cells = new List<string>();
        var cell = new StringBuilder();
        var quoted = false;
        for (var index = 0; index < line.Length; index++)
        {
            var letter = line[index];
            if (letter == '"' && quoted && index + 1 < line.Length && line[index + 1] == '"')
                cell.Append(line[++index]);
            else if (letter == '"')
                quoted = !quoted;
            else if (letter == ',' && !quoted)
                End();
            else
                cell.Append(letter);
        }
        End();
        return cells;

        void End()
        {
            cells.Add(cell.ToString());
            cell.Clear();
        }
    }
}
