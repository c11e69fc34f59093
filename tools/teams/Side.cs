namespace Teams;

/// <summary>A row of sides.json.</summary>
/// <param name="Pool">The number of its <c>TeamType</c>; −1 for a club that plays only in tournaments.</param>
/// <param name="Home">The file in names/ that most of its players come from.</param>
/// <param name="Bat">Ratings, 1 to 100: the best countries have about 85.</param>
/// <param name="Emblem">The file in emblems/ that its badge shows.</param>
/// <param name="Guests">A club's players from abroad: a file in names/ for each.</param>
/// <param name="Chest">What the shirt says, when that isn't the name.</param>
/// <param name="Outline">The shape of its badge, which the clubs of a league share.</param>
internal sealed record Side(
    int Id, string Name, string Short, int Pool, string Home, int Bat, int Bowl, int Field, string Emblem, Kit Kit, string[]? Guests = null, string? Chest = null,
    string? Outline = null)
{
    public bool IsCountry => Pool == 0;

    public string FileName => Name.Replace(" ", "");

    public string FlagId => "FLAG_" + FileName.ToUpperInvariant();

    public string KitId => "costume_" + FileName.ToLowerInvariant();
}

internal sealed record Kit(string Shirt, string Second, string Trim, string Pattern, string Sponsor, string Number = "#FFFFFF", string? Trousers = null);

/// <summary>A file in names/: the people of a place. No pairing of its names may be that of a known cricketer.</summary>
/// <param name="Spin">The share of its bowlers who turn the ball.</param>
internal sealed record Place(string Nationality, double Spin, People[] Peoples);

/// <summary>Names that go together, and the complexions of those who bear them. The more surnames, the more players.</summary>
internal sealed record People(string Complexions, string Given, string Surnames);
