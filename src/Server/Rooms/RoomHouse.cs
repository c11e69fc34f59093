using System.Diagnostics;
using Wire;

namespace Server.Rooms;

/// <summary>
/// All rooms, and the players whose lines are up. Every command of every line goes through here, one after the other.
/// </summary>
internal sealed class RoomHouse(RoomRules rules, TimeProvider time, ResultKeeper keep)
{
    private const double SecondsBetweenReviews = 1;

    /// <summary>A shorter one nobody notices.</summary>
    private const double ShortestStandstill = 5;

    private readonly Lock gate = new();
    private readonly Dictionary<string, Room> rooms = [];
    private readonly Dictionary<string, Member> members = [];
    private readonly VainMeetings vain = new(time);
    private long lastReview = time.GetTimestamp();
    private long lastTurn = Stopwatch.GetTimestamp();

    /// <summary>A second line of a player takes the place of his first, which may be dead without knowing.</summary>
    public void Enter(Member member)
    {
        using (TakeTurn())
        {
            if (members.TryGetValue(member.Player, out var before))
                Dismiss(before);
            members[member.Player] = member;
        }
    }

    public void Exit(Member member)
    {
        using (TakeTurn())
            Forget(member);
    }

    /// <summary>He is banned, or the server closes for maintenance.</summary>
    public void Dismiss(Member member)
    {
        using (TakeTurn())
        {
            Forget(member);
            member.Hear(new(News.Dismissed));
        }
    }

    /// <summary>Carries out what a member asks for, and answers him after all that it has caused.</summary>
    /// <param name="number">His own for this command.</param>
    public void Do(Member member, int number, Func<int> command)
    {
        using (TakeTurn())
        {
            ReviewIfDue();
            var code = members.GetValueOrDefault(member.Player) == member ? command() : Answer.Refused;
            member.Hear(new(News.Answered) { Number = number, Code = code });
        }
    }

    /// <summary>Time passes also where nobody says anything.</summary>
    public void Review()
    {
        using (TakeTurn())
            ReviewIfDue();
    }

    /// <summary>The server stood still for so long, and nobody could say anything.</summary>
    public void Excuse(double seconds)
    {
        foreach (var room in rooms.Values)
            room.Excuse((long)(seconds * time.TimestampFrequency));
    }

    /// <summary>A room that friends find by its code alone.</summary>
    public int Create(Member member, string code)
    {
        if (!RoomRules.IsCode(code) || member.Seat != null)
            return Answer.Refused;

        // After their match two friends meet again under the same code.
        var isTaken = rooms.TryGetValue(code, out var last) && last.Review() && !last.IsOverFor(member.Player);
        return isTaken ? Answer.CodeIsTaken : Open(member, code, isInLobby: false);
    }

    /// <summary>Two who found no open room both come here: the second sits down with the first.</summary>
    public int CreateInLobby(Member member, string code)
    {
        if (!member.IsInLobby || !RoomRules.IsCode(code) || member.Seat != null)
            return Answer.Refused;
        if (JoinRandom(member) == Answer.Done)
            return Answer.Done;
        return rooms.ContainsKey(code) ? Answer.CodeIsTaken : Open(member, code, isInLobby: true);
    }

    public int Join(Member member, string code)
    {
        if (member.Seat != null)
            return Answer.Refused;
        if (rooms.GetValueOrDefault(code ?? "") is not { IsInLobby: false } room)
            return Answer.NoSuchRoom;
        if (room.SeatOf(member.Player) != null)
            return Rejoin(member, code!);
        if (room.IsFull)
            return Answer.RoomIsFull;
        if (room.IsClosed || !room.IsHeld)
            return Answer.RoomHasEnded;
        return SitDown(member, room);
    }

    public int JoinRandom(Member member)
    {
        if (!member.IsInLobby || member.Seat != null)
            return Answer.Refused;
        var room = rooms.Values.FirstOrDefault(room => room.IsOpenTo(member.Player));
        return room == null ? Answer.NothingOpen : SitDown(member, room);
    }

    public int Rejoin(Member member, string code)
    {
        if (member.Seat != null)
            return Answer.Refused;
        if (rooms.GetValueOrDefault(code ?? "") is not { } room || room.SeatOf(member.Player) is not { } seat)
            return Answer.NoSuchRoom;
        room.Return(seat, member);
        return Answer.Done;
    }

    // Somebody comes by every second. If nobody did, the host's computer has slept, and lines that were lost meanwhile end now.
    private Lock.Scope TakeTurn()
    {
        var turn = gate.EnterScope();
        var passed = Stopwatch.GetElapsedTime(lastTurn).TotalSeconds;
        lastTurn = Stopwatch.GetTimestamp();
        if (passed >= ShortestStandstill)
            Excuse(passed);
        return turn;
    }

    private int Open(Member member, string code, bool isInLobby) =>
        SitDown(member, rooms[code] = new(code, isInLobby, rules, time, vain, keep), isNew: true);

    // A player has one room: the seat that another still holds for him is given up.
    private int SitDown(Member member, Room room, bool isNew = false)
    {
        foreach (var other in rooms.Values)
            if (other.SeatOf(member.Player) is { } held)
                other.GiveUp(held);
        room.Sit(member, isNew);
        return Answer.Done;
    }

    private void Forget(Member member)
    {
        member.Seat?.Room.Leave(member.Seat);
        if (members.GetValueOrDefault(member.Player) == member)
            members.Remove(member.Player);
    }

    private void ReviewIfDue()
    {
        if (time.GetElapsedTime(lastReview).TotalSeconds < SecondsBetweenReviews)
            return;
        lastReview = time.GetTimestamp();
        vain.ForgetOld();
        foreach (var room in rooms.Values.ToList())
            if (!room.Review())
                rooms.Remove(room.Code);
    }
}
