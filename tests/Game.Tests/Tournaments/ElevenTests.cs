/*
 * Checks how an eleven is chosen, judged, saved and changed by hand. The first tests call the
 * rules directly with made-up cricketers or the real tables. The later ones walk a HomePlayer
 * through the selection screens, press rows by PressRow and compare the order in the column with
 * what is there after leaving and coming back. Order matters throughout, because a place in the
 * list is a place in the batting.
 */
using Framework.Input;
using Game.App.Screens;
using Game.Data;
using Game.Data.Stores;
using Game.Launch;
using Game.Match;
using Game.Tests.Data;
using Game.Tournaments;
using Tests;
using static Game.Data.Cricketer.Mode;

namespace Game.Tests.Tournaments;

public class ElevenTests
{
    [Fact]
    public void The_default_eleven_has_the_first_keeper_five_bowlers_beside_him_and_the_best_batsmen()
    {
        (Cricketer.Mode Trade, int Bat, int Bowl)[] rows =
        [
            (WICKET_KEEPER, 50, 200), (WICKET_KEEPER, 60, 0), (BOWLER, 10, 101), (BOWLER, 12, 102), (BOWLER, 14, 103), (BOWLER, 16, 104), (BOWLER, 18, 105),
            (BOWLER, 20, 100), (BATSMAN, 120, 0), (BATSMAN, 121, 0), (BATSMAN, 140, 0), (BATSMAN, 70, 0), (BATSMAN, 80, 0),
        ];
        // A man's place in the rows becomes his id, so the expected list can be read against them.
        var squad = rows.Select(static (row, id) => new Cricketer { _CricketerId = id, _PlayingMode = row.Trade, _BaseBattingPower = row.Bat, _BaseBowlingPower = row.Bowl });
        // Keeper 0 is taken although keeper 1 bats better, and his bowling of 200 does not use up
        // a bowler's place. Bowler 7 has the lowest bowling power, 100, and stays out. The batsmen
        // are not strictly sorted by power: 8 with 120 comes before 9 with 121.
        Assert.Equal([10, 8, 9, 12, 11, 0, 6, 5, 4, 3, 2], CricketersDataHelper.GetDefaultPlayingXIFromAllCricketers([.. squad]).Select(static one => one._CricketerId));
    }

    [Fact]
    public void Every_side_may_play_as_it_comes()
    {
        using var tables = GameTables.WithEverythingRead();
        foreach (var team in tables.Store.GetAllTeamsInfo(GameMode.QUICK_MATCH)!.Values)
        {
            // The squad has to be put into the store first, since the next line reads it from
            // there.
            tables.Store.SetUserGlobalCricketersData(team._SquadFileName);
            var eleven = CricketersDataHelper.GetDefaultPlayingXIFromAllCricketers(tables.Store.GetUserGlobalCricketersData());
            // The name stands on both sides so that a failure tells which team it was.
            Assert.Equal((team._DisplayName, null), (team._DisplayName, ElevenRules.CheckForSquadArrangement(eleven)));
        }
    }

    /// <summary>
    /// An all-rounder counts as a bowler too: four bowlers and one of him are enough, three are
    /// not. Six bowlers and a keeper leave four places, so the keeper must count among the five
    /// batsmen. The missing keeper is reported first, even where bowlers are lacking as well.
    /// </summary>
    [Theory]
    [InlineData(1, 4, 1, null)]
    [InlineData(1, 6, 0, null)]
    [InlineData(0, 2, 0, "KEY_XI_NEEDS_KEEPER")]
    [InlineData(1, 3, 1, "KEY_XI_NEEDS_BOWLERS")]
    [InlineData(1, 7, 1, "KEY_XI_NEEDS_BATSMEN")]
    public void An_eleven_needs_a_keeper_five_bowlers_and_five_batsmen(int keepers, int bowlers, int allRounders, string? complaint)
    {
        Cricketer.Mode[] trades = [.. Enumerable.Repeat(WICKET_KEEPER, keepers), .. Enumerable.Repeat(BOWLER, bowlers), .. Enumerable.Repeat(ALL_ROUNDER, allRounders)];
        // Places beyond the listed trades get the enum's zero value, which the rows count on to be
        // a batsman.
        Assert.Equal(complaint, ElevenRules.CheckForSquadArrangement([.. Enumerable.Range(0, 11).Select(place => new Cricketer { _PlayingMode = trades.ElementAtOrDefault(place) })]));
    }

    /// <summary>
    /// The bad rows hold, in turn, a text that is no number, an id outside the squad of 1 to 15, a
    /// man named twice and too few men. One fault discards the whole text, and the default eleven,
    /// here 1 to 11, takes its place.
    /// </summary>
    [Theory]
    [InlineData("12,2,3,4,5,6,7,8,9,10,11", true)]
    [InlineData("12,2,3,4,5,6,7,8,9,10,x", false)]
    [InlineData("12,2,3,4,5,6,7,8,9,10,99", false)]
    [InlineData("12,2,3,4,5,6,7,8,9,10,10", false)]
    [InlineData("12,2,3", false)]
    public void A_saved_eleven_counts_only_with_eleven_different_men_of_the_squad(string saved, bool counts)
    {
        Startup.CreateWorld(seed: 1);
        PlayerPrefsPlus.SetString("XI", saved);
        var eleven = new SavedEleven("XI").Load([.. Enumerable.Range(1, 15).Select(static id => new Cricketer { _CricketerId = id })]);
        Assert.Equal(counts ? saved : "1,2,3,4,5,6,7,8,9,10,11", string.Join(',', eleven.Select(static one => one._CricketerId)));
    }

    [Fact]
    public void Rows_replace_and_swap_and_the_eleven_is_the_same_next_time()
    {
        using var player = new HomePlayer();
        player.EnterTo<UIQuickMatchTeamSelectionScreen>();
        var screen = player.EnterTo<UIPlayingXIManagementScreen>();
        var column = screen._xiPlayersView;
        List<Cricketer> first = [.. column.Eleven];
        var keeper = first.Single(static one => one._PlayingMode == WICKET_KEEPER);
        // The reserve must not be a keeper, or the complaint about the missing one would not come.
        var reserve = StaticGameData.Instance.GetUserGlobalCricketersData().Except(first).First(static one => one._PlayingMode != WICKET_KEEPER);

        PressRow(column._widgets, keeper);
        // Changing the filter and back must neither move anybody nor lose the picked keeper, whom
        // the reserve then replaces.
        screen._Filters.Chosen = 1;
        screen._Filters.Chosen = 0;
        Assert.Equal(first, column.Eleven);
        PressRow(screen._Squad, reserve);
        player.Press(Key.Enter);
        Assert.True(player.Reads("Your XI needs a wicket-keeper."));

        // A man of the eleven can be pressed in the squad list too, but putting him in a second
        // time is refused and the reserve keeps his place.
        PressRow(screen._Squad, first[1]);
        PressRow(column._widgets, reserve);
        Assert.True(player.Reads($"{first[1]._Name} is in the XI already."));
        // This brings the keeper back for the reserve, which restores the first order.
        PressRow(screen._Squad, keeper);
        PressRow(column._widgets, reserve);
        PressRow(column._widgets, first[0]);
        PressRow(column._widgets, first[1]);
        PressRow(column._widgets, first[2]);
        // The second argument is a count: two men from index 1 change places, so a, b, c becomes
        // a, c, b. The press on the first man has moved nobody.
        first.Reverse(1, 2);
        Assert.Equal(first, column.Eleven);

        player.EnterTo<UIOpponentPlayingXIManagementScreen>();
        player.Press(Key.Escape);
        player.Press(Key.Escape);
        player.EnterTo<UIPlayingXIManagementScreen>();
        // The column found at the beginning is read again, so this relies on the screen being kept
        // when it is left and entered once more.
        Assert.Equal(first.Select(static one => one._Name), column.Eleven.Select(static one => one._Name));

        PressRow(column._widgets, column.Eleven[1]);
        PressRow(column._widgets, column.Eleven[2]);
        first.Reverse(1, 2);
        // This time the screen is left backwards, without going on to the opponents, and the
        // change must be kept all the same.
        player.Press(Key.Escape);
        player.EnterTo<UIPlayingXIManagementScreen>();
        Assert.Equal(first.Select(static one => one._Name), column.Eleven.Select(static one => one._Name));
    }

    [Fact]
    public void A_double_click_on_a_row_picks_him_and_the_next_click_takes_that_back()
    {
        using var player = new HomePlayer();
        player.EnterTo<UIQuickMatchTeamSelectionScreen>();
        var screen = player.EnterTo<UIPlayingXIManagementScreen>();
        var column = screen._xiPlayersView;
        // One row is in the eleven, the other in the squad list; the first shows as a selected
        // index, the second as a waiting man.
        foreach (var row in new[] { column._widgets.Children[2], screen._Squad.Children[3] })
        {
            player.World.Input.MovePointer(row.ScreenPosition);
            player.World.Tick(30);
            foreach (var isPicked in new[] { true, false })
            {
                // The strikes begin only 10 ticks apart, so the second must not undo the first.
                // The longer rest after the pair makes the next strike a new click, which takes
                // the pick back.
                player.World.Strike(Key.MouseLeft, held: 4, after: 6);
                player.World.Strike(Key.MouseLeft, held: 4, after: 30);
                Assert.Equal(isPicked, column.selectedIndex >= 0 || column.Waiting != null);
            }
        }
    }

    [Fact]
    public void Each_side_keeps_the_eleven_that_was_picked_for_it()
    {
        using var player = new HomePlayer();
        player.EnterTo<UIQuickMatchTeamSelectionScreen>();
        var (own, ownNames) = (player.EnterTo<UIPlayingXIManagementScreen>(), new List<string>());
        // The own order has to be changed before the opponents' screen is entered, because going
        // on is what leaves this one.
        ownNames = SwapTwo(own);
        var other = player.EnterTo<UIOpponentPlayingXIManagementScreen>();
        var otherNames = SwapTwo(other);
        other.OnContinueBtnClick();

        Assert.Equal((string.Join(',', ownNames), string.Join(',', otherNames)), (Saved(isOwn: true), Saved(isOwn: false)));

        List<string> SwapTwo(PlayingXIScreen screen)
        {
            var column = screen._xiPlayersView;
            var (second, third) = (column.Eleven[1], column.Eleven[2]);
            PressRow(column._widgets, second);
            PressRow(column._widgets, third);
            Assert.Equal((third, second), (column.Eleven[1], column.Eleven[2]));
            return [.. column.Eleven.Select(static one => one._Name)];
        }

        static string Saved(bool isOwn)
        {
            var squad = isOwn ? StaticGameData.Instance.GetUserGlobalCricketersData() : StaticGameData.Instance.GetOpponentGlobalCricketersData();
            // Loads the saved text against the side's own squad. Ids from the other side or a
            // missing text would give the default order and not the swapped one.
            return string.Join(',', ComingMatch.Of(GameMode.QUICK_MATCH)!.Saved(isOwn).Load(squad).Select(static one => one._Name));
        }
    }

    [Fact]
    public void The_lesson_is_given_once_and_holds_the_player_until_it_is_over()
    {
        using var player = new HomePlayer();
        // HomePlayer marks the lesson as given, so it has to be made due again.
        PlayerPrefsPlus.SetBool("KEY_FTUE_QMTM_PLAYER_CHANGE", false);
        player.EnterTo<UIQuickMatchTeamSelectionScreen>();
        var screen = player.EnterTo<UIPlayingXIManagementScreen>();
        for (var step = 0; step < 3; step++)
        {
            // In each of the three steps Escape must leave both screen and spotlight standing;
            // only Enter leads on.
            player.Press(Key.Escape);
            Assert.True(screen.Object.IsActive && player.Find<Spotlight>() != null);
            player.Press(Key.Enter);
        }
        player.Press(Key.Escape);
        player.EnterTo<UIPlayingXIManagementScreen>();
        Assert.Null(player.Find<Spotlight>());
    }

    [Fact]
    public void The_star_who_has_joined_his_club_opens_for_it_also_after_a_break_and_leaves_its_own_order_alone()
    {
        using var player = new HomePlayer();
        player.EnterTo<UIQuickMatchTeamSelectionScreen>()._Pools.Chosen = 1;
        PlayerPrefsPlus.SetBool("KEY_FTUE_QMTM_PLAYER_CHANGE", true);
        var own = player.EnterTo<UIPlayingXIManagementScreen>();
        // The reversed order is saved as the club's own, so that it differs from the default and
        // any overwriting would be noticed at the end.
        var order = string.Join(',', own._xiPlayersView.Eleven.Select(static one => one._CricketerId).Reverse());
        PlayerPrefsPlus.SetString("QM_U_55", order);
        player.EnterTo<Game.Services.AdvertCard>();
        // The star is expected in the eleven only after the card has gone.
        player.Until(() => player.Find<Game.Services.AdvertCard>() == null);
        player.World.Tick(2);

        // He stays while the player goes back for another ground.
        player.Press(Key.Escape);
        player.Find<UIQuickMatchTeamSelectionScreen>()!._Pools.Chosen = 1;
        player.EnterTo<UIPlayingXIManagementScreen>();
        player.EnterTo<UIOpponentPlayingXIManagementScreen>();
        player.Press(Key.Escape);
        Assert.Equal(("KOM XI", "Ravlo Kolvane"), (own._ScreenTitle.Text, own._xiPlayersView.Eleven[0]._Name));
        player.EnterTo<UIOpponentPlayingXIManagementScreen>().OnContinueBtnClick();

        // Resuming from the saved match must put him first again, although the club's saved order
        // never names him there.
        QuickMatchEntry.Resume(QuickMatchPrefs.Load(GameMode.QUICK_MATCH)!, GameMode.QUICK_MATCH);
        Assert.Equal("Ravlo Kolvane", StaticGameData.Instance.GetTeamInfo(55, GameMode.QUICK_MATCH)!.GetCricketer(0)._Name);
        Assert.Equal(order, PlayerPrefsPlus.GetString("QM_U_55"));
    }

    /// <summary>
    /// Finds the one living row with this name in capitals. Single throws if the list does not show
    /// him or shows him twice, so a filter that hides him makes the test fail here.
    /// </summary>
    private static void PressRow(Framework.Ui.Rows list, Cricketer player) =>
        list.Object.GetComponentsInChildren<PlayerManagementWidget>().Single(row => row.IsAlive && row.PlayerName.Text == player._Name.ToUpperInvariant())._Row.Submit();
}
