using Framework;
using Framework.Input;
using Framework.Ui;
using Game.Tests.Account;
using Game.Tests.Walk;
using Tests;

namespace Game.Tests.Screens;

/// <summary>Goes through a screen with the arrow keys alone, from its main button on, and compares it with what the mouse reaches.</summary>
internal sealed class KeyboardWalk
{
    private static readonly Key[] Arrows = [Key.Down, Key.Right, Key.Up, Key.Left];

    private readonly HashSet<Control> reached = [];
    private readonly Queue<Control> waiting = [];

    private static UiSystem Ui => World.Current.Ui;

    /// <summary>What a click would press and no arrow ever comes to.</summary>
    public static IReadOnlyList<string> FindOutOfReach()
    {
        var walk = new KeyboardWalk();
        World.Current.Strike(Key.Down);
        walk.Meet();
        while (walk.waiting.TryDequeue(out var control))
            foreach (var arrow in Arrows)
                walk.Press(arrow, control);
        return [.. Clickable().Where(control => !walk.reached.Contains(control) && !IsTurnedTo(control)).Select(Sight.NameOf).Distinct()];
    }

    private static IEnumerable<Control> Clickable()
    {
        var sight = new Sight();
        sight.Look();
        return sight.Controls.Where(static control => control is Button or Toggle or InputField or Slider && Sight.IsInReach(control));
    }

    /// <summary>The arrows turn to that page; a dot or a click on it beside the chosen one does no more.</summary>
    private static bool IsTurnedTo(Control control)
    {
        var pager = control.Object.GetComponentInParents<PagerControls>()?._PagerWindow ?? control.Object.GetComponentInParents<Pager>();
        if (pager is not ({ KeysTurn: true } or { TakesFocus: true }))
            return false;
        return !control.TakesFocus || !Contains(pager.Children[0].Children[pager.Page], control);
    }

    private static bool Contains(Widget page, Widget? inside)
    {
        while (inside != null && inside != page)
            inside = inside.Parent;
        return inside != null;
    }

    /// <summary>Changes as long as an arrow scrolls, turns a page or moves a slider.</summary>
    private static double State()
    {
        return Visitor.All<ScrollView>().Sum(static list => list.NormalizedPosition.Y)
            + Visitor.All<Pager>().Sum(static pager => pager.Page) + Visitor.All<Slider>().Sum(static slider => slider.Fraction);
    }

    private void Press(Key arrow, Control from)
    {
        if (!from.IsActive)
            return;
        Ui.SetFocus(from);
        double before;
        do
        {
            before = State();
            World.Current.Strike(arrow);
        }
        while (Ui.Focused == from && State() != before);
        Meet();
    }

    private void Meet()
    {
        if (Ui.Focused is { } control && reached.Add(control))
            waiting.Enqueue(control);
    }
}
