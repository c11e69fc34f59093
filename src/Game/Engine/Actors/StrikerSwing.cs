using System.Numerics;
using Framework.Animation;
using Framework.Physics;

namespace Game.Engine;

/// <summary>The striker's shot as it is seen: it begins so that bat and ball arrive together, and the bat is there for the ball to meet.</summary>
internal sealed class StrikerSwing
{
    /// <summary>However late he is, a batsman needs this long from the top of his swing to the ball.</summary>
    private const float FastestSwing = 0.1f;
    private const float BlendIntoShot = 0.12f;

    // For each second by which he is early or late the bat may be so far beside the ball. A push goes straight down its line.
    private const float StraysASecond = 9;
    private const float PushStraysASecond = 3;

    /// <summary>So far beside a ball that he misses the bat is seen to pass.</summary>
    private const float SeenToMissBy = 0.2f;

    /// <summary>How far he reaches for a ball that isn't quite where the shot is best.</summary>
    private static readonly Vector3 Farthest = new(0.4f, 0.35f, 0);

    private readonly BatSwing bat = new();
    private Vector3 stretch;

    /// <summary>Where he stood as he began, and how far he steps across from there.</summary>
    private (float From, float By) step;

    /// <summary>Across the bat, from its middle to where the ball comes. A replay shows the same again.</summary>
    private float beside;

    public BoxCollider Collider => bat.Collider;

    public bool IsSwung => bat.IsSwung;

    public bool MayStillHit => bat.IsComing;

    /// <summary>Starts the chosen shot, as far in as it must be to meet the ball.</summary>
    public void Begin(Animator figure, BallPathController path, CoreEngineInterfaceScript engine)
    {
        var shots = path.mCurrentBattingAIDataHolder;
        var shot = shots.mCurrentShotData;
        if (shots.mCurrentShotIndex == BattingAIDataHolder.NoShot)
        {
            End(figure);
            figure.CrossFade(shot.ShotName, BlendIntoShot);
            return;
        }
        var late = shot.PerfectShotTime - path.SecondsToContact;
        var start = Math.Clamp(late, 0, Math.Max(0, shot.PerfectShotTime - FastestSwing));
        var swings = shot.PerfectShotTime - start;
        figure.CrossFade(shot.ShotName, MathF.Min(BlendIntoShot, swings), shot.PerfectNormlizedTime - swings / shot.ClipSeconds);
        MakeUpForLateStart(figure);

        var contact = shots.GetPerfectShotPos() + new Vector3(figure.Transform.Position.X - path.GetBatsmanFixedPosX(), 0, 0);
        var ball = path.Flight.PlaceAt(path.mActualBallTravelTime + shot.PerfectShotTime - start);
        stretch = Vector3.Clamp(ball - contact, -Farthest, Farthest);
        step = (figure.Transform.Position.X, StepsAcross(path) ? (ball - contact - stretch).X : 0);
        contact.X += step.By;
        if (!engine.isReplayOn)
            beside = path.UserBats ? Stray(path) : 0;
        var across = shot.IsFlat ? Vector3.UnitY : Vector3.UnitX;
        bat.Begin(shot, contact + stretch + across * beside, start, engine.isBatsmanLefty);
        if (MathF.Abs(beside) > Collider.Size.Y / 2 + BallMotion.Radius)
            stretch += across * MathF.CopySign(SeenToMissBy, beside);
    }

    public void Advance(Animator figure)
    {
        bat.Swing(Clocks.Match.Delta);
        figure.Reach = stretch * bat.Reach;
        if (step.By != 0 && bat.IsComing)
            figure.Transform.Position = figure.Transform.Position with { X = step.From + step.By * bat.Reach };
    }

    public void End(Animator figure)
    {
        bat.End();
        figure.Reach = default;
    }

    /// <summary>A charge that begins late still takes him all the way down the pitch, in longer strides.</summary>
    private static void MakeUpForLateStart(Animator figure)
    {
        var clip = figure.States.Find(figure.State).Clip;
        var whole = clip.TravelAt(clip.Seconds).Z;
        var left = whole - clip.TravelAt(figure.NormalizedTime * clip.Seconds).Z;
        if (left > 0)
            figure.Stride = whole / left;
    }

    /// <summary>Who times his shot perfectly gets to every ball that isn't a wide, whatever shot it is.</summary>
    private static bool StepsAcross(BallPathController path) =>
        path is { UserBats: true, mCurrentTimingStatus: TimingStatus.ePerfact, IsOutOfReach: false };

    /// <summary>Only a well-timed ball is sure to find the middle of the bat. The worse the timing, the nearer it may come to an edge, or pass it.</summary>
    private static float Stray(BallPathController path)
    {
        if (path.mCurrentTimingStatus == TimingStatus.ePerfact)
            return 0;
        var isPush = path.ShotKind == ShotType.PUSH;
        return path.TimingMeter.mBattingTimeDiff * (isPush ? PushStraysASecond : StraysASecond) * RandomSource.Play.Range(-1f, 1);
    }
}
