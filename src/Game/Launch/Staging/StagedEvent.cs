using Game.Backend;
using Game.Events;
using Game.Home;
using Game.Match;

namespace Game.Launch;

/// <summary>A veteran with a name and a team in today's event: on its screens, or in its match.</summary>
public sealed record StagedEvent(Action<UiHome>? Show = null) : IWayIn
{
    private static readonly int[] Eleven = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11];

    public void Enter()
    {
        if (Show != null)
        {
            new HomeVisit(Open).Enter();
            return;
        }
        var match = Choose().DrawMatch();
        (ProfileManager.Instance.mCurrPlayingMatchData, ProfileManager.Instance.mCurrGameMode) = (match, GameMode.EVENT);
        MatchScene.LoadAtOnce();
    }

    /// <summary>Makes today's event the one that he plays.</summary>
    public static EventData Choose()
    {
        Veteran.Make();
        var (player, tables, events) = (ProfileManager.Instance, StaticGameData.Instance, EventFrameworkManager.Instance);
        tables.FetchBeforeAnyModeClickRelatedData();
        tables.FetchEventRelatedData();
        player.PayOnce("eventful", () =>
        {
            player.mUserProfile!._ProfilData.UpdateUserAttribs("displayname", "Sampler");
            player.mUserProfile._ProfilData.SaveFTUE(ProfileData.FTUEMode.EVENT, SyncPoint.TAG_USER_ATTRIB);
            foreach (var card in Eleven)
                if (tables.TryGetStoreCricketerCardProductInfo(card, out var product))
                    player.AddCardToInventoryForAddOrLiquid(product, 1, aTag: $"{card}");
            player.SetEventModeUserTeam(Eleven);
        });
        GWManager.instance.WaitForReplies();
        player.InitEventModeSpecific();
        events.RequestForEvent(RequestTypeEnum.eEventLandingPage, events, static (_, found) =>
            EventFrameworkManager.Instance.SetAsPlayingEvent(found.First(static each => each.Config.eventCatagory == EventCatagory.LEAGUES_EVENT)));
        GWManager.instance.WaitForReplies();
        return events.mPlayingEvent!;
    }

    private void Open(UiHome home)
    {
        Choose();
        Show!(home);
    }
}
