/*
 * Adverts are met here on whole journeys through the game: a HomePlayer walks through screens,
 * plays matches and presses keys. What happened is read from the profile, from the open screens
 * and, through Events, from the analytics file. The advert rules come from the loaded tables, and
 * only the test of the second innings loosens them. PlayToTheLastBall, BuyAdvertsOff and GoHome
 * are steps of one round and rely on being called in that order.
 */
using Framework.Input;
using Framework.Stores;
using Game.App.Screens;
using Game.Backend;
using Game.Data;
using Game.Data.Stores;
using Game.Economy;
using Game.Home;
using Game.Launch;
using Game.Services;
using Game.Tests.Modes;
using Game.Tests.Tournaments;
using Game.Tournaments;
using static Game.Tests.Account.Visitor;

namespace Game.Tests.Services;

/// <summary>Adverts as a player meets them, under the shipped rules.</summary>
public class AdvertJourneyTests
{
    /// <summary>
    /// Looked up at each use, because a test may start a second world with another profile.
    /// </summary>
    private static ProfileManager Profile => ProfileManager.Instance;

    [Fact]
    public void A_video_for_energy_that_was_left_is_not_paid_by_the_next_one_for_coins()
    {
        using var player = new HomePlayer();
        Profile.ConsumeEnergy(2);
        // Taken after the energy is spent, so a wrongly paid energy reward would show as a
        // difference.
        var before = (Coins: Profile.GetCurrGrindCurrencyCnt(), Energy: Profile.GetCurrEnergyCnt());
        EnergyOffer.Open();
        player.Await<NoEnergyPopup>().WatchAd();
        Pass(3);
        player.Press(Key.Escape);
        Pass(3);
        player.Press(Key.Escape);
        Pass(1);

        player.Find<StoreHomeScreen>()!.OnClickProduct();
        player.Await<UiHomeVideoRewardPopup>().WatchAds();
        // Long enough for the second video to end. It pays 100 coins and no energy, and only one
        // impression is counted although two videos were opened.
        Pass(10);
        Assert.Equal((before.Coins + 100, before.Energy, 1), (Profile.GetCurrGrindCurrencyCnt(), Profile.GetCurrEnergyCnt(), Events("RV_Impression")));
    }

    [Fact]
    public void The_third_match_ends_with_an_advert_and_none_does_once_they_are_bought_off()
    {
        string folder;
        // The first player only prepares the saved data; the second opens the same folder, which
        // makes it a later launch of the same installation.
        using (new HomePlayer())
        {
            folder = DataFolder.Root;
            Veteran.Make(level: 4);
            PlayerPrefsPlus.SetInt("KEY_NO_OF_LAUNCHES", 1);
            PlayerPrefsPlus.SetBool("KEY_IS_GAME_LAUNCHED", true);
        }
        using var player = new HomePlayer(folder);
        // 300 seconds satisfy the waiting rule; the cases in AdvertTests show that 290 do not.
        ServerSwitches.MoveClock(300);
        // Matches 1 and 2 end without an advert and the third brings one. Three more follow,
        // enough for a second advert if the purchase had no effect.
        for (var match = 1; match <= 6; match++)
        {
            PlayToTheLastBall(player);
            if (match == 3)
                BuyAdvertsOff(player);
            GoHome(player);
            Assert.Equal(match < 3 ? 0 : 1, Events("Interstitial_Ad"));
        }
        Assert.Equal((1, 1), (Events("Int_Impression"), Events("noadspack")));
    }

    [Fact]
    public void The_second_innings_waits_for_the_advert_and_for_its_offer()
    {
        using var player = new HomePlayer();
        player.EnterTo<UIQuickMatchTeamSelectionScreen>();
        player.EnterTo<UIPlayingXIManagementScreen>();
        var match = player.WalkOut();
        match.Game.AwaitBall();
        // Plays 29 balls, so the innings is still running when the rules are changed below.
        for (var ball = 1; ball < 30; ball++)
            match.Enter(".");
        match.Game.AwaitBall();
        // The row in the table is changed in place. Level, launches and delay no longer hold the
        // advert back, and five played matches make it due at the innings break.
        var rules = StaticGameData.Instance.mList_InterstitialRelatedData[0];
        (rules.minLvlToShowAd, rules.stopForLaunchAfterInstall, rules.delayTimeForLaunch, AdvertDiary.PlayedMatches) = (0, 0, 0, 5);
        match.Game.Until(static () => Find<AdvertCard>() != null);
        match.Game.Player.Destroy();
        var offer = player.Await<StorePopupDiscountedItems>();
        // Ten seconds change nothing: the offer stays until the player closes it, and only then
        // does the next ball come.
        Pass(10);
        Assert.Same(offer, UiScreenManager.pInstance!.pCurrentScreen);

        player.Press(Key.Escape);
        new ModelMatch(player.World).AwaitBall();
        Assert.False(offer.IsAlive);
    }

    /// <summary>
    /// Reads the file of the current data folder, so events of an earlier launch in that folder
    /// count too.
    /// </summary>
    private static int Events(string name) => AnalyticsTests.Written("attribution").Count(line => line.Name == name);

    private static void PlayToTheLastBall(HomePlayer player)
    {
        player.EnterTo<UIQuickMatchTeamSelectionScreen>();
        player.EnterTo<UIPlayingXIManagementScreen>();
        var match = player.WalkOut();
        HomePlayer.PlayInnings(match, ".", "6");
        HomePlayer.PlayInnings(match, ".", "6");
        match.Game.Until(() => match.Game.IsOver);
        match.Game.Player.Destroy();
    }

    /// <summary>
    /// Must follow a match that ended with an advert, since it waits for the card and then for the
    /// offer behind it.
    /// </summary>
    private static void BuyAdvertsOff(HomePlayer player)
    {
        player.Await<AdvertCard>();
        var offer = player.Await<StorePopupDiscountedItems>();
        Assert.True(Reads("1.99"));
        offer._BuyButton.OnClickReceiver();
        player.Await<TillSheet>().ButtonClick(UiDialog.BTN_OK);
        // The purchase reaches the profile some time after the button, hence the wait.
        player.Until(static () => Profile.CheckPackPurchasedPreviously(StaticGameData.noAdsIAPStoreId));

        // Long enough for the next, had he not paid.
        ServerSwitches.MoveClock(3600);
    }

    private static void GoHome(HomePlayer player)
    {
        // Home counts as reached only when it is ready and no dialog lies over it. The limit of 30
        // presses turns a screen that Enter cannot leave into a failure that names it, not an
        // endless loop.
        for (var presses = 0; player.Find<UiHome>() is not { IsReady: true } || player.Find<UiDialog>() != null; presses++)
        {
            Assert.True(presses < 30, $"No way home from {UiScreenManager.pInstance!.pCurrentScreen?.Object.Name}.");
            player.Press(Key.Enter);
            Pass(3);
        }
    }
}
