using Framework;

namespace Game.Fielding;

/// <summary>The fielding side: who stands where, who runs for the ball, who catches and throws.</summary>
public sealed partial class CoreFieldingScript : Component
{
    /// <summary>The eleven figures; the place in this list is a player's fielder id.</summary>
    public SceneObject[] fielders = [];

    /// <summary>Who fields or catches this ball; −1 for nobody.</summary>
    public int fielderId = -1;

    /// <summary>Who may catch this ball; −1 for nobody.</summary>
    public int catchFielderId = -1;

    /// <summary>Where the batsman hit the ball, in degrees: 0 back past the bowler, 90 square on a right-hander's off side.</summary>
    public float SwipeAngle;

    /// <summary>Seconds since the hit.</summary>
    public float fieldingTimeCounter;

    /// <summary>A fielder has gathered the ball: it is too late to set out for a run.</summary>
    public bool disappearRunCancelButton;

    /// <summary>The ball has been thrown in, or the catch is decided.</summary>
    public bool ballFielded;

    /// <summary>While the player bowls: he pressed at the right moment, so the catch is held.</summary>
    public bool UserCatchDecision;

    public int currentCatchAnimId;
    public int fieldingAnimId;
    public SceneObject? mTossFirstPlayer;
    public SceneObject? mTossSecondPlayer;

    public bool IsCurrentCatchAnimIsDive() => currentCatchAnimId is 21 or 53 or 57;

    public void SetFielderModels(SceneObject[] _objs) => fielders = _objs;

    public void InitFielderPositions() => Unbuilt.Here();

    public void SetFielderPositions() => Unbuilt.Here();

    public void PlayCelebrateAnimAllFielders(int bowlerId) => Unbuilt.Here();

    public void PlayRunOutAppealAnim() => Unbuilt.Here();
}
