using System.Numerics;
using Framework;

namespace Game.Engine;

// While the ball is on its way, the player's swipe asks for a shot.
public sealed partial class BallPathController
{
    /// <summary>A shorter one is a tap. In points of a screen 1080 high.</summary>
    private const float ShortestSwipe = 40;

    private Vector2 touchPos;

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

    /// <summary>The replayed batsman plays his shot again, and a ball that he hit goes to his bat.</summary>
    private void ReplayShot()
    {
        mReadyToReplay = false;
        FinishBatsmanMove();
        Engine.mCoreBattingScript.PlayBatsmanShotAnim();
        mCurrentBattingStats = BattingStats.eInputTacken;
        if (mCurrentBallResult == BallResult.eHit)
            AdjustTargetPointForReplay();
    }
}
