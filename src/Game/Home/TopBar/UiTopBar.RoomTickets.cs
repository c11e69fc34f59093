namespace Game.Home;

/// <content>The tickets for a room of friends are spent when its match begins, and shown as spent from the moment it is opened.</content>
public sealed partial class UiTopBar
{
    /// <summary>They are held already.</summary>
    public void ShowTempFTConsumeAnim(int aDeductAmt)
    {
        ResetToActualFT();
        AnimateCurrencyDeduction(RewardTypeEnum.eFriendsTicket, aDeductAmt);
    }

    public void ResetToActualFT() => ViewOf(SetRewardType.FRIENDS_TICKET)!.Refresh(leavesGain: false);
}
