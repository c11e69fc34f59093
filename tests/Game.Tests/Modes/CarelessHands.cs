using System.Numerics;
using Framework;
using Framework.Input;
using Game.App.Lifetime;

namespace Game.Tests.Modes;

/// <summary>Somebody who leans on the keyboard while the model player plays: any key at any moment, drags, pauses, another window.</summary>
internal sealed class CarelessHands(ModelMatch game, ulong seed)
{
    private const int TicksBetweenSlips = 25;

    private static readonly Key[] Keys =
    [
        Key.Space, Key.Space, Key.Enter, Key.Escape, Key.W, Key.W, Key.S, Key.E, Key.A, Key.D, Key.Z, Key.X,
        Key.Digit1, Key.Digit2, Key.Digit3, Key.Digit4, Key.Digit5,
    ];

    private static readonly Key[] Arrows = [Key.Left, Key.Right, Key.Up, Key.Down];

    private readonly RandomSource chance = new(seed);

    public HashSet<string> PausedIn { get; } = [];

    public void Slip()
    {
        if (game.Match == null || game.IsOver)
            return;
        if (game.Engine.isPaused)
        {
            PausedIn.Add($"{game.Engine.currGameState}");
            InterruptHandler.Instance.IsPaused = false;
            return;
        }
        if (chance.Range(0, TicksBetweenSlips) != 0)
            return;
        var input = game.World.Input;
        switch (chance.Range(0, 10))
        {
            case 0:
                input.ReleaseAll();
                InterruptHandler.Instance.IsPaused = true;
                InterruptHandler.Instance.IsPaused = false;
                break;
            case 1 when game.Match.AwaitedScreen == null:
                input.MovePointer(new Vector2(chance.Range(700, 1200), chance.Range(400, 800)));
                (input.IsPointerHeld ? (Action<Key>)input.Release : input.Press)(Key.MouseLeft);
                break;
            case 2 when game.Match.AwaitedScreen == null:
                Tap(chance.Pick(Arrows));
                break;
            default:
                Tap(chance.Pick(Keys));
                break;
        }
    }

    private void Tap(Key key)
    {
        game.World.Input.Press(key);
        game.World.Input.Release(key);
    }
}
