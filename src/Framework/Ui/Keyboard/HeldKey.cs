using Framework.Input;

namespace Framework.Ui;

/// <summary>A key that is held goes on as if it were pressed again and again.</summary>
internal sealed class HeldKey
{
    private const int TicksBeforeFirst = 24;
    private const int TicksBetween = 6;

    private Key held;
    private int ticks;

    public bool Strikes(PlayerInput input, Key key)
    {
        if (input.WentDown(key))
        {
            (held, ticks) = (key, 0);
            return true;
        }
        if (held != key)
            return false;
        if (!input.IsHeld(key))
            Forget();
        else
            ticks++;
        return ticks >= TicksBeforeFirst && (ticks - TicksBeforeFirst) % TicksBetween == 0;
    }

    /// <summary>What is pressed on one screen doesn't go on in the next.</summary>
    public void Forget() => (held, ticks) = (Key.None, 0);
}
