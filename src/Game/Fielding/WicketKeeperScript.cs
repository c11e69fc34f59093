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
}
