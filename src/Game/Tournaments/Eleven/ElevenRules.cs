using static Game.Data.Cricketer.Mode;

namespace Game.Tournaments;

/// <summary>What an eleven must be made of.</summary>
public static class ElevenRules
{
    private static readonly (int Least, Cricketer.Mode[] Trades, string Complaint)[] Rules =
    [
        (1, [WICKET_KEEPER], "KEY_XI_NEEDS_KEEPER"),
        (5, [BOWLER, ALL_ROUNDER], "KEY_XI_NEEDS_BOWLERS"),
        (5, [BATSMAN, WICKET_KEEPER, ALL_ROUNDER], "KEY_XI_NEEDS_BATSMEN"),
    ];

    /// <summary>The key of the first thing that it lacks; none when it may play.</summary>
    public static string? CheckForSquadArrangement(IReadOnlyList<Cricketer> eleven) =>
        Array.Find(Rules, rule => eleven.Count(player => rule.Trades.Contains(player._PlayingMode)) < rule.Least).Complaint;
}
