using System.Text.Json.Nodes;

namespace Game.Backend;

/// <summary>Writes that the server books under one number: all of them, or none.</summary>
/// <param name="Writer">Whose number it is.</param>
internal sealed record Booking(string Writer, long Number, List<Write> Writes);

/// <summary>
/// The bookings that the server hasn't confirmed, the oldest first. They lie among the preferences, so they reach the disk
/// together with whatever else their tick has stored.
/// </summary>
internal sealed class WriteJournal
{
    private const string AnyPrefix = "KEY_WRITES_";
    private const string WriterEnd = "_BY";

    private readonly string prefix;

    // Each start counts under a name of its own. So a copy of this folder on another machine may go on where this one stands:
    // what both wait with counts once, and what either adds is never taken for the other's.
    private readonly string writer = Credentials.Draw(digits: 16);
    private long next;

    public WriteJournal(string playerId)
    {
        prefix = PrefixOf(playerId);
        next = Store.Get(prefix + "NEXT", 1);
        for (long number = Store.Get(prefix + "FIRST", 1); number < next; number++)
            Load(number);
    }

    /// <summary>Who sends next.</summary>
    public string Writer => Bookings is [var first, ..] ? first.Writer : writer;

    public List<Booking> Bookings { get; } = [];

    /// <summary>When the last write was made, by the server's clock; also if it is confirmed.</summary>
    public long LastMade
    {
        get => Store.Get(prefix + "LAST_MADE", 0);
        set => Store.Set(prefix + "LAST_MADE", (int)value);
    }

    private static PreferenceStore Store => Preferences.Store;

    /// <summary>Whose journal a preference is part of, if of any: true for that player's, false for another's.</summary>
    public static bool? IsKeyOf(string playerId, string key) =>
        key.StartsWith(AnyPrefix, StringComparison.Ordinal) ? key.StartsWith(PrefixOf(playerId), StringComparison.Ordinal) : null;

    public Booking Begin()
    {
        Bookings.Add(new(writer, next++, []));
        Store.Set(prefix + Bookings[^1].Number + WriterEnd, writer);
        StoreRange();
        return Bookings[^1];
    }

    public void Add(Booking booking, Write write)
    {
        booking.Writes.Add(write);
        Keep(booking);
    }

    /// <summary>As it is by now.</summary>
    public void Keep(Booking booking) =>
        Store.Set(prefix + booking.Number, new JsonArray([.. booking.Writes.Select(static each => each.ToJson())]).ToJsonString());

    public void Remove(Booking booking)
    {
        Bookings.Remove(booking);
        Store.Delete(prefix + booking.Number);
        Store.Delete(prefix + booking.Number + WriterEnd);
        StoreRange();
    }

    /// <summary>The server has all up to that number of the one who sends next.</summary>
    /// <returns>What it has.</returns>
    public List<Write> Confirm(long number)
    {
        var sender = Writer;
        var confirmed = Bookings.TakeWhile(booking => booking.Writer == sender && booking.Number <= number).ToList();
        confirmed.ForEach(Remove);
        return [.. confirmed.SelectMany(static booking => booking.Writes)];
    }

    private static string PrefixOf(string playerId) => $"{AnyPrefix}{playerId}_";

    private void StoreRange()
    {
        Store.Set(prefix + "FIRST", (int)(Bookings is [var first, ..] ? first.Number : next));
        Store.Set(prefix + "NEXT", (int)next);
    }

    private void Load(long number)
    {
        if (Store.Get(prefix + number, "") is not { Length: > 0 } text)
            return;
        try
        {
            // Older games had one name for all starts.
            var by = Store.Get(prefix + number + WriterEnd, Store.Get(prefix + "WRITER", writer));
            Bookings.Add(new(by, number, [.. JsonNode.Parse(text).Elements().Select(Write.FromJson)]));
        }
        catch (Exception damage) when (Json.IsWrongShape(damage))
        {
            Log.Warning($"The unsent write {number} can't be read and is set aside: {damage.Message}");
            Store.Set($"{prefix}{number}.damaged", text);
            Store.Delete(prefix + number);
        }
    }
}
