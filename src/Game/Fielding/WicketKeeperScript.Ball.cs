using Framework;
using Game.Engine;

namespace Game.Fielding;

// What the ball asks of the keeper and of the stumps.
public sealed partial class WicketKeeperScript
{
    /// <summary>Nobody is at that end yet: a throw there goes straight at the stumps.</summary>
    public bool triggerDirectHitKeeperEnd;
    public bool triggerDirectHitBowlerEnd;

    private CoreEngineInterfaceScript Engine => field ??= World.Current.Scenes.FindFirst<CoreEngineInterfaceScript>(includeInactive: true)!;

    public bool isSpinBall => BallPathController.PaceOf(Engine.bowlerIdType) == BowlerPace.Spin;

    /// <summary>Puts the keeper where he stands for this bowler and this batsman.</summary>
    public void SetKeeperPosition() => Unbuilt.Here();

    public void SendBowlerTowordsStupms() => Unbuilt.Here();

    /// <summary>Who takes the throw.</summary>
    public SceneObject? getCurrentFielderObj() =>
        Engine.coreFieldingScriptRef.fielders.ElementAtOrDefault(atBowlerEnd ? Engine.bowlerId : Engine.wicketKeeperId);

    /// <summary>Breaks the stumps where the ball is, and everybody hears it.</summary>
    public void playWicketAnim(int kind)
    {
        var ball = Engine.ballPhysicsScriptRef;
        if (Engine.wicketsObj.Break(ball.Transform.Position, ball.ballRigidBody.Velocity))
            TellBallHitStumps();
    }

    /// <summary>Stands the striker's stumps up again.</summary>
    public void ResetWicketAtBatsmanEnd() => World.Current.Scenes.FindFirst<Engine.CoreEngineInterfaceScript>()!.wicketsObj.StumpIdel();

    /// <summary>Breaks the striker's stumps without a verdict.</summary>
    public void PlayBowledOutWicketAnimForceFully() => playWicketAnim(0);

    /// <summary>Stumps a batsman who has charged down the pitch.</summary>
    public void PlayStumpinAnimationNew() => Unbuilt.Here();
}
