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

    public delegate void BallHitStumpsDegegate();

    private static BallHitStumpsDegegate? ballHitStumps;

    public static void RegisterBallHitSoundCallBack(BallHitStumpsDegegate callback) => ballHitStumps += callback;

    public static void UnRegisterBallHitSoundCallBack(BallHitStumpsDegegate callback) => ballHitStumps -= callback;

    /// <summary>The ball has hit the stumps: everybody who reacts to it hears.</summary>
    public void TellBallHitStumps() => ballHitStumps.Raise(this, static (listener, _) => listener());
}
