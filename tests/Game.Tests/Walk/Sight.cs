/*
 * Look walks down the widget tree from every root and sorts what it meets into controls, labels
 * with raw text and template names. Controls and RawKeys describe the latest look only, while
 * Templates keeps growing. The static methods answer questions about a single control without
 * needing a look.
 */
using System.Text.RegularExpressions;
using Framework;
using Framework.Ui;

namespace Game.Tests.Walk;

/// <summary>What a player has before him: what he could press, what he reads, and which templates it is made of.</summary>
internal sealed partial class Sight
{
    private const string Copy = "(Clone)";

    public List<Control> Controls { get; } = [];

    public List<Label> RawKeys { get; } = [];

    /// <summary>Of all looks so far.</summary>
    public HashSet<string> Templates { get; } = [];

    /// <summary>
    /// Any other widget found at that position, even a child of the control, makes this false.
    /// </summary>
    public static bool IsInReach(Control control) => World.Current.Ui.WidgetAt(control.ScreenPosition) == control;

    public static string NameOf(Control control) => $"{WatchedGame.Place}/{control.Parent?.Object.Name}/{control.Object.Name}";

    public static bool Says(Control control, string[] words) =>
        control.Object.GetComponentsInChildren<Label>().Any(label => words.Contains(label.Text, StringComparer.OrdinalIgnoreCase));

    public void Look()
    {
        Controls.Clear();
        RawKeys.Clear();
        foreach (var root in World.Current.Ui.Roots)
        {
            // The walk only goes down, so the objects above a root have to be climbed separately
            // for their template names.
            for (var above = root.Object.Parent; above != null; above = above.Parent)
                Meet(above);
            Look(root);
        }
    }

    /// <summary>
    /// Finds keys such as KEY_NOBODY_WROTE and unfilled gaps such as {0}. A plain OK passes for
    /// want of an underscore, and {10} because only one digit is allowed.
    /// </summary>
    [GeneratedRegex(@"\b[A-Z][A-Z0-9]*_[A-Z0-9_]+\b|\{\d\}")]
    private static partial Regex KeyOrGap();

    private void Look(Widget widget)
    {
        Meet(widget.Object);
        if (widget is Control { AcceptsInput: true } control)
            Controls.Add(control);
        if (widget is Label { IsVisible: true } label && KeyOrGap().IsMatch(label.Text))
            RawKeys.Add(label);
        foreach (var child in widget.Children)
            Look(child);
    }

    private void Meet(SceneObject made)
    {
        // An object named PfGenericPopup(Clone) is noted as PfGenericPopup, once however many
        // copies there are.
        if (made.Name.EndsWith(Copy, StringComparison.Ordinal))
            Templates.Add(made.Name[..^Copy.Length]);
    }
}
