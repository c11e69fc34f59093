using System.Numerics;
using Framework.Ui;
using static Game.Engine.CoreEngineInterfaceScript;

namespace Game.Presentation.Cameras;

/// <summary>The blinking banner that tells a replay and a free hit.</summary>
public sealed partial class CoreCameraScript
{
    private const float BannerShows = 1;
    private const float BannerHides = 0.5f;

    public Label? replayTxt;

    private float blinkTimer;

    /// <summary>The ball is awaited or in play: what is seen afterwards is no free hit any more.</summary>
    private bool IsFreeHit => Engine is { freeHitOn: true, currGameState: < CEI_GAMESTATE.UMPIRE_STATE };

    /// <summary>After a wicket or a boundary the flag is up for whatever is shown: the engine has nothing to do with it until the ball is bowled again.</summary>
    private bool IsReplay => Engine is { isReplayOn: true, currGameState: not CEI_GAMESTATE.USER_CONTROL_ON };

    private void ShowBanner()
    {
        if (replayTxt?.Transform.Parent is not { } plate)
            return;
        plate.Object.IsActive = IsReplay || IsFreeHit;
        if (!plate.Object.IsActive)
            return;
        replayTxt.Term = IsReplay ? "KEY_BANNER_REPLAY" : "KEY_BANNER_FREE_HIT";
        blinkTimer += Clocks.Screen.Delta;
        if (blinkTimer > BannerShows + BannerHides)
            blinkTimer = 0;
        plate.LocalScale = blinkTimer > BannerShows ? Vector3.Zero : Vector3.One;
    }
}
