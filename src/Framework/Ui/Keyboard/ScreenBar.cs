namespace Framework.Ui;

/// <summary>What lies in it stands beside every screen: the keyboard goes there only up or down, after all that is on the screen.</summary>
public sealed class ScreenBar : Component
{
    internal static ScreenBar? Of(Control control) => control.Object.GetComponentInParents<ScreenBar>();
}
