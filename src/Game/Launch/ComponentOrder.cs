using Game.Engine;
using Game.Fielding;
using Game.Match;
using Game.Presentation.Cameras;
using Game.Presentation.CutScenes;

namespace Game.Launch;

/// <summary>Who runs before whom within a tick. Flags that one sets are read by the next, so this list is the law.</summary>
public static class ComponentOrder
{
    /// <summary>
    /// A cut-scene takes the key that skips it before anybody else sees it.
    /// The match decides first, on what the last tick left; then the players act; then the ball goes its way. HUDs,
    /// cameras and whatever else only watches come last.
    /// </summary>
    public static readonly TickOrder InMatch = new(
        typeof(TimeLineManager),
        typeof(GameManager),
        typeof(GamePlayBase),
        typeof(CoreEngineInterfaceScript),
        typeof(CoreBattingScript),
        typeof(CoreBowlingScript),
        typeof(CoreBallModuleScript),
        typeof(CoreFieldingScript),
        typeof(RunScript),
        typeof(WicketKeeperScript),
        typeof(Umpire),
        typeof(BallPathController),
        typeof(ballphysicsScript),
        typeof(BroadcastCamera),
        typeof(CoreCameraScript));
}
