using System.Numerics;

namespace Game.Engine;

// What the batting controls, the bat and the fielders ask and tell about the shot.
public sealed partial class BallPathController
{
    /// <summary>The defend button is lit.</summary>
    public bool mDefendStatusForBatting;

    public enum UserInputControlType
    {
        Swipe = -1,
        Joystick = 0,
        Swipe2 = 1,
        JoystickPro = 2,
    }

    public UserInputControlType pUserControlType => SwipeReader.Scheme;

    /// <summary>What the player has set the next shot to.</summary>
    public bool mLoftStatusForBatting { get => player.Lofts; set => player.Lofts = value; }

    public bool mStrokeStatusForBatting { get => player.Strokes; set => player.Strokes = value; }

    public bool mChargeStatusForBatting { get => player.Charges; set => player.Charges = value; }

    /// <summary>The player's shot for this ball is chosen.</summary>
    public bool mInputTackenSuccess => player.HasChosen;

    /// <summary>The region of the field that the player's shot is meant for.</summary>
    public int pShotSelectedRegionID => player.Region;

    /// <summary>The shots of the batsman on strike.</summary>
    public BattingAIDataHolder mCurrentBattingAIDataHolder => shot.Table;

    /// <summary>Seconds until the ball is where the shot meets it.</summary>
    public float SecondsToContact => shot.SecondsToContact;

    public ShotType ShotKind => shot.Kind;

    /// <summary>The velocity with which the ball leaves the bat.</summary>
    public Vector3 mFinalForceValue => shot.Velocity;

    /// <summary>The way the ball went, in degrees on the ground.</summary>
    public float HitProjectionAngle => MathF.Atan2(shot.Velocity.Z, shot.Velocity.X) * 180 / MathF.PI;

    public Edge IsEdge { get => shot.Edge; set => shot.Edge = value; }

    /// <summary>What the HUD shows of the timing. The engine judges, the HUD only draws.</summary>
    public BattingTimingMeter TimingMeter => timing.Meter;

    public TimingStatus mCurrentTimingStatus => timing.Status;

    public BattingStats mCurrentBattingStats => fate.Stage;

    public BallResult mCurrentBallResult => fate.Result;

    /// <summary>The fielders may call a catch off, or make one.</summary>
    public OutThroughResult mCurrentOutThroughResult { get => fate.Out; set => fate.Out = value; }

    /// <summary>The catch that this ball offers is dropped.</summary>
    public bool mIsCatchDrop { get => fate.IsCatchDropped; set => fate.IsCatchDropped = value; }

    /// <summary>The step that the tutorial is in.</summary>
    public FTUEType CurrFtueType => player.Swipes.Lesson.Step;

    /// <summary>The runs that the computer goes for; below 0 it doesn't hit the ball.</summary>
    public int pFinalRunOutput => UserBats ? 0 : computer.Running.Runs;

    /// <summary>Its batsmen have seen where the ball went, and said no.</summary>
    public bool ComputerStaysHome => !UserBats && computer.Running.StaysHome;

    public SceneObject GetCurrentBatsmanObj() => match.Striker;

    /// <summary>Where a batsman takes guard.</summary>
    public float GetBatsmanFixedPosX() => match.GuardX;

    /// <summary>A swipe across the screen, y up. Counts once a ball, while the ball is still on its way.</summary>
    public bool TakeSwipe(Vector2 swipe) => player.TakeSwipe(swipe);

    /// <summary>The defend button: a straight bat, whatever else is lit.</summary>
    public void TakeDefence() => player.TakeDefence();

    /// <summary>A stick scheme's button: the stick gives the direction. After the ball has passed it is a miss.</summary>
    public void OnJoystickActionButtonPressed(int actionId, int footType) => player.TakeButton((ShotType)actionId, (FootType)footType);

    /// <summary>Plays a shot into a region of the field; what every accepted input comes to.</summary>
    public void TakeShot(ShotType action, int region) => player.TakeShot(action, region);

    /// <summary>Seconds until a shot would be timed best; below 0 it is late by as much.</summary>
    public float SecondsToBestMoment(ShotType action, int region) => picker.SecondsToBestMoment(new ShotWish(action, region), carrier.Seconds);

    /// <summary>Where that shot goes when it is timed well, in degrees: 0 back past the bowler, 90 square on the off side.</summary>
    public float DirectionOf(ShotType action, int region) => picker.DirectionOf(new ShotWish(action, region));

    /// <summary>Lays out the timing meter for the next delivery. Only the classic buttons tell when a loft is taken back, so only theirs is asked to be timed better.</summary>
    public void ResetTimingMeter()
    {
        timing.LayOutMeter();
        timing.SetLoft(player.Lofts && pUserControlType == UserInputControlType.Swipe);
    }

    public void UpdateTimingMeterInCaseOfLoft(bool aLoftStatus) => timing.SetLoft(aLoftStatus);

    /// <summary>The ball touched the player's bat.</summary>
    /// <param name="aBallInvercePosY">Across the bat, from −0.5 to 0.5.</param>
    /// <param name="aIsForReplay">The contact is shown again: nothing is decided anew.</param>
    public void CollideWithBat(float aBallInvercePosY, bool aIsForReplay) => player.Touch(aBallInvercePosY, aIsForReplay);

    public void SetAfterHitBallForce(float x, float y, float z) => shot.Velocity = new Vector3(x, y, z);

    /// <summary>Weakens a hit so that a fielder can reach it.</summary>
    public void ReduceAfterHitForce(float percentage) => shot.Weaken(percentage, player.Lofts);

    public void SetShotName_Replay() => shot.KeepName();

    public string GetShotName_Replay() => shot._ShotName;

    /// <summary>The batsman has left his crease for the shot.</summary>
    public bool GetChargeStatusForBatting() => shot.IsCharge;

    /// <summary>So far beside the player's batsman that only a lucky choice of shot gets to it.</summary>
    internal bool IsOutOfReach => fate.IsOutOfReach;

    /// <summary>This ball is a wide.</summary>
    public bool GetLastBallWideStatus() => fate.Result == BallResult.eWide;

    public int GetCurrentPresetIndex() => picker.Presets.Place(picker.UsesStarsPresets);

    public int GetCurrentPreset() => picker.Presets.Current(picker.UsesStarsPresets);

    public int GetPresetsCount() => picker.Presets.Count(picker.UsesStarsPresets);

    /// <summary>Steps through the list and tells the new place in it; past either end nothing changes.</summary>
    public void SetPreset(int value, Action<int> callback)
    {
        if (picker.Presets.Step(value, picker.UsesStarsPresets))
            callback(GetCurrentPresetIndex());
    }

    public void SetShotData() => picker.Presets.ReadAgain();

    /// <summary>The preset's shots; none where a match has no presets.</summary>
    public BattingPresets.ShotsData? GetShotData() => picker.Preset;

    public void RegisterOnValidSwipeSuccess(Action callback) => player.Swipes.Lesson.OnValidSwipeSuccess.Add(callback);

    public void UnRegisterOnValidSwipeSuccess(Action callback) => player.Swipes.Lesson.OnValidSwipeSuccess.Remove(callback);

    public void SetFtueType(FTUEType next) => player.Swipes.Lesson.Step = next;

    public void SetSwipeDataForFtue(int aReqdRegionToSwipe, int aReqdAngleToSwipeMin, int aReqdAngleToSwipeMax) =>
        player.Swipes.Lesson.Teach(aReqdRegionToSwipe, aReqdAngleToSwipeMin, aReqdAngleToSwipeMax);

    public float GetRequireRunRateForAI() => computer.DrawRateNeeded();

    /// <summary>The runs that the computer wants of a ball; −1 when it has no plan.</summary>
    public int GetFinalRun(float reqRunRate, bool isSimulating) => computer.DrawRunsWanted(reqRunRate, isSimulating);

    /// <summary>Where the live ball met the player's bat, for the replay.</summary>
    internal void NoteContact(Vector3 place) => player.NoteContact(place);
}
