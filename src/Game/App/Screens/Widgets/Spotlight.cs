using System.Numerics;
using Framework.Ui;

namespace Game.App.Screens;

/// <summary>
/// A step of a tutorial: darkens all but one widget, points at it and says something. A button in the light is the
/// only thing that mouse and keys reach, and pressing it ends the step; otherwise "Continue" does.
/// </summary>
public sealed class Spotlight : Component
{
    private const float Halo = 12;

    /// <summary>From the light to the text: with the hand between them, and without.</summary>
    private const float Distance = 96;
    private const float ShortDistance = 24;

    /// <summary>What the text keeps free at the sides of the screen, as all else does.</summary>
    private const float Border = 44;
    private const float NarrowestBubble = 560;
    private const float Bob = 9;
    private const float BobsPerSecond = 1.3f;

    /// <summary>Dialogs lie between the two.</summary>
    private const int InFront = 140;
    private const int BehindDialogs = 99;

    private static readonly PerWorld<Spotlight?> Latest = new();

    /// <summary>Above, below, left and right of the light.</summary>
    public Widget[] _Shades = [];

    public Widget _Light = null!;
    public Widget _Hand = null!;
    public Widget _Bubble = null!;
    public Label _Text = null!;
    public Button _Continue = null!;

    private Widget? target;
    private Pager? pages;
    private Button? lifted;
    private UiScreen? screenOfTarget;
    private (bool IsDefault, bool TakesFocus) before;
    private UiScreen? shownOn;
    private Action? done;

    public static bool IsShown => Latest.Value is { IsAlive: true };

    /// <summary>Something else has to be said meanwhile, and answered first.</summary>
    private bool IsInterrupted => UiScreenManager.pInstance?.pCurrentScreen is UiDialog dialog && dialog != shownOn && dialog != screenOfTarget;

    /// <param name="target">What stays in the light; none darkens all.</param>
    /// <param name="text">As it stands. Without any the hand only points, and the screen can still be read.</param>
    /// <param name="done">Is called when the player has gone on.</param>
    public static Spotlight Show(Widget? target, string text, Action? done = null)
    {
        var light = World.Current.Ui.Templates.Get("TutorialSpotlight").Create<Spotlight>();
        light.Begin(target, text, done);
        return Latest.Value = light;
    }

    /// <summary>Ends the step as if the player had gone on.</summary>
    public void Advance()
    {
        var tell = done;
        Close();
        tell?.Invoke();
    }

    /// <summary>Goes without telling anybody.</summary>
    public void Close() => Object.Destroy();

    protected override void Tick()
    {
        // When that screen was left in another way, there is nothing to explain any more, and nobody could press its button.
        if (target is { IsAlive: false } || (target != null && screenOfTarget is { IsAlive: true, IsActive: false }))
            Close();
        else
            Follow();
    }

    protected override void Destroyed()
    {
        done = null;

        // After a lesson the keyboard begins at the main button again.
        var ui = World.Current.Ui;
        if (ui.Focused != null && (ui.Focused == lifted || ui.Focused == _Continue))
            ui.SetFocus(null);
        if (lifted is not { IsAlive: true })
            return;
        lifted.Clicked?.Remove(Advance);
        (lifted.IsDefault, lifted.TakesFocus) = before;
    }

    private static void Place(Widget widget, float left, float top, float right, float bottom) =>
        (widget.Margin, widget.Width, widget.Height) = (new Edges(left, top, 0, 0), Math.Max(0, right - left), Math.Max(0, bottom - top));

    private void Begin(Widget? lit, string text, Action? whenDone)
    {
        (target, lifted, done, shownOn) = (lit, lit as Button, whenDone, UiScreenManager.pInstance?.pCurrentScreen);
        // A popup that has just been opened is not yet the current screen.
        screenOfTarget = lit?.Object.GetComponentInParents<UiScreen>();
        pages = lit?.Object.GetComponentInParents<Pager>();
        _Text.Text = text;
        _Bubble.Object.IsActive = text.Length > 0 || lifted == null;
        if (!_Bubble.Object.IsActive)
            Array.ForEach(_Shades, static shade => shade.Box = World.Current.Ui.Theme.Box("dim-light"));
        _Light.Object.IsActive = lit != null;
        _Light.BlocksPointer = _Continue.Object.IsActive = lifted == null;
        _Hand.Object.IsActive = lifted != null;
        if (lifted != null)
        {
            before = (lifted.IsDefault, lifted.TakesFocus);
            lifted.IsDefault = lifted.TakesFocus = true;
            lifted.Clicked?.Add(Advance);
        }
        World.Current.Ui.SetFocus(lifted ?? _Continue);
        Follow();
    }

    private void Follow()
    {
        // Keys and the wheel still reach the page under a button in the light: nothing could be pressed any more if it turned.
        if (target != null)
            pages?.ScrollIntoView(target);
        GetComponent<Widget>()!.Order = IsInterrupted ? BehindDialogs : InFront;
        var screen = World.Current.Ui.Size;
        var lit = target?.ScreenBounds ?? new Rect(screen.X / 2, screen.Y / 2, 0, 0);
        var halo = target == null ? 0 : Halo;
        // On whole pixels, or a hairline shows where two shades meet.
        var scale = World.Current.Ui.PixelsPerPoint;
        float Whole(float points) => MathF.Round(points * scale) / scale;
        var (left, top, right, bottom) = (Whole(lit.X - halo), Whole(lit.Y - halo), Whole(lit.Right + halo), Whole(lit.Bottom + halo));
        Place(_Shades[0], 0, 0, screen.X, top);
        Place(_Shades[1], 0, bottom, screen.X, screen.Y);
        Place(_Shades[2], 0, top, left, bottom);
        Place(_Shades[3], right, top, screen.X, bottom);
        Place(_Light, left, top, right, bottom);

        var isBelow = lit.Center.Y < screen.Y / 2;
        var (size, hand) = (_Bubble.Size, _Hand.Size);
        var distance = lifted != null ? Distance : ShortDistance;
        var y = target == null ? (screen.Y - size.Y) / 2 : isBelow ? bottom + distance : top - distance - size.Y;
        var x = lit.Center.X - size.X / 2;
        // What is too tall to leave room above or below has the bubble at its side, no wider than there is room.
        if (target != null && (y < Halo || y + size.Y > screen.Y - Halo))
        {
            var isOnRight = lit.Center.X < screen.X / 2;
            var room = (isOnRight ? screen.X - right : left) - 2 * Halo - Border;
            _Bubble.Width = Math.Clamp(room, NarrowestBubble, _Bubble.Width.Value);
            size = _Bubble.Size;
            (x, y) = (isOnRight ? right + 2 * Halo : left - 2 * Halo - size.X, lit.Center.Y - size.Y / 2);
        }
        _Bubble.Margin = new Edges(Math.Clamp(x, Border, screen.X - size.X - Border), Math.Clamp(y, Halo, screen.Y - size.Y - Halo), 0, 0);
        _Hand.Margin = new Edges(lit.Center.X - hand.X / 2, isBelow ? bottom - Halo : top + Halo - hand.Y, 0, 0);
        _Hand.Angle = isBelow ? 0 : 180;
        _Hand.Offset = new Vector2(0, Bob * MathF.Sin(MathF.Tau * BobsPerSecond * World.Current.TickCount / World.TicksPerSecond));
    }
}
