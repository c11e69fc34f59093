/*
 * Lets the store ask about the home screen and act on it without holding a reference.
 * UiHome.Current is looked up at each call, since there may be no home screen.
 */
using Game.App.Screens;
using Game.Home;

namespace Game.Economy;

/// <summary>What the store needs of the home screen.</summary>
internal static class AtHome
{
    public static bool IsThere => UiHome.Current != null;

    /// <summary>
    /// Without a home screen the comparison is null == true, which gives false.
    /// </summary>
    public static bool IsInMiddle => UiHome.Current?.IsHomeMiddlebarActive() == true;

    public static bool IsInStore => UiHome.Current?.ShownScreenId == UiScreenID.SCREEN_STORE;

    /// <summary>Tickets for rivals and friends are sold where they are needed, in a popup.</summary>
    public static void OpenStore(string page)
    {
        if (page == StoreCategory.LeagueTickets)
            UiTopBar.ShowPvpStorePopUp(page);
        else if (page == StoreCategory.FriendsTicket)
            UiTopBar.ShowLobbyStorePopUp(page);
        else
            UiTopBar.Current?.OpenStore(page);
    }

    public static void SayNoConnection() => Notices.NoInternet();

    public static void CountSales() => UiBadgeManager.Instance.BadgeUpdated(UiBadgeManager.BADGE_TYPE.SALE_TAG);

    public static void Fly(Goods goods, SceneObject? source, Action landed)
    {
        // A source that has been destroyed meanwhile is passed on as null, so the flight isn't
        // tied to a dead object.
        var from = source is { IsAlive: true } ? source : null;
        // One flight for each kind of amount and one for each new card; landed is handed on to the
        // flight.
        RewardFlight.Play(
            [
                .. goods.Amounts.Select(amount => RewardFlight.Of(amount.Key, from, amount.Value)),
                .. goods.Cards.Select(card => new SingleRewardAnimationDataHolder(SetRewardType.CARD, from, card)),
            ],
            landed);
    }
}
