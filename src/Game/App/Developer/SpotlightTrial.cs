using Framework.Ui;
using Game.App.Screens;

namespace Game.App.Developer;

/// <summary>In the gallery of widgets: puts the spotlight on the button that it stands in.</summary>
public sealed class SpotlightTrial : Component
{
    public void Light() => Spotlight.Show(GetComponent<Widget>(), I2Utility.GetTermValue("KEY_CONTINUE"));
}
