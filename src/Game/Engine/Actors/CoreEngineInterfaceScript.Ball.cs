using System.Numerics;

namespace Game.Engine;

/// <summary>What is known of the ball being bowled: everyone sets and reads these fields every tick.</summary>
public partial class CoreEngineInterfaceScript
{
    public CEI_GAMESTATE currGameState;

    /// <summary>Means something only in the umpire's phase.</summary>
    public CEI_UMPIRE_GAMESTATES umpireInternalState;
    public CEI_RUNSTATE currRunState;
    public CEI_OUTSTATE currOutState;
    public CEI_NOBALL_STATUS currExtraRunState;

    public bool isNoBall;
    public bool isDeadBall;
    public bool freeHitOn;
    public bool doubleScoreOn;
    public bool bonusBallOn;
    public bool powerPlayOn;

    /// <summary>The runs of this ball count that many times.</summary>
    public int boosterMultiplierVal = 1;

    public bool isReplayOn;

    /// <summary>The touch that cut the umpire's signal short is still held.</summary>
    public bool replayKeyDownOn;
    public bool bIsLbwReplay;
    public bool bIsDrsResultGiven;

    public bool isFour;
    public bool isSix;
    public bool highInAir;
    public bool bowled;
    public bool batHitBall;

    /// <summary>The bat touched the ball, for scoring; it outlives the end of the ball.</summary>
    public bool _BallHitTheBatFlag;

    /// <summary>The last shot was played with power.</summary>
    public virtual bool IsPowerShot => ballPhysicsScriptRef.batPowerStatus;

    /// <summary>The figure of the batsman who is run out; -1 when the running doesn't tell.</summary>
    public virtual int RunOutPlayerId => mRunScript.runOutPlayerId;

    public bool catchOut;

    /// <summary>The batsmen had crossed when the catch was taken.</summary>
    public bool IsBatsmanCrossed;

    /// <summary>The next chance is caught for certain; else no catch is tried at all.</summary>
    public bool compulsaryCatch;
    public bool dontCatch;
    public bool edgeCatch;

    public bool stumpsDisplacement;
    public bool lbwOut;
    public bool thirdUmpireOn;
    public bool mInitThirdUmpire;
    public bool mThirdUmpireDecisionOut;
    public bool playerOutBowlerEnd;

    /// <summary>The ball shows no spin while this is set.</summary>
    public bool ballRotating;

    /// <summary>Where the ball pitched.</summary>
    public Vector3 ballHitPos;
    public int fielderId;
    public bool sideChange;
    public bool gameWon;
    public bool overEnd;
    public bool bowlerFieldSetting;

    /// <summary>The umpire has no say in the nets, so his phase is refused there.</summary>
    public void setCEIGameState(CEI_GAMESTATE gamestate)
    {
        if (gamestate != CEI_GAMESTATE.UMPIRE_STATE || !mCoreBattingScript._IsPractice)
            currGameState = gamestate;
    }

    public void CEI_setNoBallStatus(bool noBallVal)
    {
        isNoBall = noBallVal;
        currExtraRunState = noBallVal ? CEI_NOBALL_STATUS.NO_BALL : CEI_NOBALL_STATUS.NONE;
    }

    public void CEI_SetFreeHitStatus(bool status)
    {
        freeHitOn = status;
        BoosterUtility.currentBooster = status ? 1 : 0;
    }

    public void CEI_SetBonusBallStatus(bool status)
    {
        bonusBallOn = status;
        BoosterUtility.currentBooster = status ? 2 : 0;
    }

    public void CEI_SetDoubleScore(bool status)
    {
        doubleScoreOn = status;
        boosterMultiplierVal = status ? 2 : 1;
        BoosterUtility.currentBooster = status ? 3 : 0;
    }

    public void setCompulsaryCatch(bool val)
    {
        compulsaryCatch = val;
        dontCatch = !val;
    }
}
