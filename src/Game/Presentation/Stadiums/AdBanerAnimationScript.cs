using Framework.Graphics;

namespace Game.Presentation.Stadiums;

/// <summary>Rolls the picture of the advert beside it in steps, so that one board shows several in turn.</summary>
public sealed class AdBanerAnimationScript : Component
{
    /// <summary>Steps in a round.</summary>
    public int _Interval = 3;

    /// <summary>Heights of the picture a second.</summary>
    public float _Speed = 0.2f;

    /// <summary>Seconds of rest after each step.</summary>
    public float _Wait = 1;
    public bool _Reverse;

    private Material board = null!;
    private int mCurrInterval;
    private float mIntervalWait;
    private float rolled;

    protected override void Started() => board = GetComponent<AdTextureLoader>()!.Boards;

    protected override void Tick()
    {
        var target = (float)mCurrInterval / _Interval;
        rolled = MathF.Min(target, rolled + Clocks.Match.Delta * _Speed);
        if (rolled >= target && (mIntervalWait += Clocks.Match.Delta) >= _Wait)
        {
            mIntervalWait = 0;
            if (++mCurrInterval > _Interval)
                (mCurrInterval, rolled) = (0, 0);
        }
        board.TextureOffset = new(0, _Reverse ? -rolled : rolled);
    }
}
