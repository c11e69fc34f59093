/*
 * Plays whole matches while run, cancel and dive are pressed at random, and gathers every breach
 * of the rules of movement. On each tick the watcher lets BoundaryScorer look, then PitchWatcher,
 * and then may press a button through StagedThrow.Press. PitchWatcher compares the four men on the
 * pitch with where they stood a tick earlier and adds its findings to a list shared by all the
 * matches. The list is judged only at the end, so one run shows many faults together.
 */
using System.Numerics;
using Framework;
using Game.Engine;
using Game.Match;
using Game.Modes;
using Game.Tests.Modes;
using static Game.Engine.CoreEngineInterfaceScript;

namespace Game.Tests.Fielding;

/// <summary>Whole innings in which run, cancel and dive are pressed at any moment, watched tick by tick.</summary>
public class WildCallingTests
{
    /// <summary>
    /// The furthest a man may move between two ticks; more counts as a jump.
    /// </summary>
    private const float FastestStep = 0.22f;
    /// <summary>
    /// Two men whose positions are closer than this count as standing in each other.
    /// </summary>
    private const float Shoulders = 0.5f;

    [Theory]
    [InlineData(1, TossDecision.BAT)]
    [InlineData(2, TossDecision.BAT)]
    [InlineData(3, TossDecision.BOWL)]
    public void Every_ball_ends_by_its_rules_and_nobody_jumps_or_runs_through_another(ulong first, TossDecision side)
    {
        var (faults, runOuts, runs) = (new List<string>(), 0, 0);
        // Four matches per case, with seeds of their own: first = 2 plays 200 to 203.
        for (var seed = first * 100; seed < first * 100 + 4; seed++)
        {
            using var game = new ModelMatch(new Friendly { Overs = 10, First = side }, seed);
            var (scorer, chance, watcher) = (new BoundaryScorer(game), new RandomSource(seed), new PitchWatcher(game, faults));
            game.Watch = () =>
            {
                scorer.Look();
                watcher.Look();
                // About one tick in 25 brings a press. Of the five letters two are run, two cancel
                // and one dive, so dives are the rarest.
                if (chance.Range(0, 25) == 0)
                    StagedThrow.Press(game.Engine, "rrccd"[chance.Range(0, 5)]);
            };
            do
            {
                var ball = game.PlayBall();
                runOuts += ball._Outresult == BatsMan.OutResult.RUNOUT ? 1 : 0;
                // Boundaries are left out, so that only runs made between the wickets count.
                runs += ball is { _IsFour: false, _IsSix: false } ? ball._Run : 0;
                Assert.False(ball is { _Outresult: BatsMan.OutResult.RUNOUT, _Dismissed: DismissedBatsman.AsTheyRan });
            }
            while (game.Match.pResult == GameResult.IN_PROGRESS);
        }
        // Faults alike up to the first colon are shown once, so a man who stays in the wrong place
        // for many ticks doesn't fill the message.
        Assert.True(faults.Count == 0, string.Join('\n', faults.DistinctBy(fault => fault.Split(':')[0]).Take(20)));
        // Without enough run-outs and runs the matches would have proved nothing, even with no
        // fault found.
        Assert.True(runOuts > 2 && runs > 10, $"{runOuts} run out, {runs} run");
    }

    private sealed class PitchWatcher(ModelMatch game, List<string> faults)
    {
        private static readonly string[] Names = ["striker", "non-striker", "keeper", "bowler"];

        private Vector3[]? before;

        public void Look()
        {
            var engine = game.Engine;
            if (engine.currGameState is < CEI_GAMESTATE.BALLRELEASE or > CEI_GAMESTATE.BALLCATCHOUT)
            {
                // Between balls the men are put back in their places. Forgetting the old positions
                // keeps that from counting as a jump.
                before = null;
                return;
            }
            var (batting, field) = (engine.mCoreBattingScript, engine.coreFieldingScriptRef);
            // The order must match Names, and the two batsmen must come first, because the check
            // for running away takes only indices below 2.
            SceneObject[] men = [batting.GetStrikerBatsman(), batting.GetNonStrikerBatsman(), field.fielders[engine.wicketKeeperId], field.fielders[engine.bowlerId]];
            var now = Array.ConvertAll(men, man => man.Transform.Position);

            // Who fields the ball goes where it takes him.
            bool IsFree(int man) => men[man] != field.fielders.ElementAtOrDefault(field.fielderId);
            for (var man = 0; man < men.Length; man++)
            {
                if (before != null && IsFree(man) && Vector3.Distance(before[man], now[man]) > FastestStep)
                    faults.Add($"after {game.Score.Overs} the {Names[man]} jumps: from {before[man]} to {now[man]} in {engine.currGameState}");
                if (man < 2 && MathF.Abs(now[man].Z) > Pitch.StumpsZ + 3)
                    faults.Add($"after {game.Score.Overs} the {Names[man]} runs away: to {now[man]}");
                // Looking only at lower indices checks each pair once, six pairs for four men.
                for (var other = 0; other < man; other++)
                    if (IsFree(man) && IsFree(other) && Vector3.Distance(now[man], now[other]) < Shoulders)
                        faults.Add($"after {game.Score.Overs} the {Names[man]} is in the {Names[other]}: at {now[man]}, {now[other]} in {engine.currGameState}");
            }
            before = now;
        }
    }
}
