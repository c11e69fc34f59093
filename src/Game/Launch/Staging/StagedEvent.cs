/*
 * Puts the player into today's event in one of two ways, both through Choose, which readies the
 * account and returns the event that later steps work on. With Show set, Enter makes a home visit
 * whose Open may store progress before handing the home screen to Show. Without it, Enter draws a
 * match, records it as the current one and loads its scene; a Result also starts a task that
 * decides it. IsLive, Trophies and the points count only with Show, Result only without.
 */
using Game.Backend;
using Game.Events;
using Game.Home;
using Game.Hud;
using Game.Match;
using Game.Modes;

namespace Game.Launch;

/// <summary>A veteran with a name and a team in today's event: on its screens, or in its match.</summary>
public sealed record StagedEvent(Action<UiHome>? Show = null) : IWayIn
{
    private static readonly int[] Eleven = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11];

    /// <summary>The live match of today, in place of the event.</summary>
    public bool IsLive { get; init; }

    /// <summary>What he has won in it so far.</summary>
    public int Trophies { get; init; }

    /// <summary>With these he has come from a match that brought the rest.</summary>
    public ulong? PointsBefore { get; init; }

    public ulong Points { get; init; }

    /// <summary>So his match ends at once.</summary>
    public GameResult? Result { get; init; }

    public void Enter()
    {
        if (Show != null)
        {
            new HomeVisit(Open).Enter();
            return;
        }
        var played = Choose();
        var match = played.DrawMatch(RandomSource.Play);
        EventFrameworkManager.Instance.MatchBegins(played);
        (ProfileManager.Instance.mCurrPlayingMatchData, ProfileManager.Instance.mCurrGameMode) = (match, GameMode.EVENT);
        MatchScene.LoadAtOnce();
        if (Result is { } result)
            MainContoller.pInstance.StartTask(End(result));
    }

    /// <summary>Makes today's event the one that he plays.</summary>
    public static EventData Choose(bool isLive = false)
    {
        Veteran.Make();
        var (player, tables, events) = (ProfileManager.Instance, StaticGameData.Instance, EventFrameworkManager.Instance);
        tables.FetchBeforeAnyModeClickRelatedData();
        tables.FetchEventRelatedData();
        // Name, lesson mark, cards and team share one key, so a repeated Choose doesn't hand out
        // the cards again. The steps after this block run on each call.
        player.PayOnce("eventful", () =>
        {
            player.mUserProfile!._ProfilData.UpdateUserAttribs("displayname", "Sampler");
            player.mUserProfile._ProfilData.SaveFTUE(ProfileData.FTUEMode.EVENT, SyncPoint.TAG_USER_ATTRIB);
            // A number without a store product is passed over here, but still goes into the team
            // below.
            foreach (var card in Eleven)
                if (tables.TryGetStoreCricketerCardProductInfo(card, out var product))
                    player.AddCardToInventoryForAddOrLiquid(product, 1, aTag: $"{card}");
            player.SetEventModeUserTeam(Eleven);
        });
        GWManager.instance.WaitForReplies();
        player.InitEventModeSpecific();
        // The reply sets the playing event, so the wait below has to come before the return. First
        // throws if the reply holds no event of the wanted category.
        events.RequestForEvent(RequestTypeEnum.eEventLandingPage, events, (_, found) =>
            EventFrameworkManager.Instance.SetAsPlayingEvent(found.First(each => each.Config.eventCatagory == (isLive ? EventCatagory.TOURNAMENT_EVENT : EventCatagory.LEAGUES_EVENT))));
        GWManager.instance.WaitForReplies();
        return events.mPlayingEvent!;
    }

    private static IEnumerator<Wait> End(GameResult result)
    {
        // The match is looked up only once its HUD is active. Its score, 19 for 2 off 10 balls
        // whatever the result, is written before Decide.
        yield return Wait.For(static () => World.Current.Scenes.FindFirst<UIEventModeHud>() is { IsActive: true });
        var match = World.Current.Scenes.FindFirst<GamePlayEventMode>()!;
        var innings = match.mScoreCard.mScore;
        (innings.mRun, innings.mBall, innings.mWicket) = (19, 10, 2);
        match.Decide(result);
    }

    private void Open(UiHome home)
    {
        var played = Choose(IsLive);
        // Without trophies nothing is stored, so Points and PointsBefore have no effect.
        if (Trophies > 0)
        {
            ProfileManager.Instance.SaveEventProgression(played.Progress with { _Id = played.mEventId, _TrophyCnt = Trophies, _mileStonePoints = Points }, updateOnServer: true);
            ProfileManager.Instance.mPrevMileStonePoints = PointsBefore;
            played.Board.MatchBegins();
            played.Board.PostScore(Trophies);
        }
        Show!(home);
    }
}
