using System.Numerics;
using System.Text;
using Desktop.Window;
using Framework;
using Framework.Input;
using Raylib_cs;

namespace Desktop.Input;

/// <summary>Hands on what the player does with mouse and keyboard in the window.</summary>
internal sealed class WindowInput
{
    private static readonly (KeyboardKey Window, Key Game)[] Keys =
    [
        .. Row(KeyboardKey.Zero, Key.Digit0, 10), .. Row(KeyboardKey.F1, Key.F1, 12),
        (KeyboardKey.Left, Key.Left), (KeyboardKey.Right, Key.Right), (KeyboardKey.Up, Key.Up), (KeyboardKey.Down, Key.Down),
        (KeyboardKey.Enter, Key.Enter), (KeyboardKey.KpEnter, Key.Enter), (KeyboardKey.Escape, Key.Escape), (KeyboardKey.Space, Key.Space),
        (KeyboardKey.Tab, Key.Tab), (KeyboardKey.Backspace, Key.Backspace), (KeyboardKey.Delete, Key.Delete),
        (KeyboardKey.Home, Key.Home), (KeyboardKey.End, Key.End), (KeyboardKey.PageUp, Key.PageUp), (KeyboardKey.PageDown, Key.PageDown),
    ];

    /// <summary>They change what another key means, so they go down before it and up after it.</summary>
    private static readonly (KeyboardKey Window, Key Game)[] Modifiers =
    [
        (KeyboardKey.LeftShift, Key.Shift), (KeyboardKey.RightShift, Key.Shift),
        (KeyboardKey.LeftControl, Key.Control), (KeyboardKey.RightControl, Key.Control),
        (KeyboardKey.LeftAlt, Key.Alt), (KeyboardKey.RightAlt, Key.Alt),
    ];

    private static readonly (MouseButton Window, Key Game)[] OtherButtons = [(MouseButton.Right, Key.MouseRight), (MouseButton.Middle, Key.MouseMiddle)];

    private readonly World world;
    private readonly List<KeyboardKey> quickKeys = [];
    private bool isLeftDown;

    /// <summary>The window tells keys and letters apart from each other: of the letters of this frame so many belong to the field that Tab leaves.</summary>
    private int lettersBeforeTab;
    private bool hadFocus = true;

    /// <summary>At some moment of this frame: a slow one can hold a whole Alt+Enter.</summary>
    private bool wasAltDown;

    /// <summary>
    /// Where the left button went down last. A quick hand is elsewhere when the frame begins, but the window measures
    /// a gesture from there. Once the button is up again, a further move makes it forget.
    /// </summary>
    private static Vector2 PressedAt
    {
        get
        {
            var now = Raylib.GetMousePosition();
            var place = now - Raylib.GetGestureDragVector() * new Vector2(Raylib.GetScreenWidth(), Raylib.GetScreenHeight());
            return place.Length() < 1 ? now : place;
        }
    }

    public WindowInput(World world)
    {
        this.world = world;
        world.Input.Clipboard = new WindowClipboard();
        Clicks.Begin();
    }

    public void Read()
    {
        var input = world.Input;
        FindQuickKeys();
        wasAltDown = WasDown(KeyboardKey.LeftAlt) || WasDown(KeyboardKey.RightAlt);
        MovePointer(Raylib.GetMousePosition());
        if (Raylib.GetMouseWheelMoveV() is var wheel && wheel != Vector2.Zero)
            input.TurnWheel(wheel.Y);
        PassLetters(lettersBeforeTab);
        foreach (var (window, game) in OtherButtons)
            Pass(Raylib.IsMouseButtonPressed(window), Raylib.IsMouseButtonReleased(window), game);
        foreach (var (window, game) in Modifiers)
            Pass(Raylib.IsKeyPressed(window) || quickKeys.Contains(window), released: false, game);
        foreach (var (window, game) in Keys)
            Pass(Raylib.IsKeyPressed(window), Raylib.IsKeyReleased(window), game);
        foreach (var key in KeyboardLetters.Keys)
            if (Raylib.IsKeyPressed(key))
                Pass(pressed: true, released: false, KeyboardLetters.Press(key));
            else if (Raylib.IsKeyReleased(key))
                Pass(pressed: false, released: true, KeyboardLetters.Release(key));
        foreach (var key in quickKeys)
            Pass(pressed: true, released: true, GameKey(key));
        foreach (var (window, game) in Modifiers)
            Pass(pressed: false, Raylib.IsKeyReleased(window) || quickKeys.Contains(window), game);
        ReadLeftButton();
        MovePointer(Raylib.GetMousePosition());
        PassLetters(int.MaxValue);

        var hasFocus = (bool)Raylib.IsWindowFocused();
        if (hadFocus && !hasFocus)
            input.ReleaseAll();
        hadFocus = hasFocus;
    }

    private void MovePointer(Vector2 place) => world.Input.MovePointer(world.Ui.FromPixel(place * WindowSize.PixelsPerUnit));

    private void PassLetters(int most)
    {
        for (var letter = 0; most > 0 && (letter = Raylib.GetCharPressed()) > 0; most--)
            if (Rune.IsValid(letter))
                world.Input.Type(new Rune(letter));
    }

    private static IEnumerable<(KeyboardKey, Key)> Row(KeyboardKey first, Key game, int count) =>
        Enumerable.Range(0, count).Select(index => (first + index, game + index));

    private bool WasDown(KeyboardKey key) => Raylib.IsKeyDown(key) || Raylib.IsKeyReleased(key) || quickKeys.Contains(key);

    /// <summary>A key that went down and up again within one frame stands only in the list of presses.</summary>
    private void FindQuickKeys()
    {
        quickKeys.Clear();
        (lettersBeforeTab, var letters) = (int.MaxValue, 0);
        for (var key = (KeyboardKey)Raylib.GetKeyPressed(); key != KeyboardKey.Null; key = (KeyboardKey)Raylib.GetKeyPressed())
        {
            if (!Raylib.IsKeyDown(key))
                quickKeys.Add(key);
            if (key == KeyboardKey.Tab)
                lettersBeforeTab = Math.Min(lettersBeforeTab, letters);
            letters += key is >= KeyboardKey.Space and <= KeyboardKey.Grave ? 1 : 0;
        }
    }

    private void ReadLeftButton()
    {
        foreach (var click in Clicks.OfFrame)
            PassLeft(click.IsDown, click.Place);
        // What wasn't among them came while the window was being read.
        var isDown = (bool)Raylib.IsMouseButtonDown(MouseButton.Left);
        PassLeft(isDown, isDown ? PressedAt : Raylib.GetMousePosition());
    }

    private void PassLeft(bool down, Vector2 place)
    {
        if (down == isLeftDown)
            return;
        isLeftDown = down;
        MovePointer(place);
        Pass(down, !down, Key.MouseLeft);
    }

    private static Key GameKey(KeyboardKey key)
    {
        foreach (var (window, game) in Keys)
            if (window == key)
                return game;
        return Array.IndexOf(KeyboardLetters.Keys, key) < 0 ? Key.None : KeyboardLetters.Press(key);
    }

    private void Pass(bool pressed, bool released, Key key)
    {
        if (key == Key.None)
            return;
        // The game doesn't hear this Enter: it would press the button that has the focus.
        if (pressed && (key == Key.F11 || (key == Key.Enter && wasAltDown)))
            world.Drawn.IsFullScreen = !world.Drawn.IsFullScreen;
        else if (pressed)
            world.Input.Press(key);
        if (released)
            world.Input.Release(key);
    }
}
