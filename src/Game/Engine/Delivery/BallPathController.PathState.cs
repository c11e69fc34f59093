using System.Numerics;
using Framework;

namespace Game.Engine;

// The path of the delivery: where it is let go, where it pitches, and the points in between.
public sealed partial class BallPathController
{
    /// <summary>Samples of each of the two legs: hand to pitch, pitch to keeper.</summary>
    public const int SEGMENT_COUNT = 20;

    /// <summary>The sampled path: 0 to 19 to the pitch point, 20 to 39 on to the keeper.</summary>
    public readonly Vector3[] dataHolder = new Vector3[2 * SEGMENT_COUNT];

    /// <summary>The path points that a bat can reach.</summary>
    public readonly List<int> mIndexHolder = new(2 * SEGMENT_COUNT);

    /// <summary>The path points around the stumps.</summary>
    public readonly List<int> mIndexHolderForStumpHit = new(2 * SEGMENT_COUNT);

    public Vector3 P0;
    public Vector3 P1;
    public Vector3 P2;

    /// <summary>The pitch marker.</summary>
    public Transform P3 = null!;

    public Vector3 E1;
    public Vector3 E2;
    public Vector3 E3;

    /// <summary>Where the ball really pitches: the marker and what the bowler is off by.</summary>
    public Vector3 mActualPointerPos;
    public Vector3 mPointerPosDiff;

    /// <summary>Seconds that the ball takes for a metre of its path.</summary>
    public float speed = 0.025f;

    /// <summary>How far the ball turns after pitching, in metres.</summary>
    public float SpineValue;

    /// <summary>How far the ball swings before it pitches, in metres.</summary>
    public float SwingValue;

    /// <summary>0 is the shortest ball, 100 the fullest.</summary>
    public float mPitchLengthPercentage;
    public BallLengthEnum mCurrentBallLengthEnum = BallLengthEnum.eGoodLength;

    public BallLengthEnum pCurrentBallLengthEnum => mCurrentBallLengthEnum;
}
