using System.Numerics;
using Framework;

namespace Game.Fielding;

// What the fielding side and the hit ball tell each other.
public sealed partial class CoreFieldingScript
{
    public Vector3 ballInitialPos;
    public Vector3 ballVelocity;
    public Vector3 ballDirection;
    public Vector3 ballPos;

    /// <summary>Where the ball will be fielded.</summary>
    public Vector3 ballEndPos;
    public Vector3 predictedBallEndPos;

    /// <summary>Seconds until the ball is fielded; 100 when nobody can.</summary>
    public float timeRequiredToField = 100;

    /// <summary>Seconds until the ball comes down into the catcher's hands.</summary>
    public float totalBallTime;

    public bool isFourOn;
    public bool isSixOn;
    public bool ballCanBeCaught;
    public bool throwBallInAir;

    /// <summary>The ball goes into <see cref="attachObj"/>.</summary>
    public bool attachBall;
    public SceneObject? attachObj;
    public bool resetPredictedBallPos;

    /// <summary>A fielder has the ball.</summary>
    public bool stopMovingBall;
    public bool triggerThrow;
    public bool fielderIsBowler;
    public bool fielderIsWicketKeeper;

    public void SetCatchFielderId(Vector3 place) => Unbuilt.Here();

    /// <summary>Who is at a place before the ball, −1 for nobody.</summary>
    public int CalculateFielderIdForParticularPos(Vector3 place, float seconds, float distance, bool hasBounced, float force) => -1;

    /// <summary>Sends the fielders after the ball.</summary>
    public void proceedToField(bool nobodyFound) => Unbuilt.Here();

    public void PlayLBWAppealAnim() => Unbuilt.Here();

    public void setFielderGiveUpAnim() => Unbuilt.Here();

    public void FieldersReactionWhenThrowOn() => Unbuilt.Here();
}
