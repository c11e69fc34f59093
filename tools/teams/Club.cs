using System.Text.Json.Nodes;

namespace Teams;

/// <summary>A row of clubs.json: a side of the star's own league.</summary>
/// <param name="Scene">The stadium of its home matches.</param>
/// <param name="IsDrawnByHand">Its badge and its kit exist already.</param>
internal sealed record Club(Side Side, string Ground, string Scene, bool IsDrawnByHand = false, string? KitId = null)
{
    public const int Eleven = 11;

    /// <summary>The star is the first row of every table of cricketers.</summary>
    private const int Star = 1;

    public bool IsStars => Side.Id == 1;

    /// <param name="firstRow">Where its first cricketer stands in the table, counted from 1.</param>
    /// <param name="starsPlace">In his club the star bats here, counted from 1, and the fourth batsman carries the drinks.</param>
    public JsonObject Row(int id, int firstRow, int starsPlace = 1)
    {
        var squad = Enumerable.Range(firstRow, Eleven).ToList();
        var eleven = squad.ToList();
        if (IsStars)
        {
            eleven.RemoveAt(3);
            eleven.Insert(starsPlace - 1, Star);
        }
        return new()
        {
            ["_TeamId"] = id,
            ["_DisplayName"] = Side.Name,
            ["_CountryShortName"] = Side.Short,
            ["_HomeGround"] = Ground,
            ["_StadiumScene"] = Scene,
            ["_FlagId"] = Side.FlagId,
            ["_JersyId"] = KitId ?? Side.KitId,
            ["_JsersyDisplayName"] = Side.Name.ToUpperInvariant(),
            ["_JerseyNumberColor"] = Side.Kit.Number,
            ["_Rating_Bat"] = Side.Bat,
            ["_Rating_Bowl"] = Side.Bowl,
            ["_Rating_Field"] = Side.Field,
            ["_PlayerList"] = Table.Numbers(eleven),
            ["_TotalPlayerList"] = Table.Numbers(eleven.Union(squad)),
        };
    }
}
