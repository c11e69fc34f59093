/*
 * Enters balls into a match by script and checks that a dialog comes up only after two no-balls in
 * a row from the player's own bowling.
 */
using Game.App.Screens;
using Game.Match;
using Game.Modes;
using Game.Tests.Modes;

namespace Game.Tests.Hud;

public sealed class NoBallWarningTests
{
    [Theory]
    [InlineData(TossDecision.BOWL, "noball noball", true)]
    [InlineData(TossDecision.BOWL, "noball . noball", false)]
    [InlineData(TossDecision.BAT, "noball noball", false)]
    public void The_player_is_warned_when_he_has_bowled_two_in_a_row(TossDecision player, string balls, bool isWarned)
    {
        using var match = new DictatedMatch(new Friendly { First = player });
        match.Game.Player.IsEnabled = false;
        foreach (var ball in balls.Split(' '))
        {
            // Looked at before each ball, so a warning that comes after the first no-ball already
            // fails.
            Assert.False(UiScreenManager.pInstance!.GetDialog());
            match.Enter(ball);
            match.Follow();
            match.Game.World.Tick(30);
        }
        Assert.Equal(isWarned, UiScreenManager.pInstance!.GetDialog());
    }
}
