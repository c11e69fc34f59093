using System.Numerics;
using Framework.Input;
using Framework.Ui;
using Game.App.Screens;
using Game.Hud;
using Game.Match;
using Game.Modes;
using Game.Tests.Modes;

namespace Game.Tests.Hud;

/// <summary>A real match in which the test has mouse and keys; the model player only gets it from one ball to the next.</summary>
internal sealed class AtTheControls : IDisposable
{
    private const int TicksToSettle = 40;

    private readonly DictatedMatch dictated;

    public AtTheControls(TossDecision first, int overs = 5)
    {
        dictated = new DictatedMatch(new Friendly { First = first, Overs = overs });
        TakeOver();
    }

    public ModelMatch Game => dictated.Game;

    public MatchHud Hud => UIQMTModeHud.Instance!;

    public UiScreen? Top => UiScreenManager.pInstance!.pCurrentScreen;

    public void Dispose() => dictated.Dispose();

    /// <summary>Enters those balls and waits for the next.</summary>
    public void Enter(string balls)
    {
        Game.Player.IsEnabled = true;
        dictated.Enter(balls);
        TakeOver();
    }

    public void Press(params Key[] keys)
    {
        foreach (var key in keys)
        {
            while (Game.World.Ui.IsJustComing)
                Game.World.Tick();
            Game.World.Input.Press(key);
            Game.World.Input.Release(key);
            Game.World.Tick(3);
        }
    }

    /// <summary>Goes on with the HUD of another mode.</summary>
    public MatchHud PutOn(string template)
    {
        var quick = Hud;
        var hud = Game.World.Ui.Templates.Get(template).Create<MatchHud>(quick.Object.Parent);
        (hud._RefGameManager, hud._RefGamePlayAdapter, hud._RefBallPathController) = (quick._RefGameManager, quick._RefGamePlayAdapter, quick._RefBallPathController);
        quick.Hide();
        hud.Show();
        Settle();
        return hud;
    }

    public void Settle() => Game.World.Tick(TicksToSettle);

    /// <summary>Clicks the control of the top screen that bears that text.</summary>
    public void Click(string text) =>
        Click(Top!.Object.GetComponentsInChildren<Label>().First(label => label.IsActive && label.Text == text && label.Object.GetComponentInParents<Control>() != null));

    public void Click(Widget widget)
    {
        Settle();
        Drag(widget.ScreenPosition, widget.ScreenPosition);
    }

    public void Drag(Vector2 from, Vector2 to)
    {
        var input = Game.World.Input;
        input.MovePointer(from);
        input.Press(Key.MouseLeft);
        Game.World.Tick();
        input.MovePointer(to);
        Game.World.Tick();
        input.Release(Key.MouseLeft);
        Game.World.Tick(3);
    }

    private void TakeOver()
    {
        // Before the ball is offered, or he would call for it.
        Game.Until(() => Game.Match.mCurrGamePlayState is GamePlayState.STATE_GET_BOWLER_BATSMAN_READY or GamePlayState.STATE_WAIT_FOR_USER_INPUT);
        Game.Player.IsEnabled = false;
        Game.AwaitBall();
        Game.World.Input.ReleaseAll();
        Settle();
    }
}
