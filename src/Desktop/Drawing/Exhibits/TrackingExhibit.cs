using Framework;
using Framework.Timelines;
using Game.Data;
using Game.Engine;
using Game.Fielding;
using Game.Hud;
using Game.Launch;
using Game.Match;
using Game.Modes;
using Game.Presentation.CutScenes;

namespace Desktop.Drawing;

/// <summary>
/// The model player bowls until the ball tracking has something to show: "over" the balls of his first over, "offer" his
/// first straight ball as a leg-before that is not given, "review" its review, "referral" the first run-out
/// that goes to the third umpire.
/// </summary>
internal static class TrackingExhibit
{
    private const int LongestWait = 3600 * World.TicksPerSecond;

    public static void Open(World world, string name)
    {
        GameScenes.Open(new Friendly { First = TossDecision.BOWL, Overs = 50 });
        var model = new ModelPlayer().TakeControls();
        if (name is not ("over" or "offer" or "review" or "referral"))
            throw new ArgumentException("there are over, offer, review and referral");
        if (name is "over" or "referral")
        {
            Until(world, path => name == "over" ? path.IsTracking : world.Scenes.FindFirst<ThirdUmpireDisplay>() != null);
            model.Destroy();
            return;
        }
        Until(world, static path => path is { mIsActualBallStart: true, mIsBowledOutPossible: true });
        model.Destroy();
        var ball = world.Scenes.FindFirst<ballphysicsScript>()!;
        (ball.mIsLbwOutForAI, ball.willhitStumps) = (true, false);
        Until(world, _ => world.Scenes.FindFirst<UIDrsHud>()!._ChallengeDecisionPanel.IsActive);
        if (name != "review")
            return;
        world.Scenes.FindFirst<UIDrsHud>()!.ChallengeDecisionAgreed();
        Until(world, static path => path.IsTracking);
    }

    /// <summary>A scene of the ball tracking is nothing without balls to track.</summary>
    /// <returns>Whether it is one.</returns>
    public static bool TryOpenScene(World world, Timeline scene)
    {
        StaticGameData.Instance.LoadTimelineDB();
        if (!IsOf(TimelineType.eDrs) && !IsOf(TimelineType.eHawkEyePart_1) && !IsOf(TimelineType.eHawkEyePart_2))
            return false;
        Open(world, IsOf(TimelineType.eDrs) ? "review" : "over");
        if (IsOf(TimelineType.eHawkEyePart_2))
            world.Tick((int)(world.Scenes.FindFirst<TimeLineManager>()!.SceneFor(TimelineType.eHawkEyePart_1).Seconds * World.TicksPerSecond));
        return true;

        bool IsOf(TimelineType type) => StaticGameData.Instance.mTimelineDBRef!.VariantsOf(type).Contains(scene.Name);
    }

    private static void Until(World world, Func<BallPathController, bool> isThere)
    {
        for (var tick = 0; world.Scenes.FindFirst<BallPathController>() is not { } path || !isThere(path); tick++)
        {
            if (tick > LongestWait)
                throw new ArgumentException("it doesn't come to that with this seed");
            world.Tick();
        }
    }
}
