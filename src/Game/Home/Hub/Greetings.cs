using Game.App.Screens;
using Game.Economy;
using Game.Modes;

namespace Game.Home;

/// <summary>All that meets the player at home by itself, in the order in which it comes. <see cref="Greeter"/> walks through it.</summary>
public static class Greetings
{
    public static readonly Greeting DamagedFile = new(static _ => DamageNotice.IsDue, static _ => DamageNotice.TellThen(static () => { })) { IsOwed = true };

    /// <summary>The game was closed in the middle of one.</summary>
    public static readonly Greeting LostMatch = new(static _ => MatchUnderWay.IsLost, static _ => MatchUnderWay.Tell()) { IsOwed = true };

    /// <summary>Of a match that he left after his innings, when the other one still batted.</summary>
    public static readonly Greeting MatchResult = new() { IsOwed = true };

    public static readonly Greeting PurchaseByCode = new(static _ => InGameStoreManager.pInstance.HasPromocodePurchase, static _ => InGameStoreManager.pInstance.ShowPromocodePurchases()) { IsOwed = true };

    public static readonly Greeting NewLevel = new(static _ => UiHome.IsLevelDue, static home => home.Celebrate()) { IsOwed = true };

    public static readonly Greeting EndOfLegend = new(static home => home.IsCongratsDue, static home => home.CallCongratsPopup()) { IsOwed = true };

    public static readonly Greeting EventPrize = new() { IsOwed = true };

    /// <summary>Reached in an event that is over.</summary>
    public static readonly Greeting Milestone = new() { IsOwed = true };

    /// <summary>The end of a season's round, or of the season.</summary>
    public static readonly Greeting SeasonRound = new() { IsOwed = true };

    /// <summary>The first tickets for tournaments, as soon as there is one to play: before he hears that it is open.</summary>
    public static readonly Greeting Welcome = new() { IsOwed = true };

    /// <summary>Before the first match that is called.</summary>
    public static readonly Greeting Commentator = new(static _ => UICommentaryOncePopUp.IsDue, static _ => UICommentaryOncePopUp.Ask()) { IsOwed = true };

    public static readonly Greeting WayToStory = new(static home => home.IsStoryNext, static home => home.PointToStory());

    public static readonly Greeting WayToCareer = new(static home => home.IsCareerNext, static home => home.PointToCareer());

    public static readonly Greeting EventsOpen = new(static home => home.AreEventsNew, static home => home.CallEventUnlockedPopup());

    public static readonly Greeting NewRank = new();

    public static readonly Greeting DailyReward = new(static home => home.Daily.IsUnseen, static home => home.Daily.ShowDailyRewardPopUp());

    /// <summary>Where the tables ask for it.</summary>
    public static readonly Greeting Letters = new(static home => home.AreLettersForced, static home => home.ShowInboxPopup());

    public static readonly Greeting Membership = new(static _ => InGameStoreManager.pInstance.HasMembershipNews, static home => home.ShowRecurringRewardPopup());

    public static readonly Greeting Offer = new(static _ => !ProfileManager.Instance.isGameOffline, static home => home.MakeOffer()) { IsOffer = true };

    public static readonly IReadOnlyList<Greeting> All =
    [
        DamagedFile, LostMatch, MatchResult, PurchaseByCode, NewLevel, EndOfLegend, EventPrize, Milestone, SeasonRound,
        Welcome, Commentator, WayToStory, WayToCareer, EventsOpen, NewRank, DailyReward, Letters, Membership, Offer,
    ];

    /// <summary>What the screens of modes may ask for themselves, when a match has brought it.</summary>
    public static readonly IReadOnlyList<Greeting> OfLevels = [NewLevel, EndOfLegend];
}
