using System.Globalization;
using Framework.Ui;

namespace Game.App.Screens;

/// <summary>Lets its label show how long something still takes.</summary>
public sealed class Countdown : Component
{
    /// <summary>Key of a text around the time, which stands in it as {0}.</summary>
    public string? _Term;

    private Func<TimeSpan>? left;
    private Action? ended;
    private long shownSeconds;

    /// <summary>"2d 04h" while days are left, then "04:00:00", in the last hour "59:59".</summary>
    public static string Words(TimeSpan time) => time switch
    {
        { Days: > 0 } => I2Utility.Format("KEY_DAYS_AND_HOURS", time.Days, time.Hours),
        { Hours: > 0 } => time.ToString(@"hh\:mm\:ss", CultureInfo.InvariantCulture),
        _ => time.ToString(@"mm\:ss", CultureInfo.InvariantCulture),
    };

    /// <param name="timeLeft">Is asked again and again, as a <see cref="TimedProperty"/> can be.</param>
    /// <param name="whenOver">Is called once, when no time is left and the label is shown.</param>
    public void Follow(Func<TimeSpan> timeLeft, Action? whenOver = null)
    {
        (left, ended) = (timeLeft, whenOver);
        Show(SecondsLeft());
    }

    /// <summary>Counts down by itself, also while it is hidden.</summary>
    public void Run(TimeSpan time, Action? whenOver = null)
    {
        var start = World.Current.TickCount;
        Follow(() => time - TimeSpan.FromSeconds((World.Current.TickCount - start) / (double)World.TicksPerSecond), whenOver);
    }

    public void Stop() => (left, ended) = (null, null);

    protected override void Tick()
    {
        if (left == null)
            return;
        var seconds = SecondsLeft();
        if (seconds != shownSeconds)
            Show(seconds);
        if (seconds > 0 || ended is not { } tell)
            return;
        ended = null;
        tell();
    }

    private long SecondsLeft() => Math.Max(0, (long)Math.Ceiling(left!().TotalSeconds));

    private void Show(long seconds)
    {
        shownSeconds = seconds;
        var words = Words(TimeSpan.FromSeconds(seconds));
        Object.GetComponentInChildren<Label>()!.Text = _Term == null ? words : I2Utility.Format(_Term, words);
    }
}
