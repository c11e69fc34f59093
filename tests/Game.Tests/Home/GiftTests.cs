using System.Text.Json.Nodes;
using Framework;
using Framework.Input;
using Game.App.Content;
using Game.App.Timers;
using Game.Backend;
using Game.Data;
using Game.Home;
using Game.Launch;
using Game.Services;
using Game.Tests.Account;

namespace Game.Tests.Home;

/// <summary>The daily reward, the inbox and the rewards for videos, against a server whose clock the tests move.</summary>
public sealed class GiftTests : IDisposable
{
    private readonly OwnServer server = new();

    private static ProfileManager Player => ProfileManager.Instance;

    private static (int Coins, int Gems) Purse => (Player.GetCurrGrindCurrencyCnt(), Player.GetCurrPremiumCurrencyCnt());

    public void Dispose() => server.Dispose();

    [Theory]
    [InlineData(23.9, EDailyRewardStatus.InProgress)]
    [InlineData(24, EDailyRewardStatus.ReadyToClaim)]
    [InlineData(47.9, EDailyRewardStatus.ReadyToClaim)]
    [InlineData(48, EDailyRewardStatus.Missed)]
    public void A_day_opens_after_one_day_and_is_missed_after_two(double hours, EDailyRewardStatus status)
    {
        var (saved, claimed) = (new DailyRewardSaveData { currentDay = 28 }, new DateTime(2027, 1, 1, 10, 0, 0));
        saved.Claim(claimed);
        Assert.Equal((1, status), (saved.currentDay, saved.StatusAt(claimed.AddHours(hours))));
    }

    [Fact]
    public void A_doubled_day_is_paid_once_and_a_missed_one_starts_over()
    {
        Arrive();
        Await<UiDailyReward>().ButtonClick(2);
        WatchToItsEnd();
        Until(static () => Find<UiDailyReward>() == null);
        Assert.Equal((900, 20), Purse);

        Arrive();
        Assert.Null(Find<UiDailyReward>());
        Arrive(hoursLater: 25);
        Await<UiDailyReward>().ButtonClick(1);
        Find<UiDailyReward>()!.ButtonClick(1);
        Until(static () => Find<UiDailyReward>() == null);
        Assert.Equal((900, 25), Purse);

        Arrive(hoursLater: 49);
        var popup = Await<UiDailyReward>();
        Assert.True(popup._claimMissButton.IsActive && !popup._claimButton.IsActive);
        popup.ButtonClick(22);
        popup.ButtonClick(1);
        Assert.Equal((1100, 25), Purse);
    }

    [Fact]
    public void The_wheel_stops_at_the_tournament_that_it_opens()
    {
        Arrive();
        GWHelper.Instance.SetDailyRewardData($$"""{"currentDay": 7, "startTime": {{GlobalTimer.Instance.GetCurrentDateTime().Ticks}}}""", null);
        Arrive(hoursLater: 25);
        var popup = Await<UiDailyReward>();
        popup.ButtonClick(1);
        popup.ButtonClick(23);
        Until(() => popup.HasSpun);
        var top = popup._spinWheelTiles.MinBy(static tile => tile.ScreenBounds.Y + tile.ScreenBounds.Height / 2)!.Source;
        popup.ButtonClick(-1);
        Until(() => !popup.IsAlive);

        var won = (TournamentType)Assert.Single(UiHome.Current!.Daily.pSavedData.collectedTournamentId);
        Assert.Equal(TournamentEconomyHandler.Instance.TournamentProductInfoDict[won].TrophyPicture, top);
        Assert.True(Player.IsTournamentDependentProductPurchased(won));
    }

    [Fact]
    public void A_gift_is_collected_once_also_when_the_reply_is_lost()
    {
        Arrive(greeted: false);
        server.Transport = async request =>
        {
            var reply = await server.Deliver(request);
            return request.RequestUri!.AbsolutePath.Contains("claim") ? throw new HttpRequestException("lost") : reply;
        };
        UiHome.Current!.OnClickUserInbox();
        var inbox = Await<UiUserInbox>();
        inbox.OnClickCollectAll();
        Until(() => !inbox.pIsPlayingRewardAnimation && !UserInbox.Instance.mInboxData!.HasGifts);
        Assert.Equal((1500, 40), Purse);

        server.Transport = null;
        bool? isPaidAgain = null;
        UserInbox.Instance.ClaimReward(new Message { id = "welcome" }, isClaimed => isPaidAgain = isClaimed);
        Until(() => isPaidAgain != null);
        Assert.Equal((false, (1500, 40)), (isPaidAgain, Purse));
    }

    [Fact]
    public void Who_is_short_of_tokens_gets_three_a_day()
    {
        Arrive(greeted: false);
        Player.ConsumePlayOffToken(10);
        foreach (var (hours, tokens) in ((int, int)[])[(0, 3), (0, 3), (24, 6), (24, 6)])
        {
            Arrive(hours, greeted: false);
            UiHome.Current!.OnClickUserInbox();
            var inbox = Await<UiUserInbox>();
            inbox.OnClickCollectAll();
            Until(() => !inbox.pIsPlayingRewardAnimation);
            Assert.Equal(tokens, Player.GetCurrPlayoffTokenCnt());
        }
    }

    [Theory]
    [InlineData("", InboxTimerStatus.eNoTimer, true)]
    [InlineData("\"scheduled_starttime\": \"2999-01-01\"", InboxTimerStatus.eWaitingForScheduleStart, false)]
    [InlineData("\"scheduled_endtime\": \"soon\", \"effective_endtime\": \"2999-01-01\"", InboxTimerStatus.eScheduleEnd, false)]
    [InlineData("\"effective_starttime\": \"2999-01-01\"", InboxTimerStatus.eWaitingForEffectiveStart, false)]
    [InlineData("\"effective_endtime\": \"2999-01-01\"", InboxTimerStatus.eEffectiveTimerRunning, true)]
    [InlineData("\"effective_endtime\": \"2001-01-01\"", InboxTimerStatus.eEffectiveEnd, false)]
    public void A_letter_keeps_its_times(string times, InboxTimerStatus status, bool canBeClaimed)
    {
        server.Play();
        var gifts = """{"reward_items": {"currency": {"GRIND": "250", "PREMIUM": 0}, "score": {"MY_XP": 5, "OTHER": 1}}}""";
        var letter = new InboxData(JsonNode.Parse($$"""{"results": [{"message_type": 1, "content": {"reference_id": {{gifts}}, "attrib": { {{times}} } } }]}""")).rewardMessages[0];
        Assert.Equal((status, canBeClaimed), (letter.attrib.currentTimerStatus, letter.CanBeClaimed));
        Assert.Equal([new(RewardTypeEnum.eGrind, 250), new RewardBlock(RewardTypeEnum.eXp, 5)], letter.attrib.rewards.reward_BlockList);
    }

    [Fact]
    public void Five_videos_are_paid_across_a_restart_and_then_they_rest()
    {
        foreach (var videos in (int[])[3, 2])
        {
            Arrive(greeted: false);
            Await<StoreHomeScreen>().OnClickProduct();
            var popup = Await<UiHomeVideoRewardPopup>();
            popup.WatchAds();
            Await<AdvertCard>();
            World.Current.Input.Press(Key.Escape);
            World.Current.Tick();
            World.Current.Input.Release(Key.Escape);
            for (var video = 0; video < videos; video++)
            {
                Until(() => popup._CanvasGroup!.IsInteractable);
                popup.WatchAds();
                WatchToItsEnd();
            }
        }
        Assert.Equal(((750, 27), true), (Purse, VideoLadder.IsResting));

        Arrive(hoursLater: 4, greeted: false);
        Assert.Equal((1, 0, false), (VideoLadder.SetIndex, VideoLadder.Collected, VideoLadder.IsResting));
    }

    private static T? Find<T>()
        where T : Component => World.Current.Scenes.FindFirst<T>();

    private static T Await<T>()
        where T : Component
    {
        Until(static () => Find<T>() != null);
        World.Current.Tick(30);
        return Find<T>()!;
    }

    private static void WatchToItsEnd()
    {
        Await<AdvertCard>();
        World.Current.Tick(6 * World.TicksPerSecond);
        if (Find<AdvertCard>() == null)
            return;
        World.Current.Input.Press(Key.Escape);
        World.Current.Tick();
        World.Current.Input.Release(Key.Escape);
        World.Current.Tick(World.TicksPerSecond);
    }

    private static void Until(Func<bool> isSo)
    {
        for (var tick = 0; !isSo(); tick++)
        {
            Assert.True(tick < 60 * World.TicksPerSecond, "Nothing happens.");
            World.Current.Tick();
        }
    }

    private void Arrive(int hoursLater = 0, bool greeted = true)
    {
        if (hoursLater > 0)
            ServerSwitches.MoveClock(hoursLater * 3600, static _ => { });
        if (GWManager.IsIntanceCreated())
        {
            GWManager.instance.WaitForReplies();
            Startup.End(World.Current);
        }
        server.CreateWorld();
        GameScenes.Open("own-home");
        ReturningPlayer.Arrive();
        StaticGameData.Instance.pIsDailyRewardShown = !greeted;
        Await<UiHome>();
    }
}
