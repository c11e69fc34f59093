using Server.Esports;
using Server.Pvp;

namespace Server.Boards;

/// <summary>
/// What is on when. It follows from the time and from content/server/Calendar.json: no job runs in the background.
/// </summary>
internal sealed class Calendar(JsonNode settings, JsonNode people)
{
    public Rivals Rivals { get; } = new(people);

    /// <summary>The daily event, the weekly one, the live match.</summary>
    public EventSeries[] Events { get; } =
        [.. settings["events"]!.AsArray().Select(static series => new EventSeries(series!))];

    /// <summary>The live matches from the first meeting of two clubs to the last.</summary>
    public Series Rounds { get; } = Series.From(settings["round"]!);

    /// <summary>The players of a whole round.</summary>
    public Crowd RoundCrowd { get; } = Crowd.From(settings["round"]!["rivals"]!);

    public EventSeries Live => Events.First(static series => series.IsLive);

    public SeasonPlan Season { get; } = new(settings["season"]!);

    public TournamentPlan Tournaments { get; } = new(settings["esports"]!);

    public Event? FindEvent(string id) =>
        Events.Select(series => series.Find(id)).FirstOrDefault(static found => found != null);
}
