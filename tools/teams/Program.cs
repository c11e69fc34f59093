// Makes the squad, the kit, the badge and the row of every side in sides.json and clubs.json, and the cards. From the top folder:
// dotnet run --project tools/teams
using System.Text.Json.Nodes;
using Teams;

const string Tables = "content/tables";
const string Rosters = $"{Tables}/Tournaments/Rosters";
string[] cricketerLines = ["_CricketerId", "_PlayingMode", "_BattingHand", "_BowlingHand", "_Complexion"];
string[] clubLines = ["_TeamId", "_FlagId", "_Rating_Bat", "_PlayerList"];

var sides = Source.Read<Side[]>("sides.json");
// The names in squads that this run doesn't make, which no new man may bear. The files of the
// sides at hand are left out, or a second run would find its own men's names taken and choose
// others.
var takenNames = Directory.GetFiles(Rosters)
    .Where(file => !sides.Any(side => side.FileName == Path.GetFileNameWithoutExtension(file)))
    .SelectMany(Table.Read)
    .Select(static cricketer => (string)cricketer["_Name"]!)
    .ToHashSet();

// Each squad adds its names to takenNames, so the order of the sides counts: a side put in earlier
// can change the names drawn for those after it.
foreach (var side in sides)
    Table.Write($"{Rosters}/{side.FileName}.json", new Squad(side, takenNames).Make(), cricketerLines);
Table.Merge("content/tables/Tournaments/TeamsData/GlobalTeamsInfo.json", "_TeamId", sides.Select(TeamRow), "_TeamId", "_FlagId", "_TeamType", "_PlayerList");

// Read back from the files written above, so this must come after the loop. The order by id is
// what lets the packs be cut country by country.
var cards = Directory.GetFiles(Rosters).SelectMany(Table.Read).Where(static man => Cards.IdOf(man) <= Cards.Count).OrderBy(Cards.IdOf).ToList();
var startingEleven = Table.Read($"{Tables}/EventMode_GlobalData.json").First()["_FTUE_CricketerCardReward"]!.AsArray().GetValues<int>().ToArray();
Table.Write($"{Tables}/StoreData_CricketerCards.json", cards.Select(man => Cards.Product(man, startingEleven)), "_ProductId", "_PurchaseVia", "_BackendInventoryID");

var countries = Table.Read("content/tables/Tournaments/TeamsData/GlobalTeamsInfo.json").ToList();
Table.Write($"{Tables}/PvpMode_TeamData.json", CardCountries.PvpRows(cards, countries), clubLines);
Table.Write($"{Tables}/StoreData_PvP_Packs.json", PvpPacks.Rows(cards, CardCountries.Squad, [Cards.IdOf(cards[0]), .. startingEleven]), "_Category", "_PurchaseVia", "_BackendInventoryID");
Table.Write($"{Tables}/LobbyMode_TeamData.json", CardCountries.LobbyRows(cards, countries, startingEleven), clubLines);

var clubs = Source.Read<Club[]>("clubs.json");
// Takes the head of each squad, which is in batting order. The list is made once and kept: drawing
// it again would find these names taken and give other men, without the ids set below.
var clubMen = clubs.SelectMany(club => new Squad(club.Side, takenNames).Make().Take(Club.Eleven)).ToList();
foreach (var (index, man) in clubMen.Index())
    man["_CricketerId"] = Cards.Count + index + 1;
Table.Write($"{Tables}/CommonCricketerData.json", [.. cards, .. clubMen], cricketerLines);
// Rows count from 1 by their place in the cricketer table, so the first club man comes after all
// the cards. The star's table has one card before him, hence the 2 there.
Table.Write($"{Tables}/SeasonMode_TeamData.json", ClubRows(Cards.Count + 1), clubLines);

// The star's story: his club has a further row for each place at which he comes in, 102 for the second to 108 for the eighth.
Table.Write($"{Tables}/LegendaryMode_CricketerData.json", [cards[0], .. clubMen], cricketerLines);
Table.Write($"{Tables}/LegendaryMode_TeamData.json", [.. ClubRows(2), .. Enumerable.Range(2, 7).Select(place => clubs[0].Row(100 + place, 2, place))], clubLines);

// Clubs with a badge drawn by hand are left out so that their pictures aren't written over; this
// run doesn't touch their rows in kits.json either.
var drawn = clubs.Where(static club => !club.IsDrawnByHand).Select(static club => club.Side).ToList();
foreach (var side in sides.Concat(drawn))
    File.WriteAllText($"content/pictures/teams/{side.FlagId}.svg", Badge.Of(side));
Table.Merge("content/figures/kits.json", "Id", sides.Concat(drawn).Select(KitRow));
Console.WriteLine($"{sides.Length} sides, {clubs.Length} clubs, {cards.Count} cards");

IEnumerable<JsonObject> ClubRows(int firstRow) => clubs.Select((club, index) => club.Row(club.Side.Id, firstRow + index * Club.Eleven));

// The players are places in the squad file counted from 0: 0 to 10 for the first eleven, 0 to 14
// for all.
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
