using System.Numerics;
using Framework.Input;
using Game.Data;
using Game.Match;
using static Game.Engine.BallPathController;

namespace Game.Tests.Hud;

/// <summary>What the batsman may choose in a match before the ball comes.</summary>
public class BattingChoiceTests
{
    [Fact]
    public void The_stick_is_chosen_between_two_balls_and_keeps_its_aim_for_one_when_the_mouse_lets_go()
    {
        using var player = new AtTheControls(TossDecision.BAT);
        player.Press(Key.C);
        player.Click("Stick");
        Assert.Equal((UserInputControlType.Joystick, true), (player.Hud._RefBallPathController!.pUserControlType, player.Hud._Prompt.IsShown));

        player.Click("Next ball");
        var stick = player.Hud._Batting._Shots._JoystickThumb;
        player.Drag(stick.ScreenPosition, stick.ScreenPosition - new Vector2(200, 0));
        Assert.Equal(-1, player.Hud.StickDirection.X, 2);
        player.Game.Until(() => player.Game.Card.mSavedBallList.Count == 1);
        Assert.Equal(default, player.Hud.StickDirection);
    }
}
