using Game.Match;
using Wire;

namespace Game.Services;

/// <summary>The room that this player is in, kept up to date by its reports. What a hostile server or peer sends is passed over.</summary>
public sealed class JoinedRoom
{
    private readonly RoomMember?[] members = new RoomMember?[2];
    private readonly RoomRules rules;

    internal JoinedRoom(RoomState state, RoomRules rules)
    {
        (this.rules, Code, Own, Master, Verdict) = (rules, state.Code, state.Own, state.Master, state.Verdict);
        foreach (var seat in state.Seats)
            Seat(seat);
        NoteManOfTheMatch(state.Mom);
    }

    public string Code { get; }

    public Side Own { get; }

    public Side Master { get; private set; }

    /// <summary>How the match ended, once the room says so; then it never changes.</summary>
    public Verdict? Verdict { get; private set; }

    /// <summary>Empty while there is none.</summary>
    public string ManOfTheMatch { get; private set; } = "";

    public bool IsMaster => Master == Own;

    public RoomMember? Me => members[(int)Own];

    /// <summary>None before somebody has come, and after his seat was given up.</summary>
    public RoomMember? Opponent => members[1 - (int)Own];

    /// <summary>Marked when he is called like the player himself, and both stand side by side.</summary>
    public string? OpponentsName => Opponent is { } other && string.Equals(other.Name, Me?.Name, StringComparison.OrdinalIgnoreCase)
        ? $"{other.Name} (2)"
        : Opponent?.Name;

    public IEnumerable<RoomMember> Members => members.OfType<RoomMember>();

    /// <summary>Those whose lines are up.</summary>
    public int PlayerCount => Members.Count(static member => member.IsHere);

    /// <summary>The verdict, seen from this player's side.</summary>
    public GameResult? Result => (GameResult?)Verdict?.Of(Own);

    /// <returns>It may be acted on.</returns>
    internal bool Note(RoomReport report)
    {
        var member = members[report.Side == Side.Host ? 0 : 1];
        switch (report)
        {
            case { News: News.Entered, Seat: { } seat }:
                return seat.Side != Own && Seat(seat);
            case { News: News.Left } when member != null:
                member.IsHere = false;
                return true;
            case { News: News.Gone }:
                members[report.Side == Side.Host ? 0 : 1] = null;
                return true;
            case { News: News.MasterChanged }:
                Master = report.Side;
                return true;
            case { News: News.PlayerChanged, Player: { } said } when member != null && rules.Allows(said):
                member.Values = member.Values.With(said);
                return true;
            case { News: News.ScoreChanged, Score: { } score } when member != null && rules.Allows(score):
                member.Score = RoomMember.DataOf(score);
                return true;
            case { News: News.Settled, Verdict: { Result: Outcome.Won or Outcome.Lost or Outcome.Tie } verdict }:
                Settle(verdict);
                return true;
            case { News: News.Called, Call: { } call }:
                return member != null && rules.Allows(call);
            default:
                return false;
        }
    }

    private bool Seat(SeatState seat)
    {
        if (!rules.Allows(seat.Player) || !rules.Allows(seat.Score) || !RoomRules.IsText(seat.Name))
            return false;
        members[seat.Side == Side.Host ? 0 : 1] = new(seat);
        return true;
    }

    private void Settle(Verdict reached)
    {
        if (Verdict != null)
            return;
        Verdict = reached;
        if (reached.Result != Outcome.Tie)
            NoteManOfTheMatch(members[reached.Winner == Side.Host ? 0 : 1]?.Values.Mom);
    }

    private void NoteManOfTheMatch(string? said)
    {
        if (said is { Length: > 0 } and not PlayerValues.Nobody && RoomRules.IsText(said))
            ManOfTheMatch = said;
    }
}
