namespace Game.App.Utilities;

/// <summary>Draws keys, each as often as its weight says.</summary>
public sealed class Probability
{
    private readonly List<KeyValuePair<int, int>> weights = [];

    public void Set(IEnumerable<KeyValuePair<int, int>> pairs)
    {
        weights.Clear();
        weights.AddRange(pairs);
    }

    /// <summary>One of the keys, but never the excepted one; −1 when there is none.</summary>
    public int GetNextIndex(int exceptKey = -1)
    {
        var total = weights.Sum(pair => pair.Key == exceptKey ? 0 : pair.Value);
        var target = RandomSource.Play.Unit() * total;
        var drawn = -1;
        foreach (var (key, weight) in weights)
        {
            if (key == exceptKey)
                continue;
            drawn = key;
            target -= weight;
            if (target <= 0)
                break;
        }
        return drawn;
    }
}
