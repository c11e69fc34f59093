/*
 * Holds the fielder's animation clips to the markers that say where the ball is taken. Each test
 * poses a fresh fielder with a zero-length CrossFade, then AssertAt measures the gap between hand
 * and marker. The timed events in the clips are checked too, since they must fit the outcome or
 * leave room around the throw.
 */
using System.Numerics;
using Framework;
using Framework.Animation;
using Game.Fielding;
using Game.Presentation.Characters;

namespace Game.Tests.Fielding;

public class FieldingClipTests
{
    private const float InTheHand = 0.2f;

    private readonly Animator figure;
    private readonly GetFielderHandBone markers;

    public FieldingClipTests()
    {
        _ = new World();
        var fielder = CharacterTemplates.Create(CharacterTemplates.Fielder);
        (figure, markers) = (fielder.GetComponent<Animator>()!, fielder.GetComponent<GetFielderHandBone>()!);
    }

    [Fact]
    public void Every_catch_has_its_hands_at_its_marker_from_the_attempt_into_each_outcome()
    {
        foreach (var id in Enum.GetValues<CatchAnim>())
            foreach (var stage in Enum.GetValues<CatchStage>())
            {
                var state = CatchKind.Of((int)id).StateOf(stage);
                Assert.True(figure.States.Has(state), state);
                // The attempt is posed at its end and the outcomes at their start, so both sides
                // of the cut between the clips must meet the same marker.
                figure.CrossFade(state, seconds: 0, stage == CatchStage.ATTEMPT ? 1 : 0);
                AssertAt(markers.GetBonePositionObject(), markers.GetSpineBonePositionObject((int)id));
                var clip = figure.States.Find(state).Clip;
                // ATTEMPT and DROP may have neither a toss nor a release.
                Assert.True((stage == CatchStage.SUCCESS) == (clip.SecondsOf("toss") != null), state);
                Assert.True((stage == CatchStage.SUCCESS_THROW) == (clip.SecondsOf("release") != null), state);
            }
    }

    [Fact]
    public void Every_pick_up_has_its_hand_at_its_marker_and_lets_go_later()
    {
        foreach (var id in Enum.GetValues<FieldingAnim>())
        {
            var style = PickUpStyle.Of(id);
            var clip = figure.States.Find(style.State).Clip;
            var gather = clip.SecondsOf("gather")!.Value;
            // CrossFade takes a fraction of the clip, not seconds: a gather at 0.6 s in a clip of
            // 1.5 s starts it at 0.4.
            figure.CrossFade(style.State, seconds: 0, gather / clip.Seconds);
            AssertAt(style.IsLeftHanded ? markers.GetLeftHandBonePositionObject() : markers.GetBonePositionObject(), markers.GetFieldingAnimEndPos((int)id));
            // This also demands that a clip runs at least 0.6 s past its gather.
            Assert.InRange(clip.SecondsOf("release")!.Value, gather + 0.3f, clip.Seconds - 0.3f);
        }
    }

    private void AssertAt(SceneObject? hand, SceneObject? marker)
    {
        var gap = Vector3.Distance(hand!.Transform.Position, marker!.Transform.Position);
        Assert.True(gap < InTheHand, $"{figure.State}: the hand is at {hand.Transform.Position}, {gap} from the ball");
    }
}
