using System.Numerics;
using Game.Match;

namespace Game.Engine;

/// <summary>Finds swipes in what the pointer does, and knows which of them count.</summary>
internal sealed class SwipeReader(MatchSituation match)
{
    /// <summary>A shorter one is a tap. In points of a screen 1080 high.</summary>
    private const float ShortestSwipe = 40;

    /// <summary>Where the field was touched last; none when it was something on the screen.</summary>
    private Vector2? touchPos;

    public static BallPathController.UserInputControlType Scheme => (BallPathController.UserInputControlType)ProfileManager.Instance.GetInputType();

    public SwipeLesson Lesson { get; } = new();

    /// <summary>The swipe that ends in this tick, if the player bats by swiping.</summary>
    public Vector2? Ended =>
        Scheme is BallPathController.UserInputControlType.Swipe or BallPathController.UserInputControlType.Swipe2
        && touchPos is { } from && World.Current.Input is { PointerWentUp: true } input && Vector2.Distance(from, input.Pointer) > ShortestSwipe
            ? input.Pointer - from
            : null;

    /// <summary>Many put the finger down before the ball is let go, so a touch counts from whenever it began, in a pause too.</summary>
    public void NoteTouch()
    {
        if (World.Current.Input.PointerWentDown)
            touchPos = World.Current.Ui.HasPointer ? null : World.Current.Input.Pointer;
    }

    /// <summary>While a tutorial waits for a certain shot, no other counts.</summary>
    public bool IsAskedFor(Vector2 swipe, BattingAIDataHolder shots)
    {
        var fromUp = MathF.Atan2(-swipe.X, swipe.Y) * 180 / MathF.PI;
        var isInRegion = GamePlayData.Instance.GetShotData().DidSwipeInExpectedRegion(fromUp, match.Engine.isBatsmanLefty);
        return match.Rules.IsTutorial ? Lesson.Accepts(swipe, shots) : isInRegion || !match.Engine.mCoreBattingScript._IsFTUE;
    }
}
