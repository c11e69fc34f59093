using System.Numerics;
using Game.Match;

namespace Game.Engine;

// While the ball is on its way, the player's swipe or button asks for a shot.
public sealed partial class BallPathController
{
    /// <summary>A shorter one is a tap. In points of a screen 1080 high.</summary>
    private const float ShortestSwipe = 40;

    private readonly SwipeLesson lesson = new();
    private Vector2 touchPos;

    public UserInputControlType pUserControlType => (UserInputControlType)ProfileManager.Instance.GetInputType();

    /// <summary>The step that the tutorial is in.</summary>
    public FTUEType CurrFtueType => lesson.Step;

    private bool AwaitsInput => mCurrentBattingStats == BattingStats.eWaitingForInput && !mInputTackenSuccess && !Engine.isReplayOn && BallZ > Pitch.StrikerZ;

    public void RegisterOnValidSwipeSuccess(Action callback) => lesson.OnValidSwipeSuccess.Add(callback);

    public void UnRegisterOnValidSwipeSuccess(Action callback) => lesson.OnValidSwipeSuccess.Remove(callback);

    public void SetFtueType(FTUEType next) => lesson.Step = next;

    public void SetSwipeDataForFtue(int aReqdRegionToSwipe, int aReqdAngleToSwipeMin, int aReqdAngleToSwipeMax) =>
        lesson.Teach(aReqdRegionToSwipe, aReqdAngleToSwipeMin, aReqdAngleToSwipeMax);

    /// <summary>A swipe across the screen, y up. Counts once a ball, while the ball is still on its way.</summary>
    public bool TakeSwipe(Vector2 swipe)
    {
        if (!AwaitsInput || !IsSwipeAskedFor(swipe))
            return false;
        TakeShot(mLoftStatusForBatting ? ShotType.LOFT : mStrokeStatusForBatting ? ShotType.STROKE : ShotType.PUSH, ShotChoice.RegionOf(swipe, Engine.isBatsmanLefty));
        return true;
    }

    /// <summary>The defend button: a straight bat, whatever else is lit.</summary>
    public void TakeDefence()
    {
        if (!AwaitsInput)
            return;
        mChargeStatusForBatting = false;
        TakeShot(ShotType.PUSH, ShotChoice.Straight);
    }

    /// <summary>A stick scheme's button: the stick gives the direction. After the ball has passed it is a miss.</summary>
    public void OnJoystickActionButtonPressed(int actionId, int footType)
    {
        if (AwaitsInput)
        {
            var stick = Hud.StickDirection;
            TakeShot((ShotType)actionId, stick == default ? ShotChoice.Straight : ShotChoice.RegionOf(stick, Engine.isBatsmanLefty), (FootType)footType);
            StartShotWhenDue();
        }
        else if (mCurrentBattingStats == BattingStats.eWaitingForInput && !Engine.isReplayOn && BallZ <= Pitch.StrikerZ)
        {
            PlayNoShot();
        }
    }

    /// <summary>Many put the finger down before the ball is let go, so a touch counts from whenever it began, in a pause too.</summary>
    private void NoteTouch()
    {
        if (World.Current.Input.PointerWentDown)
            touchPos = World.Current.Input.Pointer;
    }

    private void WaitForShot()
    {
        if (BallZ <= Pitch.StrikerZ)
        {
            PlayNoShot();
            return;
        }
        if (!mInputTackenSuccess && pUserControlType is UserInputControlType.Swipe or UserInputControlType.Swipe2)
            LookForSwipe();
        if (mInputTackenSuccess)
            StartShotWhenDue();
    }

    private void LookForSwipe()
    {
        var input = World.Current.Input;
        if (input.PointerWentUp && Vector2.Distance(touchPos, input.Pointer) > ShortestSwipe)
            TakeSwipe(input.Pointer - touchPos);
    }

    /// <summary>While a tutorial waits for a certain shot, no other counts.</summary>
    private bool IsSwipeAskedFor(Vector2 swipe)
    {
        var fromUp = MathF.Atan2(-swipe.X, swipe.Y) * 180 / MathF.PI;
        var isInRegion = GamePlayData.Instance.GetShotData().DidSwipeInExpectedRegion(fromUp, Engine.isBatsmanLefty);
        return Rules.IsTutorial ? lesson.Accepts(swipe, mCurrentBattingAIDataHolder) : isInRegion || !Engine.mCoreBattingScript._IsFTUE;
    }
}
