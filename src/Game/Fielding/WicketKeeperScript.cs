using Framework;
using Game.Engine;

namespace Game.Fielding;

/// <summary>The keeper: takes the ball, stumps, runs out.</summary>
public sealed partial class WicketKeeperScript : Component
{
    /// <summary>The phase of the delivery as it stood when the tick began.</summary>
    public CoreEngineInterfaceScript.CEI_GAMESTATE currentGameState;

    /// <summary>The end that the ball is thrown to.</summary>
    public bool atKeepersEnd = true;
    public bool atBowlerEnd;

    public string currDelivery = "";

    /// <summary>The stumped batsman was out of his ground.</summary>
    public bool makeBatsmanOut;
    public bool dontShowReplay;

    /// <summary>The ways in which he takes a ball.</summary>
    public enum WK_COLLECT_ANIMS
    {
        WK_HIGH_CATCH,
        WK_HIGH_CATCH_L,
        WK_R_SIDE_CATCH,
        WK_L_SIDE_CATCH,
        WK_L_MOVE_CATCH,
        WK_R_MOVE_CATCH,
        WK_LOW_CATCH,
        WK_L_WIDE,
        WK_R_WIDE,
        WK_R_DISLODGE,
        WK_L_DISLODGE,
        WK_STANDANDSTUMP,
        WK_NO_ANIM,
    }

    private static readonly Signal ballHitStumps = new();

    public static void RegisterBallHitSoundCallBack(Action callback) => ballHitStumps.Add(callback);

    public static void UnRegisterBallHitSoundCallBack(Action callback) => ballHitStumps.Remove(callback);

    /// <summary>The ball has hit the stumps: everybody who reacts to it hears.</summary>
    public void TellBallHitStumps() => ballHitStumps.Raise();
}
