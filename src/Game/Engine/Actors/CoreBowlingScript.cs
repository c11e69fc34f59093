using System.Numerics;
using Framework;
using Framework.Tasks;

namespace Game.Engine;

/// <summary>Plays the bowler: his mark, run-up and the moment in which the ball leaves his hand.</summary>
public sealed class CoreBowlingScript : Component
{
    public SceneObject? bowlerObj;
    public string currBallType = "";

    /// <summary>The ball has left the hand in this delivery; the ball itself acts on it.</summary>
    public bool throwActionStatus;

    /// <summary>Where the ball is let go, by the bowler's action and side.</summary>
    public Vector3 handPos;

    /// <summary>How far the batting swipe went: 0 short, 1 long, −1 none yet.</summary>
    public int swipeDis = -1;

    public void SetBowler(int id)
    {
    }

    public SceneObject? GetBowlerObj() => bowlerObj;

    public IEnumerator<Wait> triggerStartBowling()
    {
        yield break;
    }

    public void setBowlingSideInTrigger()
    {
    }

    /// <summary>The bowling hand as it moves; the ball sits there during the run-up.</summary>
    public Vector3 getHandPos() => handPos;

    public void setRegretBool()
    {
    }

    public void setLeaveBowlingBool()
    {
    }
}
