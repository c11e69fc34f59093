using Framework.Ui;
using Game.App.Screens;

namespace Game.Home;

/// <summary>An event on the way into the events: what it is called, how long it runs and what its winner gets.</summary>
public sealed class UiHomeEventTile : Component
{
    private const int MostRewards = 4;

    public Picture _ImageBg = null!;
    public Label _TextName = null!;
    public Countdown _TextTimer = null!;
    public SceneObject _TopReward = null!;
    public Rows _ParentReward = null!;

    public void Show(ModeNews shown, Action whenOver)
    {
        _ImageBg.Source = shown.Picture ?? "pictures/tiles/" + HomeEntries.Events.Name;
        _TextName.Text = shown.Title;
        TimeLeft.Show(_TextTimer, shown, whenOver);
        _TopReward.IsActive = shown.TopRewards.Count > 0;
        _ParentReward.Show(shown.TopRewards.Take(MostRewards), static (InboxRewardItem item, RewardBlock reward) => item.SetInfo(reward));
    }

    public void OnEventTile() => UiHome.Current?.OnClickEvents();
}
