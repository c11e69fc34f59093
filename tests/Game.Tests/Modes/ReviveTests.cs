/*
 * Tests the offer to take back a wicket, paid in gems, in tokens or with a video. A test opens its
 * match, lets Fall enter balls up to a wicket, and gets the open RevivePopup back with the model
 * player disabled, so only the test's own keys and clicks answer it. It then compares wickets,
 * gems and tokens with what they were. WithoutAnswer covers the opposite case, in which play goes
 * on and any offer is merely noted.
 */
using Framework.Input;
using Game.App.Screens;
using Game.Data;
using Game.Economy;
using Game.Hud;
using Game.Launch;
using Game.Match;
using Game.MatchScreens;
using Game.Modes;
using Game.Services;
using Tests;
using static Game.Tests.Account.Visitor;

namespace Game.Tests.Modes;

public sealed class ReviveTests : IDisposable
{
    /// <summary>
    /// Each test assigns it before anything else; Wickets, the helpers and Dispose all rely on
    /// that.
    /// </summary>
    private DictatedMatch match = null!;

    private static ProfileManager Player => ProfileManager.Instance;

    private static int Gems => Player.GetCurrPremiumCurrencyCnt();

    private static UiScreen? Top => UiScreenManager.pInstance!.pCurrentScreen;

    private int Wickets => match.Game.Score.mWicket;

    public void Dispose() => match.Dispose();

    [Fact]
    public void A_season_asks_each_of_its_prices_once_and_revives_a_batsman_only_once()
    {
        OpenSeason();
        var before = Gems;

        // The first price of "10,20" is 10. The revive takes the wicket and its ball back, so both
        // counts are 0 again, and the next wicket of the same batsman must bring no offer.
        Fall().ButtonClick(RevivePopup.ByGems);
        Assert.Equal((before - 10, 0, 0), (Gems, Wickets, match.Game.Score.mBall));
        Assert.DoesNotContain("revive", WithoutAnswer("W"));

        var second = Fall();
        Assert.Contains("2 of 2", second._TextBody!.Text);
        second.ButtonClick(RevivePopup.ByGems);
        // The second click must cost nothing: 10 and 20 make 30 in all. The one wicket left is the
        // one that came without an offer.
        second.ButtonClick(RevivePopup.ByGems);
        Assert.Equal((before - 30, 1), (Gems, Wickets));
        Assert.DoesNotContain("revive", WithoutAnswer("1 W"));
    }

    [Fact]
    public void Where_every_way_out_has_a_price_no_key_answers_before_the_player_has_gone_to_a_button()
    {
        OpenSeason();
        var before = Gems;
        match.Enter("W");
        match.Game.Player.IsEnabled = false;
        // Keys are struck both right after the offer appears and a second later, so neither an
        // early nor a late key may pass for an answer.
        Pass(0.1f);
        Press(Key.Space);
        Press(Key.Enter);
        Pass(1);
        Framework.World.Current.Ui.FocusMainButton();
        Press(Key.Space);
        Press(Key.Escape);
        Assert.IsType<RevivePopup>(Top).ButtonClick(RevivePopup.Restart);

        // A click on Restart does not settle it: the popup is still on top, and Enter must not
        // confirm anything either.
        Assert.IsType<RevivePopup>(Top);
        Press(Key.Enter);
        Assert.IsType<RevivePopup>(Top);
        Assert.Equal((before, 1), (Gems, Wickets));
    }

    [Fact]
    public void Enter_struck_twice_takes_the_wicket_back_and_calls_no_ball()
    {
        OpenSeason();
        var popup = Fall();
        Press(Key.Tab);
        // Here the player has moved to the gem button himself, which is what allows Enter to
        // answer.
        Framework.World.Current.Ui.SetFocus(popup._GemPrice.Button);
        Pass(1);
        for (var press = 0; press < 2; press++)
            match.Game.World.Strike(Key.Enter, held: 5, after: 5);

        Pass(1);
        // The first Enter pays. The prompt for the ball is still shown, so the second has not
        // bowled it.
        Assert.Equal((0, true), (Wickets, match.Game.World.Scenes.FindFirst<MatchHud>()!._Prompt.IsShown));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void No_key_too_many_loses_the_match(bool hasVideo)
    {
        match = new DictatedMatch(new ModelMatch(new LegendaryPlace(0, 0)));
        // With no videos allowed, the offer has no free way out, and Enter must leave it standing.
        if (!hasVideo)
            ((LegendaryModeMatchData)match.Game.Playing.pCurrMatchData)._ReviveAdCount = [0, 0];
        Press(Key.Tab);
        var (offer, gems) = (Fall(), Gems);

        Press(Key.Space);
        Assert.Equal(offer, Top);
        Press(Key.Enter);
        Pass(1);
        // With a video, Enter puts another screen on top of the offer; without one, nothing
        // changes.
        Assert.Equal(hasVideo, offer != Top);
        for (var press = 0; press < 2; press++)
        {
            Press(Key.Enter);
            Pass(1);
        }
        Pass(6);
        Press(Key.Escape);
        Pass(1);

        // The extra keys cost no gems and do not end the match. The offer has gone only where a
        // video could pay for it.
        Assert.Equal((!hasVideo, gems, GameResult.IN_PROGRESS), (offer.IsAlive, Gems, match.Game.Playing.pResult));
    }

    [Theory]
    [InlineData(72, false)]
    [InlineData(73, true)]
    public void Who_can_not_win_any_more_is_told_so_before_he_pays(int target, bool isInVain)
    {
        match = new DictatedMatch(new ModelMatch(new LegendaryPlace(0, 0)));
        // The two rows lie on either side of 72, which is twelve sixes: 72 can just be reached in
        // twelve balls, 73 can not.
        match.Game.Playing.pCurrMatchData._TargetScore = target;

        Assert.Equal(isInVain, Fall()._TextBody!.Text.Contains("not even sixes"));
    }

    [Fact]
    public void Who_is_short_of_gems_is_offered_a_pack_and_may_turn_back()
    {
        OpenSeason();
        // Leaves exactly 8 gems. The one added below makes 9, which the open popup must show, and
        // which is still one short of the price of 10.
        Player.ConsumePremiumCurrency(Gems - 8);
        var popup = Fall();

        // One that was still under way arrives.
        Player.AddPremiumCurrency(1);
        Assert.Equal("9", popup._TextUserGemCount!.Text);

        popup.ButtonClick(RevivePopup.ByGems);
        Await<PurchaseItemPopup>();
        // Turning back from the shop leads to the same offer, and the shop can be opened from it
        // once more.
        Press(Key.Escape);
        Await<RevivePopup>().ButtonClick(RevivePopup.ByGems);
        var pack = Await<PurchaseItemPopup>().mUIStoreSingleProduct;
        var bought = pack.pAssignedProduct._ItemCountList[0];
        pack.OnClickReceiver();
        Await<TillSheet>().ButtonClick(UiDialog.BTN_OK);
        match.Game.Until(() => !popup.IsAlive);

        // Nothing is clicked after the till: the purchase itself goes on to pay the 10 and closes
        // the offer.
        Assert.Equal((9 + bought - 10, 0), (Gems, Wickets));
    }

    [Fact]
    public void A_subscriber_pays_in_tokens_and_nothing_else_is_heard_while_he_waits()
    {
        OpenSeason();
        var (popup, gems) = (Fall(), Gems);
        popup.ButtonClick(RevivePopup.BySubscription);
        Await<SubscriptionDetailsInfoPopup>().mUIStoreSingleProduct.OnClickReceiver();
        Await<TillSheet>().ButtonClick(UiDialog.BTN_OK);
        match.Game.Until(static () => Player.IsUserSubscribedForFeature(ESubscriptionRewards.PLAY_OFF_REVIVE));
        ComeBack();
        // Emptied so that the subscriber's first try meets a lack of tokens, and the wicket
        // stands.
        Player.ConsumePlayOffToken(Player.GetCurrPlayoffTokenCnt());

        popup.ButtonClick(RevivePopup.BySubscription);
        Await<NotCurrencyPopup>();
        ComeBack();
        Assert.Equal(1, Wickets);

        Player.AddPlayOffToken(3);
        // Read anew, so that only what the clicks below do is measured.
        gems = Gems;
        // Four clicks follow with no tick between them. Only the first may count: one of three
        // tokens is spent, no gems are, and giving up goes unheard.
        foreach (var button in (int[])[RevivePopup.BySubscription, RevivePopup.BySubscription, RevivePopup.GiveUp, RevivePopup.ByGems])
            popup.ButtonClick(button);
        Pass(4);
        Assert.Equal((0, 2, gems), (Wickets, Player.GetCurrPlayoffTokenCnt(), Gems));
    }

    [Fact]
    public void Only_a_video_that_was_asked_for_here_and_watched_to_its_end_revives()
    {
        match = new DictatedMatch(new Friendly());
        var popup = Fall();

        popup.ButtonClick(RevivePopup.ByVideo);
        Pass(1);
        // Broken off after a second, so this video must not count.
        Press(Key.Escape);
        Await<RevivePopup>();
        // A full video started by another caller, which must not pay for the open offer either.
        RewardedAd.Watch(match.Game.Match, null, static _ => { });
        Watch();
        Assert.Equal(1, Wickets);

        Await<RevivePopup>().ButtonClick(RevivePopup.ByVideo);
        Watch();
        Assert.Equal((0, false), (Wickets, popup.IsAlive));

        void Watch()
        {
            Pass(6);
            Press(Key.Escape);
            match.Game.Until(static () => !AdsManager.Instance.mIsRewardedAdAlreadyRunning);
        }
    }

    [Theory]
    [InlineData("KEY_QMT_REVIVE_GEMS", "five")]
    [InlineData("KEY_QMT_REVIVE_WITH_PREMIUM", "0")]
    public void Without_a_price_there_is_no_revive_for_gems(string key, string value)
    {
        match = new DictatedMatch(new Friendly());
        // Set before the wicket falls, so the offer is built with a price that is no number or is
        // zero. Its gem section must be hidden, and even a direct click must do nothing.
        RemoteConfigHandler.Values[key] = value;

        var popup = Fall();
        popup.ButtonClick(RevivePopup.ByGems);

        Assert.Equal((false, 1), (popup.entryFeeSection.IsActive, Wickets));
    }

    [Theory]
    [InlineData(TossDecision.BAT, "With a revive: score 4/0")]
    [InlineData(TossDecision.BOWL, "With a revive: runs needed 9")]
    public void The_offer_shows_the_match_without_the_ball_that_it_takes_back(TossDecision first, string standing)
    {
        match = new DictatedMatch(new Friendly { First = first, Overs = 2 });
        if (first == TossDecision.BOWL)
            match.Enter("6 6 . . . . . . . . . .");

        Assert.StartsWith(standing, Fall("4 runout")._Standing.Text);
    }

    /// <summary>
    /// Two prices are set for gems and two for tokens, so a match allows two revives.
    /// </summary>
    private void OpenSeason() => match = new DictatedMatch(new ModelMatch(new StagedFixture(GamePlayMode.BATTING)
    {
        Change = static fixture => (fixture.ReviveRequiredCurrencyCount, fixture.ReviveRequiredTokenCountAfterSubscription) = ("10,20", "1,1"),
    }));

    private RevivePopup Fall(string balls = "W")
    {
        // The player must be enabled for the balls to be played, and disabled straight after,
        // before he can answer the offer himself.
        match.Game.Player.IsEnabled = true;
        match.Enter(balls);
        match.Game.Player.IsEnabled = false;
        return Await<RevivePopup>();
    }

    /// <summary>What follows those balls, with "revive" wherever one is offered.</summary>
    private string WithoutAnswer(string balls)
    {
        var offers = "";
        // Registered before the balls are entered, so an offer that comes during any of them is
        // caught. The player stays enabled afterwards.
        GamePlayBase.RegisterRevivePopupTriggerCallback(() => offers += "revive");
        match.Game.Player.IsEnabled = true;
        match.Enter(balls);
        return match.Follow() + offers;
    }

    private T Await<T>()
        where T : UiScreen
    {
        match.Game.Until(static () => Top is T { IsAlive: true });
        // The screen is left standing for a moment before it is used. The cast then reads the top
        // screen again and fails if another has taken its place.
        Pass(0.8f);
        return (T)Top!;
    }

    private void ComeBack()
    {
        Pass(1);
        // Closes one dialog after another until the offer, or a screen that is no dialog, is on
        // top.
        while (Top is UiDialog and not RevivePopup)
        {
            Press(Key.Escape);
            Pass(1);
        }
    }
}
