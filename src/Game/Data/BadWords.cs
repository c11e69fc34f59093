namespace Game.Data;

/// <summary>The words that no name may hold, one a line. One with "^" in front counts only at the beginning.</summary>
public sealed class BadWords(string list)
{
    private readonly string[] words = list.Split('\n', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);

    public bool AreIn(string name) => Array.Exists(words, word => $"^{name}".Contains(word, StringComparison.OrdinalIgnoreCase));
}
