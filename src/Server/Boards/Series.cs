using System.Globalization;

namespace Server.Boards;

/// <summary>
/// Happenings of one kind, each beginning where the one before it ends: the daily events, the seasons.
/// </summary>
/// <param name="Slot">Tells the ids of the series apart, which share one way to join.</param>
internal sealed record Series(int Slot, int Days)
{
    public const int SecondsADay = 86400;
    private const int Slots = 10;

    /// <summary>As a day since 1970. What lasts whole weeks begins on a Monday.</summary>
    private const int FirstMonday = 4;

    /// <summary>Long before the dates end that can be told.</summary>
    private const int LastDay = 1_000_000;

    public static Series From(JsonNode settings) => new((int)settings["slot"]!, (int)settings["days"]!);

    public Happening At(long time) => new(this, (long)Math.Floor((time / SecondsADay - FirstMonday) / (double)Days));

    public Happening? Find(string id) =>
        int.TryParse(id, NumberStyles.None, CultureInfo.InvariantCulture, out var number)
            && number % Slots == Slot
            && number / Slots < LastDay
        && At((long)(number / Slots) * SecondsADay) is var happening && happening.Id == id
            ? happening
            : null;

    public long StartOf(long index) => (FirstMonday + index * Days) * SecondsADay;

    public string IdOf(long index) =>
        (StartOf(index) / SecondsADay * Slots + Slot).ToString(CultureInfo.InvariantCulture);
}

/// <summary>One of a series. Times are seconds since 1970.</summary>
internal sealed record Happening(Series Series, long Index)
{
    public string Id => Series.IdOf(Index);

    public long Start => Series.StartOf(Index);

    public long End => Series.StartOf(Index + 1);

    public bool IsOnAt(long time) => time >= Start && time < End;

    public Happening Later(long by) => this with { Index = Index + by };

    public string StatusAt(long time) => time < Start ? "future" : time < End ? "running" : "past";

    /// <summary>Goes through a list again and again, one for each happening.</summary>
    public T Turn<T>(IReadOnlyList<T> turns) => turns[(int)(((Index % turns.Count) + turns.Count) % turns.Count)];
}
