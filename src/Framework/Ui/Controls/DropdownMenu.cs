/*
 * Fills a sheet with one button per option, places it by the field that opened it and hands clicks
 * back to that field, which also destroys it.
 */
namespace Framework.Ui;

/// <summary>The open list of a <see cref="DropdownField"/>. It lies over all screens, so that nothing cuts it off.</summary>
public sealed class DropdownMenu : Component
{
    private const float MostRowsSeen = 6.5f;

    public Panel _Sheet = null!;
    public Rows _Options = null!;

    private DropdownField? field;

    public void Dismiss() => field?.Cancel();

    internal void Open(DropdownField owner, IReadOnlyList<string> options)
    {
        field = owner;
        var rows = _Options.Show(options, static (Button row, string text) => row.Text = text);
        for (var index = 0; index < rows.Count; index++)
        {
            // Each lambda needs its own copy: sharing index, every click would choose rows.Count.
            var option = index;
            rows[index].Clicked!.Add(() => owner.Choose(option));
        }
        var (ui, beside) = (World.Current.Ui, owner.GetComponent<Widget>()!.ScreenBounds);
        // Ten rows count as 6.5; rows[0] needs an option, which OpenDropdown makes sure of.
        var height = Math.Min(rows.Count, MostRowsSeen) * (rows[0].Size.Y + _Options.Gap) + _Sheet.Padding.Down + _Options.Padding.Down;
        // Below the field if it fits, else above: a field at 200 with height 300 gives 0, not
        // −100.
        var top = beside.Bottom + height <= ui.Size.Y ? beside.Bottom : Math.Max(0, beside.Y - height);
        (_Sheet.Width, _Sheet.Height, _Sheet.Margin) = (beside.Width, height, new Edges(beside.X, top, 0, 0));
        if (rows.ElementAtOrDefault(owner.Chosen) is not { } chosen)
            return;
        chosen.Label!.Style = chosen.Look.OnText ?? chosen.Label.Style;
        ui.SetFocus(chosen);
        _Options.ScrollTo(owner.Chosen);
    }
}
