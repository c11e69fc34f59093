using System.Numerics;

namespace Game.Engine;

// The ball in the field does what the fielding side has decided: it is caught, or picked up and thrown.
public sealed partial class ballphysicsScript
{
    /// <summary>The hit ball is in the field.</summary>
    public bool _fieldingOn;

    /// <summary>A throw missed everything.</summary>
    public bool resetAfterMiss;

    /// <summary>What the ball module made of a run-out.</summary>
    public bool runOut;
    public bool notOut;

    /// <summary>A run-out is shown a second longer.</summary>
    public bool oneSecDelayOn;

    /// <summary>How hard and which way a live hit went.</summary>
    public Vector3 prevVelocity => hit.LiveVelocity;

    /// <summary>Who can reach the hit ball, −1 for nobody.</summary>
    public int fielderId => hit.Fielder;

    public List<Vector3> m_SimulatedBallPos => hit.Foreseen.mPoints;

    public List<float> m_SimulatedBallTime => hit.Foreseen.mTimeStamp;

    /// <summary>Seconds until the ball has been fielded and thrown in; 100 when nobody can reach it.</summary>
    public float totalTimeOfBallInField { get => hit.SecondsInField; set => hit.SecondsInField = value; }

    /// <summary>A throw is on its way.</summary>
    public bool throwOn => thrown.IsOnItsWay;

    /// <summary>Seconds until it is there.</summary>
    public float ThrowArrivesIn => thrown.ArrivesIn;

    /// <summary>The throw is aimed at the stumps.</summary>
    public bool directHit => thrown.IsShy;

    /// <summary>The throw has reached the stumps.</summary>
    public bool directHitWicket => thrown.HasHitStumps;

    /// <summary>The ball is in the gloves.</summary>
    public bool attachedToWKHand { get => thrown.IsInGloves; set => thrown.IsInGloves = value; }

    private void MoveFieldedBall()
    {
        if (Fielding.ballCanBeCaught)
            caught.Follow();
        else if (Fielding.stopMovingBall)
            thrown.Follow();
        Fielding.ballPos = Transform.Position;
        Fielding.ballVelocity = ballRigidBody.Velocity;
    }
}
