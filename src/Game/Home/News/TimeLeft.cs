using Framework.Ui;
using Game.App.Screens;

namespace Game.Home;

/// <summary>Lets a label say how long something still runs, or when it begins.</summary>
internal static class TimeLeft
{
    /// <param name="whenOver">Is called once, when that time has come.</param>
    /// <param name="isRunningSeen">The label needn't say that it runs.</param>
    public static void Show(Countdown line, ModeNews news, Action? whenOver = null, bool isRunningSeen = false)
    {
        line.Object.IsActive = news.TimeLeft != null || news.When == ModeNews.Stage.Over;
        line.Stop();
        if (news.When == ModeNews.Stage.Over)
        {
            line.Object.GetComponentInChildren<Label>()!.Term = "KEY_HOME_IS_OVER";
            return;
        }
        line._Term = news.When == ModeNews.Stage.ToCome ? "KEY_HOME_STARTS_IN" : isRunningSeen ? null : "KEY_HOME_ENDS_IN";
        if (news.TimeLeft is { } left)
            line.Follow(left, whenOver);
    }
}
