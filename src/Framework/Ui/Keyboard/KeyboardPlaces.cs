namespace Framework.Ui;

/// <summary>Where the keyboard was on the screens that others have covered or replaced, the latest last.</summary>
internal sealed class KeyboardPlaces
{
    private readonly List<(Control Control, SceneObject? Screen)> places = [];

    /// <param name="screen">Under the bars, if it is a control of theirs.</param>
    public void Keep(Control control, SceneObject? screen)
    {
        places.RemoveAll(place => place.Control == control || !place.Control.IsAlive);
        places.Add((control, screen));
    }

    /// <summary>The last of them that can be reached again. Those after it are forgotten: their screens have gone.</summary>
    public Control? Return(KeyboardReach reach, SceneObject? screen)
    {
        var index = places.FindLastIndex(place => reach.Has(place.Control) && (place.Screen == screen || ScreenBar.Of(place.Control) == null));
        if (index < 0)
            return null;
        var control = places[index].Control;
        places.RemoveRange(index, places.Count - index);
        return control;
    }
}
