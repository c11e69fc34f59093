/*
 * Shows one achievement as locked or earned, in the list of AchievementsPopup and in the banner of
 * GPGSAdapter; both the state and the count come from GPGSAdapter.
 */
using Framework.Ui;

namespace Game.Services;

/// <summary>One achievement, and how far the player is with it.</summary>
public sealed class AchievementRow : Component
{
    public Widget _Medal = null!;
    public Picture _Icon = null!;
    public Label _Title = null!;
    public Label _Task = null!;
    public Label _Steps = null!;
    public Widget _Done = null!;

    public void Show(Achievement achievement)
    {
        var theme = World.Current.Ui.Theme;
        var isDone = GPGSAdapter.IsUnlocked(achievement.Id);
        _Medal.Box = theme.Box(isDone ? "account-medal" : "account-medal-locked");
        (_Icon.Source, _Icon.Tint) = (achievement.Icon, theme.Colour(isDone ? "ink" : "mist"));
        (_Title.Text, _Task.Text) = (achievement.Title, achievement.Task);
        // Only a counted achievement that isn't done shows its progress, such as 3 / 10; otherwise
        // the label is emptied.
        _Steps.Text = isDone || !achievement.HasCounter ? "" : $"{GPGSAdapter.StepsDone(achievement.Id).InFigures()} / {achievement.Steps.InFigures()}";
        _Done.Object.IsActive = isDone;
    }
}
