using Game.Match;

namespace Game.Tests.Match;

public class StateControllerTests
{
    private const int MovesOnAtOnce = 3;

    private readonly StateController machine = new();
    private readonly List<string> heard = [];

    public StateControllerTests()
    {
        for (var id = 1; id <= 4; id++)
            machine.RegisterState(new Noted(id, this));
        machine.RegisterCallBack(id => heard.Add($"told {id}"));
        machine.Start();
    }

    [Fact]
    public void The_current_state_starts_over_only_when_forced_and_a_stopped_machine_only_changes()
    {
        machine.SetState(1, aForceRestart: false);
        machine.SetState(1, aForceRestart: true);
        machine.Stop();
        machine.SetState(2, aForceRestart: false);
        Assert.False(machine.Update());
        machine.Resume();
        Assert.True(machine.Update());
        Assert.Equal(["in 1", "out 1", "in 1", "told 1", "out 1", "in 2", "told 2", "tick 2"], heard);
    }

    [Fact]
    public void Of_a_state_that_moves_on_at_once_listeners_hear_where_it_led()
    {
        machine.SetState(MovesOnAtOnce, aForceRestart: false);
        Assert.Equal(["in 1", "out 1", "in 3", "out 3", "in 4", "told 4", "told 4"], heard);
    }

    private sealed class Noted(int id, StateControllerTests test) : StateEmpty(id)
    {
        public override void Entry()
        {
            test.heard.Add($"in {pStateId}");
            if (pStateId == MovesOnAtOnce)
                test.machine.SetState(pStateId + 1, aForceRestart: false);
        }

        public override void Exit() => test.heard.Add($"out {pStateId}");

        public override void Update() => test.heard.Add($"tick {pStateId}");
    }
}
