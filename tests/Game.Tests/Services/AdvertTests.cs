/*
 * Rewarded videos, adverts between screens and the rules around them are tested here on the
 * services themselves, without playing a match. The constructor starts a world, its lasting
 * objects and the tables, and waits until these have loaded. Watch and WatchForGems ask for videos
 * whose outcome, true for paid and false for refused or left, is added to answers. Pass lets game
 * time run, whereas MoveClock shifts the server's clock, on which waiting times and daily limits
 * depend.
 */
using Framework;
using Framework.Input;
using Framework.Stores;
using Game.App.Lifetime;
using Game.App.Screens;
using Game.App.Texts;
using Game.App.Timers;
using Game.Backend;
using Game.Data;
using Game.Data.Stores;
using Game.Launch;
using Game.Services;
using static Game.Services.AdsManager;
using static Game.Services.ShowInterstitialScript.AdPlacementNames;
using static Game.Tests.Account.Visitor;

namespace Game.Tests.Services;

public class AdvertTests
{
    private readonly List<bool> answers = [];

    public AdvertTests()
    {
        Startup.CreateWorld(seed: 1);
        LastingObjects.Create();
        StaticGameData.Instance.FetchInitiaLaunchData();
        // The tables arrive with a delay, and the tests read them straight away.
        Until(StaticGameData.Instance.FetchInitiaLaunchDataSuccess);
        Pass(0.2);
    }

    [Fact]
    public void A_video_left_early_pays_nobody_and_the_next_pays_only_who_asked()
    {
        _RewardRecived.Add(answers.Add);
        AdsManager.Instance.GetRewardedAds("energy_legendary");
        Pass(3);
        Press(Key.Escape);
        // With the three seconds before, 5.6 have passed, longer than a full video takes. One that
        // ran on unseen would have paid by now.
        Pass(2.6);
        Assert.Equal([false], answers);

        // The second request comes while the first video is running and is refused at once, so its
        // false stands before the other's true. The listener added for the energy video adds
        // nothing more.
        Watch();
        Watch();
        Pass(5.2);
        Assert.Equal([false, false, true], answers);
        // Two videos were counted, the one left early and the one seen through; the refused
        // request was not.
        Assert.True(UiScreenManager.pInstance!.Count == 0 && ShowRewardedVideoScript.AdsCount == 2);
    }

    [Fact]
    public void The_match_stands_still_gets_no_key_and_keeps_a_pause_that_began_meanwhile()
    {
        Watch();
        Pass(1);
        var matchTime = Clocks.Match.Now;
        // The key is pressed while the video runs and must not show up as pressed.
        World.Current.Input.Press(Key.Space);
        World.Current.Tick();
        Assert.False(World.Current.Input.WentDown(Key.Space));

        // While the game is interrupted the video stands still too: twenty seconds bring neither
        // an answer nor match time.
        InterruptHandler.Instance.IsPaused = true;
        Pass(20);
        Assert.True(answers is [] && Clocks.Match.Now == matchTime);
        // Someone else pauses the match during the video. Its end must lift only the hold, which
        // is kept apart from the pause, so IsPaused stays true.
        Clocks.Match.IsPaused = true;
        InterruptHandler.Instance.IsPaused = false;
        // Together with the second before the interruption this makes up the 5.2 seconds of a full
        // video.
        Pass(4.2);
        Assert.True(answers is [true] && Clocks.Match.IsPaused && !Clocks.Match.IsHeld);
    }

    /// <summary>
    /// The unplugged try gives the first false. Of the six that follow, five are paid and the sixth
    /// is refused; a day later the count begins anew.
    /// </summary>
    [Fact]
    public void Without_the_server_or_past_the_days_limit_the_answer_is_no()
    {
        GWManager.instance.IsUnplugged = true;
        WatchForGems(times: 1);
        GWManager.instance.IsUnplugged = false;
        WatchForGems(times: 6);
        MoveClock(24 * 3600);
        WatchForGems(times: 1);
        Assert.Equal([false, true, true, true, true, true, false, true], answers);
    }

    /// <summary>
    /// Both limits must be exceeded, not just met: 1024 megabytes against 1024 fail, as does 10.0
    /// against 10.0. The least version may be a single number, whereas Version.Parse needs at least
    /// two, which is why the system is written as 10.0.
    /// </summary>
    [Theory]
    [InlineData(2048, "10.0.1", "10", true)]
    [InlineData(2048, "10.0", "9.1", true)]
    [InlineData(2048, "10.0", "10.0", false)]
    [InlineData(2048, "8.0", "8.1", false)]
    [InlineData(1024, "10.0", "9", false)]
    public void A_source_needs_more_memory_and_a_newer_system(int megabytes, string system, string least, bool mayUse) => Assert.Equal(mayUse, AdSources.MayUseMediation(
        [new() { _NetworkName = "MEDIATION", _Priority = 1, _Ram = 1024, _OS = [.. least.Split('.').Select(int.Parse)] }], megabytes, Version.Parse(system)));

    /// <summary>
    /// The first case just meets every rule, and each of the others breaks exactly one.
    /// </summary>
    [Theory]
    [InlineData(4, 2, 300, 5, null, true)]
    [InlineData(3, 2, 300, 5, null, false)]
    [InlineData(4, 1, 300, 5, null, false)]
    [InlineData(4, 2, 290, 5, null, false)]
    [InlineData(4, 2, 300, 4, null, false)]
    [InlineData(4, 2, 300, 5, AdvertDiary.LastVideo, false)]
    [InlineData(4, 2, 300, 5, AdvertDiary.LastInterstitial, false)]
    public void An_advert_between_screens_needs_every_rule(int level, int launches, int seconds, int matches, string? justNow, bool isDue)
    {
        // The flag marks a fresh launch, and the first NoteLaunch uses it up. Were the second
        // counted too, the case with a single launch would reach two and be due.
        for (var launch = 0; launch < launches; launch++)
        {
            PlayerPrefsPlus.SetBool("KEY_IS_GAME_LAUNCHED", true);
            AdvertDiary.NoteLaunch();
            AdvertDiary.NoteLaunch();
        }
        MoveClock(seconds);
        AdvertDiary.PlayedMatches = matches;
        // Stamped after the clock was moved, so the other advert counts as shown just now.
        if (justNow != null)
            AdvertDiary.Stamp(justNow);
        Assert.Equal(isDue, AdvertDiary.TakeTurn(StaticGameData.Instance.mList_InterstitialRelatedData[0], level));
        // Only a turn that is taken sets the matches back to zero; a refused one keeps the count.
        Assert.Equal(isDue ? 0 : matches, AdvertDiary.PlayedMatches);
    }

    [Fact]
    public void It_can_be_closed_after_two_seconds_offers_the_way_out_and_spares_a_buyer()
    {
        // This row sets just the lowest level, and below any real one; the other limits keep their
        // default of zero and hold nothing back.
        StaticGameData.Instance.mList_InterstitialRelatedData = [new() { minLvlToShowAd = -1 }];
        AdsManager.Instance.InitAdsManager();
        Pass(0.1);
        var offers = new List<int>();
        ShowInterstitialScript.OnAdFreeOffer.Add(product => offers.Add(product._ProductId));
        AdsManager.Instance.ShowInterstitial(QM_MatchEnd);
        // After 1.8 seconds Escape must not close the card, after 2.1 it does, and closing brings
        // the offer.
        Pass(1.8);
        Press(Key.Escape);
        Assert.NotNull(Find<AdvertCard>());
        Pass(0.3);
        Press(Key.Escape);
        Assert.True(Find<AdvertCard>() == null && offers is [StaticGameData.noAdsIAPStoreId]);

        ProfileManager.Instance.SavePackInProfile(StaticGameData.noAdsIAPStoreId);
        AdsManager.Instance.ShowInterstitial(QM_MatchEnd);
        Assert.Null(Find<AdvertCard>());
    }

    [Fact]
    public void Every_sponsor_has_a_picture_and_a_line() => Assert.All(StaticGameData.Instance.Sponsors, static sponsor =>
        Assert.True(File.Exists(ContentFolder.PathOf($"pictures/adverts/{sponsor.Id}.svg")) && Terms.Find($"KEY_ADVERT_OF_{sponsor.Id}") != null));

    /// <summary>
    /// The sets name rows counted from one, in the order 2, 3, 1, 0. Row 2 has one id for two
    /// counts and is dropped, so row 3 comes first with (7, 1), then row 1 with its two rewards; 0
    /// adds none.
    /// </summary>
    [Fact]
    public void A_lopsided_reward_row_is_left_out_and_the_next_moves_up()
    {
        var sets = HomeSingleAdRewardsData.From(
            [new() { rewardIds = "101,102", rewardCounts = "5,10" }, new() { rewardIds = "101", rewardCounts = "5,10" }, new() { rewardIds = "7", rewardCounts = "1" }],
            [new() { adSets = "2,3,1,0" }]);
        Assert.Equal([new(7, 1), new(101, 5), new PvpSingleReward(102, 10)], sets[0].watchAdsRewards.SelectMany(static step => step.lstPvpRewards));
    }

    /// <summary>
    /// A run is cut by the opposite result, so WWLWW unlocks nothing. In LLLW the win follows three
    /// losses and does not count as one after two. SingleOrDefault also fails the test if more than
    /// one is unlocked.
    /// </summary>
    [Theory]
    [InlineData("WLLW", Achievement.WinAfterTwoLosses)]
    [InlineData("LLLW", Achievement.ThreeLosses)]
    [InlineData("LWWWW", Achievement.ThreeWins)]
    [InlineData("WWLWW", null)]
    public void Runs_of_results_unlock_their_achievement(string results, string? unlocked)
    {
        foreach (var result in results)
            (result == 'W' ? (Action)GameSocialAdapter.Instance.OnMatchWin : GameSocialAdapter.Instance.OnMatchLost)();
        Assert.Equal(unlocked, StaticGameData.Instance.Achievements.SingleOrDefault(static row => GPGSAdapter.IsUnlocked(row.Id))?.Id);
    }

    /// <summary>
    /// OfType drops the nulls of tournaments and ranks without an achievement; whatever Except
    /// leaves has no row in the table.
    /// </summary>
    [Fact]
    public void The_table_has_the_achievement_of_every_tournament_and_rank() => Assert.Empty(
        Enum.GetValues<TournamentType>().Select(Achievement.Tournament).Concat(Enumerable.Range(0, 120).Select(Achievement.Rank))
            .OfType<string>().Except(StaticGameData.Instance.Achievements.Select(static row => row.Id)));

    [Fact]
    public void The_popup_lists_what_is_missing_and_leads_to_the_first()
    {
        var popup = (NotCurrencyPopup)UiScreenManager.pInstance!.ShowPopup("PfNotCurrencyPopup", null)!;
        EligibilityData[] unmet = [new() { _Type = EligibilityTypeEnum.eXP }, new() { _Type = EligibilityTypeEnum.eRP, _Value = 40 }, new() { _Type = EligibilityTypeEnum.eGrind, _Value = 620 }];
        // Experience comes first in the list but cannot be led to, so the answer is reputation.
        // The text names what is lacking: of 620 coins 120 are missing, as the new player has 500.
        Assert.Equal(EligibilityTypeEnum.eRP, popup.SetIcon(unmet));
        Assert.True(Reads("40 reputation, 120 coins") && popup._ImageRP.IsActive && popup._ImageCoin.IsActive && !popup._TextButton[1].IsActive);
        // For a live tournament reputation is passed over as well, and coins become the first.
        Assert.Equal(EligibilityTypeEnum.eGrind, popup.SetIconForLiveTournament(unmet));
        Assert.True(!popup._ImageRP.IsActive && popup._TextButton[1].IsActive);
    }

    /// <summary>
    /// Plays the server's answer with a time counted from the running one, so repeated calls add
    /// up.
    /// </summary>
    private static void MoveClock(int seconds) => GlobalTimer.Instance.OnGetTimeSuccess(GlobalTimer.Instance.mRunningTime + seconds);

    private void Watch(AdsPlacementName placement = AdsPlacementName.Home_Ads) => RewardedAd.Watch(ProfileManager.Instance, placement, answers.Add);

    private void WatchForGems(int times)
    {
        for (var video = 0; video < times; video++)
        {
            Watch(AdsPlacementName.free_gem);
            // Each video must end before the next is asked for, or that one would be refused as
            // overlapping.
            Pass(5.2);
        }
    }
}
