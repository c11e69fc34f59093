/*
 * Shows one video's title and date and passes a press to the action from the latest Show; without
 * an action the row is marked as chosen and ignores presses.
 */
using Framework.Ui;

namespace Game.Tournaments;

public sealed class UILeagueWithRavloVideoItemWidget : Component
{
    public Label _VideoTitleText = null!;
    public Label _VideoUploadDateText = null!;
    public SceneObject _Chosen = null!;

    private Action? play;

    /// <param name="onPress">None for the one that plays.</param>
    public void Show(LeagueWithRavloConfig video, Action? onPress)
    {
        play = onPress;
        _VideoTitleText.Text = video.Title;
        _VideoUploadDateText.Text = video.UploadDate;
        _Chosen.IsActive = onPress == null;
    }

    public void Press() => play?.Invoke();
}
