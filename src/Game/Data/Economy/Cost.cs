using Game.App.Screens;
using static Game.App.Content.RewardTypeEnum;

namespace Game.Data;

/// <summary>So much of a currency, a ticket, a booster or energy, to be paid by the player.</summary>
public readonly record struct Cost(RewardTypeEnum Kind, int Amount)
{
    public int Balance => Kind switch
    {
        eGrind => Player.GetCurrGrindCurrencyCnt(),
        ePremium => Player.GetCurrPremiumCurrencyCnt(),
        eSocialPoint => Player.GetCurrSoicalPointsCnt(),
        ePlayoffToken => Player.GetCurrPlayoffTokenCnt(),
        eTournamentTickets => Player.GetTournamentTickets(),
        eEnergy => Player.HasUnlimitedEnergy ? Amount : Player.GetCurrEnergyCnt(),
        _ => Math.Max(0, Player.GetInventoryItemCount(StoreItems.IdOf(Kind))),
    };

    public int Missing => Math.Max(0, Amount - Balance);

    public bool IsCovered => Missing == 0;

    public string Icon => SpriteManager.GetSprite(Kind)!;

    public string Figure => Amount.InFigures();

    /// <summary>The page of the store that sells more; none when none does.</summary>
    public string? StorePage => Kind switch
    {
        eGrind => StoreCategory.Coins,
        ePremium => StoreCategory.Gems,
        eTickets => StoreCategory.EventTickets,
        eEnergy => StoreCategory.Energy,
        eTournamentTickets => StoreCategory.TournamentTickets,
        eLeagueTicket => StoreCategory.LeagueTickets,
        eFriendsTicket => StoreCategory.FriendsTicket,
        _ => null,
    };

    private SetRewardType Picture => Kind switch
    {
        eGrind => SetRewardType.GRINDCURRENCY,
        ePremium => SetRewardType.PREMIUMCURRENCY,
        eSocialPoint => SetRewardType.SOCIALCURRENCY,
        ePlayoffToken => SetRewardType.PLAYOFF_TOKEN,
        eTickets => SetRewardType.INVENTORY_ITEM,
        _ => SetRewardType.NONE,
    };

    private static ProfileManager Player => ProfileManager.Instance;

    /// <summary>False, and nothing is taken, when he hasn't so much.</summary>
    public bool TryPay(string? tag = SyncPoint.TAG_PURCHASE) => Amount == 0 || Kind switch
    {
        eGrind => Player.ConsumeGrindCurrency(Amount, aTag: tag),
        ePremium => Player.ConsumePremiumCurrency(Amount, aTag: tag),
        eSocialPoint => Player.ConsumeSocialPoints(Amount, aTag: tag),
        ePlayoffToken => Player.ConsumePlayOffToken(Amount, aTag: tag),
        eTournamentTickets => Player.ConsumeTournamentTickets(Amount, aTag: tag),
        eEnergy => Player.ConsumeEnergy(Amount),
        _ => Player.ConsumeItemFromInvetory(StoreItems.IdOf(Kind), Amount, aTag: tag),
    };

    /// <summary>Takes it, or tells him what is missing.</summary>
    public bool PayOrSay()
    {
        if (TryPay())
            return true;
        SayMissing();
        return false;
    }

    /// <summary>In those words or in general ones. Where the store can be reached, the notice leads to the page that sells more.</summary>
    public void SayMissing(LocalizationKey title = default, LocalizationKey info = default)
    {
        var page = StoreFront.CanTurnToPage ? StorePage : null;
        Dialogs.SayMissing(
            title.Or(new("KEY_MISSING_TITLE", StoreItems.Name(Kind).ToLowerInvariant())),
            info.Or(new("KEY_MISSING_INFO", Missing, Balance, Amount)),
            Picture,
            Missing,
            page == null ? default : ("KEY_MISSING_GET_MORE", () => StoreFront.TurnToPage(page)));
    }
}
