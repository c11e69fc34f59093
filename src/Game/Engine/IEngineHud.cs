using System.Numerics;
using Framework.Input;

namespace Game.Engine;

/// <summary>
/// What the delivery engine asks of the match HUD. The engine decides and the HUD shows: a HUD without one of
/// these features leaves it out.
/// </summary>
public interface IEngineHud
{
    /// <summary>A HUD for matches that nobody watches.</summary>
    static readonly IEngineHud Nobody = new Unseen();

    /// <summary>Where the on-screen stick is pushed, y up; nothing while it rests.</summary>
    Vector2 StickDirection => default;

    /// <summary>The lesson in bowling is on.</summary>
    bool TeachesBowling => false;

    /// <summary>That lesson is being read or watched: the bowling controls wait.</summary>
    bool LessonHoldsControls => false;

    /// <summary>A click may still have been meant for a panel that has just gone.</summary>
    bool IgnoresClicks => false;

    /// <summary>The key may still be the answer to that panel, struck twice.</summary>
    bool Ignores(Key key) => false;

    /// <summary>The step that the lesson in bowling is in.</summary>
    FTUEType mCurrentBowlingFTUEType => FTUEType.eNone;

    /// <summary>The bands of the timing meter have changed: a new delivery, or the loft toggle.</summary>
    void ResetTimingMeter()
    {
    }

    /// <summary>The ball met the bat, or passed it: run the marker to the difference, then show the label.</summary>
    void UpdateBattingTimingMeter()
    {
    }

    /// <summary>The delivery is chosen and the bowler runs in: the bowling panel makes room.</summary>
    void BowlingStateSet()
    {
    }

    /// <summary>The bowling lesson has reached its next step on the panel.</summary>
    void ShowFTUEForBowling()
    {
    }

    /// <summary>The player has done on the panel what that step of the bowling lesson asks for.</summary>
    void OnClickFTUEOverlayButton(FTUEType done)
    {
    }

    /// <summary>The tutorial's next ball is worked out; the tutorial says when it is bowled.</summary>
    void OnStartAction(int aBallIndex, bool aIsForceShot, bool aIsOnlyAdjustNotThrow)
    {
    }

    /// <summary>The bowler has picked his delivery: from here on the ball is under way.</summary>
    void DeliveryIsChosen()
    {
    }

    void HideUI(bool hide)
    {
    }

    void LockFieldingChangeOptions(bool locked)
    {
    }

    /// <summary>The catch icon, at a place on the screen from 0 to 1: how long the ball has flown, and until when it is early.</summary>
    void SetCatchIconEarlyState(float x, float y, float flown, float until)
    {
    }

    void SetCatchIconPerfactState(float x, float y)
    {
    }

    void ResetManualCatchUi()
    {
    }

    private sealed class Unseen : IEngineHud;
}
