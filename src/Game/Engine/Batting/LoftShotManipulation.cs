using System.Text.Json;
using Game.Match;
using Game.Services;

namespace Game.Engine;

/// <summary>How often a lofted shot is caught in a match of so many overs, once the side scores that fast.</summary>
public sealed record LoftShotManipulation(int Over, float CurrentRunRate, int Probability)
{
    /// <summary>One rule for each length of match and difficulty may come from afar.</summary>
    public static LoftShotManipulation? FromAfar(GameDifficulty difficulty, int overs) => Read(RemoteConfigHandler.GetValue(difficulty switch
    {
        GameDifficulty.HARD => "KEY_LOFT_MOD_HARD",
        GameDifficulty.MEDIUM => "KEY_LOFT_MOD_MEDIUM",
        _ => "KEY_LOFT_MOD_EASY",
    }))?.Find(rule => rule.Over == overs);

    public static List<LoftShotManipulation>? Read(string? json)
    {
        if (json == null)
            return null;
        try
        {
            var rules = JsonSerializer.Deserialize<List<LoftShotManipulation>>(json);
            return rules == null || rules.TrueForAll(static rule => rule is { Probability: >= 0 and <= 100 })
                ? rules
                : throw new JsonException("a chance is missing or no percentage");
        }
        catch (JsonException problem)
        {
            Log.Error($"The rule for catches off lofted shots can't be used: {problem.Message}");
            return null;
        }
    }
}
