using Game.Fielding;
using Game.Match;
using Game.Modes;
using static Game.Engine.CoreEngineInterfaceScript;

namespace Game.Hud;

/// <summary>Which of his own fields the player may use in this over, and the one that stands.</summary>
public sealed class ManualFields(GamePlayFullMatch match)
{
    /// <summary>Is told the name of a field that takes the place of another.</summary>
    public readonly Signal<string> NameChanged = new();

    private readonly List<int> FieldPresetIndexList = [];
    private int nextIndex;
    private string prevFieldName = "";

    private static ProfileManager Profile => ProfileManager.Instance;

    /// <summary>Holds the over in which the commentator last spoke of the field.</summary>
    private string CommentaryKey => field ??=
        $"KEY_FIELD_CHANGE_OVER{match.pGameMode}{(match.pGameMode is GameMode.SEASON or GameMode.TOURNAMENTS ? StaticGameData.Instance.CurrentSeriesId : "")}";

    /// <summary>
    /// Before each ball: the same field again, for whoever is on strike. When the power play begins or ends, the field at
    /// the same place among those for the new overs comes instead.
    /// </summary>
    public void Apply()
    {
        // What was said in the last innings is no reason to be silent in this one.
        if (match.mScoreCard.mSavedBallList.Count == 0)
            PlayerPrefsPlus.DeleteKey(CommentaryKey);
        var isPowerPlay = match.pGameManagerRef.mCoreEngineRef.powerPlayOn;
        var (last, wasPowerPlay) = match.Slot.Field ?? (Profile.GetCurrentManualFieldingIndex(), InPowerPlay: true);
        FetchFieldPresetData(wasPowerPlay);
        var place = FieldPresetIndexList.IndexOf(last);
        FetchFieldPresetData(isPowerPlay);
        var kept = isPowerPlay || !wasPowerPlay ? FieldPresetIndexList.IndexOf(last) : -1;
        Set(kept >= 0 ? kept : Math.Clamp(place, 0, Math.Max(0, FieldPresetIndexList.Count - 1)));
    }

    /// <summary>To the next or the previous one; after the last comes the first.</summary>
    public void OnClickNextBtn(int step) => Change((nextIndex + step + FieldPresetIndexList.Count) % Math.Max(1, FieldPresetIndexList.Count));

    /// <summary>The field with that number, if it can be chosen.</summary>
    public void Choose(int setting) => Change(FieldPresetIndexList.IndexOf(setting) is >= 0 and var index ? index : nextIndex);

    private void FetchFieldPresetData(bool isPowerPlay)
    {
        var tables = StaticGameData.Instance;
        var regular = tables._FieldPresetCount;
        FieldPresetIndexList.Clear();
        for (var setting = isPowerPlay ? regular : 0; setting < ManualFieldingDataHolder.Fields; setting++)
            if (setting == regular || tables.IsFieldPresetUnLock(setting < regular ? setting : setting - regular, powerPlay: setting >= regular))
                FieldPresetIndexList.Add(setting);
    }

    private void Change(int index)
    {
        var before = prevFieldName;
        Set(index);
        var over = match.mScoreCard.GetCurrentOverNo();
        if (prevFieldName == before || PlayerPrefsPlus.GetInt(CommentaryKey, -1) == over)
            return;
        PlayerPrefsPlus.SetInt(CommentaryKey, over);
        match.pGameManagerRef.mCoreEngineRef.AskForCommentary(TriggerCommentaryType.FIELD_CHANGE);
    }

    private void Set(int index)
    {
        if (FieldPresetIndexList.Count == 0)
            return;
        nextIndex = index;
        Profile.SetCurrentManualFieldingIndex(FieldPresetIndexList[index]);
        match.Slot.Field = (FieldPresetIndexList[index], match.pGameManagerRef.mCoreEngineRef.powerPlayOn);
        var isLefty = match.mBattingLineup._BatsManOnStrike.mAssignedCricketer._BattingHand == Cricketer.HAND.LEFT;
        GamePlayData.Instance._GamePlayParams._FieldPresets.LoadManualPosition(isLefty ? FieldPresetData.Hand.LEFT : FieldPresetData.Hand.RIGHT);
        match.pGameManagerRef.mCoreEngineRef.CEI_SetField();
        var name = Profile.GetManualFieldingData()._ManualFieldingDataForBtn[FieldPresetIndexList[index]].ShownName;
        if (name != prevFieldName)
            NameChanged.Raise(prevFieldName = name);
    }
}
