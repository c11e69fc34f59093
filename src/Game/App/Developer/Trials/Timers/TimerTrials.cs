/*
 * Four trials put timers and the server's clock to use in the panel. In each, Started builds what
 * it needs and subscribes to what it listens for. In the three with timers, Tick then reads the
 * state anew and writes it to the controls, so the callbacks have little to do. The one for the
 * clock has no tick and prints a line for each answer.
 */
using Framework.Ui;
using Game.Services;

namespace Game.App.Developer.Trials;

internal sealed class TimerTest : Trial
{
    private const int _DurationInSecs = 30;

    private Timer timer = null!;
    private Button timerTestButton = null!;
    private Label _TextDisplay = null!;

    protected override void Started()
    {
        timer = Object.AddComponent<Timer>();
        timer.TimerDoneCallback.Add(static () => Log.Info("** TT Done **"));
        // Until the server's time is known StartTimer does nothing but return false, so the time
        // is asked for here and not on the press.
        TimeSynchronizer.Instance.RecordTimeStamp();
        timerTestButton = Panel.AddButton("Start Timer", () => timer.DurationInSec(_DurationInSecs).StartTimer());
        _TextDisplay = Panel.AddLine();
    }

    protected override void Tick() => (timerTestButton.IsInteractable, _TextDisplay.Text) = (!timer.IsRunning, timer.ShowTick());
}

internal sealed class SecondsTimerTest : Trial
{
    private SecondsTimer timer = null!;
    private Button timerTestButton = null!;

    protected override void Started()
    {
        timer = Object.AddComponent<SecondsTimer>();
        timerTestButton = Panel.AddButton("Start Timer", () => timer.StartTimer(timer._DurationInSec));
        timer._Presist = true;
        timer.TimerErrorCallback.Add(() => timerTestButton.Label!.Text = "@@@@@");
        timer.TimerDoneCallback.Add(() =>
        {
            Log.Info("** TT Done **");
            timerTestButton.Label!.Text = "Start Timer";
            timer.ResetTimer();
        });
        // Comes after the listeners are added, so that a timer which ends or fails on resuming
        // still reaches them.
        timer.ResumeEnergyTimer();
    }

    protected override void Tick()
    {
        timerTestButton.IsInteractable = !timer.IsRunning();
        // The label is left alone when no timer runs, so that the text set by the done or error
        // callback stays.
        if (timer.IsRunning())
            timerTestButton.Label!.Text = timer.GetFormattedTime();
    }
}

/// <summary>The time that no change of this computer's clock moves.</summary>
internal sealed class ShowTime : Trial
{
    protected override void Started()
    {
        // Listens before asking, so that the answer can't come too early to be heard.
        TimeSynchronizer.Instance.mTimeStampRequestCallBack.Add(Show);
        TimeSynchronizer.Instance.RecordTimeStamp();
    }

    private void Show(ERestStatus status) =>
        Panel.AddLine(status == ERestStatus.Success ? $"{TimeStampConverter.ToDateTime(TimeSynchronizer.Instance.TimeStamp):u}" : $"{status}");
}

/// <summary>Two timers of the <see cref="GameTimer"/>, which outlive the game.</summary>
internal sealed class Test : Trial
{
    private const int Level = 1;

    private readonly List<(string Key, Label Text)> lines = [];
    private GameTimer.Status status;

    private static GameTimer Timers => GameTimer.pInstance;

    protected override void Started()
    {
        Add("timer3");
        Add("timer4");
        Timers.RegisterGameTimerStatusChangeCallback(Hear);
    }

    protected override void Tick()
    {
        // The order of the cases matters: the timers are asked only once the status is ACTIVE, and
        // whether one is finished only once it is known to exist. The cast drops fractions, so
        // 29.9 shows as 29.
        foreach (var (key, text) in lines)
            text.Text = status == GameTimer.Status.INITIALIZING ? "Initializing"
                : status != GameTimer.Status.ACTIVE ? $"{status}"
                : !Timers.IsTimerExist(key) ? "Timer not Started"
                : Timers.mIsTimerFinished(key) ? "Timer Finished"
                : $"{(int)Timers.GetRemainingSeconds(key)}";
    }

    private void Hear(GameTimer.Status news) => status = news;

    private void Add(string key)
    {
        var (seconds, card) = (30, Panel.AddCard());
        lines.Add((key, Panel.AddLine(card: card)));
        // Both buttons capture the same variable: after two presses of +10 the label says 50 and a
        // start passes 50 seconds.
        var start = Panel.AddButton($"{seconds}", () => Start(key, seconds), card);
        Panel.AddButton("+10", () => start.Label!.Text = $"{seconds += 10}", card);
    }

    private static void Start(string key, int seconds)
    {
        if (!Timers.pIsInitialized)
            return;
        // An earlier timer of this key goes first, so that a press starts it anew with the seconds
        // now chosen.
        Timers.UnRegisterTimer(key);
        Timers.RegisterTimer(key, seconds, Level, aPersist: true, aOffSetInSeconds: 0);
        Timers.RegisterCallback(key, static level => Log.Info($"Timer Finished:{level}"));
    }
}
