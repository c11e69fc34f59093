using static Game.Fielding.RunScript;

namespace Game.Fielding;

/// <summary>Which of run, cancel and dive are on offer. Listeners hear of each change once.</summary>
internal sealed class RunButtons
{
    private readonly bool[] offered = new bool[3];
    private bool areWithdrawn;

    public bool Offers(RunButtonType button) => offered[(int)button];

    public void Offer(RunButtonType button, bool shown)
    {
        if (shown != Offers(button))
            Tell(button, shown);
    }

    /// <summary>Also those that were never offered: a HUD shows cancel and dive by itself when run is pressed.</summary>
    public void WithdrawAll()
    {
        Tell(RunButtonType.CANCEL_RUN_BUTTON, false);
        Tell(RunButtonType.RUN_BUTTON, false);
        Tell(RunButtonType.DIVE_BUTTON, false);
        areWithdrawn = true;
    }

    public void WithdrawOnce()
    {
        if (!areWithdrawn)
            WithdrawAll();
    }

    private void Tell(RunButtonType button, bool shown)
    {
        offered[(int)button] = shown;
        areWithdrawn = false;
        OnRunButtonEvent.Raise(button, shown);
    }
}
