using Framework.Ui;

namespace Game.Tournaments;

/// <summary>One rank on the bar: its milestone, the way from it to the next, and what it brings.</summary>
public sealed class ProgressionCellEnhancedWidget : Component
{
    public Label _RankIdText = null!;
    public Label RewardsText = null!;
    public Picture _Reward = null!;
    public ProgressBar _XPImageFillBar = null!;
    public Widget _MilestoneImage = null!;
    public BoxStyle _Reached = BoxStyle.None;
    public BoxStyle _Ahead = BoxStyle.None;

    public void SetData(TournamentEconomyHandler.TournamentProgressionInfo rank, bool isReached, float progress)
    {
        var opened = rank.TicketsReward != 0 ? null : TournamentEconomyHandler.Instance.TournamentProductInfoDict.GetValueOrDefault(rank.ModesToUnlock.FirstOrDefault());
        var isStart = rank.RankId == 0;
        _RankIdText.Text = I2Utility.Format(isStart ? "KEY_CUP_START" : "KEY_CUP_RANK", rank.RankId);
        RewardsText.Text = isStart ? "" : opened == null ? I2Utility.Format("KEY_CUP_RANK_TICKETS", rank.TicketsReward) : I2Utility.Format("KEY_CUP_RANK_UNLOCK", opened.TournamentName);
        _Reward.Source = isStart ? "pictures/rank" : opened?.TrophyPicture ?? "icons/rewards/eTournamentTickets";
        _MilestoneImage.Box = isReached ? _Reached : _Ahead;
        _XPImageFillBar.Amount = progress;
    }
}
