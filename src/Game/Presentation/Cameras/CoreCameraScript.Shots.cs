/*
 * Gives the game states that have a picture of their own a fixed pose or, for the third umpire,
 * one that slowly closes in. AfterTick asks ShowFixedShot before it considers a replay or the
 * moving ball, and a true answer ends its work for the tick, so these shots win over both. The
 * texture is made in Created; setThirdUmpireReplay and resetThirdUmpireReplay only point the main
 * camera at it and away again.
 */
using System.Numerics;
using Framework.Graphics;
using static Game.Engine.CoreEngineInterfaceScript;

namespace Game.Presentation.Cameras;

/// <summary>The standing shots: the umpire, the players' reactions, the third umpire's picture.</summary>
public sealed partial class CoreCameraScript
{
    private const float ThirdUmpireWide = 60;
    private const float ThirdUmpireClose = 22;
    private const float StageRadius = 7;

    private static readonly CameraPose Reaction = new(new(-20.07f, 3.93f, 5), new(9, 90, 0), 15);
    private static readonly CameraPose BowlersMark = new(new(35.07f, 7.93f, 31), new(9, 270, 0), 25);

    /// <summary>
    /// THIRD_UMPIRE_STATE has no entry because its pose depends on the end and on the zoom so far;
    /// ShowFixedShot answers it before this lookup.
    /// </summary>
    private static readonly Dictionary<CEI_GAMESTATE, CameraPose> FixedShots = new()
    {
        [CEI_GAMESTATE.UMPIRE_STATE] = new(new(3.11f, 2, 9.79f), new(2, 335, 0), 25),
        [CEI_GAMESTATE.BOWLER_REGRET] = new(new(20.07f, 3.93f, 5), new(9, 270, 0), 15),
        [CEI_GAMESTATE.BOWLER_MARKUP] = BowlersMark,
        [CEI_GAMESTATE.BOWLER_FIELD_ADJUST] = BowlersMark,
        [CEI_GAMESTATE.BATSMAN_CELEBRATION] = Reaction,
        [CEI_GAMESTATE.BATSMAN_SLEDGING] = Reaction,
        [CEI_GAMESTATE.BATSMAN_STRIKER_NONSTRIKER] = Reaction,
    };

    private static readonly Vector3 BeforeUmpire = new(1.5f, 0, 13.5f);
    private static readonly Vector3 OutOfSight = new(0, 1000, 0);

    private RenderTexture? mThirdUmpireReplayRT;

    /// <summary>What the third umpire looks at.</summary>
    public RenderTexture? pReplayTexture => mThirdUmpireReplayRT;

    /// <summary>Sends the picture to the big screen for the third umpire.</summary>
    public void setThirdUmpireReplay()
    {
        if (mainCamera != null)
            mainCamera.Target = mThirdUmpireReplayRT;
    }

    /// <summary>
    /// Disabled calls this too: the main camera outlives the match and would otherwise keep this
    /// match's texture as its target.
    /// </summary>
    public void resetThirdUmpireReplay()
    {
        if (mainCamera == null)
            return;
        mainCamera.Target = null;
        mainCamera.Background = Rgba.Black;
    }

    private void MakeThirdUmpireTexture()
    {
        // 256, 512 or 1024 pixels, by graphics memory: 1500 MB is level 2 and gives 512.
        var side = QualitySettingHandler.RTLevel();
        mThirdUmpireReplayRT = new RenderTexture(side, side);
    }

    private bool ShowFixedShot()
    {
        if (Engine.currGameState == CEI_GAMESTATE.THIRD_UMPIRE_STATE)
        {
            ShowThirdUmpire();
            return true;
        }
        if (!FixedShots.TryGetValue(Engine.currGameState, out var pose))
            return false;
        // The running camera has the higher Order, so left on it would lie over this shot.
        SwitchOff(runCam);
        if (Engine.currGameState == CEI_GAMESTATE.UMPIRE_STATE)
        {
            ShowMainCamera();
            ClearTheStage();
        }
        Place(pose);
        return true;
    }

    /// <summary>Bowler, batsmen and whoever has run up would stand in front of the umpire.</summary>
    private void ClearTheStage()
    {
        var fielders = Engine.coreFieldingScriptRef.fielders;
        // This runs in each tick of the umpire's shot, so a fielder who comes within the radius
        // later is taken away as well. The bowler goes wherever he stands.
        for (var id = 0; id < fielders.Length; id++)
            if (id == Engine.bowlerId || Vector3.Distance(fielders[id].Transform.Position, BeforeUmpire) < StageRadius)
                fielders[id].Transform.Place(OutOfSight, Quaternion.Identity);
        Engine.mCoreBattingScript.GetStrikerBatsman()?.Transform.Place(OutOfSight, Quaternion.Identity);
        Engine.mCoreBattingScript.GetNonStrikerBatsman()?.Transform.Place(OutOfSight, Quaternion.Identity);
    }

    /// <summary>Square of the crease that the throw went to, wide at first, then closer and closer.</summary>
    private void ShowThirdUmpire()
    {
        if (mainCamera == null)
            return;
        var side = Engine.mWicketKeeperScript.atKeepersEnd ? 1 : -1;
        // The camera's own field of view carries the zoom from tick to tick. The flag, set while
        // the next ball is awaited, makes the first tick start at 60; with a tick of 0.02 s the
        // second shows 60 - 0.02 * 38 * 0.99 * 3.5, about 57.4.
        var closer = doOnceThirdUmpire
            ? ThirdUmpireWide
            : Approach(mainCamera.FieldOfView, ThirdUmpireClose, 3.5f);
        doOnceThirdUmpire = false;
        Place(new CameraPose(new(20.07f * side, 3.93f, -12), new(9, side > 0 ? 270 : 90, 0), closer));
    }

    /// <summary>One tick's step towards a value; the rate is per second.</summary>
    private static float Approach(float value, float target, float rate) =>
        value + Clocks.Match.Delta * (target - value) * 0.99f * rate;
}
