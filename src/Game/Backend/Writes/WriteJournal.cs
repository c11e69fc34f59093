using System.Text.Json.Nodes;

namespace Game.Backend;

/// <summary>Writes that the server books under one number: all of them, or none.</summary>
internal sealed record Booking(long Number, List<Write> Writes);

/// <summary>
/// The bookings that the server hasn't confirmed, the oldest first. They lie among the preferences, so they reach the disk
/// together with whatever else their tick has stored.
/// </summary>
internal sealed class WriteJournal
{
    private const string AnyPrefix = "KEY_WRITES_";

    private readonly string prefix;
    private long next;

    public WriteJournal(string playerId)
    {
        prefix = PrefixOf(playerId);
        Writer = Store.Get(prefix + "WRITER", "") is { Length: > 0 } known ? known : Credentials.Draw(digits: 16);
        Store.Set(prefix + "WRITER", Writer);
        next = Store.Get(prefix + "NEXT", 1);
        for (long number = Store.Get(prefix + "FIRST", 1); number < next; number++)
            Load(number);
    }

    /// <summary>Whose numbers these are: the same player counts on his own at each machine.</summary>
    public string Writer { get; }

    public List<Booking> Bookings { get; } = [];

    private static PreferenceStore Store => Preferences.Store;

    /// <summary>Whose journal a preference is part of, if of any: true for that player's, false for another's.</summary>
    public static bool? IsKeyOf(string playerId, string key) =>
        key.StartsWith(AnyPrefix, StringComparison.Ordinal) ? key.StartsWith(PrefixOf(playerId), StringComparison.Ordinal) : null;

    public Booking Begin()
    {
        Bookings.Add(new(next++, []));
        StoreRange();
        return Bookings[^1];
    }

    public void Add(Booking booking, Write write)
    {
        booking.Writes.Add(write);
        Store.Set(prefix + booking.Number, new JsonArray([.. booking.Writes.Select(static each => each.ToJson())]).ToJsonString());
    }

    public void Remove(Booking booking)
    {
        Bookings.Remove(booking);
        Store.Delete(prefix + booking.Number);
        StoreRange();
    }

    /// <summary>The server has all up to that number, even if this machine has lost its count.</summary>
    public void Confirm(long number)
    {
        next = Math.Max(next, number + 1);
        while (Bookings is [var first, ..] && first.Number <= number)
            Remove(first);
        StoreRange();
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
            Bookings.Add(new(number, [.. JsonNode.Parse(text).Elements().Select(Write.FromJson)]));
        }
        catch (Exception damage) when (Json.IsWrongShape(damage))
        {
            Log.Warning($"The unsent write {number} can't be read and is set aside: {damage.Message}");
            Store.Set($"{prefix}{number}.damaged", text);
            Store.Delete(prefix + number);
        }
    }
}
