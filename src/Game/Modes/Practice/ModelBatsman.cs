using System.Numerics;
using Framework;
using Game.Engine;
using Game.Hud;
using Game.MatchScreens;

namespace Game.Modes;

/// <summary>
/// Bats in the nets while nobody is at the controls, and times every ball: so a picture of the nets shows what
/// they are for.
/// </summary>
public sealed class ModelBatsman : Component
{
    /// <summary>Where he sends the balls, one after the other: as swipes on the screen, and which kind of shot.</summary>
    private static readonly (Vector2 Swipe, ShotType Shot)[] Strokes =
    [
        (new Vector2(-1, -0.6f), ShotType.STROKE),
        (new Vector2(0.1f, -1), ShotType.LOFT),
        (new Vector2(1, -0.2f), ShotType.STROKE),
        (new Vector2(0.8f, -0.8f), ShotType.LOFT),
        (new Vector2(-1, 0), ShotType.STROKE),
        (new Vector2(0, -1), ShotType.STROKE),
    ];

    private int balls;

    protected override void Tick()
    {
        World.Current.Scenes.FindFirst<UIPracticeModeConfiguration>()?.OnContinue();
        if (World.Current.Scenes.FindFirst<MatchHud>() is not { } hud)
            return;
        hud.OnContinue();
        var path = hud._RefBallPathController!;
        if (path.mCurrentBattingStats != BattingStats.eWaitingForInput || path.mInputTackenSuccess)
            return;
        var (swipe, shot) = Strokes[balls % Strokes.Length];
        if (SecondsTooEarly(path) > 0)
            return;
        hud.OnChooseShot((int)shot);
        if (path.TakeSwipe(swipe * 200))
            balls++;
    }

    /// <summary>Until a drive would meet the ball in front of the pad.</summary>
    private static float SecondsTooEarly(BallPathController path)
    {
        const float driveMeetsAt = -10.8f;
        const float driveTakes = 0.38f;
        var tick = path.BallPosHolder.FindIndex(static z => z < driveMeetsAt);
        return tick < 0 ? 1 : path.BallTimeHolder[tick] - path.mActualBallTravelTime - driveTakes;
    }
}
