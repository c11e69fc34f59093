// Makes the squad, the kit, the badge and the row of every side in sides.json. From the top folder:
// dotnet run --project tools/teams
using System.Text.Json.Nodes;
using Teams;

const string Rosters = "content/tables/Tournaments/Rosters";

var sides = Source.Read<Side[]>("sides.json");
var takenNames = Directory.GetFiles(Rosters)
    .Where(file => !sides.Any(side => side.FileName == Path.GetFileNameWithoutExtension(file)))
    .SelectMany(Table.Read)
    .Select(static cricketer => (string)cricketer["_Name"]!)
    .ToHashSet();

foreach (var side in sides)
{
    Table.Write($"{Rosters}/{side.FileName}.json", new Squad(side, takenNames).Make(), "_CricketerId", "_PlayingMode", "_BattingHand", "_BowlingHand", "_Complexion");
    File.WriteAllText($"content/pictures/teams/{side.FlagId}.svg", Badge.Of(side));
}
Table.Merge("content/tables/Tournaments/TeamsData/GlobalTeamsInfo.json", "_TeamId", sides.Select(TeamRow), "_TeamId", "_FlagId", "_TeamType", "_PlayerList");
Table.Merge("content/figures/kits.json", "Id", sides.Select(KitRow));
Console.WriteLine($"{sides.Length} sides");

static JsonObject TeamRow(Side side) => new()
{
    ["_TeamId"] = side.Id,
    ["_DisplayName"] = side.Name,
    ["_CountryShortName"] = side.Short,
    ["_SquadFileName"] = side.FileName,
    ["_FlagId"] = side.FlagId,
    ["_JersyId"] = side.KitId,
    ["_JsersyDisplayName"] = (side.Chest ?? side.Name).ToUpperInvariant(),
    ["_JerseyNumberColor"] = side.Kit.Number,
    ["_TeamType"] = side.Pool,
    ["_Rating_Bat"] = side.Bat,
    ["_Rating_Bowl"] = side.Bowl,
    ["_Rating_Field"] = side.Field,
    ["_PlayerList"] = Table.Numbers(Enumerable.Range(0, 11)),
    ["_TotalPlayerList"] = Table.Numbers(Enumerable.Range(0, Squad.Size)),
};

static JsonObject KitRow(Side side) => new()
{
    ["Id"] = side.KitId,
    ["Shirt"] = side.Kit.Shirt,
    ["Second"] = side.Kit.Second,
    ["Trim"] = side.Kit.Trim,
    ["Trousers"] = side.Kit.Trousers ?? side.Kit.Shirt,
    ["Pattern"] = side.Kit.Pattern,
    ["Sponsor"] = side.Kit.Sponsor,
};
