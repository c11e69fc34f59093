/*
 * Decides whether the star can be offered and remembers for a team that he has joined. Ask shows
 * the offer; Watch plays the advertisement, sets the mark and calls the screen back. The screen
 * then finds HasJoined true and calls Join to change the squad.
 */
using Game.App.Screens;
using Game.Match;
using Game.Modes;
using Game.Services;
using static Game.Services.AdsManager;

namespace Game.Tournaments;

/// <summary>For an advertisement the star joins his country or his club, for one quick match, where he isn't in the squad anyway.</summary>
public static class StarOffer
{
    private const string Event = "QM_Add_Ravlo";
    private const string RemoteKey = "KEY_ADD_RAVLO_IN_QM";

    public static bool HasJoined(TeamDataContainer team) => MarkOf(team) is { } mark && PlayerPrefsPlus.GetBool(mark);

    /// <summary>
    /// To be checked before Ask, since Watch counts on a mark that isn't null. A remote value of 0
    /// closes the offer.
    /// </summary>
    public static bool IsOpen(TeamDataContainer team, List<Cricketer> squad) =>
        MarkOf(team) != null && !IsIn(squad) && RemoteConfigHandler.GetInt(RemoteKey) != 0 && RewardedAd.CanBeOffered;

    /// <summary>Puts him at the head of the player's squad, if he isn't in it already.</summary>
    public static void Join()
    {
        var tables = StaticGameData.Instance;
        var squad = tables.GetUserGlobalCricketersData();
        if (!IsIn(squad))
            tables.OverrideUserGlobalCricketersData([tables.GetRavloCard(GameMode.QUICK_MATCH)!, .. squad]);
    }

    public static void Ask(Component screen, TeamDataContainer team, Action joined)
    {
        UiDialog offer = null!;
        offer = UiScreenManager.pInstance!.ShowPopup("PfAddRavloPopUp", button =>
        {
            offer.Hide();
            if (button == UiDialog.BTN_OK)
                Watch(screen, team, joined);
        }, aCanDissmissFromOutSide: true)!;
    }

    private static void Watch(Component screen, TeamDataContainer team, Action joined)
    {
        AnalyticsEvent.ADClicksEvent(Event);
        RewardedAd.Watch(screen, RemoteConfigHandler.GetInt(RemoteKey) == 1 ? AdsPlacementName.QM_Ravlo1 : AdsPlacementName.QM_Ravlo2, wasWatched =>
        {
            // An advertisement that wasn't watched leaves no mark and doesn't call the screen
            // back.
            if (!wasWatched)
                return;
            AnalyticsEvent.AdWatchedEvent(Event, gems: 0, coins: 0);
            // Marked before the callback, as the screen's ShowEleven asks HasJoined before it puts
            // him in the squad.
            PlayerPrefsPlus.SetBool(MarkOf(team)!, true);
            joined();
        });
    }

    private static bool IsIn(List<Cricketer> squad) => squad.Exists(static player => player._CricketerId == Cricketer.StarId);

    /// <summary>
    /// Null outside quick matches, which makes both HasJoined and IsOpen false there.
    /// </summary>
    private static string? MarkOf(TeamDataContainer team) =>
        ProfileManager.Instance.mCurrGameMode == GameMode.QUICK_MATCH ? GameEntryConfig.StarAddedKey(team._TeamId, GameEntryConfig.QuickMatchSlot) : null;
}
