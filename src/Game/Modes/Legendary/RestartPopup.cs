using Framework.Ui;
using Game.App.Screens;

namespace Game.Modes;

/// <summary>Asks whether to begin a match of the star's story again. Whoever opens it fills in the costs, and hears 3 for yes and 4 for no.</summary>
public sealed class RestartPopup : UiDialog
{
    public SceneObject _Energy = null!;
    public Label _TextEnergy = null!;
    public Label _TextRP = null!;
}
