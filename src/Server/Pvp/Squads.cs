/*
 * Loads two tables into dictionaries when it is made and answers from them afterwards. Read checks
 * what a player sends as text, and what it lets through can go to StrengthOf, which fails on an
 * unknown cricketer. ElevenOf likewise needs a team that is in the table.
 */
using System.Globalization;

namespace Server.Pvp;

/// <summary>The national elevens and how strong they are, read from the game's tables.</summary>
internal sealed class Squads
{
    private readonly Dictionary<int, (int Bat, int Bowl)> powers;
    private readonly Dictionary<int, int[]> elevens;

    public Squads(Func<string, JsonNode> readContent)
    {
        powers = Rows("CommonCricketerData").ToDictionary(
            static card => (int)card["_CricketerId"]!,
            static card => ((int)card["_BaseBattingPower"]!, (int)card["_BaseBowlingPower"]!));
        elevens = Rows("PvpMode_TeamData").ToDictionary(
            static team => (int)team["_TeamId"]!,
            static team => team["_PlayerList"]!.AsArray().Select(static player => (int)player!).ToArray());

        IEnumerable<JsonNode> Rows(string table) =>
            readContent($"tables/{table}.json")["Items"]!.AsArray().OfType<JsonNode>();
    }

    public int[] ElevenOf(int team) => elevens[team];

    /// <summary>What a player says of his side; none when no such eleven can take the field.</summary>
    public int[]? Read(string? team, string? lineUp)
    {
        // Only digits pass: "-1" and " 5" are no teams.
        if (!int.TryParse(team, NumberStyles.None, CultureInfo.InvariantCulture, out var id)
            || !elevens.ContainsKey(id))
            return null;
        // What isn't a number becomes 0, and falls at the check against the cards unless one has
        // that id.
        var players = (lineUp ?? "").Split(',').Select(
            static text => int.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out var player)
                ? player
                : 0).ToArray();
        // As many as the team's own list, nobody twice, and each with a card. They needn't be on
        // that list.
        return players.Length == elevens[id].Length
        && players.Distinct().Count() == players.Length
        && players.All(powers.ContainsKey)
            ? players
            : null;
    }

    public (int Bat, int Bowl) StrengthOf(int[] eleven) =>
        (eleven.Sum(player => powers[player].Bat), eleven.Sum(player => powers[player].Bowl));
}
