namespace Framework.Ui;

/// <summary>Toggles of which only one is on at a time.</summary>
public sealed class ToggleGroup : Component
{
    private readonly List<Toggle> toggles = [];

    /// <summary>A click on the one that is on switches it off.</summary>
    public bool MayBeAllOff { get; set; }

    public Toggle? On => toggles.Find(static toggle => toggle.IsOn);

    internal void Add(Toggle toggle) => toggles.Add(toggle);

    internal void Remove(Toggle toggle) => toggles.Remove(toggle);

    internal void SwitchedOn(Toggle chosen)
    {
        foreach (var toggle in toggles.ToArray())
            if (toggle != chosen)
                toggle.IsOn = false;
    }
}
