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
    private int balls;

    /// <summary>What he plays, one after the other: the kind of shot and the region of the field.</summary>
    public (ShotType Shot, int Region)[] Strokes { get; init; } =
    [
        (ShotType.STROKE, 8),
        (ShotType.LOFT, 6),
        (ShotType.STROKE, 3),
        (ShotType.LOFT, 4),
        (ShotType.STROKE, 9),
        (ShotType.STROKE, 6),
    ];

    /// <summary>Seconds by which he is too early; below 0 he is late.</summary>
    public float Early { get; init; }

    protected override void Tick()
    {
        World.Current.Scenes.FindFirst<UIPracticeModeConfiguration>()?.OnContinue();
        if (World.Current.Scenes.FindFirst<MatchHud>() is not { } hud)
            return;
        hud.OnContinue();
        var path = hud._RefBallPathController!;
        var (shot, region) = Strokes[balls % Strokes.Length];
        if (path.mCurrentBattingStats != BattingStats.eWaitingForInput || path.mInputTackenSuccess || path.SecondsToBestMoment(shot, region) > Early)
            return;
        hud.OnChooseShot((int)shot);
        path.TakeShot(shot, region);
        balls++;
    }
}
