using System.Text;

namespace Framework.Texts;

/// <summary>Tables as text, with commas between the cells.</summary>
public static class Csv
{
    /// <summary>
    /// The rows that have anything in them. A cell in quotation marks may hold commas and line breaks, and two marks
    /// in it stand for one.
    /// </summary>
    public static IEnumerable<string[]> Rows(string text)
    {
        var cells = new List<string>();
        var cell = new StringBuilder();
        var quoted = false;
        for (var index = 0; index <= text.Length; index++)
        {
            var letter = index < text.Length ? text[index] : '\n';
            if (letter == '"' && quoted && index + 1 < text.Length && text[index + 1] == '"')
                cell.Append(text[++index]);
            else if (letter == '"')
                quoted = !quoted;
            else if (quoted && index < text.Length)
                cell.Append(letter);
            else if (letter is ',' or '\n')
            {
                cells.Add(cell.ToString());
                cell.Clear();
                if (letter == ',')
                    continue;
                if (cells is not [""])
                    yield return [.. cells];
                cells.Clear();
            }
            else if (letter != '\r')
                cell.Append(letter);
        }
    }
}
