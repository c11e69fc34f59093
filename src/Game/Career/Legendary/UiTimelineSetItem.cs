/*
 * Shows one set in the row and, when clicked, asks the timeline above it to go there. The timeline
 * calls Show again on each refresh and page change.
 */
using Framework.Ui;

namespace Game.Career;

/// <summary>One button of the row of sets. A mark on it says that its reward is waiting.</summary>
public sealed class UiTimelineSetItem : Component
{
    public Button _Button = null!;
    public Label _ButtonText = null!;
    public SceneObject _Waiting = null!;

    private int mSetIndex;

    public void Show(int set, bool isShown)
    {
        var player = ProfileManager.Instance;
        mSetIndex = set;
        // The shown set wins over the other looks. With set 2 unlocked last, 0 to 2 look open and
        // 3 looks locked.
        _Button.Look = World.Current.Ui.Theme.Control(isShown ? "story-set-shown" : set <= player.LastUnlockedPlace.Set ? "story-set" : "story-set-locked");
        (_ButtonText.Style, _ButtonText.Text) = (_Button.Look.Text!, $"{I2Utility.GetTermValue("KEY_SET")} - {set + 1:00}");
        _Waiting.IsActive = new SetReward(set) is { State: SetRewardState.Ready, IsKept: false };
    }

    public void OnBtnClick() => Object.GetComponentInParents<UiLegendaryTimeline>()!.OnSetChange(mSetIndex);
}
