namespace Game.Engine;

/// <summary>How well the bowler's swing, spin or speed was hit on the panel.</summary>
public enum eBowlingSelectionType
{
    None,
    Perfect,
    Good,
    Poor,
    NoBall,
}

/// <summary>Where the bowler's front foot would land: before, on or past the best spot.</summary>
public enum StateForNoBallControl
{
    eNone,
    eEarly,
    ePerfact,
    eLate,
}

/// <summary>What the delivery still wants from the batsman.</summary>
public enum BattingStats
{
    eNone,
    eWaitingForInput,
    eAlreadyCrossBatsman,
    eInputTacken,
}

/// <summary>What becomes of the ball at the batsman.</summary>
public enum BallResult
{
    eMiss,
    eLeave,
    eHit,
    eWide,
}

public enum OutThroughResult
{
    eNone,
    eOutThroughBowled,
    eOutThroughCatch,
    eOutThroughLBW,
}

public enum TimingStatus
{
    eNone,
    ePerfact,
    eEarly,
    eLate,
    eTooEarly,
    eTooLate,
}

public enum Edge
{
    None,
    InSide,
    OutSide,
}

public enum ShotType
{
    PUSH,
    STROKE,
    LOFT,
}

public enum eDrsState
{
    None,
    InDrsState,
    DrsStateFinished,
}

public enum eHawkEyeState
{
    None,
    InHawkEyeState,
    HawkEyeStateFinished,
}

public enum eDrsPitchingState
{
    None,
    OutsideLegStump,
    OutsideOff,
    InLine,
}

public enum eDrsStumpHittingState
{
    None,
    Missing,
    UmpireDecision,
    Hitting,
}
