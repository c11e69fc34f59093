using System.Numerics;
using Framework.Animation;
using Framework.Tweens;

namespace Game.Fielding;

/// <summary>The keeper has the ball and the batsman is down the pitch: it is a race to the stumps.</summary>
internal sealed class Stumping
{
    private const string Clip = "CollectballandStumping";

    /// <summary>A keeper who stands farther back than this has no chance.</summary>
    private const float Within = 2.6f;

    // Shares of his clip: he is at the stumps, and his gloves hit them.
    private const float ArrivesAt = 0.37f;
    private const float BreaksAt = 0.4f;

    private static readonly Vector3 AtStumps = new(0, 0, -14.296f);

    private Animator? keeper;
    private Vector3 from;

    public bool IsUnderWay => keeper != null;

    public void Try(Animator figure)
    {
        from = figure.Transform.Position;
        if (Vector3.Distance(from, AtStumps) >= Within)
            return;
        keeper = figure;
        Tween.Stop(figure.Object, "position");
        figure.Play(Clip, startTime: 0);
    }

    public void GiveUp() => keeper = null;

    /// <returns>True in the tick in which the bails come off.</returns>
    public bool Tick()
    {
        if (keeper?.IsIn(Clip) != true)
        {
            GiveUp();
            return false;
        }
        var share = MathF.Min(1, keeper.NormalizedTime / ArrivesAt);
        keeper.Transform.Position = Vector3.Lerp(from, AtStumps, Ease.Smooth(share));
        if (keeper.NormalizedTime < BreaksAt)
            return false;
        GiveUp();
        return true;
    }
}
