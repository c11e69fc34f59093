namespace Game.Home;

/// <content>What a match with a friend costs is spent when it begins, and shown as spent from the moment in which it is held.</content>
public sealed partial class UiTopBar
{
    /// <summary>They are held already.</summary>
    public void ShowTempFTConsumeAnim(int aDeductAmt)
    {
        ResetToActualFT();
        AnimateCurrencyDeduction(RewardTypeEnum.eFriendsTicket, aDeductAmt);
    }

    /// <summary>The tickets, and the gems for a hired team.</summary>
    public void ResetToActualFT()
    {
        ViewOf(SetRewardType.FRIENDS_TICKET)!.Refresh(leavesGain: false);
        ViewOf(SetRewardType.PREMIUMCURRENCY)!.Refresh(leavesGain: false);
    }
}
