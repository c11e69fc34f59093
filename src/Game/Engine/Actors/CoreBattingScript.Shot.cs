using System.Numerics;
using Framework.Animation;

namespace Game.Engine;

// The shot itself: it begins so that bat and ball arrive together, and the bat is there for the ball to meet.
public sealed partial class CoreBattingScript
{
    /// <summary>However late he is, a batsman needs this long from the top of his swing to the ball.</summary>
    private const float FastestSwing = 0.15f;
    private const float BlendIntoShot = 0.12f;

    /// <summary>How far he reaches for a ball that isn't quite where the shot is best.</summary>
    private static readonly Vector3 Farthest = new(0.4f, 0.35f, 0);

    private readonly BatSwing bat = new();
    private Vector3 stretch;

    /// <summary>The bat is still on its way to where it meets balls.</summary>
    public bool MayStillHit => bat.IsComing;

    /// <summary>A batting input below this angle is a defence without a swipe.</summary>
    private const float NoSwipe = -180;

    /// <summary>The defend button: a straight bat, whatever the other buttons say.</summary>
    /// <param name="swipeAngle">Degrees from straight up on the screen, rising towards the left.</param>
    public void PlayShot(float swipeAngle)
    {
        if (swipeAngle < NoSwipe)
            Path.TakeDefence();
    }

    /// <summary>Starts the chosen shot, as far in as it must be to meet the ball.</summary>
    public void PlayBatsmanShotAnim()
    {
        var shots = Path.mCurrentBattingAIDataHolder;
        var shot = shots.mCurrentShotData;
        var figure = AnimatorOf(GetStrikerBatsman());
        Engine.ballPhysicsScriptRef.triggerBatHit();
        if (shots.mCurrentShotIndex == BattingAIDataHolder.NoShot)
        {
            EndShot();
            figure.CrossFade(shot.ShotName, BlendIntoShot);
            return;
        }
        var late = shot.PerfectShotTime - Path.SecondsToContact;
        var start = Math.Clamp(late, 0, Math.Max(0, shot.PerfectShotTime - FastestSwing));
        figure.CrossFade(shot.ShotName, BlendIntoShot, shot.PerfectNormlizedTime - (shot.PerfectShotTime - start) / shot.ClipSeconds);
        MakeUpForLateStart(figure);

        var contact = shots.GetPerfectShotPos() + new Vector3(GetStrikerBatsman().Transform.Position.X - GuardX, 0, 0);
        var ball = Path.Flight.PlaceAt(Path.mActualBallTravelTime + shot.PerfectShotTime - start);
        stretch = Vector3.Clamp(ball - contact, -Farthest, Farthest);
        bat.Begin(shot, contact + stretch + OffMiddle(shot), start, Engine.isBatsmanLefty);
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

    /// <summary>Only a well-timed ball is sure to find the middle of the bat; any other comes anywhere from edge to edge.</summary>
    private Vector3 OffMiddle(BattingAIDataHolder.BattingAIShotData shot)
    {
        if (!Path.UserBats || Engine.isReplayOn || Path.mCurrentTimingStatus == TimingStatus.ePerfact)
            return default;
        return (shot.IsFlat ? Vector3.UnitY : Vector3.UnitX) * BatCollider.Size.Y * RandomSource.Play.Range(-0.5f, 0.5f);
    }

    protected override void AfterTick()
    {
        if (!bat.IsSwung)
            return;
        bat.Swing(Clocks.Match.Delta);
        AnimatorOf(GetStrikerBatsman()).Reach = stretch * bat.Reach;
    }

    private void EndShot()
    {
        bat.End();
        AnimatorOf(GetStrikerBatsman()).Reach = default;
    }
}
