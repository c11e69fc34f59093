using Framework.Ui;

namespace Game.Career;

/// <summary>One stop on the line over the fixtures. It leads to its page.</summary>
public sealed class SeasonFixtureTopTab : Component
{
    public Picture _Icon = null!;
    public Label _Name = null!;
    public SceneObject _Won = null!;

    /// <summary>Joins it to the stop before.</summary>
    public Widget _Rail = null!;

    public enum Place
    {
        Past,
        Current,
        Future,
    }

    public void SetData(string? icon, string name, Place place)
    {
        var theme = World.Current.Ui.Theme;
        (_Icon.Source, _Name.Text, _Won.IsActive) = (icon, name, place == Place.Past);
        _Name.Style = theme.Text($"fixture-tab-{place}");
        _Rail.Box = theme.Box(place == Place.Future ? "fixture-rail" : "fixture-rail-done");
    }
}
