using Game.App.Screens;
using Game.Home;
using Game.Match;
using Game.Services;

namespace Game.Tournaments;

/// <summary>What a quick match costs. It is shown with the choice of sides and paid when the match begins.</summary>
public readonly record struct EntryPrice(MatchEntryType Type, int Amount)
{
    /// <summary>How much more the player would need.</summary>
    public int Missing => Type switch
    {
        MatchEntryType.GEMS => Amount - Player.GetCurrPremiumCurrencyCnt(),
        MatchEntryType.COINS => Amount - Player.GetCurrGrindCurrencyCnt(),
        _ => 0,
    };

    private static ProfileManager Player => ProfileManager.Instance;

    /// <summary>For the pool and the overs that the player has chosen. A length without a row in the table is free.</summary>
    public static EntryPrice OfChosenMatch()
    {
        if (Player.mCurrentTeamTypeForQM == TeamType.PremierLeague)
            return new(MatchEntryType.GEMS, RemoteConfigHandler.GetInt("KEY_DEDUCT_GEMS_COUNT_LEAGUE_IN_QM"));
        var row = MatchEntryFeeData.Read().GetEntryData(GameMode.QUICK_MATCH, (GameOvers)Player.GetQMTGameOvers(GameMode.QUICK_MATCH));
        return row == null ? new(MatchEntryType.FREE, 0) : new(row.entryType, row.currencyCount);
    }

    /// <summary>False when the player hasn't enough: then he is told, and nothing is taken.</summary>
    public bool Pay()
    {
        var isPaid = Type switch
        {
            MatchEntryType.GEMS => Player.ConsumePremiumCurrency(Amount, aTag: SyncPoint.TAG_PURCHASE),
            MatchEntryType.COINS => Player.ConsumeGrindCurrency(Amount, aTag: SyncPoint.TAG_PURCHASE),
            _ => true,
        };
        if (!isPaid)
        {
            ShowInsufficientCurrencyPopup();
            return false;
        }
        if (Type is MatchEntryType.GEMS or MatchEntryType.COINS)
            UiTopBar.Current?.AnimateCurrencyDeduction(Type == MatchEntryType.GEMS ? RewardTypeEnum.ePremium : RewardTypeEnum.eGrind, Amount);
        if (Type == MatchEntryType.GEMS)
            AnalyticsEvent.Currency_SpendEvent(Amount);
        return true;
    }

    public void ShowInsufficientCurrencyPopup()
    {
        if (Type == MatchEntryType.GEMS)
            Dialogs.SayMissing("KEY_NOT_ENOUGH_GEM_POPUP_TITLE", "KEY_NOT_ENOUGH_GEM_POPUP_INFO", SetRewardType.PREMIUMCURRENCY, Missing);
        else
            Dialogs.SayMissing("KEY_NOT_ENOUGH_COIN_POPUP_TITLE", "KEY_NOT_ENOUGH_COIN_POPUP_INFO", SetRewardType.GRINDCURRENCY, Missing);
    }
}
