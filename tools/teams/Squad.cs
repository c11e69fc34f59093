/*
 * Draws the men of one side from the name files, with powers that follow the side's ratings. Make
 * goes through the places in order, and Cricketer finds a free name through Somebody, then works
 * out powers, bowling style and looks. All chance comes from one generator seeded with the side's
 * id, while takenNames is shared with the other squads and grows with each man. The result so
 * depends on the names already taken, and a second call of Make on the same squad gives other men.
 */
using System.Text.Json.Nodes;

namespace Teams;

/// <summary>The fifteen of a side. The same row always gives the same men.</summary>
internal sealed class Squad(Side side, HashSet<string> takenNames)
{
    public const int Size = 15;

    private const int UsualRating = 80;
    private const double PowerPerRating = 0.8;

    /// <summary>Below this a cricketer bowls only when nobody else can.</summary>
    private const int BowlerFrom = 100;

    /// <summary>Trade and powers of each place in a side of the usual rating; the first eleven in batting order.</summary>
    private static readonly (string Trade, int Bat, int Bowl)[] Places =
    [
        ("BATSMAN", 138, 34), ("BATSMAN", 134, 40), ("BATSMAN", 152, 46), ("BATSMAN", 136, 58), ("WICKET_KEEPER", 126, 10),
        ("ALL_ROUNDER", 120, 122), ("ALL_ROUNDER", 108, 126), ("BOWLER", 60, 140), ("BOWLER", 44, 152), ("BOWLER", 34, 144), ("BOWLER", 24, 136),
        ("BATSMAN", 114, 32), ("WICKET_KEEPER", 102, 12), ("BOWLER", 36, 118), ("ALL_ROUNDER", 98, 110),
    ];

    /// <summary>The places that a club fills from abroad.</summary>
    private static readonly int[] GuestPlaces = [1, 8, 5, 3];

    /// <summary>
    /// The stronger the bowler, the more of his list he gets, from the front, so the order matters.
    /// A list of four gives four even to a bowler of 140 or more.
    /// </summary>
    private static readonly Dictionary<string, int[]> Deliveries = new()
    {
        ["FAST"] = [111, 121, 101, 161, 151],
        ["FAST_MEDIUM"] = [102, 142, 132, 162],
        ["MEDIUM_FAST"] = [103, 143, 133, 163],
        ["MEDIUM"] = [104, 164, 144, 134],
        ["LEG_SPIN"] = [105, 115, 125, 155, 145],
        ["OFF_SPIN"] = [106, 146, 116, 126],
    };

    /// <summary>
    /// How many face textures each complexion has, numbered from 1. A complexion in a names file
    /// that isn't a key here throws.
    /// </summary>
    private static readonly Dictionary<string, int> Faces = new() { ["FAIR"] = 13, ["DARK"] = 5, ["DUSKY"] = 4, ["ASIAN"] = 9 };

    /// <summary>
    /// Each draw moves the sequence on, so adding, removing or reordering one changes what is drawn
    /// after it.
    /// </summary>
    private readonly Random random = new(side.Id);
    private readonly HashSet<string> usedInSquad = [];

    public List<JsonObject> Make()
    {
        // Shirt numbers 2 to 99, shuffled so that no two men of a squad share one.
        var numbers = Enumerable.Range(2, 98).ToArray();
        random.Shuffle(numbers);
        return [.. Enumerable.Range(0, Size).Select(place => Cricketer(place, numbers[place]))];
    }

    private static string Rarity(int power) => power switch { >= 156 => "LEGENDARY", >= 135 => "RARE", >= 112 => "UNCOMMON", _ => "COMMON" };

    private JsonObject Cricketer(int place, int number)
    {
        // A place that isn't a guest's has index −1, which gives null and so the home file. A club
        // with two guests fills places 1 and 8 from abroad, and places 5 and 3 from home.
        var home = Source.Read<Place>($"names/{side.Guests?.ElementAtOrDefault(Array.IndexOf(GuestPlaces, place)) ?? side.Home}.json");
        var (given, surname, complexion) = Somebody(home);
        var (trade, usualBat, usualBowl) = Places[place];
        var bowls = usualBowl >= BowlerFrom;
        var bat = Power(usualBat, side.Bat);
        // A bowler is held at 100 or more, so that a weak side doesn't turn him into a man who
        // hardly bowls: 110 at a rating of 60 could fall to 88. The others keep the figure of
        // their place.
        var bowl = bowls ? Math.Max(BowlerFrom, Power(usualBowl, side.Bowl)) : usualBowl;
        var style = Style(place, home);
        var isLeftHanded = random.NextDouble() < 0.27;
        return new JsonObject
        {
            ["_CricketerId"] = side.Id * 100 + place + 1,
            ["_Name"] = $"{given} {surname}",
            ["_Nationality"] = home.Nationality,
            ["_JerseyName"] = surname.ToUpperInvariant(),
            ["_JerseyNumber"] = number,
            ["_PlayingMode"] = trade,
            ["_Rarity"] = Rarity(Math.Max(bat, bowl)),
            ["_MaxStamina"] = 5,
            ["_BattingHand"] = isLeftHanded ? "LEFT" : "RIGHT",
            ["_BaseBattingPower"] = bat,
            ["_ZonePower"] = trade == "BOWLER" ? "Bowler" : Rarity(bat) switch { "LEGENDARY" => "Legend", "RARE" => "Rare", "UNCOMMON" => "Uncommon", _ => "Common" },
            ["_BowlingHand"] = isLeftHanded && random.NextDouble() < 0.7 ? "LEFT" : "RIGHT",
            ["_BowlingType"] = style,
            ["_BaseBowlingPower"] = bowl,
            ["_BowlingRarity"] = bowls ? Rarity(bowl) : "BATSMAN",
            ["_DeliverIDs"] = Table.Numbers(Deliveries[style].Take(bowl switch { >= 140 => 5, >= 115 => 4, >= BowlerFrom => 3, _ => 2 })),
            ["_Complexion"] = complexion,
            ["_FaceTextureName"] = $"FaceTexture/{complexion}/Face_Texture_{random.Next(Faces[complexion]) + 1}",
            ["_HairStyle"] = $"STYLE_{random.Next(11)}",
            ["_BeardStyle"] = $"STYLE_{random.Next(8)}",
        };
    }

    /// <summary>
    /// Chance adds −6 to 6, and the rating moves only powers of 90 and up, so a tailender's batting
    /// is the same in a strong side. A usual 152 at a rating of 85 gains 4 and ends between 150 and
    /// 162: rare or legendary.
    /// </summary>
    private int Power(int usual, int rating) => usual + random.Next(-6, 7) + (usual < 90 ? 0 : (int)((rating - UsualRating) * PowerPerRating));

    // Every attack has two quick men and a spinner; the rest bowl as is usual where they come from.
    private string Style(int place, Place home) => place switch
    {
        8 => "FAST",
        10 => "FAST_MEDIUM",
        _ when place == 9 || random.NextDouble() < home.Spin => Pick(["OFF_SPIN", "LEG_SPIN"]),
        _ => Pick(["MEDIUM", "MEDIUM_FAST", "FAST_MEDIUM"]),
    };

    private (string Given, string Surname, string Complexion) Somebody(Place home)
    {
        // Neither a given name nor a surname comes twice in a squad, and no full name twice among
        // all sides. Each free pairing has the same chance, so a people with more names gives more
        // players.
        var free = (
            from people in home.Peoples
            from given in people.Given.Split(", ")
            from surname in people.Surnames.Split(", ")
            where !usedInSquad.Contains(given) && !usedInSquad.Contains(surname) && !takenNames.Contains($"{given} {surname}")
            select (given, surname, people.Complexions)).ToArray();
        if (free.Length == 0)
            throw new InvalidOperationException($"There are too few names from {home.Nationality} for {side.Name}.");
        var chosen = Pick(free);
        usedInSquad.UnionWith([chosen.given, chosen.surname]);
        takenNames.Add($"{chosen.given} {chosen.surname}");
        return (chosen.given, chosen.surname, Pick(chosen.Complexions.Split(", ")));
    }

    private T Pick<T>(T[] choices) => choices[random.Next(choices.Length)];
}
