using static Game.App.Content.RewardTypeEnum;

namespace Game.Career;

/// <summary>What the last match of a season has left for the player. Each credit is stored together with the end of its claim.</summary>
internal sealed class PendingRewards(SeasonModeData season)
{
    public PlayoffMatchRewardUIData? Match
    {
        get => Store.GetPendingMatchRewardStatus<PlayoffMatchRewardUIData>(season.SeasonId);
        set => Store.SetPendingMatchRewardStatus(value, season.SeasonId);
    }

    public PlayoffMilestoneRewardUIData? Milestone
    {
        get => Store.GetPendingMilestoneRewardStatus<PlayoffMilestoneRewardUIData>(season.SeasonId);
        set => Store.SetPendingMilestoneRewardStatus(value, season.SeasonId);
    }

    /// <summary>The tokens that a video would bring now.</summary>
    public int Bonus => season.IsTimeBase && !Player.IsPaid(Mark("bonus", LatestWin))
        ? season.FixtureDetails.ElementAtOrDefault(new SeasonRun(season).NextFixture)?.GetRewardTokenForAd().FirstOrDefault() ?? 0
        : 0;

    private int LatestWin => season.GetSeasonModeGwData()._TotalTourMacthWinCount;

    private static OfflineModeProfileData Store => OfflineModeProfileData.Instance;

    private static ProfileManager Player => ProfileManager.Instance;

    /// <summary>Its challenges stay, to be shown next.</summary>
    public void PayMatch(PlayoffMatchRewardUIData match) => Pay(Mark("match", match.winCount), () => Give(match.lstMatchRewards), () =>
    {
        match.lstMatchRewards = [];
        Match = match;
    });

    public void PayBonus(int tokens) => Player.PayOnce(Mark("bonus", LatestWin), () => Player.AddWalletCurrency(ePlayoffToken, tokens, aSaveToServer: true, aCacheLocal: true, SyncPoint.TAG_WALLET));

    /// <summary>Only this opens the fixture after the milestone, unless another computer has meanwhile.</summary>
    public void PayMilestone(PlayoffMilestoneRewardUIData milestone, IReadOnlyList<PvpSingleReward> rewards, int tournamentXp) => Pay(Mark("milestone", milestone.winCount), () =>
    {
        Give(rewards);
        if (tournamentXp > 0)
            Player.AddTournamentXp(tournamentXp, saveToServer: true, SyncPoint.TAG_PROFILE_SCORE);
    }, () =>
    {
        Milestone = null;
        if (milestone.fixtureIndex < 0 || milestone.fixtureIndex == season.GetSeasonModeGwData()._LastUnlockMacthIndex)
            season.AdvanceToNextFixture();
    });

    private void Give(IReadOnlyList<PvpSingleReward> rewards)
    {
        var due = rewards.Select(Gifts.Due).ToList();
        foreach (var reward in due)
            if (reward.iRewardType != None || StaticGameData.Instance.TryGetStoreProductInfo(reward.iRewardId, out _))
                Gifts.Give(reward.iRewardId, reward.iRewardCnt);

        var record = season.GetSeasonModeGwData();
        record._TotalEarnedXP += Sum(eXp);
        record._TotalEarnedGrindCurrency += Sum(eGrind);
        record._TotalEarnedPremiumCurrency += Sum(ePremium);
        season.SaveSeasonModeGwData(record, updateOnServer: true);

        int Sum(RewardTypeEnum kind) => due.Where(reward => reward.iRewardType == kind).Sum(static reward => reward.iRewardCnt);
    }

    // Another computer may have been paid for the same win: then the claim still has to end here.
    private void Pay(string mark, Action credit, Action endClaim)
    {
        var isPaidNow = Player.PayOnce(mark, () =>
        {
            credit();
            endClaim();
        });
        if (!isPaidNow)
            endClaim();
    }

    /// <summary>The count of wins goes on through replays and changes of team, so it names one win.</summary>
    private string Mark(string what, int win) => $"season-{season.SeasonId}-win-{win}-{what}";
}
