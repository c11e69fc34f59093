/*
 * Announces the ranks between the last one told and the current one, and grants their rewards.
 * Gained picks the rows of those ranks and Opened the tournaments they bring; both are worked out
 * from the profile at each reading. Announce opens the popup and calls SetInfo, which must read
 * both before it stores the new rank as told, because after that they come out empty. The rewards
 * are booked as the popup opens, not when OK is pressed.
 */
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

    /// <summary>There is a rank of which he hasn't been told, and it brings something: a tournament that he owns, or has found by himself, is no reward.</summary>
    public static bool IsDue => ProfileManager.Instance.IsRankUpPending && (Gained.Any(static row => row.TicketsReward > 0) || Opened.Any());

    /// <summary>Ranks that were passed unannounced count too.</summary>
    private static IEnumerable<TournamentEconomyHandler.TournamentProgressionInfo> Gained =>
        TournamentEconomyHandler.Instance.TournamentProgressionDatas.Take(ProfileManager.Instance.GetTournamentCurrRank() + 1).Skip(ProfileManager.Instance.GetTournamentPrevRank() + 1);

    /// <summary>
    /// Only the first mode of each row counts, and it is dropped if the player owns it, has looked
    /// into it or has it among the active tournaments.
    /// </summary>
    private static IEnumerable<TournamentType> Opened => Gained.SelectMany(static row => row.ModesToUnlock.Take(1)).Where(static type => !type.IsOwned && !ProfileManager.Instance.HasLookedInto(type) && !ActiveTournaments.All.Contains(type));

    public static void Announce()
    {
        QMTLevelUpPopup popup = null!;
        popup = UiDialog.Open<QMTLevelUpPopup>("PfQMTLevelUpPopup", button =>
        {
            // OK closes the popup; any other answer, the back key included, leaves it open.
            if (button == BTN_OK)
                popup.Hide();
            else
                Notices.RefuseBackKey();
        }, aIsPlaySound: false);
        popup.SetInfo();
    }

    public void SetInfo()
    {
        var (player, economy) = (ProfileManager.Instance, TournamentEconomyHandler.Instance);
        // With 2 announced and a current rank of 4, Gained takes rows 0 to 4 and skips 0 to 2,
        // which leaves 3 and 4.
        var (rank, announced) = (player.GetTournamentCurrRank(), player.GetTournamentPrevRank());
        // A negative reward counts as 0, so it can't eat into another rank's tickets.
        var tickets = Gained.Sum(static row => Math.Max(0, row.TicketsReward));
        // Copied to a list now, since recording the unlocks and storing the rank below would
        // change what the query yields.
        var opened = Opened.ToList();
        var shown = economy.TournamentProductInfoDict.GetValueOrDefault(opened.LastOrDefault());

        SoundManager.Instance?.PlayUISound(SoundManager.UISOUND.LEVEL_UP, false, 1);
        _TextLevelNo.Text = $"{rank}";
        _TextTickets.Text = tickets.InFigures();
        // With no tournament to show, the ticket part appears even at 0, so the popup is never
        // without a reward panel.
        _TicketRewardObject.IsActive = tickets > 0 || shown == null;
        _TournamentModeRewardObject.IsActive = shown != null;
        _TextTournamentMode.Text = shown?.TournamentName ?? "";
        _TextTournamentModeImage.Source = shown?.TrophyPicture;
        // All opened tournaments are recorded, though only the last is pictured.
        opened.ForEach(player.AddRecentlyUnlockedTournament);

        player.SetTournamentPrevRank(rank, true, SyncPoint.TAG_PROFILE_SCORE);
        new Earnings(0, tickets).Credit(_ => AnalyticsEvent.PlayerRankUpEvent(true, "Tournament_Ticket", tickets));
        // Uses the rank read at the start, as the stored one has already moved: from 2 to 4 this
        // reports 3 and 4.
        for (var passed = announced + 1; passed <= rank; passed++)
            GameSocialAdapter.Instance.OnLevelUp(passed);
    }
}
