using Wire;

namespace Server.Rooms;

/// <summary>Two seats, and what both sides know. It decides how a match ended, so that both always show the same.</summary>
internal sealed class Room(string code, bool isInLobby, RoomRules rules, TimeProvider time)
{
    public const double SecondsOfSeat = 30;
    public const double SecondsWhenEmpty = 60;
    public const double SecondsOfSilence = 120;

    private readonly Seat?[] seats = new Seat?[2];
    private Side master;
    private Verdict? verdict;
    private string mom = PlayerValues.Nobody;
    private (Side By, RoomCall Call)? start;
    private long emptySince;
    private bool wasGivenUp;

    public string Code => code;

    public bool IsInLobby => isInLobby;

    public bool IsClosed { get; private set; }

    public bool IsFull => seats.All(static seat => seat is { IsGivenUp: false });

    public bool IsEmpty => !Present.Any();

    private IEnumerable<Seat> Taken => seats.OfType<Seat>();

    private IEnumerable<Seat> Present => Taken.Where(static seat => seat.Member != null);

    public Seat? SeatOf(string player) => Taken.FirstOrDefault(seat => seat.Player == player && !seat.IsGivenUp);

    public void Sit(Member member, bool isNew = false)
    {
        var side = seats[(int)Side.Host] == null ? Side.Host : Side.Guest;
        if (isNew)
            master = side;
        TakeUp(seats[(int)side] = new(this, side, member.Player, member.Name), member, isNew);
    }

    /// <summary>He is told what he has missed.</summary>
    public void Return(Seat seat, Member member)
    {
        if (IsEmpty)
            master = seat.Side;
        TakeUp(seat, member, isNew: false);
        if (start is { } begun)
            member.Hear(new(News.Called) { Side = begun.By, Call = begun.Call });
        foreach (var other in Taken.Where(other => other != seat))
            foreach (var call in other.LastCalls)
                member.Hear(new(News.Called) { Side = other.Side, Call = call });
    }

    public int Leave(Seat seat)
    {
        seat.Member!.Seat = null;
        (seat.Member, seat.Since, emptySince) = (null, time.GetTimestamp(), time.GetTimestamp());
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
        IsClosed = true;
        return Answer.Done;
    }

    /// <summary>Nobody else comes in, and when he leaves he has left for good.</summary>
    public int Destroy(Seat seat)
    {
        IsClosed = seat.IsGivenUp = true;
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
        if (!rules.Allows(said) || (said.CountDown is not (null or PlayerValues.CountDownAtFirst) && master != seat.Side))
            return Answer.Refused;
        (seat.Since, seat.Values) = (time.GetTimestamp(), seat.Values.With(said));
        if (mom == PlayerValues.Nobody && said.Mom is { Length: > 0 })
            mom = said.Mom;
        Tell(new(News.PlayerChanged) { Side = seat.Side, Player = said });
        return said.Result is Outcome.Won or Outcome.Tie ? Settle(seat, said.Result.Value) : Answer.Done;
    }

    public int SetScore(Seat seat, Score said)
    {
        if (!rules.Allows(said, seat.Score))
            return Answer.Refused;
        (seat.Since, seat.Score) = (time.GetTimestamp(), said);
        Tell(new(News.ScoreChanged) { Side = seat.Side, Score = said });
        return Answer.Done;
    }

    public int Call(Seat seat, RoomCall said)
    {
        if (!rules.Allows(said) || (said.Name == RoomCall.LoadGame && master != seat.Side))
            return Answer.Refused;
        seat.Since = time.GetTimestamp();
        if (said.Name != RoomCall.LoadGame)
            seat.Keep(said);
        else if (start == null)
            start = (seat.Side, said);
        else
            return Answer.Done;
        Tell(new(News.Called) { Side = seat.Side, Call = said });
        if (said.Name == RoomCall.ForceResult)
            End(new(seat.Side, Outcome.Lost));
        return Answer.Done;
    }

    /// <summary>Lets go of who has been away or silent for too long.</summary>
    /// <returns>It is still needed.</returns>
    public bool Review()
    {
        foreach (var seat in Taken.ToList())
            if (seat.Member == null ? IsPast(seat.Since, SecondsOfSeat) && verdict == null : IsAwaited(seat) && IsPast(seat.Since, SecondsOfSilence))
            {
                if (seat.Member is { } silent)
                {
                    Leave(seat);
                    silent.Hear(new(News.Dismissed));
                }
                Release(seat);
            }
        return !IsEmpty || (!IsPast(emptySince, SecondsWhenEmpty) && (Taken.Any(static seat => !seat.IsGivenUp) || !wasGivenUp));
    }

    private void TakeUp(Seat seat, Member member, bool isNew)
    {
        (seat.Member, seat.Since, member.Seat) = (member, time.GetTimestamp(), seat);
        member.Hear(new(News.Joined) { Room = new(code, seat.Side, master, isNew, [.. Taken.Select(static each => each.Describe())], mom, verdict) });
        foreach (var other in Present.Where(other => other != seat))
            other.Member!.Hear(new(News.Entered) { Side = seat.Side, Seat = seat.Describe() });
    }

    private void Release(Seat seat)
    {
        if (seats[(int)seat.Side] != seat)
            return;

        // The first whose time is up has lost. He may still come back to learn that.
        if (start != null && Other(seat) != null)
            End(new(seat.Side, Outcome.Lost));

        // What he has scored stands, for the one who was away in the end.
        if (verdict == null)
            seats[(int)seat.Side] = null;
        wasGivenUp |= seat.IsGivenUp;
        Tell(new(News.Gone) { Side = seat.Side });
    }

    /// <summary>
    /// A match is decided when everybody who doesn't lose it says so, and both scores bear him out: who has lost his line
    /// in that moment can't have been told that he won, and takes himself for the loser.
    /// </summary>
    private int Settle(Seat seat, int result)
    {
        if (verdict != null)
            return Answer.Done;
        if (Other(seat) is not { } other || !rules.IsOver(other.Score))
            return Answer.Refused;
        if (result == Outcome.Won && seat.Score.Runs > other.Score.Runs)
            End(new(seat.Side, Outcome.Won));
        else if (result == Outcome.Tie && rules.IsOver(seat.Score) && seat.Score.Runs == other.Score.Runs)
            End(other.Values.Result == Outcome.Tie ? new(seat.Side, Outcome.Tie) : null);
        else
            return Answer.Refused;
        return Answer.Done;
    }

    private void End(Verdict? reached)
    {
        if (verdict != null || reached == null)
            return;
        verdict = reached;
        Tell(new(News.Settled) { Side = reached.Side, Verdict = reached });
    }

    // Who has finished may wait in silence for the other.
    private bool IsAwaited(Seat seat) =>
        start != null && verdict == null && (!rules.IsOver(seat.Score) || Other(seat) is not { } other || rules.IsOver(other.Score));

    private Seat? Other(Seat seat) => seats[1 - (int)seat.Side];

    private bool IsPast(long moment, double seconds) => time.GetElapsedTime(moment).TotalSeconds >= seconds;

    private void Tell(RoomReport report)
    {
        foreach (var seat in Present)
            seat.Member!.Hear(report);
    }
}
