using Wire;

namespace Server.Rooms;

/// <summary>A player whose line is up.</summary>
/// <param name="hear">Must not wait.</param>
internal sealed class Member(string player, string name, Action<RoomReport> hear)
{
    public string Player => player;

    /// <summary>What others see of him. He may choose it while his line is up.</summary>
    public string Name { get; set; } = name;

    public Seat? Seat { get; set; }

    public bool IsInLobby { get; set; }

    public void Hear(RoomReport report) => hear(report);
}
