using static Game.App.Content.RewardTypeEnum;
using static Game.App.Content.SetRewardType;
using Sound = Game.Presentation.Sound.SoundManager.UISOUND;

namespace Game.Home;

/// <summary>Something that the player has more or less of, as the top bar and the fly-ins know it.</summary>
/// <param name="Displayed">What the bar shows of it, which lags until a reward has flown in.</param>
/// <param name="StorePage">Where more is to be had.</param>
public sealed record Counter(
    SetRewardType Kind, RewardTypeEnum Reward, Func<ProfileManager, int> Owned, Counter.Place? Displayed, Sound Sound = Sound.EVENTTICKET_COLLECT, string? StorePage = null)
{
    public static readonly IReadOnlyList<Counter> All =
    [
        new(XP, eXp, static p => p.GetCurrUserXP(), static p => ref p.mAnimateXP, Sound.XP_COLLECT),
        new(RP, eRP, static p => p.GetCurrUserRP(), static p => ref p.mAnimateRP, Sound.RP_COLLECT),
        new(GRINDCURRENCY, eGrind, static p => p.GetCurrGrindCurrencyCnt(), static p => ref p.mAnimateGrindCurrency, Sound.COINS_COLLECT, "KEY_STORE_COINS"),
        new(PREMIUMCURRENCY, ePremium, static p => p.GetCurrPremiumCurrencyCnt(), static p => ref p.mAnimatePremiumCurrency, Sound.GEM_COLLECT, "KEY_STORE_GEMS"),
        new(INVENTORY_ITEM, eTickets, Item(static ids => ids._StoreItemIdForEventTicket), static p => ref p.mAnimateEventTicket, StorePage: "KEY_STORE_EVENT_TICKET"),
        new(LEAGUE_TICKET, eLeagueTicket, Item(static ids => ids._StoreItemIdForLeagueTicket), static p => ref p.mAnimateLeagueTicket, StorePage: StoreCategory.LeagueTickets),
        new(CHAMPIONS_PVP_TICKET, eChampionTicket, Item(static ids => ids._StoreItemIdForChampionTicket), static p => ref p.mAnimateChampTicket),
        new(BOOSTER_EXTRA_BALL, eBoosterBonusBall, Item(static ids => ids._StoreItemIdForBoosterBonusBall), static p => ref p.mAnimateBoosterExtraBall),
        new(BOOSTER_FREE_HIT, eBoosterFreeHit, Item(static ids => ids._StoreItemIdForBoosterFreeHit), static p => ref p.mAnimateBoosterFreeHit),
        new(BOOSTER_DOUBLE_RUN, eBoosterDoubleScore, Item(static ids => ids._StoreItemIdForBoosterDoubleScore), static p => ref p.mAnimateBoosterDoubleRun),
        new(ENERGY, eEnergy, static p => p.GetCurrEnergyCnt(), null, Sound.ENERGY_COLLECT),
        new(CARD, eCricketerCard, static _ => 0, null, Sound.CARD_COLLECT),
        new(FRIENDS_TICKET, eFriendsTicket, FriendsTickets, static p => ref p.mAnimateFriendTicket, StorePage: StoreCategory.FriendsTicket),
        new(SOCIALCURRENCY, eSocialPoint, static p => p.GetCurrSoicalPointsCnt(), static p => ref p.mAnimateSocialPoint, StorePage: StoreCategory.SocialItem),
        new(PLAYOFF_TOKEN, ePlayoffToken, static p => p.GetCurrPlayoffTokenCnt(), static p => ref p.mAnimatePlayoffToken),
        new(TOURNAMENT_TICKETS, eTournamentTickets, static p => p.GetTournamentTickets(), static p => ref p.mAnimateTournamentTicket, StorePage: "KEY_STORE_TOURNAMENT_TICKETS"),
    ];

    public delegate ref int Place(ProfileManager player);

    public string Icon => SpriteManager.GetSprite(Reward)!;

    public int Balance => Math.Max(0, Owned(ProfileManager.Instance));

    public int Shown => Displayed is { } place ? place(ProfileManager.Instance) : Balance;

    public static Counter? Of(SetRewardType kind) => All.FirstOrDefault(counter => counter.Kind == kind);

    public static Counter? Of(RewardTypeEnum reward) => All.FirstOrDefault(counter => counter.Reward == reward);

    /// <summary>What is shown is the balance again.</summary>
    public void Settle()
    {
        if (Displayed is { } place)
            place(ProfileManager.Instance) = Balance;
    }

    /// <summary>So much of it is about to fly in: until then no more is shown than he had before, also where nobody has seen what he spent meanwhile.</summary>
    public void Await(int gain)
    {
        if (Displayed is { } place)
            place(ProfileManager.Instance) = Math.Min(Shown, Math.Max(0, Balance - gain));
    }

    /// <summary>What to show now. A spend shows at once; a gain may be left for its fly-in.</summary>
    public int Refresh(bool leavesGain)
    {
        if (!leavesGain || Shown > Balance)
            Settle();
        return Shown;
    }

    // What is held for a room counts as spent.
    private static int FriendsTickets(ProfileManager player) => Item(static ids => ids._StoreItemIdForFriendsTicket)(player) - PlayerPrefsPlus.GetInt(ProfileManager.HeldFriendsTicketsKey);

    private static Func<ProfileManager, int> Item(Func<GlobalData, int> id) => player => player.GetInventoryItemCount(id(StaticGameData.Instance.pGlobalDataInstance));
}
