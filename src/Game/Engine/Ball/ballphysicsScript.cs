using System.Numerics;
using Framework;

namespace Game.Engine;

/// <summary>The match ball: in the bowler's hand, on its way, off the bat, in the field, and back for the next delivery.</summary>
public sealed partial class ballphysicsScript : Component
{
    public BallPathController mBallPathController = null!;

    /// <summary>The bat met the ball.</summary>
    public bool batCollidedStatus;

    /// <summary>The hit ball is in the field.</summary>
    public bool _fieldingOn;

    /// <summary>The shot was played with power.</summary>
    public bool batPowerStatus;

    public string currballType = "";

    /// <summary>Starts a delivery: the bowler runs in.</summary>
    public void setStartBowlingStatus(bool status)
    {
    }

    public void setBallThrowType(string ballType) => currballType = ballType;

    /// <summary>The ball is over: ends it once, whoever asks, and makes the next one possible.</summary>
    public void resetBallToWait()
    {
    }
}
