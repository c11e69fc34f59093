using Game.Backend;
using Game.Services;

namespace Game.Data;

/// <summary>The record of the legendary timeline: with the account, and mirrored in the preferences.</summary>
public sealed partial class ProfileManager
{
    private const string LegendaryRecordKey = "KEY_LEGENDARY_DATA";
    private const int RunsOfScoreAchievement = 10_000;

    private UserProfile? legendaryLoadedFor;

    /// <summary>The record of this very player has been loaded in this run.</summary>
    public bool IsLegendaryDataLoaded => mUserProfile != null && legendaryLoadedFor == mUserProfile;

    /// <summary>Needs the sets and the legendary tables.</summary>
    public void InitLegendaryDataSpecific()
    {
        InitLegendaryProgressionData();
        AnalyticsEvent.GameInstallEvent();
        AnalyticsEvent.GameLaunchEvent();
        AnalyticsEvent.DeviceDetails();
        LegendAchieveMent(LastUnlockedMathID());
        ScoreAchivement();
        LevelUpAchieveMent(GetUserLevel());
    }

    public void InitLegendaryProgressionData()
    {
        if (SetCount == 0)
            return;
        legendaryLoadedFor = mUserProfile;

        // Without an account, or with a damaged record, the mirror is all that is known.
        var stored = mUserProfile?._UserData.GetData(LegendaryRecordKey);
        var record = (stored == null ? null : LegendaryProgressData.Read(stored)) ?? LegendaryProgressData.Of(mUserData);
        record.CopyTo(mUserData, StaticGameData.Instance);
        if (stored == "")
            SaveLegendaryProgressionData(false);
        CatchUpWithWins();
        SaveLinearProgression(NoSetPlayed, true);
    }

    /// <param name="forceUpdate">Sends it now; otherwise it travels with whatever is sent next.</param>
    public void SaveLegendaryProgressionData(bool forceUpdate)
    {
        if (mUserProfile?._UserData is not { } account)
            return;
        var record = LegendaryProgressData.Of(mUserData);

        // Home ends countdowns before the story is opened. Until then the mirror knows nothing of what he has won elsewhere.
        if (!IsLegendaryDataLoaded && LegendaryProgressData.Read(account.GetData(LegendaryRecordKey)) is { } known)
            record = known.JoinedWith(record);
        account.AddOrUpdateUserData(LegendaryRecordKey, JsonHelper.RecordToJson(record));
        if (forceUpdate)
            account.Save(SyncPoint.TAG_USER_INVENTORY);
        else
            account.CacheServerData();
    }

    /// <summary>The match in that row of the table has been won.</summary>
    public bool CheckReplayMatch(int aMatchId) => mUserData.pLegendaryModeProgressionDataWin.ElementAtOrDefault(aMatchId) == 1;

    public bool WasLegendaryMatchLost(int aMatchId) => mUserData.pLegendaryModeProgressionData.ElementAtOrDefault(aMatchId) == 1;

    /// <summary>Marks a match as lost.</summary>
    /// <returns>Whether it had been lost before.</returns>
    public bool UpdateLegendaryModeString(int aMatchId)
    {
        if (WasLegendaryMatchLost(aMatchId))
            return true;
        mUserData.pLegendaryModeProgressionData = With(mUserData.pLegendaryModeProgressionData, aMatchId, 1);
        SaveLegendaryProgressionData(false);
        return false;
    }

    /// <summary>Marks a match as won; the caller saves the record.</summary>
    /// <returns>Whether it had been won before.</returns>
    public bool UpdateLegendaryModeWinString(int aMatchId)
    {
        if (CheckReplayMatch(aMatchId))
            return true;
        mUserData.pLegendaryModeProgressionDataWin = With(mUserData.pLegendaryModeProgressionDataWin, aMatchId, 1);
        LegendAchieveMent(aMatchId + 1);
        return false;
    }

    public SetRewardState GetSetRewardState(int aSetId) => (SetRewardState)mUserData.pLegendaryModeSetReward.ElementAtOrDefault(aSetId);

    /// <summary>The countdown goes by the server's time, so it begins only with a connection.</summary>
    public bool UpdateTimerLegendaryModeSetReward(int aSetId) => InternetReachabilityVerifier.IsVerified && RaiseSetReward(aSetId, SetRewardState.CountingDown);

    public bool UpdateLegendaryModeSetReward(int aSetId) => RaiseSetReward(aSetId, SetRewardState.Ready);

    public void ClaimedLegendaryModeSetReward(int aSetId, bool aByAd, string aRewardType, string aRewardName, int aRewardValue)
    {
        if (!RaiseSetReward(aSetId, SetRewardState.Claimed))
            return;
        AnalyticsEvent.SetRewardEvent(aSetId, aRewardType, aRewardName, aRewardValue);
        AnalyticsEvent.FBEarnIngameCurrencyEvent(aRewardType, aRewardValue, "set_reward");
        if (aByAd)
            AnalyticsEvent.AdWatchedEvent("Set_reward_claim", 0, 0, 0);
    }

    public static void LegendAchieveMent(int aMatchId) => UnlockTiers(Achievement.Legend, aMatchId, [3, 15, 30]);

    public void ScoreAchivement()
    {
        if (mUserProfile?._ProfilData.GetScore("KEY_LEGEND_TOTAL_SCORE") > RunsOfScoreAchievement)
            GameSocialAdapter.Instance.UnlockAchievement(Achievement.LegendTotalScore);
    }

    // He went on at another machine while this game was left open, or before it could send what he had won. What he has won at either counts.
    private void JoinLegendaryRecord(GWUser owner, GWAppStateEntry elsewhere)
    {
        if (elsewhere.key != LegendaryRecordKey || mUserProfile is not { } player || player.pUser != owner || LegendaryProgressData.Read(elsewhere.value) is not { } record)
            return;
        owner.storage.Know(elsewhere);
        player._UserData.AddOrUpdateUserData(LegendaryRecordKey, JsonHelper.RecordToJson(record.JoinedWith(LegendaryProgressData.Of(mUserData))));
        if (IsLegendaryDataLoaded)
            InitLegendaryProgressionData();
        player._UserData.Save(SyncPoint.TAG_USER_INVENTORY);
    }

    private static byte[] With(byte[] marks, int index, byte mark)
    {
        var changed = new byte[Math.Max(marks.Length, index + 1)];
        marks.CopyTo(changed, 0);
        changed[index] = mark;
        return changed;
    }

    private bool RaiseSetReward(int set, SetRewardState next)
    {
        if (GetSetRewardState(set) != next - 1)
            return false;
        mUserData.pLegendaryModeSetReward = With(mUserData.pLegendaryModeSetReward, set, (byte)next);
        SaveLegendaryProgressionData(next == SetRewardState.Claimed);
        return true;
    }

    // The first match not yet won must be open. A set that he has not begun is still opened by XP alone.
    private void CatchUpWithWins()
    {
        var matches = LegendaryPlace.All.Where(static place => place.IsMatch).ToList();
        var next = matches.FindIndex(place => !CheckReplayMatch(place.Index));
        if (next <= 0)
            return;
        var due = matches[next].Set == matches[next - 1].Set ? matches[next] : matches[next - 1].EndOfSet;
        if (!due.IsAfter(LastUnlockedPlace))
            return;
        Log.Warning($"The legendary progress stood at {LastUnlockedPlace.Key}, behind its wins. update this profile");
        LastUnlockedPlace = due;
    }
}
