using System.Globalization;
using System.Text.Json.Nodes;

namespace Game.Backend;

/// <summary>
/// The one way by which the game changes what the server keeps of the player. What a tick writes gets a number and is stored
/// before it is sent; one number at a time is under way, again and again until the server confirms or refuses it, and the
/// server books a number once. So nothing is lost or paid twice, whenever either side is killed.
/// </summary>
public sealed class WriteQueue(GWUser owner)
{
    private const float SecondsBetweenTries = 5;

    private readonly List<Write> pending = [];
    private readonly Queue<Fetch> fetches = [];
    private WriteJournal? journal;
    private Booking? open;
    private long sendUpTo;
    private bool isKeptOpen;
    private bool isUnderWay;
    private double nextTry;
    private long serverIsAheadBy;

    /// <summary>What isn't booked yet, the oldest first. What the player has is the server's count plus these.</summary>
    public IReadOnlyList<Write> Pending => pending;

    /// <summary>Something that was to be sent isn't confirmed yet.</summary>
    public bool IsBusy => journal?.Bookings is [var first, ..] && first.Number <= sendUpTo;

    /// <summary>The last try has failed, and the next isn't due yet.</summary>
    public bool IsStuck => IsBusy && !isUnderWay && Clocks.Screen.Now < nextTry;

    /// <summary>Bookings of this run that the server will never make: they are gone, and the counts are as before.</summary>
    public int Refusals { get; private set; }

    internal string Writer => journal?.Writer ?? "";

    private static long Now => World.Current.RealTime.GetUtcNow().ToUnixTimeSeconds();

    /// <param name="send">False keeps it on this machine until something else is sent, or the game starts again.</param>
    public void Add(Write write, bool send = true)
    {
        if (journal == null)
        {
            write.Kind.Failed?.Raise(GWException.NoNetwork(), write.Tag);
            return;
        }
        write.At = Now;
        // Where this machine is the server too, that clock may be put back.
        write.Made = journal.LastMade = Math.Max(Now + serverIsAheadBy, journal.LastMade);
        journal.Add(open ??= journal.Begin(), write);
        pending.Add(write);
        if (send)
            SendAll();
    }

    /// <summary>Also what was to be kept on this machine for now.</summary>
    public void SendAll()
    {
        sendUpTo = journal?.Bookings is [.., var last] ? last.Number : 0;
        TryAgain();
    }

    /// <summary>What the action writes is booked apart from the rest of the tick, and not at all if it throws.</summary>
    public void Together(Action write)
    {
        if (isKeptOpen)
        {
            write();
            return;
        }
        (open, isKeptOpen) = (null, true);
        try
        {
            write();
        }
        catch when (open != null)
        {
            Forget(open);
            throw;
        }
        finally
        {
            (open, isKeptOpen) = (null, false);
        }
    }

    /// <summary>Doesn't wait until the next try is due.</summary>
    public void TryAgain() => nextTry = 0;

    /// <summary>Asks for what the writes change. It takes its turn behind them, or nobody could say which of them its answer contains.</summary>
    public void Ask(BaseRequest request, Action<JsonNode?> read, Action<GWException, string?> failed)
    {
        if (journal == null)
        {
            request.Execute(read, failed);
            return;
        }
        fetches.Enqueue(new(request, read, failed));
        TryAgain();
    }

    /// <summary>The server has just told its time, in seconds since 1970.</summary>
    internal void NoteTime(long serverTime)
    {
        // A smaller difference may be the time that the answer took to come.
        if (Math.Abs(serverTime - Now - serverIsAheadBy) > OpenTransfers.MostSeconds)
            serverIsAheadBy = serverTime - Now;
    }

    /// <summary>Takes up what an earlier run has left of this player.</summary>
    internal void Open(string playerId) => journal = new(playerId);

    /// <summary>The profile has come, with all in it up to that number. The rest is sent now.</summary>
    /// <returns>What it has of those that waited.</returns>
    internal List<Write> Resume(long booked)
    {
        if (journal == null)
            return [];
        var confirmed = journal.Confirm(booked);
        pending.Clear();
        pending.AddRange(journal.Bookings.SelectMany(static booking => booking.Writes));
        SendAll();
        return confirmed;
    }

    internal void StoreAgain(Write write) => journal!.Keep(journal.Bookings.First(booking => booking.Writes.Contains(write, ReferenceEqualityComparer.Instance)));

    internal void Close() => (journal, open) = (null, null);

    /// <summary>Ends the booking of this tick, and sends what is due.</summary>
    internal void SendNext()
    {
        open = null;
        if (isUnderWay || Clocks.Screen.Now < nextTry)
            return;
        if (IsBusy)
            Send(journal!.Bookings[0]);
        else if (fetches.TryDequeue(out var fetch))
            Send(fetch);
    }

    private void Send(Fetch fetch) => Run(fetch.Request, fetch.Read, (error, tag) => Failed(fetch, error, tag));

    private void Send(Booking booking)
    {
        // What the server has must outlast a kill and a power cut here too, with whatever else its tick has stored.
        Preferences.Flush();
        var isOnDisk = Preferences.Store.Secure();
        var request = booking.Writes is [var only]
            ? new BaseRequest(only.Kind.Endpoint, only.Tag, only.Target, owner.mode, owner.id) { Body = BodyOf(only), After = isOnDisk }
            : new BaseRequest(Endpoints.WriteTogether, booking.Writes.FindLast(static write => write.Tag != null)?.Tag)
            {
                After = isOnDisk,
                Body = new JsonObject { ["writes"] = new JsonArray([.. booking.Writes.Select(write => (write with { Body = BodyOf(write) }).ToJson())]) },
            };
        request.AddHeader("writer", booking.Writer).AddHeader("write-number", booking.Number.ToString(CultureInfo.InvariantCulture));
        // A newer word from another machine holds.
        if (booking.Writes[0].At > 0 && AgeOf(booking.Writes[0]) is > 0 and var seconds)
            request.AddHeader("written-ago", seconds.ToString(CultureInfo.InvariantCulture));
        Run(request, data => Confirmed(booking, data), (error, _) => Failed(booking, error));
    }

    // This machine's clock may have been set since.
    private long AgeOf(Write write) => write.Made is { } made ? Now + serverIsAheadBy - made : Now - write.At;

    private JsonObject BodyOf(Write write) => write.Kind == WriteKind.State ? owner.storage.WithWhatIsKnown(write) : write.Body;

    private void Run(BaseRequest request, Action<JsonNode?> read, Action<GWException, string?> failed)
    {
        isUnderWay = true;
        request.Execute(
            data =>
            {
                isUnderWay = false;
                if (journal != null)
                    read(data);
            },
            (error, tag) =>
            {
                isUnderWay = false;
                if (journal != null)
                    failed(error, tag);
            });
    }

    // Listeners hear only when the counts and the queue agree again.
    private void Confirmed(Booking booking, JsonNode? data)
    {
        var announcements = booking.Writes
            .Select(write => write.Kind.Take(owner, write, booking.Writes.Count == 1 ? data : ReplyTo(write, booking, data.Need("replies").AsArray())))
            .ToList();
        Forget(booking);
        InternetReachabilityVerifier.Instance.NoteWrites(areBooked: true);
        foreach (var announce in announcements)
            announce();
    }

    // Of several writes of a kind, only the last is told how things stand; of items, the last of each.
    private static JsonNode? ReplyTo(Write write, Booking booking, JsonArray replies)
    {
        var ofKind = booking.Writes.Zip(replies).Where(pair => pair.First.Kind == write.Kind && pair.Second != null).ToList();
        return (ofKind.FindLast(pair => pair.First.Target == write.Target).Second) ?? ofKind.LastOrDefault().Second;
    }

    private void Failed(Booking booking, GWException error)
    {
        InternetReachabilityVerifier.Instance.NoteWrites(areBooked: error.IsFinal);
        if (error.IsFinal)
        {
            Log.Warning($"The server refuses the write {booking.Number}: {error.err_msg}");
            Forget(booking);
            owner.RecountAttributes();
            if (error.err_str == "ERR_ALREADY_PAID")
                owner.PaidMarks.Know(error.extra_data.Text());
            Refusals++;
            Tell(booking.Writes, error);

            // Mostly another machine has spent or won something of which this one knows nothing.
            owner.wallet.Refresh(null);
            owner.inventory.Refresh(null);
            return;
        }
        var waiting = fetches.ToArray();
        fetches.Clear();
        Tell([.. journal!.Bookings.Where(later => later.Number <= sendUpTo).SelectMany(static later => later.Writes).Where(static write => !write.HasFailed)], error);
        foreach (var fetch in waiting)
            fetch.Failed(error, fetch.Request.TAG);
        nextTry = Clocks.Screen.Now + SecondsBetweenTries;
    }

    // Where no answer comes to one, the others would wait for theirs as long, one after the other. A refusal is an answer.
    private void Failed(Fetch asked, GWException error, string? tag)
    {
        Fetch[] waiting = error.IsUnanswered ? [.. fetches] : [];
        if (error.IsUnanswered)
            fetches.Clear();
        asked.Failed(error, tag);
        foreach (var fetch in waiting)
            fetch.Failed(error, fetch.Request.TAG);
    }

    private static void Tell(List<Write> writes, GWException error)
    {
        foreach (var write in writes)
        {
            write.HasFailed = true;
            write.Kind.Failed?.Raise(error, write.Tag);
        }
    }

    private void Forget(Booking booking)
    {
        journal!.Remove(booking);
        pending.RemoveAll(write => booking.Writes.Contains(write, ReferenceEqualityComparer.Instance));
        owner.storage.DateWhatFollows(booking.Writes);
    }

    private sealed record Fetch(BaseRequest Request, Action<JsonNode?> Read, Action<GWException, string?> Failed);
}
