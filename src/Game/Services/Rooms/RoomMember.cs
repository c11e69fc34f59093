using Game.Match;
using Wire;

namespace Game.Services;

/// <summary>One of the two in a room, as this game knows him.</summary>
public sealed class RoomMember(SeatState seat)
{
    public string Name => seat.Name;

    /// <summary>His line is up.</summary>
    public bool IsHere { get; internal set; } = seat.IsHere;

    public PlayerValues Values { get; internal set; } = seat.Player;

    public MatchData Score { get; internal set; } = DataOf(seat.Score);

    public bool HasTeam => Values.TeamId > 0;

    internal static MatchData DataOf(Score score) => new(score.Runs, score.Balls, score.Wickets);
}
