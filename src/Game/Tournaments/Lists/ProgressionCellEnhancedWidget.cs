/*
 * Draws one rank's cell. SetData turns the rank into a list of rewards, puts the first on the cell
 * and joins all of them in the info panel. Opening the panel makes the bar above turn off the
 * toggles of the other cells.
 */
using System.Numerics;
using Framework.Tweens;
using Framework.Ui;

namespace Game.Tournaments;

/// <summary>One rank on the bar: its milestone, the way from it to the next, the first thing that it brings and, on request, all of them.</summary>
public sealed class ProgressionCellEnhancedWidget : Component
{
    private const float PanelSeconds = 0.2f;

    public Label _RankIdText = null!;
    public Label RewardsText = null!;
    public Picture _Reward = null!;
    public ProgressBar _XPImageFillBar = null!;
    public Widget _MilestoneImage = null!;
    public Toggle _RewardsInfoButton = null!;
    public Transform _RewardsInfoPanel = null!;
    public Label _AllRewards = null!;
    public BoxStyle _Reached = BoxStyle.None;
    public BoxStyle _Ahead = BoxStyle.None;

    /// <summary>
    /// The bar passes a progress of 1 for ranks already passed, 0 for those ahead, and the player's
    /// share of the way for his current rank.
    /// </summary>
    public void SetData(TournamentEconomyHandler.TournamentProgressionInfo rank, bool isReached, float progress)
    {
        var isStart = rank.RankId == 0;
        // Rank 0 gets a single blank entry with a picture, so that rewards[0] exists and the info
        // button stays hidden.
        var rewards = isStart ? [("", "pictures/rank")] : RewardsOf(rank, isReached);
        _RankIdText.Text = I2Utility.Format(isStart ? "KEY_CUP_START" : "KEY_CUP_RANK", rank.RankId);
        (RewardsText.Text, _Reward.Source) = rewards[0];
        _AllRewards.Text = string.Join('\n', rewards.Select(static reward => reward.Text));
        // A single reward is already on the cell, so the button needs at least two.
        _RewardsInfoButton.Object.IsActive = rewards.Count > 1;
        _MilestoneImage.Box = isReached ? _Reached : _Ahead;
        _XPImageFillBar.Amount = progress;
        HideInfoPanel();
    }

    public void HideInfoPanel() => _RewardsInfoButton.IsOn = false;

    public void OnToggle(bool value)
    {
        _RewardsInfoPanel.ScaleTo(value ? Vector3.One : Vector3.Zero, PanelSeconds, Clocks.Screen);
        if (value)
            Object.GetComponentInParents<UITournamentProgressionBottomBar>()!.HideAllInfoPanels(this);
    }

    /// <summary>Tickets come first. A rank that brings nothing brings 0 of them.</summary>
    private static List<(string Text, string Picture)> RewardsOf(TournamentEconomyHandler.TournamentProgressionInfo rank, bool isReached)
    {
        List<(string, string)> rewards = [];
        // A type without product info is skipped and adds no entry.
        foreach (var type in rank.ModesToUnlock)
            if (TournamentEconomyHandler.Instance.TournamentProductInfoDict.TryGetValue(type, out var opened))
                rewards.Add((I2Utility.Format(isReached ? "KEY_CUP_RANK_OPEN" : "KEY_CUP_RANK_OPENS", opened.TournamentName), opened.TrophyPicture));
        // Keeps the list from being empty, since SetData reads its first entry. No tickets and two
        // modes give two entries; no tickets and no modes give one, of 0 tickets.
        if (rank.TicketsReward != 0 || rewards.Count == 0)
            rewards.Insert(0, (I2Utility.Format("KEY_CUP_RANK_TICKETS", rank.TicketsReward), "icons/rewards/eTournamentTickets"));
        return rewards;
    }
}
