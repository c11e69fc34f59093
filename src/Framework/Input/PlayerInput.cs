using System.Numerics;
using System.Text;

namespace Framework.Input;

/// <summary>
/// What the player does with mouse and keys, latched once a tick: everything in a tick sees the same. A window,
/// a test or a recorded match feeds it; what comes between two ticks waits for the next, and a press and its
/// release never fall into the same tick. Shift, Control and Alt stay down in a tick in which something else is pressed.
/// </summary>
public sealed class PlayerInput
{
    private static readonly int KeyCount = Enum.GetValues<Key>().Length;

    private readonly Queue<(Key Key, bool Down, Vector2 Pointer)> waiting = new(capacity: 16);
    private readonly bool[] held = new bool[KeyCount];
    private readonly bool[] wentDown = new bool[KeyCount];
    private readonly bool[] wentUp = new bool[KeyCount];
    private readonly StringBuilder waitingText = new();

    /// <summary>Typed after a Tab that nobody has heard yet: it belongs to the next field.</summary>
    private readonly StringBuilder textAfterTab = new();
    private bool isTabWaiting;
    private Vector2 waitingPointer;
    private float waitingWheel;
    private Key[] ignored = [];
    private int ignoresForTicks;

    /// <summary>
    /// Where the pointer is, in points: the picture is 1080 points high at any size of the window, x runs right
    /// and y up from the bottom left corner. In the tick of a click it is where the mouse was clicked, however far it has gone since.
    /// </summary>
    public Vector2 Pointer { get; private set; }

    /// <summary>How far the pointer moved since the last tick, in points.</summary>
    public Vector2 PointerMove { get; private set; }

    /// <summary>Notches of the wheel in this tick, away from the player counting as positive.</summary>
    public float Wheel { get; private set; }

    /// <summary>What was typed in this tick.</summary>
    public string Text { get; private set; } = "";

    /// <summary>What was copied last, here or in another program.</summary>
    public IClipboard Clipboard { get; set; } = new OwnClipboard();

    /// <summary>A finger or the left button is on the screen.</summary>
    public bool IsPointerHeld => IsHeld(Key.MouseLeft);

    public bool PointerWentDown => WentDown(Key.MouseLeft);

    public bool PointerWentUp => WentUp(Key.MouseLeft);

    /// <summary>The player does something just now.</summary>
    public bool IsInUse => PointerMove != default || Wheel != 0 || held.Contains(true);

    public bool IsHeld(Key key) => held[(int)key];

    public bool WentDown(Key key) => wentDown[(int)key];

    public bool WentUp(Key key) => wentUp[(int)key];

    /// <summary>What some keys were for has just ended, and the next press may still mean it.</summary>
    public bool IgnoresSome => ignoresForTicks > 0;

    /// <summary>For so many ticks a press of these keys reaches nobody.</summary>
    public void Ignore(Key[] keys, int ticks) => (ignored, ignoresForTicks) = (keys, ticks);

    /// <summary>Takes a press away from everything that would look for it later in this tick.</summary>
    public void Consume(Key key) => wentDown[(int)key] = false;

    /// <summary>The same for every press and release.</summary>
    public void ConsumeAll()
    {
        Array.Clear(wentDown);
        Array.Clear(wentUp);
    }

    public void Press(Key key)
    {
        waiting.Enqueue((key, true, waitingPointer));
        isTabWaiting |= key == Key.Tab;
    }

    public void Release(Key key) => waiting.Enqueue((key, false, waitingPointer));

    public void MovePointer(Vector2 points) => waitingPointer = points;

    public void TurnWheel(float notches) => waitingWheel += notches;

    public void Type(Rune letter) => (isTabWaiting ? textAfterTab : waitingText).Append(letter.ToString());

    /// <summary>Lets go of everything, as when the window loses the keyboard.</summary>
    public void ReleaseAll()
    {
        for (var key = 0; key < KeyCount; key++)
            if (held[key])
                Release((Key)key);
    }

    internal void BeginTick()
    {
        Array.Clear(wentDown);
        Array.Clear(wentUp);
        var pointer = waitingPointer;
        while (waiting.TryPeek(out var change) && Apply(change.Key, change.Down))
        {
            waiting.Dequeue();
            if (change.Key is Key.MouseLeft or Key.MouseRight or Key.MouseMiddle)
                pointer = change.Pointer;
        }
        if (ignoresForTicks > 0)
        {
            ignoresForTicks--;
            foreach (var key in ignored)
                Consume(key);
        }

        PointerMove = pointer - Pointer;
        Pointer = pointer;
        Wheel = waitingWheel;
        waitingWheel = 0;
        Text = waitingText.Length == 0 ? "" : waitingText.ToString();
        waitingText.Clear();
        if (isTabWaiting && (wentDown[(int)Key.Tab] || waiting.Count == 0))
        {
            isTabWaiting = false;
            waitingText.Append(textAfterTab);
            textAfterTab.Clear();
        }
    }

    /// <returns>False when this change must wait for the next tick.</returns>
    private bool Apply(Key key, bool down)
    {
        var index = (int)key;
        if (held[index] == down)
            return true;
        var belongsToPress = !down && key is Key.Shift or Key.Control or Key.Alt && wentDown.Contains(true);
        if (wentDown[index] || wentUp[index] || belongsToPress)
            return false;
        held[index] = down;
        (down ? wentDown : wentUp)[index] = true;
        return true;
    }
}
