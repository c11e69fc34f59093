using Game.Match;
using Game.Presentation.Cameras;

namespace Game.Modes;

// What the player chose, and who is in the nets with him.
public sealed partial class GamePlayPracticeMode
{
    /// <summary>Nobody sees him, but the match has two batsmen. After an over the player's own figure takes the other place.</summary>
    private SceneObject partnersFigure = null!;

    /// <summary>Applies the player's choices; before every ball, for the match puts fielders back.</summary>
    public void ResetConfiguration()
    {
        var striker = mBattingLineup._BatsManOnStrike;
        striker.mAssignedCricketer._BattingHand = MatchData._SelectedBattingHand;
        var bowler = mBowlingLineup.GetAssignedCricketerForCurrBowler();
        bowler._BowlingType = MatchData._SelectedBowlingType;
        bowler._BowlingHand = Cricketer.HAND.RIGHT;

        Engine.coreFieldingScriptRef.IsEnabled = false;
        Engine.mWicketKeeperScript.IsEnabled = false;
        GamePlayData.Instance._GamePlayParams._OtherShotData.SetTutorialRegionOnly(MatchData._SelectedRegion);
        Engine.mCoreBattingScript._IsPractice = true;
        Engine.coreCameraScriptRef._ForceFullyStopFollowingCamAfterBallBatHit = true;
        mSetFieldFlag = false;
        mBowlingLineup.SetBowlerDeliveryDataForPractice();

        ShowOnlyBowler();
        ShowStriker(striker);
        Engine.setBatsmanModels(mCharacterLoader!.mList_BatsmanGO);
        Engine.mRunScript.ResetWaitForStartBowling();
    }

    /// <summary>Shows him at the crease, as he was chosen, behind the screens before and after an over.</summary>
    public void ShowBatsman()
    {
        ResetConfiguration();
        SetBowlingBattingParamForEachDelivery(setField: false);
        Engine.ResetBatting(assignDefaultPosToBatsman: true);
        GetComponent<NetsCamera>()!.ShowBatsman();
    }

    private void ShowOnlyBowler()
    {
        var loader = mCharacterLoader!;
        foreach (var fielder in loader.mList_FielderGO)
            fielder.IsActive = false;
        GetCurrBowlerGO().IsActive = true;
        loader.mLegUmpireGO?.IsActive = false;
        loader.mUmpireGO?.IsActive = false;
    }

    private void ShowStriker(BatsMan striker)
    {
        var loader = mCharacterLoader!;
        var (shown, hidden) = MatchData._SelectedBattingHand == Cricketer.HAND.RIGHT
            ? (loader._BatsManPracticeGO, loader._BatsManPracticeGO_Left)
            : (loader._BatsManPracticeGO_Left, loader._BatsManPracticeGO);
        hidden!.IsActive = partnersFigure.IsActive = false;
        shown!.IsActive = true;
        loader.mList_BatsmanGO[striker.modelIndex] = shown;
        loader.mList_BatsmanGO[mBattingLineup._BatsManNonStrike.modelIndex] = partnersFigure;
    }
}
