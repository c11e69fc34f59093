/*
 * Checks what season matches, a won series and its milestones pay, and that a payment survives
 * restarts and lost replies without being made twice. The tests put a CareerPlayer at the fixtures
 * of a series, note the purse, then play a match or write a pending reward, press through the
 * popups and compare the gain. Restart shows what the game has stored, as what still has to be
 * paid must come back from the saved state. FailToSync and Watch are shared steps for a lost write
 * and for a video. The last two tests look at the popups themselves: sharing the trophy and
 * filling the milestone bars.
 */
using Framework;
using Framework.Input;
using Game.App.Screens;
using Game.App.Texts;
using Game.Backend;
using Game.Career;
using Game.Data;
using Game.Economy;
using Game.Match;
using Game.Services;

namespace Game.Tests.Career;

public sealed class SeasonRewardTests
{
    [Fact]
    public void The_first_series_leads_from_the_list_to_its_trophy_with_nothing_but_Enter()
    {
        using var player = CareerPlayer.AtFixtures("KICKOFF");
        var before = player.Purse;
        player.Press(Key.Escape);
        player.Await<UiSeasonAllSeasonList>();
        player.EnterTo<UISeasonModeFixture>();
        player.Profile.SetGameDifficulty(GameDifficulty.EASY, GameMode.SEASON);

        // A match may be lost, so it plays on until the trophy is up, with 12 matches as the
        // limit. Each round starts and ends at the idle fixtures, except the last, where the
        // trophy comes instead.
        for (var tries = 0; player.Top is not SeriesModeCongratulationsPopup; tries++)
        {
            Assert.True(tries < 12, "The model player can't win the first series.");
            var match = player.WalkOut();
            match.PlayMatch();
            player.ComeBack(match);
            player.EnterUntil(() => player.Screen.IsIdle || player.Top is SeriesModeCongratulationsPopup);
        }
        var trophy = player.Await<SeriesModeCongratulationsPopup>();
        Assert.True(int.Parse(trophy._PlayerTotalRuns.Text) > 0);
        Assert.NotEqual(("NA", "NA"), (trophy._PlayerBestBatsmanName.Text, trophy._PlayerBestBowlerName.Text));
        player.EnterUntil(() => player.Top is UiSeasonAllSeasonList);

        var points = player.Season.GetSeasonMilestonePoints(0);
        Assert.InRange(points, 30, 180);
        // The gain is coins, gems, tokens and XP. 300, 3 and 60 are three wins at 100 coins, 1
        // token and 20 XP each; milestones add the rest. With 95 points that makes 300 + 200
        // coins, 5 gems, 3 tokens and 60 XP, and from 150 points on the XP is 110.
        Assert.Equal((300 + (points >= 40 ? 200 : 0), points >= 90 ? 5 : 0, 3, points >= 150 ? 110 : 60), player.GainSince(before));
        var record = player.Run.Record;
        // The run's _TotalRuns is back at 0 once the trophy is closed, while the count of won
        // tours stays.
        Assert.Equal((1, 0), (record._TotalTourWinCount, record._TotalRuns));
        Assert.Equal(player.GainSince(before), (record._TotalEarnedGrindCurrency, record._TotalEarnedPremiumCurrency, 3, record._TotalEarnedXP));
    }

    [Fact]
    public void Killed_again_and_again_between_the_last_win_and_the_trophy_the_game_pays_everything_once()
    {
        using var player = CareerPlayer.AtFixtures("KICKOFF", wins: 2);
        // Starting at 30 points lets one match carry the player past 40 and 90, so milestone
        // popups follow the match reward.
        player.Season.SaveSeasonEarnedCP(0, 30, updateOnServer: true);
        var before = player.Purse;
        player.Play("6", "W");

        var seen = new HashSet<string>();
        // The first life lasts 20 ticks and each later one 25 more (20, 45, 70 and so on), so the
        // kill falls at a different moment each time. It ends when the record is marked for
        // replay, or fails once the lifetime reaches 1000.
        for (var lifetime = 20; !player.Run.Record._TourReplay; lifetime += 25)
        {
            Assert.True(lifetime < 1000, $"It never gets past {player.Top?.Object.Name}.");
            var end = player.World.TickCount + lifetime;
            // The condition also notes the popup on top each time it is evaluated, which the check
            // on `seen` below depends on.
            player.EnterUntil(() =>
            {
                seen.Add(player.Top!.GetType().Name);
                return player.World.TickCount > end || player.Run.Record._TourReplay;
            });
            player.World.Tick();
            player.Restart();
        }
        // One more restart, now with everything settled, shows that nothing is paid from
        // leftovers.
        player.Restart();

        // Without this the test could pass although no life had lasted long enough to reach the
        // three reward popups.
        Assert.Superset(new HashSet<string> { nameof(SeasonModeRewardPopup), nameof(PlayoffChallengeRewardPopup), nameof(PlayoffMilestoneRewardPopup) }, seen);
        // One win gives 100 coins, 1 token and 20 XP; the milestones at 40 and 90 points add 200
        // coins and 5 gems.
        Assert.Equal((100 + 200, 5, 1, 20), player.GainSince(before));
        Assert.Equal((1, 0, true), (player.Run.Record._TotalTourWinCount, player.Run.NextFixture, player.Top is UiSeasonAllSeasonList));
        // Writes may still be on their way, so the server's wallet can be compared with the purse
        // only after the replies are in.
        GWManager.instance.WaitForReplies();
        var wallet = player.Server.Profile()["wallet"]!;
        Assert.Equal((player.Purse.Coins, player.Purse.Gems), ((int)wallet["GRIND"]!, (int)wallet["PREMIUM"]!));
    }

    [Fact]
    public void A_claim_that_the_server_does_not_confirm_is_asked_for_again_and_not_paid_again()
    {
        using var player = CareerPlayer.AtFixtures("KICKOFF", wins: 1);
        var before = player.Purse;
        player.Play("6", ".");
        var popup = player.Await<SeasonModeRewardPopup>();
        player.Press(Key.Escape);

        // The claim fails, is tried again and is given up. The same popup must then offer its
        // button again, and the second claim may bring the reward of a single win.
        FailToSync(player, () => player.Press(Key.Enter));
        player.Until(() => popup._ClaimButton.IsInteractable);
        player.EnterUntil(() => player.Screen.IsIdle);

        Assert.Equal((100, 0, 1, 20), player.GainSince(before));
    }

    /// <summary>
    /// One token comes from the win itself and the second from the video. A video seen for 7
    /// seconds counts even if the server does not confirm it; one closed after 1 second, or not
    /// started before the offer runs out, leaves 1.
    /// </summary>
    [Theory]
    [InlineData("watched", 2)]
    [InlineData("unconfirmed", 2)]
    [InlineData("broken off", 1)]
    [InlineData("too late", 1)]
    public void A_live_win_offers_a_token_for_a_video_and_its_fan_points_end_at_the_gold_pass(string video, int tokens)
    {
        using var player = CareerPlayer.AtFixtures("LIVE", wins: 2);
        var (before, fans) = (player.Purse, player.Profile.GetCurrUserFanPoints());
        player.Play("6", "W");
        player.Press(Key.Enter);
        var bonus = player.Await<BonusTokenPopup>();

        if (video != "too late")
        {
            player.Press(Key.Enter);
            player.Until(() => player.World.Scenes.FindFirst<AdvertCard>() != null);
            if (video == "unconfirmed")
                FailToSync(player, () => Watch(player, seconds: 7));
            else
                Watch(player, video == "watched" ? 7 : 1);
        }
        player.Until(() => !bonus.IsAlive || bonus.pBtnClose.IsActive);
        Assert.Equal(tokens == 1, player.Reads("Not this time"));
        // After this restart the second token must still be there and the gold pass must still
        // come up.
        if (video == "watched")
            player.Restart();
        // The first wait ends when the gold pass appears and the second when it has gone; a single
        // wait for the fixtures would not prove that it was shown.
        player.EnterUntil(() => player.Top is GoldPassPopup);
        player.EnterUntil(() => player.Top is not GoldPassPopup);
        player.World.Tick(5);

        Assert.Same(player.Screen, player.Top);
        Assert.Equal((tokens, fans + 20), (player.GainSince(before).Tokens, player.Profile.GetCurrUserFanPoints()));
        Assert.Equal(4, player.Screen.Timeline.ScrollSnap.Page);
    }

    [Fact]
    public void A_card_among_the_rewards_of_a_match_is_given_and_an_unknown_item_is_not()
    {
        using var player = CareerPlayer.AtFixtures("KICKOFF");
        // The card must not be owned yet, or finding it in the inventory at the end would prove
        // nothing.
        var card = player.Profile.pEventModeCricketerCardDict.Values.First(static card => card.pProduct != null && !card.IsOwnedByUser());
        // Stores a pending reward directly instead of playing a match. The restart then has to
        // find it, show it and hand it out, while the id 987654 must be left out.
        OfflineModeProfileData.Instance.SetPendingMatchRewardStatus(
            new PlayoffMatchRewardUIData { isMatchWon = true, lstMatchRewards = [new(card.pProduct!._ProductId, 1), new(987654, 1)] }, "KICKOFF");
        player.World.Tick();
        player.Restart();

        Assert.True(player.Reads(card.pCricketer!._Name));
        player.EnterUntil(() => player.Screen.IsIdle);

        Assert.Equal((true, false), (player.Profile.IsInventoryHasItem(card.pProduct._ProductId), player.Profile.IsInventoryHasItem(987654)));
    }

    [Fact]
    public void A_milestone_out_of_reach_opens_the_next_fixture_without_a_popup()
    {
        using var player = CareerPlayer.AtFixtures("LANTERN", wins: 2);
        var before = player.Purse;

        // The pending milestone holds 30 points, which earns nothing in this series. The restart
        // must clear it away without a popup, leaving the purse as it was and the fixtures idle.
        OfflineModeProfileData.Instance.SetPendingMilestoneRewardStatus(
            new PlayoffMilestoneRewardUIData { lstMilestoneRewardUIData = player.Season.MilestoneDetails[0].Rewards(), userCPPoints = 30 }, player.Season.SeasonId);
        player.World.Tick();
        player.Restart();

        Assert.Equal((3, before, true), (player.Run.NextFixture, player.Purse, player.Screen.IsIdle));
    }

    [Theory]
    [InlineData(true, "The picture is saved as")]
    [InlineData(false, "could not be saved")]
    public void A_shared_picture_is_taken_without_the_buttons_which_always_come_back(bool isDrawn, string toast)
    {
        using var player = CareerPlayer.AtFixtures("KICKOFF", wins: 3);
        var trophy = player.Await<SeriesModeCongratulationsPopup>();
        player.Until(() => trophy._Buttons.Alpha == 1);

        trophy.Share();
        var wanted = player.World.Drawn.Wanted!;
        // The buttons must be hidden, and the folder must exist, by the time the picture is asked
        // for.
        Assert.Equal((0, true), (trophy._Buttons.Alpha, Directory.Exists(Path.GetDirectoryName(wanted.Path))));
        // Plays the part of the drawing side: the picture is marked as written and the request
        // taken away. In the other case nobody answers, and the popup has to give up by itself and
        // show the buttons again.
        if (isDrawn)
            (wanted.IsWritten, player.World.Drawn.Wanted) = (true, null);
        player.Until(() => trophy._Buttons.Alpha == 1);

        Assert.True(player.Reads(toast));
    }

    /// <summary>
    /// The steps are at 0, 100, 250 and 500 points, with three bars between them. From 80 to 300
    /// the first bar fills up, the second runs from empty to full and the third gets (300 - 250) /
    /// 250 = 0.2, so three bars move. From 100 to 250 only the second moves, as both ends lie on a
    /// step.
    /// </summary>
    [Theory]
    [InlineData(80, 300, 3, new[] { 1, 1, 0.2f })]
    [InlineData(260, 300, 1, new[] { 1, 1, 0.2f })]
    [InlineData(100, 250, 1, new[] { 1f, 1, 0 })]
    [InlineData(0, 0, 0, new[] { 0f, 0, 0 })]
    public void Points_fill_one_bar_after_the_other(int from, int to, int barsThatMove, float[] bars)
    {
        using var player = CareerPlayer.AtFixtures("KICKOFF");
        var popup = (PlayoffChallengeRewardPopup)UiScreenManager.pInstance!.ShowPopup("PlayoffChallengesRewardPopup", null)!;
        var milestone = new MilestoneDetail { RewardStoreItemIds = "5014,5001,5002,5004", RewardItemCount = "20,1,1,1", RequiredRewardPoints = "0,100,250,500" };
        var start = player.World.TickCount;

        popup.SetData(new() { milestoneRewardUIData = new() { lstMilestoneRewardUIData = milestone.Rewards(), earnedCPPoints = to - from, userCPPoints = to } }, pointsLeft: 0);
        player.Until(() => !popup._Track.IsFilling);

        // Each moving bar takes 1.2 seconds, one after the other: three take 3.6, within a tenth
        // of a second.
        Assert.Equal(1.2 * barsThatMove, (player.World.TickCount - start) / (double)World.TicksPerSecond, 0.1);
        Assert.Equal(bars, popup._Track.Steps.Where(static step => step.HasBar).Select(static step => step.currentValue.Amount));
    }

    private static void Watch(CareerPlayer player, int seconds)
    {
        player.World.Tick(seconds * World.TicksPerSecond);
        player.Press(Key.Escape);
    }

    /// <summary>What that sends is lost until the player has tried again and given up.</summary>
    private static void FailToSync(CareerPlayer player, Action claim)
    {
        // Reads still get through, so the game does not look offline; every other request is lost
        // before it reaches the server.
        player.Server.Transport = request => request.Method == HttpMethod.Get ? player.Server.Deliver(request) : throw new HttpRequestException("Lost.");
        claim();
        // The order matters: button 2 sends again and brings the same popup back, button 1 gives
        // up.
        foreach (var button in (int[])[2, 1])
        {
            player.Until(() => player.Top is NotCurrencyPopup && player.Reads(I2Utility.GetTermValue("KEY_ERROR_SYNCING_POPUP_INFO")));
            ((UiDialog)player.Top!).ButtonClick(button);
        }
        player.Server.Transport = null;
    }
}
