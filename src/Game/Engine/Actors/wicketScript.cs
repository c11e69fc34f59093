using System.Numerics;
using Game.Fielding;

namespace Game.Engine;

/// <summary>The stumps at both ends.</summary>
public sealed class wicketScript : Component
{
    private Wicket batsmanEnd = null!;
    private Wicket bowlerEnd = null!;

    protected override void Created()
    {
        batsmanEnd = MakeWicket("batsman's wicket", -Pitch.StumpsZ);
        bowlerEnd = MakeWicket("bowler's wicket", Pitch.StumpsZ);
        bowlerEnd.Object.AddComponent<ChangeStump>();
    }

    public SceneObject _BatsmanEndWicket => batsmanEnd.Object;

    public SceneObject _BowlerEndWicket => bowlerEnd.Object;

    /// <summary>A delivery may break the stumps; a lesson in batting spares the player that.</summary>
    public bool CanBeHit { get; private set; } = true;

    public bool IsBatsmanEndBroken => batsmanEnd.IsBroken;

    /// <summary>How fast the striker's stumps fall: below 1 in slow motion.</summary>
    public float Pace
    {
        get => batsmanEnd.Pace;
        set => batsmanEnd.Pace = value;
    }

    public void EnacleWicketColliders() => CanBeHit = true;

    public void DisableWicketColliders() => CanBeHit = false;

    /// <summary>Stands both sets up again for the next ball.</summary>
    public void resetWickets()
    {
        batsmanEnd.Stand();
        bowlerEnd.Stand();
    }

    public void StumpIdel() => batsmanEnd.Stand();

    /// <summary>Only the bails come off, as from a ball far beside them: the stumps stay, to show where the tracked ball is.</summary>
    public void HitStumpInDRS() => batsmanEnd.Break(new Vector3(Pitch.Rope, 0, -Pitch.StumpsZ), new Vector3(0, 0, -6));

    /// <summary>A hand with the ball breaks the wicket that is nearest to it.</summary>
    /// <returns>False when they were down already.</returns>
    public bool Dislodge(Vector3 ball, Vector3 velocity) => (ball.Z < 0 ? batsmanEnd : bowlerEnd).Break(ball, velocity, byHand: true);

    /// <summary>The ball breaks the stumps that are nearest to it.</summary>
    /// <returns>False when they were down already.</returns>
    public bool Break(Vector3 ball, Vector3 velocity) => (ball.Z < 0 ? batsmanEnd : bowlerEnd).Break(ball, velocity);

    private Wicket MakeWicket(string name, float along)
    {
        var wicket = new SceneObject(name, Object);
        wicket.Transform.Position = new Vector3(0, 0, along);
        wicket.AddComponent<StumpShadow>();
        wicket.AddComponent<wicketCollider>();
        return wicket.AddComponent<Wicket>();
    }
}
