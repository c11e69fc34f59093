using Framework;
using Game.Engine;
using Game.Hud;
using Game.Launch;
using Game.Match;
using Game.Modes;

namespace Desktop.Drawing;

/// <summary>
/// The model player bowls until the ball tracking has something to show: "over" the balls of his first over, "offer" the
/// first leg-before that he may challenge, "review" its review.
/// </summary>
internal static class TrackingExhibit
{
    private const int LongestWait = 4 * 3600 * World.TicksPerSecond;

    public static void Open(World world, string name)
    {
        GameScenes.Open(new Friendly { First = TossDecision.BOWL, Overs = 50 });
        var model = new ModelPlayer().TakeControls();
        Func<BallPathController, bool> isThere = name switch
        {
            "over" => static path => path.IsTracking,
            "offer" or "review" => _ => world.Scenes.FindFirst<UIDrsHud>()?._ChallengeDecisionPanel.IsActive == true,
            _ => throw new ArgumentException("there are over, offer and review"),
        };
        Until(world, isThere);
        model.Destroy();
        if (name != "review")
            return;
        world.Scenes.FindFirst<UIDrsHud>()!.ChallengeDecisionAgreed();
        Until(world, static path => path.IsTracking);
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
