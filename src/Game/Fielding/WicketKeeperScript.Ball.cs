using Framework;

namespace Game.Fielding;

// What the ball asks of the keeper and of the stumps.
public sealed partial class WicketKeeperScript
{
    /// <summary>Nobody is at that end yet: a throw there goes straight at the stumps.</summary>
    public bool triggerDirectHitKeeperEnd;
    public bool triggerDirectHitBowlerEnd;

    /// <summary>Who takes the throw.</summary>
    public SceneObject? getCurrentFielderObj()
    {
        var engine = World.Current.Scenes.FindFirst<Engine.CoreEngineInterfaceScript>()!;
        return engine.coreFieldingScriptRef.fielders.ElementAtOrDefault(atBowlerEnd ? engine.bowlerId : engine.wicketKeeperId);
    }

    /// <summary>Breaks the stumps at the end of the throw.</summary>
    public void playWicketAnim(int kind)
    {
    }

    /// <summary>Breaks the striker's stumps without a verdict.</summary>
    public void PlayBowledOutWicketAnimForceFully()
    {
    }

    /// <summary>Stumps a batsman who has charged down the pitch.</summary>
    public void PlayStumpinAnimationNew()
    {
    }
}
