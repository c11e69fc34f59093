/*
 * Keeps the texts and the chosen number, and holds a menu object only while the list is open. The
 * menu answers through Choose or Cancel; both close it in Cancel, which does nothing when no menu
 * is open.
 */
namespace Framework.Ui;

/// <summary>A button that shows one of some texts and opens a list of them all.</summary>
public sealed class DropdownField : Component, ICancelable
{
    public Label _DropdownText = null!;
    public UiTemplate _DropdownMenu = null!;

    private IReadOnlyList<string> options = [];
    private DropdownMenu? menu;

    /// <summary>Is told the number of the option that the player chose.</summary>
    public Signal<int> Changed { get; } = new();

    public int Chosen { get; private set; }

    public bool IsOpen => menu != null;

    public void Show(IEnumerable<string> texts, int chosen)
    {
        options = [.. texts];
        SetWithoutTelling(chosen);
    }

    public void SetWithoutTelling(int chosen)
    {
        Chosen = chosen;
        // A number outside the list, such as −1, stays in Chosen but shows an empty text.
        _DropdownText.Text = options.ElementAtOrDefault(chosen) ?? "";
    }

    public void OpenDropdown()
    {
        if (IsOpen || options.Count == 0)
            return;
        menu = _DropdownMenu.Create<DropdownMenu>();
        menu.Open(this, options);
        World.Current.Ui.Unfinished = this;
    }

    public void Cancel()
    {
        if (menu == null)
            return;
        menu.Object.Destroy();
        menu = null;
        World.Current.Ui.Unfinished = null;
        World.Current.Ui.SetFocus(GetComponent<Control>());
    }

    internal void Choose(int option)
    {
        // Closing comes first, so listeners of Changed find IsOpen false; the option already
        // chosen only closes the list.
        Cancel();
        if (option == Chosen)
            return;
        SetWithoutTelling(option);
        Changed.Raise(option);
    }

    protected internal override void Disabled() => Cancel();
}
