/*
 * Plays each bowler's run-up, over and round the wicket, on a fresh figure until the moment of
 * release and measures how far the hand is from where the ball sets off. Misses are gathered and
 * reported together at the end, so one run names every clip that is off.
 */
using System.Numerics;
using Framework;
using Framework.Animation;
using Game.Engine;
using Game.Presentation.Characters;
using static Game.Engine.CoreEngineInterfaceScript;

namespace Game.Tests.Presentation;

/// <summary>Every bowler lets the ball go where it sets off, in the moment in which it does.</summary>
public class RunUpClipTests
{
    private const float Near = 0.5f;

    [Fact]
    public void Every_run_up_brings_the_hand_to_the_place_of_release()
    {
        var world = new World();
        var faults = new List<string>();
        foreach (var bowler in Enum.GetValues<CEI_BOWLER_TYPE_ID>())
            foreach (var isRound in new[] { false, true })
            {
                var runUp = RunUp.Of(bowler, isRound);
                var figure = CharacterTemplates.Create(CharacterTemplates.Fielder);
                figure.Transform.Place(new Vector3(runUp.X, 0, runUp.Z), Transform.Turn(0, 180, 0));
                var animator = figure.GetComponent<Animator>()!;
                animator.HasRootMotion = true;
                animator.CrossFade(runUp.Clip, seconds: 0, runUp.Start);
                // With root motion the clip moves the figure, so the stride decides how far it has
                // come by the release.
                animator.Stride = RunUp.StrideOf(bowler, runUp);
                while (animator.NormalizedTime < runUp.Release)
                    world.Tick();

                // A run-up without a place of its own uses the common one, with the side mirrored
                // for round the wicket.
                var hand = runUp.Hand ?? new Vector3(isRound ? -1 : 1, 2.5f, 12.4f);
                // The nearer hand counts, so left-handers need no case of their own.
                var gap = new[] { "RightHandBallPos", "LeftHandBallPos" }.Min(name => Vector3.Distance(animator.Marker(name)!.Position, hand));
                if (gap > Near)
                    faults.Add($"{bowler}{(isRound ? " round" : "")}, {runUp.Clip}: {gap:0.00} from {hand}, at {animator.Marker("RightHandBallPos")!.Position}");
                figure.Destroy();
            }
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }
}
