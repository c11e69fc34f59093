namespace Framework.Animation;

/// <summary>
/// What an animator says about a pose. Arms and legs follow from it: feet stay where they were put and hands stay
/// on what they hold, whatever the body does.
/// </summary>
public enum Control
{
    /// <summary>How far the figure has gone since the start of the clip, and how far it has turned (x, yaw, z).</summary>
    Travel,
    Hips,
    HipsTurn,
    ChestTurn,
    HeadTurn,

    /// <summary>What is held: the point between the hands, and its turn (z along it, y out of its face).</summary>
    Prop,
    PropTurn,

    LeftFoot,
    LeftFootTurn,

    /// <summary>Degrees by which the knee is swung outwards.</summary>
    LeftKnee,
    LeftHand,
    LeftHandTurn,

    /// <summary>Degrees by which the elbow is lifted outwards.</summary>
    LeftElbow,

    /// <summary>0 is an open hand, 1 a fist.</summary>
    LeftFingers,

    /// <summary>How firmly the hand is on the prop (0 to 1), where along it, and its roll about it in degrees.</summary>
    LeftGrip,

    RightFoot,
    RightFootTurn,
    RightKnee,
    RightHand,
    RightHandTurn,
    RightElbow,
    RightFingers,
    RightGrip,
}
