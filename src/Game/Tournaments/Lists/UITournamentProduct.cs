/*
 * Shows one tournament as a tile and decides where a press leads. SetProperties has to run first,
 * because it stores the type that the lock test and both click paths read. A locked tile opens the
 * purchase popup, which refills the tile after a purchase. An open one makes its tournament the
 * scheduler's current one and goes on to resume it or to choose a team.
 */
using Framework.Ui;
using Game.App.Screens;
using Game.Backend;
using Game.Home;
using Game.Services;

namespace Game.Tournaments;

/// <summary>The tile of one tournament: owned, opened by the player's rank, or locked and for sale.</summary>
public sealed class UITournamentProduct : Component
{
    public Label _ProductTitle = null!;
    public Label _Shape = null!;
    public Picture _LogoImage = null!;
    public SceneObject _NotificationImage = null!;
    public SceneObject _SaleBadgeImage = null!;

    /// <summary>One of these four is shown.</summary>
    public SceneObject _Continue = null!;
    public SceneObject _Owned = null!;
    public SceneObject _EntryTicketPanel = null!;
    public SceneObject lockBtn = null!;

    public Label _TxtEntryTicket = null!;
    public Label _TxtUnlockAtLevel = null!;
    public SceneObject _Shade = null!;

    private TournamentPurchasePopup? tournamentPurchasePopup;

    public TournamentType TournamentType { get; private set; }

    // What he has begun he may finish, also when the subscription that opened it has run out.
    private bool IsLocked => !TournamentType.IsOwned && !TournamentType.IsOpenedByRank && !ActiveTournaments.All.Contains(TournamentType);

    /// <summary>Why nothing can be bought now; none when it can.</summary>
    private static string? StoreTrouble =>
        !InternetReachabilityVerifier.IsVerified ? "KEY_CUP_NO_INTERNET"
        : !IAPManager.Instance.IsInitialized() ? "KEY_CUP_NOT_LOGGED_IN"
        : !IAPManager.Instance.canMakePayments ? "KEY_CUP_NO_PAYMENTS"
        : null;

    public void SetProperties(TournamentType type)
    {
        TournamentType = type;
        _ProductTitle.Text = type.Product.TournamentName.ToUpperInvariant();
        _LogoImage.Source = type.Product.TrophyPicture;
        // Single throws unless exactly one config row has this ID.
        _Shape.Text = I2Utility.Format("KEY_CUP_TEAM_COUNT", StaticGameData.Instance.mList_TournamentConfig.Single(row => row.ID == type).NoOfTeams);
        _TxtEntryTicket.Text = type.Product.EntryTicketsReq.InFigures();
        // A trouble with the store takes the place of the rank text, so a locked tile tells of
        // missing internet rather than of its rank.
        _TxtUnlockAtLevel.Text = I2Utility.Format(StoreTrouble ?? "KEY_CUP_RANK", type.OpeningRank);
        _NotificationImage.IsActive = ProfileManager.Instance.GetRecentlyUnlockedTournaments().Contains(type);

        // The order matters. A tournament under way shows Continue even when it is owned, and the
        // ticket panel is left for one that is opened by rank but neither owned nor begun.
        var state = IsLocked ? lockBtn : ActiveTournaments.All.Contains(type) ? _Continue : type.IsOwned ? _Owned : _EntryTicketPanel;
        foreach (var panel in (SceneObject[])[lockBtn, _Continue, _Owned, _EntryTicketPanel])
            panel.IsActive = panel == state;
        _Shade.IsActive = state == lockBtn;

        // A discount counts only on a locked tile while the store can sell. With 20 on offer and
        // no internet it becomes 0, and the badge stays hidden.
        var discount = state == lockBtn && StoreTrouble == null ? type.OnSale?._SellDiscount ?? 0 : 0;
        _SaleBadgeImage.IsActive = discount > 0;
        if (discount > 0)
            _SaleBadgeImage.GetComponentInChildren<Label>()!.Text = I2Utility.Format("KEY_CUP_DISCOUNT", discount);
    }

    public void Press()
    {
        // The lock is worked out anew at the press, so a rank or purchase gained since the tile
        // was drawn already counts.
        if (IsLocked)
            OnBuyNowClicked();
        else
            OnTournamentClick();
    }

    private void OnTournamentClick()
    {
        var cup = TournamentScheduler.Instance;
        // Must come first: HasTournamentStarted takes no type and answers for the one set here.
        cup.SetTournamentType(TournamentType);
        // The entry fee is asked only for a tournament not yet begun. If it is not covered, the
        // mark of a new unlock stays too.
        if (!cup.HasTournamentStarted() && !EntryFee.IsCovered(TournamentType))
            return;
        ProfileManager.Instance.RemoveRecentlyUnlockedTournament(TournamentType);
        UiHome.Current!.ShowChildScreen(cup.HasTournamentStarted() ? UiScreenID.SCREEN_TOURNAMENT_RESUME_SCREEN : UiScreenID.SCREEN_TOURNAMENT_TEAMSELECTION_SCREEN);
    }

    private void OnBuyNowClicked()
    {
        // Opens a popup when there is none or the last one is gone, so that presses do not stack
        // them. The callback reads TournamentType when the purchase ends, and so redraws whatever
        // the tile shows by then.
        if (tournamentPurchasePopup is not { IsAlive: true })
            tournamentPurchasePopup = TournamentPurchasePopup.Open(TournamentType, bought: () => SetProperties(TournamentType));
    }
}
