using Framework;
using Framework.Graphics;

namespace Game.Presentation.Stadiums;

/// <summary>Makes the crowd bob: each half of it changes between two rows of its picture.</summary>
public sealed class CrowdAnimationController : Component
{
    private const float SecondsAPose = 0.4f;

    public Material CrowdMat1 = World.Current.Drawn.SharedMaterial("crowd1");
    public Material CrowdMat2 = World.Current.Drawn.SharedMaterial("crowd2");

    protected override void Enabled() => StartTask(StartCrowdAnim());

    private IEnumerator<Wait> StartCrowdAnim()
    {
        for (var cheersUp = false; ; cheersUp = !cheersUp)
        {
            yield return Wait.Seconds(SecondsAPose, Clocks.Match);
            CrowdMat1.TextureOffset = new(0, cheersUp ? 0.25f : 0);
            CrowdMat2.TextureOffset = new(0, cheersUp ? 0.75f : 0.5f);
            yield return Wait.NextTick;
        }
    }
}
