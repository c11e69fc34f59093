using static Game.Engine.CoreEngineInterfaceScript;

namespace Game.Engine;

// Buttons beside the panel: the side of the wicket, the kind of bowler, the views of the ball's path.
public sealed partial class BowlingUIController
{
    internal bool MayHideLengths => !Path.Rules.AlwaysShowsLengths;

    public void OnClickOverTheWicketBtn() => ChangeSide(BowlingSideType.eSideOvertheWicket);

    public void OnClickRoundTheWicketBtn() => ChangeSide(BowlingSideType.eSideRoundtheWicket);

    public void OnClickFastBowler() => GetGamePlayBase()?.SetDemandBowlerType(Cricketer.BOWLING_TYPE.FAST);

    public void OnClickSpinBowler() => GetGamePlayBase()?.SetDemandBowlerType(
        RandomSource.Play.Range(0, 2) == 0 ? Cricketer.BOWLING_TYPE.LEG_SPIN : Cricketer.BOWLING_TYPE.OFF_SPIN);

    public void OnClickDRSBtn() => Path.CheckForDRSReview();

    public void OnBallLengthButtonClink() => Path.OnShowLenghtButton(!Path.BallLengthShowUI.IsActiveInScene);

    private void ChangeSide(BowlingSideType side)
    {
        Engine.SetBowlingSideType(side);
        if (mCurrentSelectedBallType != Cricketer.BOWLING_DELIVERY_TYPE.NONE)
            StartTask(OnSelectSideChange());
    }

    /// <summary>The path begins in the hand, which has moved to the other side by the end of the tick.</summary>
    private IEnumerator<Wait> OnSelectSideChange()
    {
        yield return Wait.EndOfTick;
        Path.OnClickTestButton();
    }
}
