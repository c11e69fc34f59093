/*
 * Exercises the trial panels, the old screen controller and three kinds of timer in a running game
 * world. Before each case the constructor builds a seeded world, its lasting objects and the time
 * synchronizer, and lets them run briefly. The tests then open or create something and move time
 * on with Pass or Until before they look at the result, since answers come only as the world runs.
 * The levelled timer is the exception: it is handed its moments directly.
 */
using Framework;
using Framework.Input;
using Framework.Ui;
using Game.App.Developer.Trials;
using Game.Launch;
using static Game.App.Developer.Trials.ScreenName;
using static Game.Tests.Account.Visitor;
using Timer = Game.App.Developer.Trials.Timer;

namespace Game.Tests.App;

public class TrialTests
{
    public TrialTests()
    {
        Startup.CreateWorld(seed: 1);
        LastingObjects.Create();
        _ = TimeSynchronizer.Instance;
        Pass(0.1);
    }

    [Fact]
    public void Every_trial_takes_its_buttons_and_keys_without_a_fault()
    {
        foreach (var name in TrialPanel.Names)
        {
            TrialPanel.Open(name);
            Pass(0.2);
            // The list is a copy taken before the first click, so buttons that come or go through
            // a click do not disturb the loop.
            foreach (var button in Find<TrialPanel>()!._Content.GetComponentsInChildren<Button>().ToList())
                button.Submit();
            foreach (var key in (Key[])[Key.X, Key.Q, Key.A, Key.Space])
                Press(key);
            Pass(4);
        }
    }

    [Fact]
    public void A_popup_joins_the_branch_under_it_and_a_full_screen_closes_all()
    {
        TrialPanel.Open("screens");
        Pass(0.1);
        var controller = ScreenController.SharedInstance();
        foreach (var screen in (ScreenName[])[eConfirmationScreen, eAlertScreen, eConfirmationScreen])
            controller.SwitchToScreen(screen);
        // The second confirmation has home as its branch, not the alert shown just before it, and
        // the alert is gone while home stays.
        Assert.True(controller.currentScreen is { myName: eConfirmationScreen, myBranch: eHomeScreen } && Find<OldHomeScreen>() != null && Find<OldAlertScreen>() == null);
        controller.SwitchToScreen(eOfflineScreen);
        Assert.True(Find<OldHomeScreen>() == null && Find<OldConfirmationScreen>() == null && Find<OldOfflineScreen>() != null);
    }

    [Fact]
    public void A_timer_reports_each_interval_and_its_end_and_one_that_was_put_away_goes_on()
    {
        // One counter serves the intervals and the end alike, so 4 is the sum of both.
        var reports = 0;
        var timer = new SceneObject("Egg").AddComponent<Timer>().DurationInSec(3).AddInterval(1);
        timer.TimerDoneCallback.Add(() => reports++);
        timer.StartTimer();
        Pass(2.1);
        Assert.True(reports == 4 && !timer.IsRunning);

        var countdown = new SceneObject("Long").AddComponent<SecondsTimer>();
        countdown._Presist = true;
        countdown.StartTimer(120);
        Pass(5);
        countdown.Object.Destroy();
        Pass(60);
        countdown = new SceneObject("Long").AddComponent<SecondsTimer>();
        countdown.Resume();
        Pass(0.2);
        // The text tells time gone by, not time left: 5 + 60 + 0.2 gives 65 whole seconds, and the
        // 60 passed while no timer object existed.
        Assert.Equal("01M:05S", countdown.GetFormattedTime());
    }

    /// <summary>
    /// Steps are 10 seconds long. Moments 25 and 31 tell 2 and 3: a skipped step is not made up
    /// for. Moment 10.5 repeats step 1 and stays silent, as does 40 after the last of three.
    /// </summary>
    [Theory]
    [InlineData(3, "10 10.5 20.5 30 40", "1 2 3")]
    [InlineData(3, "25 31", "2 3")]
    [InlineData(0, "9 10", "1")]
    [InlineData(-2, "10 20 39 40", "-2 -2")]
    public void A_levelled_timer_tells_each_step_once(int levels, string moments, string told)
    {
        var (timer, heard) = (new GameTimer.Timer("t", 10, levels, false, DateTime.UnixEpoch), new List<int>());
        timer.RegisterCallBack(heard.Add);
        foreach (var moment in moments.Split(' '))
            timer.UpdateTimer(DateTime.UnixEpoch.AddSeconds(double.Parse(moment)));
        Assert.Equal(told, string.Join(' ', heard));
    }

    [Fact]
    public void Only_a_lasting_timer_is_there_for_the_next_run()
    {
        Until(static () => GameTimer.pInstance.pIsInitialized);
        GameTimer.pInstance.RegisterTimer("kept", 100, 1, aPersist: true, 0);
        GameTimer.pInstance.RegisterTimer("lost", 100, 1, aPersist: false, 0);
        GameTimer.pInstance.Object.Destroy();
        // Reading pInstance after the destruction must bring up a new timer manager, which can
        // know "kept" only from what was stored.
        Until(static () => GameTimer.pInstance.pIsInitialized);
        Assert.False(GameTimer.pInstance.IsTimerExist("lost"));
        Assert.InRange(GameTimer.pInstance.GetRemainingSeconds("kept"), 80, 102);
    }
}
