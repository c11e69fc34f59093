/*
 * Tries four parts of the match rules, each in a trial of its own that shares nothing with the
 * others. TestProb draws from Probability by buttons, InningsExpansionTest logs a spread of runs
 * over balls, StateMachineTest drives a StateController, and GamePlayEventTest shows broadcasts.
 * Started sets each one up, and results come back through callbacks or return values.
 */
using Game.Match;

namespace Game.App.Developer.Trials;

/// <summary>Draws by weights.</summary>
internal sealed class TestProb : Trial
{
    private readonly Dictionary<int, int> weights = new() { [0] = 30, [2] = 30, [4] = 30, [5] = 30, [6] = 30, [7] = 30 };
    private readonly Probability chances = new();
    /// <summary>
    /// It is 0 before any draw, and 0 is a key too, so the first press of "Next except last" leaves
    /// 0 out.
    /// </summary>
    private int last;

    protected override void Started()
    {
        chances.Set(weights);
        Panel.AddButton("Next", () => Tell(chances.GetNextIndex()));
        Panel.AddButton("Next except last", () =>
        {
            // Filters the full table each time, so just the latest draw is missing: after 4 and
            // then 6, the 4 is back in.
            chances.Set(weights.Where(weight => weight.Key != last));
            Tell(chances.GetNextIndex());
        });
        Panel.AddButton("NEW ONE", () => Tell(chances.GetNextIndex(last)));
    }

    /// <summary>
    /// Stores the draw as well as logging it, since both ways of leaving out the last one read it.
    /// </summary>
    private void Tell(int drawn) => Log.Info($"out = {last = drawn}");
}

/// <summary>Spreads a score over its balls.</summary>
internal sealed class InningsExpansionTest : Trial
{
    private const int Balls = 12;
    private const int Runs = 25;
    private const int Wickets = 2;
    private const int BoostersAllowed = 1;
    private const int BallsPerOver = 6;

    protected override void Started()
    {
        // 25 / 12 * 6 gives 12.5. Without the cast the whole-number division would give 2, and so
        // 12.
        Log.Info($"run rate{Math.Round((double)Runs / Balls * BallsPerOver, 2)}");
        InningsExpansionUtility.DistributeRunsPerBalls(Tell, Balls, Runs, Wickets, BoostersAllowed);
    }

    private static void Tell(PlayerRunList innings)
    {
        // Counts from 1 for the label and takes 1 off for the lists: ball 5 is told as 0.5, ball 6
        // as 1.0 and ball 12 as 2.0. A ball with several entries gets a line for each, and -1 is
        // told as W.
        for (var ball = 1; ball <= innings.runsPerBallList.Count; ball++)
            foreach (var (runs, booster) in innings.runsPerBallList[ball - 1].Zip(innings._BoostersList[ball - 1]))
                Log.Info($"runs in {ball / BallsPerOver}.{ball % BallsPerOver} are {(runs == -1 ? "W" : runs)} booster used {booster}");
    }
}

/// <summary>Switches between four empty states.</summary>
internal sealed class StateMachineTest : Trial
{
    private readonly StateController controller = new();
    private DummyStates selectSate;

    private enum DummyStates
    {
        S_1,
        S_2,
        S_3,
        S_4,
    }

    protected override void Started()
    {
        foreach (var state in Enum.GetValues<DummyStates>())
        {
            // The enum's number is the state's id, which lets the callback below cast it back to a
            // name.
            controller.RegisterState(new StateEmpty((int)state));
            // The button just notes the choice, and Tick passes it on. Each pass of the loop has
            // its own variable, so each button keeps its own state.
            Panel.AddButton($"{state}", () => selectSate = state);
        }
        controller.RegisterCallBack(static state => Log.Info($"STATE CHANGE CALL BACK RECEIVED :{(DummyStates)state}"));
        controller.Start();
    }

    protected override void Tick()
    {
        // Runs on every tick, mostly with the state that is already set, hence without forcing a
        // restart.
        controller.SetState((int)selectSate, aForceRestart: false);
        controller.Update();
    }
}

/// <summary>Listens to what a match broadcasts, and shows the last of it.</summary>
internal sealed class GamePlayEventTest : Trial
{
    private Framework.Ui.Label? line;

    protected override void Enabled() => GamePlayEventBroadcasting.RegisterGamePlayEventCallback(Hear);

    protected override void Disabled() => GamePlayEventBroadcasting.UnRegisterGamePlayEventCallback(Hear);

    protected override void Started() => line = Panel.AddLine();

    /// <summary>
    /// The line is null until Started has run, and news before that is dropped.
    /// </summary>
    private void Hear(GamePlayEventBroadcasting.Event news) => line?.Text = $"{news}";
}
