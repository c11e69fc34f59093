using Wire;

namespace Server.Rooms;

/// <summary>A player's place in a room. It outlasts his line for a while.</summary>
internal sealed class Seat(Room room, Side side, string player, string name)
{
    private readonly Dictionary<string, RoomCall> lastCalls = [];

    public Room Room => room;

    public Side Side => side;

    public string Player => player;

    /// <summary>None while his line is down.</summary>
    public Member? Member { get; set; }

    /// <summary>When his line went down.</summary>
    public long AwaySince { get; set; }

    /// <summary>It ends with his line.</summary>
    public bool IsGivenUp { get; set; }

    public PlayerValues Values { get; set; } = PlayerValues.AtFirst;

    public Score Score { get; set; } = new(0, 0, 0);

    /// <summary>The last of each kind: who was away hears them when he comes back.</summary>
    public IEnumerable<RoomCall> LastCalls => lastCalls.Values;

    /// <summary>His game has said how the match ended, or he won't ask.</summary>
    public bool KnowsResult => IsGivenUp || Values.Result != Outcome.None;

    public SeatState Describe() => new(side, name, Member != null, Values, Score);

    /// <summary>Under which his game asks how the match ended, should he go home before.</summary>
    public string? MatchName { get; set; }

    /// <summary>How often he has sent his last balls.</summary>
    public int Lists { get; set; }

    public bool HasCalled(string name) => lastCalls.ContainsKey(name);

    public void Keep(RoomCall call) => lastCalls[call.Name] = call;
}
