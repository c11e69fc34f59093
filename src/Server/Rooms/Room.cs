using Wire;

namespace Server.Rooms;

/// <summary>
/// Two seats, and what both sides know. It decides how a match ended, so that both always show the same.
/// </summary>
internal sealed class Room(
    string code, bool isInLobby, RoomRules rules, TimeProvider time, VainMeetings vain, ResultKeeper keep)
{
    public const double SecondsOfSeat = 30;
    public const double SecondsWhenEmpty = 60;

    /// <summary>Who was cut off still comes back to learn how it ended.</summary>
    public const double SecondsWithUnheardResult = 600;

    /// <summary>Their games wait a little longer before they go.</summary>
    public const double SecondsToBegin = 25;

    /// <summary>
    /// A list of balls comes with each delivery, and once more when a line was lost. Whoever sends his on and on could
    /// fill the line of the other one.
    /// </summary>
    private const int MostLists = 200;

    private readonly Seat?[] seats = new Seat?[2];
    private Side master;
    private Verdict? verdict;
    private string mom = PlayerValues.Nobody;
    private (Side By, RoomCall Call)? start;
    private BattingClock[] clocks = [];
    private InningsWatch[] watches = [];
    private long emptySince;
    private long metSince;
    private bool wasGivenUp;
    private bool wasClosed;

    public string Code => code;

    public bool IsInLobby => isInLobby;

    /// <summary>Nobody else comes in.</summary>
    public bool IsClosed => wasClosed || start != null;

    public bool IsFull => seats.All(static seat => seat is { IsGivenUp: false });

    public bool IsEmpty => !Present.Any();

    /// <summary>Somebody is there, or may come back.</summary>
    public bool IsHeld => Taken.Any(static seat => !seat.IsGivenUp);

    private IEnumerable<Seat> Taken => seats.OfType<Seat>();

    private IEnumerable<Seat> Present => Taken.Where(static seat => seat.Member != null);

    public Seat? SeatOf(string player) => Taken.FirstOrDefault(seat => seat.Player == player && !seat.IsGivenUp);

    /// <summary>He has played here, the match is decided, and the other one knows how.</summary>
    public bool IsOverFor(string player) =>
        verdict != null && Taken.Any(seat => seat.Player == player)
        && Taken.All(seat => seat.Player == player || seat.KnowsResult);

    public void Sit(Member member, bool isNew = false)
    {
        var side = seats[(int)Side.Host] == null ? Side.Host : Side.Guest;
        if (IsEmpty)
            master = side;
        metSince = time.GetTimestamp();
        TakeUp(seats[(int)side] = new(this, side, member.Player, member.Name), member, isNew);
    }

    /// <summary>Who looks for an opponent may sit down here.</summary>
    public bool IsOpenTo(string player) =>
        isInLobby && !IsClosed && !IsEmpty && !IsFull
        && Taken.All(seat => seat.Player != player && !vain.Include(seat.Player, player));

    /// <summary>He is told what he has missed.</summary>
    public void Return(Seat seat, Member member)
    {
        if (IsEmpty)
            master = seat.Side;

        // While both were away nobody waited for the other one.
        if (Other(seat) is { Member: null } absent)
            absent.AwaySince = time.GetTimestamp();
        TakeUp(seat, member, isNew: false);
        RunClocks();
        if (start is { } begun)
            member.Hear(new(News.Called) { Side = begun.By, Call = begun.Call });
        foreach (var other in Taken.Where(other => other != seat))
            foreach (var call in other.LastCalls)
                member.Hear(new(News.Called) { Side = other.Side, Call = call });
    }

    public int Leave(Seat seat)
    {
        if (isInLobby && start == null && IsPast(metSince, SecondsToBegin) && Other(seat) is { } stranger)
            vain.Note(seat.Player, stranger.Player);
        seat.Member!.Seat = null;
        (seat.Member, seat.AwaySince, emptySince) = (null, time.GetTimestamp(), time.GetTimestamp());
        RunClocks();
        Tell(new(News.Left) { Side = seat.Side });
        if (seat.IsGivenUp)
            Release(seat);
        if (master == seat.Side && Present.FirstOrDefault() is { } next)
        {
            master = next.Side;
            Tell(new(News.MasterChanged) { Side = master });
        }
        return Answer.Done;
    }

    public int Close()
    {
        wasClosed = true;
        return Answer.Done;
    }

    /// <summary>Nobody else comes in, and when he leaves he has left for good.</summary>
    public int Destroy(Seat seat)
    {
        wasClosed = seat.IsGivenUp = true;
        return Answer.Done;
    }

    /// <summary>He has gone elsewhere, or won't come back.</summary>
    public void GiveUp(Seat seat)
    {
        seat.IsGivenUp = true;
        Release(seat);
    }

    public int SetPlayer(Seat seat, PlayerValues said)
    {
        if (!rules.Allows(said)
            || (said.CountDown is not (null or PlayerValues.CountDownAtFirst) && master != seat.Side))
            return Answer.Refused;
        seat.Values = seat.Values.With(said);
        Tell(new(News.PlayerChanged) { Side = seat.Side, Player = said });
        return Answer.Done;
    }

    /// <summary>One ball at a time, until the match is decided. A total that is said again changes nothing.</summary>
    public int SetScore(Seat seat, Score said)
    {
        if (said == seat.Score)
            return Answer.Done;
        if (start == null || verdict != null || !rules.Follows(said, seat.Score)
            || !watches[(int)seat.Side].Admits(said, seat.Score))
            return Answer.Refused;

        if (said.Balls > seat.Score.Balls)
            clocks[(int)seat.Side].BallIsBowled();
        else
            clocks[(int)seat.Side].ExtraIsBowled();
        seat.Score = said;
        RunClocks();
        Tell(new(News.ScoreChanged) { Side = seat.Side, Score = said });
        Judge();
        return Answer.Done;
    }

    public int Call(Seat seat, RoomCall said)
    {
        if (!rules.Allows(said) || (said.Balls is [.., var last] && (last.Total != seat.Score || ++seat.Lists > MostLists)))
            return Answer.Refused;
        if (said.Name == RoomCall.LoadGame)
            return Begin(seat, said);
        seat.Keep(said);
        Tell(new(News.Called) { Side = seat.Side, Call = said });
        if (said.Name == RoomCall.ForceResult)
            End(new(seat.Side, Outcome.Lost));
        return Answer.Done;
    }

    /// <summary>He calls the match so, once, and may ask by that name how it ended when he is home.</summary>
    public int NameMatch(Seat seat, string name)
    {
        if (start == null || !RoomRules.IsText(name) || (seat.MatchName ?? name) != name)
            return Answer.Refused;
        if (seat.MatchName == null)
        {
            seat.MatchName = name;
            KeepResultOf(seat);
        }
        return Answer.Done;
    }

    /// <summary>
    /// Lets go of who has been away for too long, and ends a match that waits for somebody who doesn't bat.
    /// </summary>
    /// <returns>It is still needed.</returns>
    public bool Review()
    {
        foreach (var seat in Taken.ToList())
            if (seat.Member == null && IsPast(seat.AwaySince, SecondsOfSeat) && verdict == null && IsAwaited(seat))
                Release(seat);
            else if (IsTooSlow(seat) && verdict == null && !(Other(seat) is { } other && IsTooSlow(other)))
                End(new(seat.Side, Outcome.Lost));
        var isUnheard = verdict != null && Taken.Any(static seat => !seat.KnowsResult);
        return !IsEmpty
            || (!IsPast(emptySince, isUnheard ? SecondsWithUnheardResult : SecondsWhenEmpty) && (IsHeld || !wasGivenUp));
    }

    /// <summary>So long the server stood still: that was nobody's fault.</summary>
    public void Excuse(long timestamps)
    {
        foreach (var clock in clocks)
            clock.Excuse(timestamps);
        foreach (var seat in Taken)
            seat.AwaySince += timestamps;
    }

    private void TakeUp(Seat seat, Member member, bool isNew)
    {
        (seat.Member, member.Seat) = (member, seat);
        SeatState[] taken = [.. Taken.Select(static each => each.Describe())];
        member.Hear(new(News.Joined) { Room = new(code, seat.Side, master, isNew, taken, mom, verdict) });
        foreach (var other in Present.Where(other => other != seat))
            other.Member!.Hear(new(News.Entered) { Side = seat.Side, Seat = seat.Describe() });
    }

    // Only the master picks the ground, once, and after both have said who plays: who is told before that can't follow.
    private int Begin(Seat seat, RoomCall said)
    {
        if (start != null)
            return start.Value.By == seat.Side ? Answer.Done : Answer.Refused;
        if (master != seat.Side || Taken.Count(static each => each.HasCalled(RoomCall.SetOpponent)) < seats.Length)
            return Answer.Refused;
        (start, clocks) = ((seat.Side, said), [new(time), new(time)]);
        watches = [new(time, rules.Boosters), new(time, rules.Boosters)];
        Tell(new(News.Called) { Side = seat.Side, Call = said });
        return Answer.Done;
    }

    private void Release(Seat seat)
    {
        if (seats[(int)seat.Side] != seat)
            return;
        wasGivenUp |= seat.IsGivenUp;

        // Nobody waits for him any more: his innings stands, and the other one still bats against it.
        if (HasFinished(seat))
            return;

        // The first whose time is up has lost. He may still come back to learn that.
        if (Other(seat) != null)
            End(new(seat.Side, Outcome.Lost));

        // What he has scored stands, for the one who was away in the end.
        if (verdict == null)
            seats[(int)seat.Side] = null;
        Tell(new(News.Gone) { Side = seat.Side });
    }

    /// <summary>
    /// A match is over when no ball that is still to come can change its end. What the members say of that counts for
    /// nothing.
    /// </summary>
    private void Judge()
    {
        if (seats is not [{ } host, { } guest])
            return;
        var lead = host.Score.Runs - guest.Score.Runs;
        var (behind, ahead) = lead < 0 ? (host, guest) : (guest, host);
        if (HasFinished(behind) && lead != 0)
            End(new(ahead.Side, Outcome.Won));
        else if (HasFinished(behind) && HasFinished(ahead))
            End(new(ahead.Side, Outcome.Tie));
    }

    private void End(Verdict reached)
    {
        if (verdict != null || start == null)
            return;
        verdict = reached;
        mom = reached.Result == Outcome.Tie
            ? PlayerValues.Nobody
            : seats[(int)reached.Winner]?.Values.Mom ?? PlayerValues.Nobody;
        Tell(new(News.Settled) { Side = reached.Side, Verdict = reached });
        foreach (var seat in Taken)
            KeepResultOf(seat);
    }

    private void KeepResultOf(Seat seat)
    {
        if (verdict != null && seat.MatchName is { } name)
            keep(seat.Player, name, verdict.Of(seat.Side));
    }

    private void RunClocks()
    {
        if (start == null)
            return;
        foreach (var seat in Taken)
            clocks[(int)seat.Side].Run(IsAwaited(seat) && Other(seat) is { } other && IsAhead(other, seat));
    }

    // Whoever is away himself waits for nobody: the first who comes back goes on.
    private bool IsAwaited(Seat seat) => Other(seat) is not { Member: null } other || HasFinished(other);

    private bool IsTooSlow(Seat seat) => start != null && !HasFinished(seat) && clocks[(int)seat.Side].IsUp;

    private bool HasFinished(Seat seat) => rules.IsOver(seat.Score);

    private bool IsAhead(Seat seat, Seat other) => HasFinished(seat) || seat.Score.Balls > other.Score.Balls;

    private Seat? Other(Seat seat) => seats[1 - (int)seat.Side];

    private bool IsPast(long moment, double seconds) => time.GetElapsedTime(moment).TotalSeconds >= seconds;

    private void Tell(RoomReport report)
    {
        foreach (var seat in Present)
            seat.Member!.Hear(report);
    }
}
