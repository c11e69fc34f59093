using System.Numerics;
using Framework.Animation;

namespace Game.Fielding;

/// <summary>Carries a batsman along the pitch exactly as far as his clip's feet do, and over into his lane.</summary>
internal sealed class RunnerLegs
{
    /// <summary>Across for each unit along.</summary>
    private const float Drift = 1 / 3f;

    private Transform body = null!;
    private Animator? figure;
    private Clip clip = Clip.Standing;
    private float time;
    private bool hasJustBegun;

    /// <summary>Along the pitch, in units a second; below 0 once a turn has brought him round.</summary>
    public float Speed { get; private set; }

    public bool HasEnded => time >= clip.Seconds;

    /// <summary>He has pushed off for the way back.</summary>
    public bool IsLeaving => Speed < -3;

    public void Carry(SceneObject batsman)
    {
        body = batsman.Transform;
        figure = batsman.GetComponent<Animator>();
    }

    /// <param name="lateBy">So much of the clip's way lies behind him already.</param>
    public void Begin(string name, float lateBy)
    {
        (clip, time, hasJustBegun) = (AnimationLibrary.Clips[name], 0, true);
        while (!HasEnded && clip.TravelAt(time + World.TickSeconds).Z < lateBy && lateBy > 0)
            time += World.TickSeconds;
        if (figure == null)
            return;
        figure.HasRootMotion = false;
        figure.Watched = null;
        figure.Play(name, time / clip.Seconds);
    }

    /// <param name="heading">The end that he faced when the clip began: 1 the bowler's, −1 the keeper's.</param>
    public void Move(int heading, float lane, float seconds)
    {
        // A figure's clip stands still in the tick in which it begins; its last speed carries him through that one.
        var before = clip.TravelAt(time);
        time += hasJustBegun ? 0 : seconds;
        var gone = clip.TravelAt(time);
        Speed = hasJustBegun ? (clip.TravelAt(time + seconds) - before).Z / seconds : (gone - before).Z / seconds;
        hasJustBegun = false;

        var most = MathF.Abs(Speed) * Drift * seconds;
        var across = Math.Clamp(lane - body.Position.X, -most, most);
        body.Position += new Vector3(across, 0, heading * Speed * seconds);

        var veer = most > 0 && gone.Y == 0 ? Footwork.YawOf(new Vector3(across * heading, 0, most / Drift)) : 0;
        var turned = figure?.GetBool("MirrorBatsman") == true ? -gone.Y : gone.Y;
        Footwork.Face(body, (heading > 0 ? 0 : 180) + turned + veer, turned == 0 ? seconds : 2 * seconds);
    }
}
