using System.Numerics;
using Framework;
using Framework.Animation;

namespace Game.Engine;

/// <summary>The computer's batsman steps into the line of the ball as the bowler comes in; in a replay so does the player's.</summary>
internal sealed class BatsmanStep
{
    private const float longStepSize = 0.6f;
    private const float UnitsPerSecond = 1.5f;

    /// <summary>By hand, then side, then length of the step.</summary>
    private static readonly string[] Switches =
    [
        "MoveOffSide", "LongMoveOffSide", "MoveOnSide", "LongMoveOnSide",
        "MoveOffSideLefty", "LongMoveOffSideLefty", "MoveOnSideLefty", "LongMoveOnSideLefty",
    ];

    private SceneObject? batsman;
    private float goal;
    private float wait;
    private string clip = Switches[0];

    /// <param name="striker">Who steps.</param>
    /// <param name="across">Where to.</param>
    /// <param name="arriveIn">Seconds from now.</param>
    /// <param name="isLefty">His off side lies towards −x.</param>
    public void Plan(SceneObject striker, float across, float arriveIn, bool isLefty)
    {
        Cancel();
        var way = across - striker.Transform.Position.X;
        if (way == 0)
            return;
        (batsman, goal, wait) = (striker, across, arriveIn - MathF.Abs(way) / UnitsPerSecond);
        clip = Switches[(isLefty ? 4 : 0) + (way > 0 != isLefty ? 0 : 2) + (MathF.Abs(way) > longStepSize ? 1 : 0)];
    }

    public void Tick(float seconds)
    {
        if (batsman == null || (wait -= seconds) > 0)
            return;
        var left = goal - batsman.Transform.Position.X;
        if (MathF.Abs(left) <= UnitsPerSecond * seconds)
        {
            Finish();
            return;
        }
        batsman.GetComponent<Animator>()?.SetBool(clip, true);
        batsman.Transform.Position += new Vector3(MathF.CopySign(UnitsPerSecond * seconds, left), 0, 0);
    }

    /// <summary>The shot is due: he is where the ball will come.</summary>
    public void Finish()
    {
        batsman?.Transform.Position = batsman.Transform.Position with { X = goal };
        Cancel();
    }

    public void Cancel()
    {
        batsman?.GetComponent<Animator>()?.SetBool(clip, false);
        batsman = null;
    }
}
