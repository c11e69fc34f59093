/*
 * Plays a few named ways of cheating against an honest player, each in a fresh CheatedMatch with
 * seed 1, and fails when the report says that one has worked.
 */
namespace Game.Tests.Rooms;

/// <summary>Some of the ways; `./bench rooms_cheats` tries all of them.</summary>
public sealed class CheatTests
{
    [Theory]
    [InlineData("NeverAdmitsDefeat", false)]
    [InlineData("SaysTheSameAgain", true)]
    [InlineData("BatsJustInTime", false)]
    public void The_honest_player_wins_in_time(string way, bool isForBoards)
    {
        using var match = new CheatedMatch(seed: 1);
        var report = match.Play(Array.Find(Cheat.Ways, each => each.Method.Name == way)!, isForBoards);
        Assert.False(report.HasWorked, $"{report}");
    }
}
