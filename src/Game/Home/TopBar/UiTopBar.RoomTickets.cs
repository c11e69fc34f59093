namespace Game.Home;

/// <content>The tickets for a room of friends are spent when its match begins, and shown as spent from the moment it is opened.</content>
public sealed partial class UiTopBar
{
    private const string RoomTicketsKey = "KEY_LAST_SAVED_LOBBY_FRIENDS_TICKET_UI_DATA";

    private CounterView FriendsTickets => ViewOf(SetRewardType.FRIENDS_TICKET)!;

    public static string GetFTDeductedTextValue() => PlayerPrefsPlus.GetString(RoomTicketsKey);

    public static bool HasFTDeductedTextKey() => PlayerPrefsPlus.HasKey(RoomTicketsKey);

    public static void DeleteFTTextToEnterMatch() => PlayerPrefsPlus.DeleteKey(RoomTicketsKey);

    public void ShowTempFTConsumeAnim(int aDeductAmt)
    {
        FriendsTickets.Score.Show(FriendsTickets.Counter.Balance - aDeductAmt);
        AnimateCurrencyDeduction(RewardTypeEnum.eFriendsTicket, aDeductAmt);
    }

    public void SaveFTTextToEnterMatch() => PlayerPrefsPlus.SetString(RoomTicketsKey, FriendsTickets._Count.Text);

    public void SetFTDeductedForMatchText() => FriendsTickets._Count.Text = GetFTDeductedTextValue();

    public void ResetToActualFT() => FriendsTickets.Refresh(leavesGain: false);
}
