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

    public Crowd Crowd { get; } = Crowd.From(settings["rivals"]!);

    /// <summary>
    /// From the first knock-out list to the final: how many are on it, and what they find in their inbox.
    /// </summary>
    public (int Players, JsonNode Gives)[] Stages { get; } =
        [.. settings["stages"]!.AsArray().Select(static stage => ((int)stage!["players"]!, stage["gives"]!))];

    /// <summary>That of the week. On its last day nobody plays.</summary>
    public Tournament At(long time) => new(series.At(time), openDays);

    public Tournament? Find(string id) => series.Find(id) is { } week ? new(week, openDays) : null;
}

internal sealed record Tournament(Happening Week, int OpenDays)
{
    /// <summary>What the names of the points begin with. The id follows, and for one day's points that day.</summary>
    public const string ScorePrefix = "ES_";

    /// <summary>A match that was begun in time may still be played to its end, and counts.</summary>
    public const int SecondsToFinish = 15 * 60;

    public string Id => Week.Id;

    public long End => Week.Start + OpenDays * Series.SecondsADay;

    public string ScoreName => ScorePrefix + Id;

    /// <summary>Only they go on to the knock-out lists.</summary>
    public string NameOfRegistered => ScoreName + "/registered";

    public bool IsOpenAt(long time) => time >= Week.Start && time < End;

    public bool TakesPointsAt(long time) => time >= Week.Start && time < End + SecondsToFinish;

    public string DayScoreName(long time) => string.Create(CultureInfo.InvariantCulture, $"{ScoreName}_{DayAt(time)}");

    /// <summary>The rivals have there what the day has added to their week.</summary>
    public Board DayBoard(Call call)
    {
        var atDawn = RivalsAt(call, Week.Start + (DayAt(call.Now) - 1) * Series.SecondsADay)
            .ToDictionary(static rival => rival.Id, static rival => rival.Score);
        var today = RivalsAt(call, call.Now).Select(rival => rival with { Score = rival.Score - atDawn[rival.Id] });
        return new(DayScoreName(call.Now), [.. today.Order()]);
    }

    public Board WeekBoard(Call call) => new(ScoreName, RivalsAt(call, call.Now));

    public Board BoardOfRegistered(Call call) => WeekBoard(call) with { Name = NameOfRegistered };

    /// <summary>From 1. What is won after the last belongs to that one.</summary>
    public long DayAt(long time) => 1 + (Math.Min(time, End - 1) - Week.Start) / Series.SecondsADay;

    private List<Standing> RivalsAt(Call call, long time) =>
        call.Calendar.Rivals.On(ScoreName, call.Calendar.Tournaments.Crowd, Week.Start, End, time);
}
