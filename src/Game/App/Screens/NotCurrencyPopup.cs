using Framework.Ui;

namespace Game.App.Screens;

/// <summary>A notice with two buttons, which report 1 and 2; or, in its place, only a sign that something is awaited.</summary>
public sealed partial class NotCurrencyPopup : UiDialog
{
    public SceneObject _SyncingImg = null!;
    public Label _SyncingReward = null!;

    public void ShowSyncingOnly(string captionKey)
    {
        _SyncingReward.Term = captionKey;
        ShowWaiting(true);
    }

    public void ShowWholeDialogue() => ShowWaiting(false);

    private void ShowWaiting(bool isWaiting)
    {
        _SyncingImg.IsActive = isWaiting;
        _MainPanel!.Object.IsActive = !isWaiting;
    }
}
