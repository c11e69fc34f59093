/*
 * Plays the career timeline by key presses, clicks and dictated matches, and checks what the
 * centred card shows, what a match costs and what it pays. A test sets level and wins with Begin,
 * opens the timeline, and then reads Centred or moves with GoTo. Some tests call Begin again
 * halfway and expect the saved match to be still there, so the order of these calls is part of
 * what is tested. WalkOut leads from the pre-match screen to a match whose balls the test can
 * dictate.
 */
using Framework;
using Framework.Input;
using Game.App.Scenes;
using Game.Career;
using Game.Data;
using Game.Data.Stores;
using Game.Home;
using Game.Match;
using Game.Services;
using Game.Tests.Modes;
using static Game.Career.MatchCard.State;
using static Game.Tests.Account.Visitor;

namespace Game.Tests.Career;

public sealed class TimelineTests : StoryReader
{
    /// <summary>
    /// Looked up anew at each read, so after GoTo or a second Begin it is the card that is centred
    /// now. The cast throws while a note is centred.
    /// </summary>
    private static MatchCard Centred => (MatchCard)Timeline.Centred.Card;

    [Fact]
    public void The_first_match_costs_one_energy_and_its_win_leads_to_the_second()
    {
        Begin();
        OpenTimeline();
        Assert.Equal(("8(12)", "100", Play), (Centred._TargetValue.Text, Centred._RewardsValue.Text, Centred.Shown));

        Press(Key.Enter);
        Centred.OnPlay();
        // Enter has already started the match when OnPlay asks for it again, so 4 of the five
        // energy left shows that the second call took nothing.
        Assert.Equal(4, Player.GetCurrEnergyCnt());
        var match = WalkOut();
        match.Enter("4 4");
        match.Game.Until(() => match.Game.IsOver);
        match.Game.Player.Destroy();
        Until(static () => Find<UiLegendaryModeWin>() != null && Reads("+34"));
        // The limit of 30 keeps a win screen that won't close from hanging the test; the wait for
        // the timeline then fails instead.
        for (var tries = 0; Find<UiLegendaryModeWin>() != null && tries < 30; tries++)
            Enter();

        AwaitTimeline();
        // Item 2 is the second match because item 1 of this set isn't one, which is also why the
        // saved id 0_1 is refused further down.
        Assert.Equal((new LegendaryDetails(0, 2), Play), (Timeline.Centred.Details, Centred.Shown));
        var first = GoTo<MatchCard>(0, 0);
        Assert.Equal((Replay, "25"), (first.Shown, first._RewardsValue.Text));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_tab_that_is_pressed_while_a_match_begins_makes_no_other_match_of_it(bool isHeld)
    {
        Begin(level: 3);
        OpenTimeline();
        Press(Key.Enter);
        var input = World.Current.Input;
        input.MovePointer(UiHome.Current!.mUiHomeBottomBar.TabOf(HomeEntries.Career)!.Toggle.ScreenPosition);
        input.Press(Key.MouseLeft);
        Pass(0.05);
        // When held, the button is let go only after the scene has begun to leave, so press and
        // release fall on different sides of that moment.
        if (isHeld)
            Until(static () => MainContoller.pInstance.IsLeaving);
        input.Release(Key.MouseLeft);

        Await<UIPreMatchInfo>();
        // The pre-match screen alone wouldn't tell which mode it belongs to, so the mode is
        // checked too.
        Assert.Equal(GameMode.LEGEND, Player.mCurrGameMode);
    }

    [Fact]
    public void A_finished_set_brings_the_level_then_its_reward_and_Enter_goes_on_to_the_next()
    {
        Begin(wins: 3);
        Player.AddXp(85);
        UiHome.Current!.OnClickLegendary();

        var level = Await<LevelUpPopup>();
        Until(() => level._Continue.IsInteractable);
        // The reward must wait for the level popup: its text may not be readable until Enter has
        // closed that popup.
        Assert.False(Reads("Skip the wait"));
        Enter();
        AwaitTimeline();
        Assert.True(Reads("Skip the wait"));
        Press(Key.Enter);

        // Three wins finish set 0, so the match begun is the first of set 1; an id is the set, an
        // underscore and the item.
        Assert.Equal("1_0", SavedLegendMatch.Id);
    }

    /// <summary>
    /// With 8 wins the last match of set 2 is the next to play and set 3 is locked behind it. The
    /// ninth win turns that match into a replay and makes 3_0 the next, which level 3 holds back.
    /// Item 2 of set 3 stays merely Locked, because a match before it is still unwon.
    /// </summary>
    [Theory]
    [InlineData(8, 2, 3, Play)]
    [InlineData(8, 3, 0, Locked)]
    [InlineData(9, 2, 3, Replay)]
    [InlineData(9, 3, 0, NeedsLevel)]
    [InlineData(9, 3, 2, Locked)]
    public void At_level_three_the_fourth_set_waits_for_a_level_and_what_is_locked_only_says_why(int wins, int set, int item, MatchCard.State state)
    {
        Begin(level: 3, wins);
        OpenTimeline();

        Assert.Equal(state, GoTo<MatchCard>(set, item).Shown);
        Enter();
        // Energy falls from 5 to 4 only where a match really starts, and the hint about level 4
        // may appear only for NeedsLevel, not for Locked.
        Assert.Equal((state is Play or Replay ? 4 : 5, state == NeedsLevel), (Player.GetCurrEnergyCnt(), Reads("goes on at level 4")));
    }

    /// <summary>
    /// Giving up before the first ball costs 16 points, after the three balls "1 6 1" only 8.
    /// </summary>
    [Theory]
    [InlineData("", 16)]
    [InlineData("1 6 1", 8)]
    public void An_unfinished_match_stands_in_the_way_until_it_is_forfeited_once(string balls, int cost)
    {
        Begin(level: 2, wins: 3);
        OpenTimeline();
        Enter();
        var match = WalkOut();
        if (balls != "")
            match.Enter(balls);
        match.Game.AwaitBall();

        Begin();
        OpenTimeline();
        // Read after the match was paid for, so the comparison at the end shows that a forfeit
        // takes points but gives no energy back.
        var (rp, energy) = (Player.GetCurrUserRP(), Player.GetCurrEnergyCnt());
        Assert.Equal((new LegendaryDetails(1, 0), Continue), (Timeline.Centred.Details, Centred.Shown));
        GoTo<MatchCard>(0, 0);
        Enter();
        Assert.Equal($"-{cost}", Await<ResumeMatchPopup>().pTextRP);
        // Enter on the popup declines to forfeit: the timeline returns to the unfinished match at
        // 1_0 instead of starting 0_0.
        Enter();
        Assert.Equal(new LegendaryDetails(1, 0), Timeline.Centred.Details);

        GoTo<MatchCard>(0, 0);
        Enter();
        Click("Forfeit");
        Click("Yes");
        Assert.Equal($"-{cost}", Await<LoseRpPopup>()._TextRP.Text);

        Begin();
        OpenTimeline();
        // Counted from 0 over the whole story, match 3 is 1_0, the one after the three wins. It is
        // open to Play again, no longer to Continue.
        Assert.Equal((rp - cost, energy, Play, true), (Player.GetCurrUserRP(), Player.GetCurrEnergyCnt(), Centred.Shown, Player.WasLegendaryMatchLost(3)));
    }

    [Fact]
    public void A_match_that_is_paid_for_goes_on_without_energy_and_a_new_one_offers_a_refill()
    {
        Begin();
        // Leaves one energy, which the next match takes, so that going on with it has to work at
        // 0.
        Player.ConsumeEnergy(4);
        OpenTimeline();
        Press(Key.Enter);

        Begin();
        OpenTimeline();
        Assert.Equal((0, Continue), (Player.GetCurrEnergyCnt(), Centred.Shown));
        Enter();
        Await<UIPreMatchInfo>();
        Press(Key.Escape);
        AwaitTimeline();
        Assert.Equal(Continue, Centred.Shown);

        Begin();
        // Without the saved match the same card is a new match, which 0 energy can't pay for.
        SavedLegendMatch.Delete();
        OpenTimeline();
        Enter();
        Await<NoEnergyPopup>();
        Assert.True(Reads("15") && !Timeline.IsLeaving);
    }

    /// <summary>
    /// The first three ids name no match: a set too far, an item that isn't a match, and text
    /// without numbers. 0_2 is a match, so there it is the saved target that gives it away.
    /// </summary>
    [Theory]
    [InlineData("40_0", "")]
    [InlineData("0_1", "")]
    [InlineData("x_", "")]
    [InlineData("0_2", "99(12)")]
    public void A_saved_match_that_the_story_does_not_have_is_forgotten(string id, string target)
    {
        Begin();
        // Leaves 3 of five; the energy handed back makes 4, and the new match brings it to 3
        // again.
        Player.ConsumeEnergy(2);
        SavedLegendMatch.Id = id;
        PlayerPrefsPlus.SetString("KEY_MATCH_DATA_LEGENDARYMODE", target);
        OpenTimeline();

        Press(Key.Enter);

        // The energy of the one is back, and the other has taken its own.
        Assert.Equal(("0_0", true, 3), (SavedLegendMatch.Id, Timeline.IsLeaving, Player.GetCurrEnergyCnt()));
    }

    [Fact]
    public void The_row_of_sets_leads_to_a_set_and_a_note_opens_once_it_is_reached()
    {
        Begin(level: 5, wins: 13);
        OpenTimeline();

        Click("Set - 12");
        Timeline.NextSet();
        Timeline.PrevSet();
        Pass(0.5);
        Assert.Equal((new LegendaryDetails(10, 0), "Passing it on"), (Timeline.Centred.Details, Timeline._ScreenTitle.Text));
        // Thirteen wins don't reach set 10, so Enter on its note opens no popup, while the note in
        // set 4 does open.
        GoTo<NoteCard>(10, 1);
        Enter();
        Assert.Null(Find<MatchInfoPopup>());
        Enter();

        GoTo<NoteCard>(4, 1);
        Enter();
        Assert.Contains("when you know what the score was", Await<MatchInfoPopup>()._TextBody!.Text);
    }

    /// <summary>
    /// Presses Enter until the pre-match screen is gone, 50 times at most, and wraps the match of
    /// the current world. Call it only after a match was started, or the first wait fails.
    /// </summary>
    private static DictatedMatch WalkOut()
    {
        Await<UIPreMatchInfo>();
        for (var tries = 0; Find<UIPreMatchInfo>() != null && tries < 50; tries++)
            Enter();
        return new DictatedMatch(new ModelMatch(World.Current));
    }
}
