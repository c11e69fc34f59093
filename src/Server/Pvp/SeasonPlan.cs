/*
 * Reads the season settings once into typed values. Rounds are kept nowhere: a season and a number
 * are enough to work out when one starts and ends. The cut-offs of a league are fractions, turned
 * into places by the size of a board.
 */
using Server.Boards;

namespace Server.Pvp;

/// <summary>How the seasons of play against others go: their rounds, and their leagues from the lowest up.</summary>
internal sealed class SeasonPlan(JsonNode settings)
{
    private const int SecondsAnHour = 3600;

    private readonly string[] names = [.. settings["names"]!.AsArray().Select(static name => (string)name!)];

    public JsonNode Settings => settings;

    public Series Series { get; } = Series.From(settings);

    public int RoundHours { get; } = (int)settings["roundHours"]!;

    /// <summary>Places on a board.</summary>
    public int Bucket { get; } = (int)settings["bucket"]!;

    /// <summary>
    /// League n is Tiers[n - 1], in the order of the settings.
    /// </summary>
    public Tier[] Tiers { get; } =
        [.. settings["tiers"]!.AsArray().Select(static (tier, index) => new Tier(index + 1, tier!))];

    public Crowd Best { get; } = Crowd.From(settings["hallOfFame"]!);

    public string NameOf(Happening season) => season.Turn(names);

    /// <summary>
    /// Whole rounds since the start, counted from 0: at 24 hours a round, 100000 seconds in gives
    /// 100000 / 86400 = round 1.
    /// </summary>
    public Round RoundAt(Happening season, long time) =>
        RoundOf(season, (time - season.Start) / (RoundHours * SecondsAnHour));

    public Round RoundOf(Happening season, long number) => new(season, number, RoundHours * SecondsAnHour);
}

/// <summary>A league of the season.</summary>
/// <param name="Number">1 is the lowest.</param>
internal sealed record Tier(int Number, JsonNode Settings)
{
    public string Name => (string)Settings["name"]!;

    public int Overs => (int)Settings["overs"]!;

    public Crowd Crowd { get; } = Crowd.From(Settings["rivals"]!);

    public Brackets RoundPrizes { get; } = new(Settings["roundPrizes"]!.AsArray(), isShareOfAll: true);

    public Brackets SeasonPrizes { get; } = new(Settings["seasonPrizes"]!.AsArray(), isShareOfAll: true);

    /// <summary>
    /// The fraction is cut, not rounded: 0.25 of 50 places is 12.
    /// </summary>
    public int Promoted(int bucket) => (int)((double)Settings["promoted"]! * bucket);

    public int Demoted(int bucket) => (int)((double)Settings["demoted"]! * bucket);
}

/// <summary>The time between two changes of league.</summary>
internal sealed record Round(Happening Season, long Number, long Seconds)
{
    public long Start => Season.Start + Number * Seconds;

    /// <summary>
    /// The last round is cut short when the season isn't a whole number of rounds.
    /// </summary>
    public long End => Math.Min(Start + Seconds, Season.End);

    public bool IsLast => End == Season.End;
}
