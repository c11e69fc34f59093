using Game.Services;

namespace Game.Data;

/// <summary>What a legendary match is worth, won or lost. The amounts wait in <see cref="mUserData"/> to be credited and shown.</summary>
public sealed partial class ProfileManager
{
    private const int Percent = 100;
    private const int Fifty = 50;
    private const int Hundred = 100;

    /// <summary>The match of the last result had been won before, or lost before.</summary>
    public bool mIsReplay;

    /// <summary>Records a finished attempt; one that is restarted or forfeited counts as lost.</summary>
    public void UpdateLegendaryModeProgression(
        int aSet, int aSetItem, bool aIsWon, int aStar, int aTotal4s, int aTotal6s, int aTotalScore, int aRemainingRun, int aRemainingBall)
    {
        var data = StaticGameData.Instance;
        var index = new LegendaryPlace(aSet, aSetItem).Index;
        var (match, settings) = (data.GetLegendaryMatchInfo(index), data.pGlobalDataInstance);
        var (before, after) = (match._RavloStartScore, match._RavloStartScore + aTotalScore);
        var (fifties, hundreds) = (before < Fifty && after is >= Fifty and < Hundred ? 1 : 0, before < Hundred && after >= Hundred ? 1 : 0);
        CallCenturyAnalytics(index, hundreds, fifties, match._BallsToPlay - aRemainingBall, aTotal4s, aTotal6s);
        data.OfPlayer.mLastLegendryModeReviveCount = mUserData.pReviveCount;
        resetReviveCount();
        AddToTotal("KEY_LEGEND_TOTAL_4S", aTotal4s);
        AddToTotal("KEY_LEGEND_TOTAL_6S", aTotal6s);
        AddToTotal("KEY_TOTAL_50S", fifties);
        AddToTotal("KEY_TOTAL_100S", hundreds);
        AddToTotal("KEY_LEGEND_TOTAL_SCORE", aTotalScore);
        ScoreAchivement();
        if (!aIsWon)
        {
            mUserData.pTotalLoseCount++;
            (mUserData.mCurrentReultRP, mUserData.mCurrentReultXP, mUserData.mCurrentReultGrindCurrency) = (-Math.Min(GetCurrUserRP(), GetLoseRewardRP(index, aRemainingRun)), 0, 0);
            SaveLegendaryProgressionData(true);
            return;
        }
        AddToTotal("KEY_LEGEND_TOTAL_MATCH_WON", 1);
        mUserData.mCurrentReultRP = (aTotal4s * settings._RP_4s) + (aTotal6s * settings._RP_6s) + GetWinRewardRP(index, aRemainingBall);
        mUserData.mCurrentReultXP = match._XP * (mIsReplay ? settings._PRofXP_Replay : Percent) / Percent;
        mUserData.mCurrentReultGrindCurrency = match._RewardGrindCurrency * (mIsReplay ? settings._PRofGrindCurrency_Replay : Percent) / Percent;
        SaveLinearProgression(aSet, false);
        SaveLegendaryProgressionData(true);

        void AddToTotal(string total, int more) => ChangeScore(total, more, null, send: false, null);
    }

    /// <summary>The more balls are left, the more it is. Marks the match as won.</summary>
    public int GetWinRewardRP(int aLegendaryMatchId, int aRemainingBalls)
    {
        mIsReplay = UpdateLegendaryModeWinString(aLegendaryMatchId);
        var (match, rows) = (StaticGameData.Instance.GetLegendaryMatchInfo(aLegendaryMatchId), StaticGameData.Instance.mList_LegendaryModeWinReputationData);
        var row = aRemainingBalls == 0 ? rows.LastOrDefault() : rows.Find(row => PercentOf(aRemainingBalls, match._BallsToPlay) >= row.mBallsRemaining);
        return row == null ? 0 : match._ReputationPoint * (mIsReplay ? row.mRP_WinReplay : row.mRP_WinFT) / Percent;
    }

    /// <summary>Marks the match as lost.</summary>
    public int GetLoseRewardRP(int aLegendaryMatchId, int aRemainingRuns)
    {
        mIsReplay = UpdateLegendaryModeString(aLegendaryMatchId);
        return LoseRp(aLegendaryMatchId, aRemainingRuns, mIsReplay);
    }

    /// <summary>What a defeat would cost now. Changes nothing.</summary>
    public int CountLoseRp(int aLegendaryMatchId, int aRemainingRuns) => LoseRp(aLegendaryMatchId, aRemainingRuns, WasLegendaryMatchLost(aLegendaryMatchId));

    /// <summary>The more runs are missing, the more it is; below every row of the table, one percent.</summary>
    public static int LoseRp(int aLegendaryMatchId, int aRemainingRuns, bool aReplay)
    {
        var match = StaticGameData.Instance.GetLegendaryMatchInfo(aLegendaryMatchId);
        var row = StaticGameData.Instance.mList_LegendaryModeLoseReputationData.Find(row => PercentOf(aRemainingRuns, match._TargetScore) >= row.mRunsRemaining);
        return match._ReputationPoint * (row == null ? 1 : aReplay ? row.mRP_LoseReplay : row.mRP_LoseFT) / Percent;
    }

    private static int PercentOf(int part, int whole) => whole == 0 ? 0 : part * Percent / whole;

    private void CallCenturyAnalytics(int aMatchid, int hundreds, int fifties, int aBalls, int aFours, int aSixs) => AnalyticsEvent.Legendary_CenturiesEvent(
        aMatchid + 1, "0", hundreds, fifties, aBalls, mUserData.pReviveCount, aFours, aSixs, "Legendary",
        $"{GetGameDifficultyForLegendaryMode()}", 0, 0, 0, 0, 0);
}
