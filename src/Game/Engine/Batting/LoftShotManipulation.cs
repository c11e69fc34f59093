using System.Text.Json;
using Framework;

namespace Game.Engine;

/// <summary>How often a lofted shot is caught in a match of so many overs, once the side scores that fast.</summary>
public sealed record LoftShotManipulation(int Over, float CurrentRunRate, int Probability)
{
    public static List<LoftShotManipulation>? Read(string? json)
    {
        if (json == null)
            return null;
        try
        {
            return JsonSerializer.Deserialize<List<LoftShotManipulation>>(json);
        }
        catch (JsonException problem)
        {
            Log.Error($"The rule for catches off lofted shots can't be used: {problem.Message}");
            return null;
        }
    }
}
