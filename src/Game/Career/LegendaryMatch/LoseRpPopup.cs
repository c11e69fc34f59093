using Framework.Ui;
using Game.App.Screens;

namespace Game.Career;

/// <summary>Tells what a forfeited legendary match has cost. Whoever opens it fills in the figure; its button reports 3.</summary>
public sealed class LoseRpPopup : UiDialog
{
    public Label _TextRP = null!;
    public Label _LYouLost = null!;
}
