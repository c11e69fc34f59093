/*
 * Checks the reward that closes each set of the star's story, on its way from Locked through
 * CountingDown and Ready to Claimed. StoryReader supplies the steps: Begin starts the game, or
 * restarts it on the same data, OpenTimeline shows the story and GoTo brings a reward card to the
 * centre, where Enter acts on it. The wait is ended by moving the server's clock, by FinishTimer
 * or by a video. Energy gets tests of its own, because it is handed out only when there is room
 * for it.
 */
using Framework.Input;
using Game.App.Timers;
using Game.Backend;
using Game.Career;
using Game.Data;
using Game.Home;
using Game.Services;
using static Game.Data.SetRewardState;
using static Game.Tests.Account.Visitor;

namespace Game.Tests.Career;

public sealed class SetRewardTests : StoryReader
{
    /// <summary>
    /// The item index under which GoTo finds the reward of a set; matches and notes count from 0.
    /// </summary>
    private const int RewardItem = -1;

    [Fact]
    public void The_countdown_runs_while_the_game_is_closed_and_a_claim_that_is_cut_short_pays_once()
    {
        Begin(level: 3, wins: 6);
        OpenTimeline();
        Assert.Equal((CountingDown, Locked), (Player.GetSetRewardState(1), Player.GetSetRewardState(2)));

        // Without a level this is a restart on the same data, so the countdown has to go on from
        // what was stored.
        Begin();
        ServerSwitches.MoveClock(301);
        Until(static () => UiHome.Current!.mUiHomeMiddleBar.TileOf(HomeEntries.Legendary)!._News.IsActive);
        OpenTimeline();
        var gems = Player.GetCurrPremiumCurrencyCnt();
        Assert.Equal(Ready, Player.GetSetRewardState(1));
        var card = GoTo<SetRewardCard>(1, RewardItem);
        // Claims twice in a row and then ends the game at once. The 10 gems must be there after
        // the restart, and just once.
        card.OnReward();
        card.OnReward();

        Begin();
        OpenTimeline();
        GoTo<SetRewardCard>(1, RewardItem);
        Enter();
        Assert.True(Await<SetPremiumRewardPopup>()._ClaimedSection.IsActive);
        Assert.Equal((Claimed, gems + 10), (Player.GetSetRewardState(1), Player.GetCurrPremiumCurrencyCnt()));
    }

    [Fact]
    public void Energy_is_kept_until_the_player_has_room_for_all_of_it()
    {
        Begin(level: 2, wins: 3);
        OpenTimeline();
        var card = GoTo<SetRewardCard>(0, RewardItem);
        // The first Enter opens the popup and the second asks for the video. With full energy no
        // video is shown, since its reward could not be taken anyway; a notice explains this.
        Enter();
        Enter();
        Assert.Equal((CountingDown, null, true), (Player.GetSetRewardState(0), Find<AdvertCard>(), Reads("until you have none left")));
        Enter();
        card.FinishTimer();
        Enter();
        Assert.Equal((Ready, false, true), (Player.GetSetRewardState(0), card._ClaimBadge.IsActive, Reads("until you have none left")));
        Enter();

        // The reward is 5 energy. With 1 left it does not fit and the badge stays off; at 0 it
        // does, and the claim brings the player to 5.
        Player.ConsumeEnergy(4);
        card.Refresh();
        Assert.False(card._ClaimBadge.IsActive);
        Player.ConsumeEnergy(1);
        card.Refresh();
        Assert.True(card._ClaimBadge.IsActive);
        Enter();
        Assert.Equal((Claimed, 5), (Player.GetSetRewardState(0), Player.GetCurrEnergyCnt()));
    }

    [Fact]
    public void Who_runs_out_of_energy_gets_what_is_kept_for_him_before_any_is_sold()
    {
        Begin(level: 2, wins: 3);
        OpenTimeline();
        Player.ConsumeEnergy(4);
        EnergyOffer.Open();
        Await<NoEnergyPopup>().HideImmediately();
        ServerSwitches.MoveClock(301);

        Begin();
        // The moved clock may also have refilled energy. That is settled first and then used up,
        // so the player stands at exactly 0.
        Player.CatchUpEnergy();
        Player.ConsumeEnergy(Player.GetCurrEnergyCnt());
        StaticGameData.Instance.FetchLegendaryRelatedData();
        // The player can't play, but the reward is ready: Enter must collect the 5 energy kept for
        // him instead of leading to a purchase.
        Assert.False(EnergyOffer.Require(EnergyOffer.ToPlay));
        Pass(0.5);
        Enter();
        Assert.Equal((Claimed, 5), (Player.GetSetRewardState(0), Player.GetCurrEnergyCnt()));
    }

    [Fact]
    public void With_unlimited_energy_no_match_asks_for_any_and_the_storys_can_be_collected_too()
    {
        Begin(level: 2, wins: 3);
        Player.AddItemToInventory(StaticGameData.Instance.pGlobalDataInstance._StoreItemIdForUnlimitedEnergy, 1, aStorePackFlag: true);
        GWManager.instance.WaitForReplies();
        OpenTimeline();
        // A match shows no energy price while the unlimited pack is held. The reward can then be
        // claimed without using up energy first, unlike in the tests above.
        Assert.False(((MatchCard)Timeline.Centred.Card)._Energy.IsActive);
        var card = GoTo<SetRewardCard>(0, RewardItem);
        card.FinishTimer();
        Enter();
        Assert.Equal(Claimed, Player.GetSetRewardState(0));
    }

    [Fact]
    public void Only_a_video_that_is_watched_for_it_ends_the_wait()
    {
        Begin(level: 2, wins: 3);
        // Makes room for the reward, as no video is offered while it would not fit.
        Player.ConsumeEnergy(5);
        OpenTimeline();
        GoTo<SetRewardCard>(0, RewardItem);
        Enter();
        Enter();
        Await<AdvertCard>();
        // Closed right away, this video must not count. The next one is watched to its end, but
        // for another purpose, so the countdown has to go on after both.
        Press(Key.Escape);
        Pass(4);
        RewardedAd.Watch(Timeline, null, Assert.True);
        WatchToItsEnd();
        Assert.Equal(CountingDown, Player.GetSetRewardState(0));

        Enter();
        WatchToItsEnd();
        Assert.Equal((Ready, null), (Player.GetSetRewardState(0), Find<SetPremiumRewardPopup>()));
    }

    [Fact]
    public void Who_watches_the_countdown_end_is_paid_without_asking()
    {
        Begin(level: 3, wins: 6);
        OpenTimeline();
        var gems = Player.GetCurrPremiumCurrencyCnt();
        GoTo<SetRewardCard>(1, RewardItem);
        Enter();

        ServerSwitches.MoveClock(301);
        Pass(0.1);
        // Makes the timer take in the moved clock while the popup is open, so the countdown ends
        // before the player's eyes.
        GlobalTimer.Instance.UpdateProperties(error: false);
        Pass(3);

        Assert.True(Find<SetPremiumRewardPopup>()!._Done.IsActive);
        // Set 0 has run out as well but was not open, so it stays Ready; only the watched one is
        // paid.
        Assert.Equal((Ready, Claimed, gems + 10), (Player.GetSetRewardState(0), Player.GetSetRewardState(1), Player.GetCurrPremiumCurrencyCnt()));
    }

    [Fact]
    public void The_last_set_gives_the_stars_card_and_fan_points_but_not_without_a_connection()
    {
        Begin(level: 12, wins: int.MaxValue);
        Await<Game.App.Screens.UiDialog>().HideImmediately();
        OpenTimeline();
        var (card, points) = (GoTo<SetRewardCard>(11, RewardItem), Player.GetCurrUserFanPoints());
        card.FinishTimer();
        // Unplugging alone is not enough: the check is forced and awaited, so that the claim meets
        // a game that knows it is offline. The reward must stay Ready.
        GWManager.instance.IsUnplugged = true;
        InternetReachabilityVerifier.Instance.forceReverification();
        Until(static () => !InternetReachabilityVerifier.IsVerified);
        Enter();
        Assert.Equal((Ready, true), (Player.GetSetRewardState(11), Reads("No connection")));
        Enter();

        GWManager.instance.IsUnplugged = false;
        InternetReachabilityVerifier.Instance.forceReverification();
        Until(static () => InternetReachabilityVerifier.IsVerified);
        Assert.False(Player.GetCrickterCardInfo(1)!.IsOwnedByUser());
        Enter();
        // The 20 fan points bring up the gold pass, which has to be closed before the reward popup
        // can be used.
        Await<Game.Economy.GoldPassPopup>().HideImmediately();
        Await<SetPremiumRewardPopup>();
        Enter();

        Assert.Equal((Claimed, points + 20, true), (Player.GetSetRewardState(11), Player.GetCurrUserFanPoints(), Player.GetCrickterCardInfo(1)!.IsOwnedByUser()));
        Assert.True(Timeline.IsAtRest);
    }

    /// <summary>
    /// 17 wins are too few and an empty address leaves nowhere to rate; with 18 wins and an address
    /// the player is asked once.
    /// </summary>
    [Theory]
    [InlineData(17, "https://example.org/rate", 0)]
    [InlineData(18, "", 0)]
    [InlineData(18, "https://example.org/rate", 1)]
    public void A_rating_is_asked_for_half_way_and_only_where_it_can_be_given(int wins, string address, int asked)
    {
        Begin(level: 12, wins);
        StaticGameData.Instance.pGlobalDataInstance._URLForUpdate = address;

        OpenTimeline();

        Assert.Equal(asked, Player.pUserData.pRateUS);
    }

    private static void WatchToItsEnd()
    {
        Await<AdvertCard>();
        Pass(6);
        // The video may have closed by itself after 6 seconds; Escape is pressed only if it is
        // still there, or it would hit the timeline.
        if (Find<AdvertCard>() != null)
            Press(Key.Escape);
        Pass(1);
    }
}
