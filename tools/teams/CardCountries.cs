/*
 * Turns the list of cards into team rows for two tables. Rows cuts the cards into squads of
 * fifteen and pairs each with its country's row; PvpRows adds product ids to the result, and
 * LobbyRows puts the player's own side first and adds hiring costs. The rows are built lazily, so
 * enumerating twice makes new ones.
 */
using System.Text.Json.Nodes;

namespace Teams;

/// <summary>The eight countries whose cricketers have cards, as sides for matches against others. Each has the next fifteen cards.</summary>
internal static class CardCountries
{
    public const int Squad = 15;
    private const int HireInGems = 5;
    private const double HireGetsDearer = 0.5;

    // In friendly matches the first one can be had for nothing, and any player's own side goes before them all.
    private const int Own = 1;
    private static readonly int[] OwnReserves = [12, 27, 29, 90];

    /// <summary>
    /// Relies on the cards being grouped by country in runs of fifteen: only the first card's
    /// nationality is looked up, and a country without a row throws. Ids follow the order of the
    /// squads.
    /// </summary>
    private static IEnumerable<JsonObject> Rows(List<JsonObject> cards, List<JsonObject> countries, int firstId = 1) =>
        cards.Chunk(Squad).Select((squad, index) =>
        {
            var country = countries.First(row => (string)row["_DisplayName"]! == (string)squad[0]["_Nationality"]!);
            return Row(firstId + index, country, [.. squad.Select(Cards.IdOf)]);
        });

    public static IEnumerable<JsonObject> PvpRows(List<JsonObject> cards, List<JsonObject> countries) => Rows(cards, countries).Select(static row =>
    {
        var id = (int)row["_TeamId"]!;
        (row["_CardPackProductId"], row["_OffersProductIdForWhales"]) = (Table.Numbers(PvpPacks.TurnsOf(id)), Table.Numbers([PvpPacks.OfferOf(id)]));
        return row;
    });

    public static IEnumerable<JsonObject> LobbyRows(List<JsonObject> cards, List<JsonObject> countries, int[] startingEleven)
    {
        yield return new()
        {
            ["_TeamId"] = Own,
            ["_DisplayName"] = "KEY_MY_TEAM",
            ["_CountryShortName"] = "KEY_MY_TEAM",
            ["_FlagId"] = "FLAG_MYTEAM",
            ["_JersyId"] = "team_MY",
            ["_JerseyNumberColor"] = "#FFFFFF",
            ["_PlayerList"] = Table.Numbers(startingEleven),
            ["_TotalPlayerList"] = Table.Numbers(startingEleven.Concat(OwnReserves)),
        };
        // The own side holds id 1, so the countries count from 2 here but from 1 in PvpRows. The
        // same country therefore has different ids in the two tables.
        foreach (var row in Rows(cards, countries, Own + 1))
        {
            row["_BaseHireCost"] = (int)row["_TeamId"]! == Own + 1 ? 0 : HireInGems;
            row["_HireCostMultiplier"] = HireGetsDearer;
            yield return row;
        }
    }

    private static JsonObject Row(int id, JsonObject country, int[] squad)
    {
        var row = new JsonObject { ["_TeamId"] = id };
        // A JSON node can have only one parent, so assigning the country's own node would throw;
        // hence the clone.
        foreach (var key in (string[])["_DisplayName", "_CountryShortName", "_FlagId", "_JersyId", "_JsersyDisplayName", "_JerseyNumberColor", "_Rating_Bat", "_Rating_Bowl", "_Rating_Field"])
            row[key] = country[key]!.DeepClone();
        // The first eleven cards of the squad play and the other four are reserves, so the order
        // of the cards decides who starts.
        row["_PlayerList"] = Table.Numbers(squad[..Club.Eleven]);
        row["_TotalPlayerList"] = Table.Numbers(squad);
        return row;
    }
}
