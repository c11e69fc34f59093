using Framework;
using Game.Engine;

namespace Game.Fielding;

/// <summary>The running between the wickets.</summary>
public sealed partial class RunScript : Component
{
    /// <summary>The phase of the delivery as it stood when the tick began.</summary>
    public CoreEngineInterfaceScript.CEI_GAMESTATE currentGameState;

    /// <summary>Where the striker really is while he runs.</summary>
    public SceneObject? strikerRootBone;

    /// <summary>Runs of the current ball.</summary>
    public int totalRuns;
    public bool runStarted;

    /// <summary>The figure of the batsman who is run out; -1 while nobody is.</summary>
    public int runOutPlayerId = -1;
    public bool doOnceCheckBowled = true;

    /// <summary>A run, cancel or dive button is offered or withdrawn.</summary>
    public static readonly Signal<RunButtonType, bool> OnRunButtonEvent = new();

    /// <summary>True when the batsmen dive, false when that is forgotten for the next ball.</summary>
    public static readonly Signal<bool> OnDiveButtonEvent = new();

    public enum RunButtonType
    {
        RUN_BUTTON,
        CANCEL_RUN_BUTTON,
        DIVE_BUTTON,
    }

    public void RunBtnCallBack() => Unbuilt.Here();

    public void CancelRunCallBack() => Unbuilt.Here();

    public void diveButtonCallBack() => Unbuilt.Here();

    public void CheckAndSetThrowEnd() => Unbuilt.Here();

    public void setOutPlayerID() => Unbuilt.Here();

    /// <summary>The non-striker backs up while the bowler runs in.</summary>
    public void anticipateRunAnim() => Unbuilt.Here();

    /// <summary>Nobody has run yet on the next ball.</summary>
    public void ResetWaitForStartBowling()
    {
        doOnceCheckBowled = true;
        runStarted = false;
    }

    private static void OfferButton(RunButtonType type, bool shown) => OnRunButtonEvent.Raise(type, shown);
}
