using Game.Fielding;
using Game.Match;
using Game.Presentation.Cameras;
using Game.Presentation.CutScenes;

namespace Game.Engine;

/// <summary>
/// The delivery engine's front: match flow, HUDs and players reach each other through it. It is passive.
/// It holds the phase and the facts of the current ball and never calls a mode back; who wants to know, looks.
/// What a match needs to have a ball bowled is open to a stand-in that makes up the outcome.
/// </summary>
public partial class CoreEngineInterfaceScript : Component
{
    public bool isPaused;

    /// <summary>The match is still loading, so the players stand idle.</summary>
    public bool initialWait = true;

    /// <summary>The match flow has the say: cut-scenes, screens and choices between deliveries.</summary>
    public bool userControlOn;
    public bool legendaryMode;

    /// <summary>A historical match is being started over.</summary>
    public bool IsGameRestartAgain;

    /// <summary>Slowing of a hit ball along the ground, in units per second squared.</summary>
    public float dampFactor = 4;

    public GameManager? _GameManagerRef;

    /// <summary>Shown as long as a replay runs; a HUD that has replays puts it here.</summary>
    public SceneObject? skipButton;

    private string prevDelivery = "";

    public CoreBattingScript mCoreBattingScript => field ??= Find<CoreBattingScript>();

    public CoreBowlingScript mCoreBowlingScript => field ??= Find<CoreBowlingScript>();

    public CoreBallModuleScript mCoreBallModule => field ??= Find<CoreBallModuleScript>();

    public CoreFieldingScript coreFieldingScriptRef => field ??= Find<CoreFieldingScript>();

    public WicketKeeperScript mWicketKeeperScript => field ??= Find<WicketKeeperScript>();

    public RunScript mRunScript => field ??= Find<RunScript>();

    public Umpire umpireScriptRef => field ??= Find<Umpire>();

    public CoreCameraScript coreCameraScriptRef => field ??= Find<CoreCameraScript>();

    public TimeLineManager _TimeLineManager => field ??= Find<TimeLineManager>();

    public wicketScript wicketsObj => field ??= Find<wicketScript>();

    public ballphysicsScript ballPhysicsScriptRef => field ??= Find<ballphysicsScript>();

    /// <summary>The match being played, none outside of one.</summary>
    public GamePlayBase? CEI_GetGamePlayBase() => (_GameManagerRef ??= World.Current.Scenes.FindFirst<GameManager>())?.mGamePlay;

    protected override void Tick()
    {
        if (skipButton is { IsAlive: true })
            skipButton.IsActive = isReplayOn;
    }

    public void setUserControlStatus(bool isOn)
    {
        userControlOn = isOn;
        if (isOn)
            currGameState = CEI_GAMESTATE.USER_CONTROL_ON;
    }

    /// <summary>Every mode calls this with false when its match has loaded: the match flow takes over.</summary>
    public void setMultiplayerMode(bool val)
    {
        if (!val)
            currGameState = CEI_GAMESTATE.USER_CONTROL_ON;
    }

    /// <summary>Names the delivery to bowl. A replay bowls the last one again.</summary>
    public virtual void CEI_throwBall(string ballType)
    {
        if (isReplayOn)
        {
            mCoreBallModule.setBallThrowType(prevDelivery);
            return;
        }
        mCoreBallModule.setBallThrowType(ballType);
        mWicketKeeperScript.currDelivery = ballType;
        prevDelivery = ballType;
    }

    /// <summary>True starts the run-up.</summary>
    public virtual void CEI_setStartBowlingStatus(bool status)
    {
        _BallHitTheBatFlag = false;
        mRunScript.runOutPlayerId = -1;
        mCoreBallModule.setStartBowlingStatus(status);
    }

    public virtual Transform GetBallPos() => ballPhysicsScriptRef.Transform;

    private static T Find<T>()
        where T : Component => World.Current.Scenes.Need<T>();
}
