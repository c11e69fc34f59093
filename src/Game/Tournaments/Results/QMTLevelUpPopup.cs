using Framework.Ui;
using Game.App.Screens;
using Game.Modes;
using Game.Presentation.Sound;
using Game.Services;

namespace Game.Tournaments;

/// <summary>Tells the player of his new rank and hands out what it brings: tickets, or a tournament.</summary>
public sealed class QMTLevelUpPopup : UiDialog
{
    public Label _TextLevelNo = null!;
    public SceneObject _TicketRewardObject = null!;
    public Label _TextTickets = null!;
    public SceneObject _TournamentModeRewardObject = null!;
    public Label _TextTournamentMode = null!;
    public Picture _TextTournamentModeImage = null!;

    public static void Announce()
    {
        QMTLevelUpPopup popup = null!;
        popup = UiDialog.Open<QMTLevelUpPopup>("PfQMTLevelUpPopup", button =>
        {
            if (button == BTN_OK)
                popup.Hide();
            else
                Notices.RefuseBackKey();
        }, aIsPlaySound: false);
        popup.SetInfo();
    }

    /// <summary>Ranks that were passed unannounced count too.</summary>
    public void SetInfo()
    {
        var (player, economy) = (ProfileManager.Instance, TournamentEconomyHandler.Instance);
        var (rank, announced) = (player.GetTournamentCurrRank(), player.GetTournamentPrevRank());
        var gained = economy.TournamentProgressionDatas.Take(rank + 1).Skip(announced + 1).ToList();
        var tickets = gained.Sum(static row => Math.Max(0, row.TicketsReward));
        var opened = gained.SelectMany(static row => row.ModesToUnlock.Take(1)).ToList();
        var shown = economy.TournamentProductInfoDict.GetValueOrDefault(opened.LastOrDefault());

        SoundManager.Instance?.PlayUISound(SoundManager.UISOUND.LEVEL_UP, false, 1);
        _TextLevelNo.Text = $"{rank}";
        _TextTickets.Text = $"{tickets}";
        _TicketRewardObject.IsActive = tickets > 0 || shown == null;
        _TournamentModeRewardObject.IsActive = shown != null;
        _TextTournamentMode.Text = shown?.TournamentName ?? "";
        _TextTournamentModeImage.Source = shown?.TrophyPicture;
        opened.ForEach(player.AddRecentlyUnlockedTournament);

        player.SetTournamentPrevRank(rank, true, SyncPoint.TAG_PROFILE_SCORE);
        new Earnings(0, tickets).Credit(_ => AnalyticsEvent.PlayerRankUpEvent(true, "Tournament_Ticket", tickets));
        for (var passed = announced + 1; passed <= rank; passed++)
            GameSocialAdapter.Instance.OnLevelUp(passed);
    }
}
