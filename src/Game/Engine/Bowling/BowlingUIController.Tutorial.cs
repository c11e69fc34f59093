using System.Numerics;

namespace Game.Engine;

// In the first-time tutorial the deliveries are scripted; in the bowling lesson nothing can go wrong.
public sealed partial class BowlingUIController
{
    /// <summary>Which ball of the tutorial comes next, and whether it wants one certain shot.</summary>
    public int BallCount;
    public bool IsForcedShot;

    /// <summary>The place on the panel of the delivery that the lesson teaches: the in-swinger, or else one that has a dial.</summary>
    public int TaughtDelivery => currentAssignedCricketer!.bOWLING_DELIVERY_TYPEs is var deliveries
        && deliveries.IndexOf(Cricketer.BOWLING_DELIVERY_TYPE.IN_SWING) is >= 0 and var inSwinger
            ? inSwinger : Math.Max(0, deliveries.FindIndex(static delivery => DeliveryDial.Of(delivery).IsSet));

    /// <summary>The match is paused, or a lesson is talking.</summary>
    private bool IsHeld => Engine.isPaused || Hud.LessonHoldsControls;

    private FtueParams.Data? TutorialBall =>
        Path.Rules.IsTutorial ? StaticGameData.Instance._FTUEParam._List_FTUE_Delivery.ElementAtOrDefault(BallCount) : null;

    public void SetFtueBallData(int aBallCount, bool aIsForcedShot) => (BallCount, IsForcedShot) = (aBallCount, aIsForcedShot);

    /// <summary>The tutorial's bowler knows one delivery at a time.</summary>
    private Cricketer FindBowler()
    {
        var bowler = GetGamePlayBase()!.mBowlingLineup.GetAssignedCricketerForCurrBowler();
        if (TutorialBall is { } scripted)
        {
            bowler.bOWLING_DELIVERY_TYPEs = [.. scripted._DeliveryType];
            bowler._BowlerDeliveryDataLst = [scripted._BowlerDeliveryData];
        }
        return bowler;
    }

    private void TeachNextStep()
    {
        if (Path.IsBowlingFTUEActive())
            Hud.ShowFTUEForBowling();
    }

    private void TellLesson(FTUEType done)
    {
        if (Path.IsBowlingFTUEActive())
            Hud.OnClickFTUEOverlayButton(done);
    }

    /// <summary>Shows a beginner how the marker is dragged: across the pitch and back, then along it.</summary>
    public void UpdateForFTUEInX() => StartTask(WaveMarker(new Vector3(-2.4f, 0, 0)));

    public void UpdateForFTUEInY() => StartTask(WaveMarker(new Vector3(0, 0, -4.2f)));

    private IEnumerator<Wait> WaveMarker(Vector3 perSecond)
    {
        for (var seconds = 0f; seconds < 2; seconds += Clocks.Match.Delta)
        {
            Path.UpdateMarkerPosition(perSecond * (seconds < 1 ? Clocks.Match.Delta : -Clocks.Match.Delta));
            yield return Wait.NextTick;
        }
    }
}
