using System.Globalization;
using Server.Boards;

namespace Server.Esports;

/// <summary>How the weekly tournaments go.</summary>
internal sealed class TournamentPlan(JsonNode settings)
{
    private readonly Series series = Series.From(settings);
    private readonly int openDays = (int)settings["openDays"]!;

    public int MostEnergy { get; } = (int)settings["energy"]!;

    public int RefillHours { get; } = (int)settings["refillHours"]!;

    public long MostPointsAMatch { get; } = (long)settings["mostAMatch"]!;

    public Crowd DayCrowd { get; } = Crowd.From(settings["dayRivals"]!);

    public Crowd WeekCrowd { get; } = Crowd.From(settings["weekRivals"]!);

    /// <summary>
    /// From the first knock-out list to the final: how many are on it, and what they find in their inbox.
    /// </summary>
    public (int Players, JsonNode Gives)[] Stages { get; } =
        [.. settings["stages"]!.AsArray().Select(static stage => ((int)stage!["players"]!, stage["gives"]!))];

    /// <summary>That of the week. On its last day nobody plays.</summary>
    public Tournament At(long time) => new(series.At(time), openDays);

    public Tournament? Find(string id) => series.Find(id) is { } week ? new(week, openDays) : null;

    /// <summary>The newest that has been played to its end.</summary>
    public Tournament LastOver(long time) =>
        At(time) is var current && current.IsOpenAt(time) ? new(current.Week.Later(-1), openDays) : current;
}

internal sealed record Tournament(Happening Week, int OpenDays)
{
    /// <summary>What the names of the points begin with. The id follows, and for one day's points that day.</summary>
    public const string ScorePrefix = "ES_";

    public string Id => Week.Id;

    public long End => Week.Start + OpenDays * Series.SecondsADay;

    public string ScoreName => ScorePrefix + Id;

    /// <summary>Only they go on to the knock-out lists.</summary>
    public string NameOfRegistered => ScoreName + "/registered";

    public bool IsOpenAt(long time) => time >= Week.Start && time < End;

    public string DayScoreName(long time) => string.Create(CultureInfo.InvariantCulture, $"{ScoreName}_{DayAt(time)}");

    public Board DayBoard(Call call) =>
        BoardFor(
            call, DayScoreName(call.Now), call.Calendar.Tournaments.DayCrowd,
            Week.Start + (DayAt(call.Now) - 1) * Series.SecondsADay, Series.SecondsADay);

    public Board WeekBoard(Call call) =>
        BoardFor(call, ScoreName, call.Calendar.Tournaments.WeekCrowd, Week.Start, End - Week.Start);

    public Board BoardOfRegistered(Call call) => WeekBoard(call) with { Name = NameOfRegistered };

    public long DayAt(long time) => 1 + (time - Week.Start) / Series.SecondsADay;

    private static Board BoardFor(Call call, string name, Crowd crowd, long start, long seconds) =>
        new(name, call.Calendar.Rivals.On(name, crowd, start, start + seconds, call.Now));
}
