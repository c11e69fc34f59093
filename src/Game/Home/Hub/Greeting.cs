namespace Game.Home;

/// <summary>Something that meets the player at home by itself.</summary>
/// <param name="isDue">Whether he has to be met with it now. Without it a mode says so.</param>
/// <param name="open">Opens it. When it has gone the next one comes.</param>
public sealed class Greeting(Func<UiHome, bool>? isDue = null, Action<UiHome>? open = null)
{
    private readonly PerWorld<(Func<bool> IsDue, Action Open)?> mode = new();

    /// <summary>It comes whatever else does. Of the others one at each visit is enough.</summary>
    public bool IsOwed { get; init; }

    /// <summary>It comes only when nothing else has, and the player rests.</summary>
    public bool IsOffer { get; init; }

    /// <summary>A mode has this to tell. It says so once, and the home screen asks when the time has come.</summary>
    public void ToldBy(Func<bool> isDueNow, Action openNow) => mode.Value = (isDueNow, openNow);

    public bool IsDue(UiHome home) => mode.Value is { } told ? told.IsDue() : isDue?.Invoke(home) == true;

    public void Open(UiHome home)
    {
        if (mode.Value is { } told)
            told.Open();
        else
            open?.Invoke(home);
    }
}
