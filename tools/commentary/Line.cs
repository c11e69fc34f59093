namespace Commentary;

/// <summary>One thing to say, in all its wordings. Without any, it only ties another event to a line that stands elsewhere.</summary>
/// <param name="Lead">Seconds of silence before the first word.</param>
internal sealed record Line(string Event, string Name, Mood Mood, float Lead, List<(string English, string Hindi)> Wordings)
{
    public static List<Line> Read(string path)
    {
        var lines = new List<Line>();
        foreach (var row in File.ReadLines(path).Where(static row => row.Length > 0 && row[0] != '#'))
        {
            if (row[0] == ' ' && row.Split('|', StringSplitOptions.TrimEntries) is [var english, var hindi])
                lines[^1].Wordings.Add((english, hindi));
            else if (row.Split(' ') is [var happened, var name, .. { Length: <= 2 } manner])
                lines.Add(new Line(happened, name, Mood.Named(manner.FirstOrDefault("calm")), manner is [_, var lead] ? float.Parse(lead) : 0, []));
            else
                throw new FormatException($"Neither a line nor a wording: {row}");
        }
        return lines;
    }
}
