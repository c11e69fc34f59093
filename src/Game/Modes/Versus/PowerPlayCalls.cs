namespace Game.Modes;

/// <summary>The overs of power play that a side calls by itself: it is asked at the start of each over, and when no other over is left for them it has to.</summary>
/// <param name="overs">Of the innings.</param>
/// <param name="allowed">Of them, in a power play.</param>
internal sealed class PowerPlayCalls(int overs, int allowed)
{
    private int askedFor = -1;

    public int Left { get; private set; } = allowed;

    /// <param name="over">Counted from 0.</param>
    /// <returns>False when that over has been asked for already.</returns>
    public bool Begins(int over)
    {
        var isNew = over != askedFor;
        askedFor = over;
        return isNew;
    }

    public bool MustCall(int over) => Left > 0 && overs - over <= Left;

    public void Call() => Left--;
}
