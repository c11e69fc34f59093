/*
 * Swaps the vertical texture offset of two shared crowd materials in an endless task that Enabled
 * starts, so that whatever is drawn with them moves in step.
 */
using Framework.Graphics;

namespace Game.Presentation.Stadiums;

/// <summary>Makes the crowd bob: each half of it changes between two rows of its picture.</summary>
public sealed class CrowdAnimationController : Component
{
    private const float SecondsAPose = 0.4f;

    public Material CrowdMat1 = World.Current.Drawn.SharedMaterial("crowd1");
    public Material CrowdMat2 = World.Current.Drawn.SharedMaterial("crowd2");

    private bool mIsChearUp;

    protected override void Enabled()
    {
        mIsChearUp = true;
        StartTask(StartCrowdAnim());
    }

    private IEnumerator<Wait> StartCrowdAnim()
    {
        while (true)
        {
            yield return Wait.Seconds(SecondsAPose, Clocks.Match);
            mIsChearUp = !mIsChearUp;
            // Each material keeps to its own pair of rows: 0 and 0.25 for the first, 0.5 and 0.75
            // for the second.
            CrowdMat1.TextureOffset = new(0, mIsChearUp ? 0.25f : 0);
            CrowdMat2.TextureOffset = new(0, mIsChearUp ? 0.75f : 0.5f);
            yield return Wait.NextTick;
        }
    }
}
