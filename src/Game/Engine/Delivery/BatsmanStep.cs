using Framework.Animation;

namespace Game.Engine;

/// <summary>The computer's batsman steps into the line of the ball as the bowler comes in; in a replay so does the player's.</summary>
internal sealed class BatsmanStep
{
    private const float Seconds = 0.4f;

    /// <summary>Less than this he only leans; from the other on it is a long step.</summary>
    private const float Least = 0.06f;
    private const float LongFrom = 0.4f;

    /// <summary>By hand, then side, then length of the step.</summary>
    private static readonly string[] Switches =
    [
        "MoveOffSide", "LongMoveOffSide", "MoveOnSide", "LongMoveOnSide",
        "MoveOffSideLefty", "LongMoveOffSideLefty", "MoveOnSideLefty", "LongMoveOnSideLefty",
    ];

    private SceneObject? batsman;
    private (float From, float To) way;

    /// <summary>Since he set off; below 0 he has yet to.</summary>
    private float elapsed;
    private string clip = Switches[0];

    private Animator? Figure => batsman?.GetComponent<Animator>();

    /// <param name="striker">Who steps.</param>
    /// <param name="across">Where to.</param>
    /// <param name="arriveIn">Seconds from now.</param>
    /// <param name="isLefty">His off side lies towards −x.</param>
    public void Plan(SceneObject striker, float across, float arriveIn, bool isLefty)
    {
        Cancel();
        (batsman, way, elapsed) = (striker, (striker.Transform.Position.X, across), Seconds - arriveIn);
        clip = Switches[(isLefty ? 4 : 0) + (way.To > way.From != isLefty ? 0 : 2) + (MathF.Abs(way.To - way.From) > LongFrom ? 1 : 0)];
    }

    public void Tick(float seconds)
    {
        if (batsman == null || (elapsed += seconds) < 0)
            return;
        // The clip has a stride of its own, which seldom is the one that he needs.
        Figure?.HasRootMotion = false;
        Figure?.SetBool(clip, elapsed < Seconds / 2 && MathF.Abs(way.To - way.From) > Least);
        PutAt(float.Lerp(way.From, way.To, MathF.Min(1, elapsed / Seconds)));
    }

    /// <summary>The shot is due: he is where the ball will come.</summary>
    public void Finish()
    {
        PutAt(way.To);
        Cancel();
    }

    public void Cancel()
    {
        Figure?.SetBool(clip, false);
        Figure?.HasRootMotion = true;
        batsman = null;
    }

    private void PutAt(float across) => batsman?.Transform.Position = batsman.Transform.Position with { X = across };
}
