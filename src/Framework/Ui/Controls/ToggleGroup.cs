namespace Framework.Ui;

/// <summary>Toggles of which only one is on at a time.</summary>
public sealed class ToggleGroup : Component
{
    /// <summary>A click on the one that is on switches it off.</summary>
    public bool MayBeAllOff { get; set; }

    /// <summary>Is raised when another one was switched on.</summary>
    public Signal Changed { get; } = new();

    public Toggle? On => Toggles.FirstOrDefault(static toggle => toggle.IsOn);

    private IEnumerable<Toggle> Toggles => Object.GetComponentsInChildren<Toggle>().Where(toggle => toggle.Group == this);

    internal void SwitchedOn(Toggle chosen)
    {
        foreach (var toggle in Toggles.ToArray())
            if (toggle != chosen)
                toggle.IsOn = false;
        Changed.Raise();
    }
}
