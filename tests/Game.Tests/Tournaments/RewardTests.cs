/*
 * Checks the sums behind rewards, ranks and unlocked tournaments. Tests of pure arithmetic create
 * a world for its tables and ask MatchReward, whose result can be narrowed by Within or GivenUp
 * before its Total is read. Tests that change the account start a HomePlayer, or an OwnServer
 * where the saved scores matter, and look at the Profile singleton afterwards. Profile and Economy
 * are shared singletons, so each test that uses them sets up its world first.
 */
using Framework.Stores;
using Game.Data;
using Game.Data.Stores;
using Game.Launch;
using Game.Match;
using Game.Modes;
using Game.Services;
using Game.Tests.Account;
using Game.Tournaments;
using static Game.Data.TournamentType;

namespace Game.Tests.Tournaments;

public class RewardTests
{
    private static ProfileManager Profile => ProfileManager.Instance;

    private static TournamentEconomyHandler Economy => TournamentEconomyHandler.Instance;

    /// <summary>
    /// Autoplay costs a hard win of 50 overs 225 tickets, 550 down to 325, and nearly all its XP.
    /// The bonus equals the total while that is large enough; totals of 0 and -60 are lifted to a
    /// bonus of 100 tickets. The last row shows that an undefined difficulty still pays.
    /// </summary>
    [Theory]
    [InlineData(true, GameDifficulty.HARD, GameOvers.Over50, false, 400, 550, 550)]
    [InlineData(true, GameDifficulty.HARD, GameOvers.Over50, true, 5, 325, 325)]
    [InlineData(true, GameDifficulty.EASY, GameOvers.Over2, true, 5, 0, 100)]
    [InlineData(false, GameDifficulty.EASY, GameOvers.Over2, true, 0, -60, 100)]
    [InlineData(true, GameDifficulty.NOT_DEFINED, (GameOvers)5, false, 70, 175, 175)]
    public void A_match_pays_the_sum_of_its_lines(bool isWon, GameDifficulty difficulty, GameOvers overs, bool isAutoplayed, int xp, int tickets, int bonusTickets)
    {
        Startup.CreateWorld(seed: 1);
        var reward = MatchReward.Of(Economy.QMTMatchRewards, isWon, difficulty, overs, isAutoplayed);
        Assert.Equal((new Earnings(xp, tickets), new Earnings(xp, bonusTickets)), (reward.Total, reward.Bonus));
    }

    /// <summary>
    /// Both parts have a floor: -20 XP becomes 0, and -50 tickets become the least bonus of 100.
    /// </summary>
    [Fact]
    public void An_advertisement_doubles_no_loss() =>
        Assert.Equal(new Earnings(0, 100), new MatchReward(new(-20, -50), default, default, default).Bonus);

    /// <summary>
    /// The loss is 60 tickets, but Within cuts it to what the player has: with 20 it shows -20,
    /// with 2000 the whole -60.
    /// </summary>
    [Theory]
    [InlineData(20, -20)]
    [InlineData(2000, -60)]
    public void An_autoplayed_defeat_shows_what_it_really_takes(int before, int shown)
    {
        Startup.CreateWorld(seed: 1);
        Assert.Equal(shown, MatchReward.Of(Economy.QMTMatchRewards, false, GameDifficulty.EASY, GameOvers.Over2, isAutoplayed: true).Within(before).Total.Tickets);
    }

    /// <summary>
    /// In the first innings the 40 tickets of the defeat fall away, while the loss of 60 for
    /// autoplay stays in either innings. Hard difficulty and 50 overs are passed in to show that
    /// they add nothing here.
    /// </summary>
    [Theory]
    [InlineData(true, false, 0)]
    [InlineData(true, true, -60)]
    [InlineData(false, false, 40)]
    [InlineData(false, true, -60)]
    public void Giving_up_pays_no_more_than_the_bare_defeat_and_costs_no_less(bool isFirstInnings, bool isAutoplayed, int tickets)
    {
        Startup.CreateWorld(seed: 1);
        Assert.Equal(tickets, MatchReward.Of(Economy.QMTMatchRewards, false, GameDifficulty.HARD, GameOvers.Over50, isAutoplayed).GivenUp(isFirstInnings).Total.Tickets);
    }

    [Fact]
    public void Cups_and_runs_of_wins_are_kept_with_the_account()
    {
        using var server = new OwnServer();
        server.Play();
        PlayerPrefsPlus.SetInt("KEY_PREF_QMTMATCHWIN", 4);
        GameSocialAdapter.Instance.OnMatchWin();
        GameSocialAdapter.Instance.OnTournamentWin(TRI_SERIES);
        // The scores travel to the server in the background, so the replies must be in before its
        // profile is read.
        Game.Backend.GWManager.instance.WaitForReplies();
        var scores = server.Profile()["scores"]!.ToJsonString();
        Assert.Equal((5, 1), (GameSocialAdapter.WinsInARow, GameSocialAdapter.TournamentsWon));
        Assert.Contains("KEY_PREF_QMTMATCHWIN", scores);
        Assert.Contains("KEY_GAME_EVENT_tournament_won", scores);
    }

    [Fact]
    public void A_debt_takes_all_tickets_and_no_more()
    {
        using var player = new HomePlayer();
        // A new player has 2000 tickets, so a debt of 2500 would end at -500 without the floor at
        // zero.
        new Earnings(0, -2500).Credit(static _ => { });
        Assert.Equal(0, Profile.GetTournamentTickets());
    }

    /// <summary>
    /// Each row starts with 100 XP. Rank 2 needs 160: 59 more make 159 and fall short, 60 more
    /// reach it exactly and leave 0. With 400 more there are 500; 160 and then 180 are used up,
    /// which gives rank 4 with 160 left. Rank 30 is the last and keeps no XP.
    /// </summary>
    [Theory]
    [InlineData(2, 59, 2, 159)]
    [InlineData(2, 60, 3, 0)]
    [InlineData(2, 400, 4, 160)]
    [InlineData(30, 1000, 30, 0)]
    public void XP_raises_the_rank_as_often_as_it_is_enough_for(int rank, int xp, int newRank, int newXp)
    {
        using var player = new HomePlayer();
        Profile.SetTournamentCurrRank(rank, true, null);
        Profile.AddTournamentXp(100, true, null);
        Profile.AddTournamentXp(xp, true, null);
        Assert.Equal((newRank, newXp), (Profile.GetTournamentCurrRank(), Profile.GetTournamentXp()));
    }

    [Fact]
    public void A_rank_that_was_passed_unannounced_still_brings_all_that_it_has()
    {
        using var player = new HomePlayer();
        // The gap between previous and current rank is what has not been announced. Here it spans
        // ranks 5 and 6, and one popup has to hand out the rewards of both: 2000 + 1000 tickets,
        // the tournament and the achievement of rank 5.
        Profile.SetTournamentPrevRank(4, true, null);
        Profile.SetTournamentCurrRank(6, true, null);
        QMTLevelUpPopup.Announce();
        var popup = player.Find<QMTLevelUpPopup>()!;
        Assert.Equal((3000, false), (Profile.GetTournamentTickets(), Profile.IsRankUpPending));
        Assert.Equal(("1,000", "World Crown"), (popup._TextTickets.Text, popup._TextTournamentMode.Text));
        Assert.True(popup._TicketRewardObject.IsActive && popup._TournamentModeRewardObject.IsActive && GPGSAdapter.IsUnlocked("rank_5"));

        Profile.SetTournamentCurrRank(8, true, null);
        QMTLevelUpPopup.Announce();
        // The list grows with each announcement, so WORLD_CUP from the first one still stands
        // before the two of the second.
        Assert.Equal([WORLD_CUP, SHIRES_T20, LEGENDS_CUP], Profile.GetRecentlyUnlockedTournaments());
    }

    [Fact]
    public void Every_tournament_has_a_rank_a_name_and_a_trophy()
    {
        using var player = new HomePlayer();
        Assert.All(TournamentFamilies.All, static type =>
        {
            Assert.Contains(type, Economy.TournamentProgressionUnlockDatas.Keys);
            Assert.True(File.Exists(ContentFolder.PathOf(Economy.TournamentProductInfoDict[type].TrophyPicture + ".svg")));
            // A tournament without such an achievement passes; where one exists, its task must
            // mention the tournament's name.
            if (StaticGameData.Instance.Achievements.FirstOrDefault(row => row.Id == $"won_{type}") is { } won)
                Assert.Contains(Economy.TournamentProductInfoDict[type].TournamentName, won.Task);
        });
        Profile.SetTournamentCurrRank(2, true, null);
        // The list is cumulative: at rank 2 it still holds TRI_SERIES, which rank 1 had opened.
        Assert.Equal([ASIA_CUP, PREMIER2020, TRI_SERIES], Economy.GetUnlockedTournamentsAtCurrentRank());
    }

    [Fact]
    public void No_achievement_waits_beyond_the_last_rank()
    {
        Startup.CreateWorld(seed: 1);
        Assert.Equal("rank_30", StaticGameData.Instance.Achievements.Last(static row => row.CanBeEarned && row.Id.StartsWith("rank_", StringComparison.Ordinal)).Id);
    }

    /// <summary>
    /// The first row is accepted and leaves two ranks. The others are refused in favour of the
    /// built-in 31: number 7 listed under two ranks, broken JSON, an Id used twice, and a reward
    /// table with a single row.
    /// </summary>
    [Theory]
    [InlineData("KEY_TOURNAMENT_PROGRESSION_V3", """[{"L":0},{"L":4,"M":[7]}]""", 2)]
    [InlineData("KEY_TOURNAMENT_PROGRESSION_V3", """[{"L":0,"M":[7]},{"L":1,"M":[7]}]""", 31)]
    [InlineData("KEY_TOURNAMENT_PROGRESSION_V3", "[{", 31)]
    [InlineData("KEY_TOURNAMENT_INFO_V3", """[{"Id":1},{"Id":1}]""", 31)]
    [InlineData("KEY_QMT_MATCH_REWARDS", """[{"Id":0}]""", 31)]
    public void A_table_from_afar_counts_only_when_it_is_sound(string key, string table, int ranks)
    {
        Startup.CreateWorld(seed: 1);
        RemoteConfigHandler.Values[key] = table;
        Assert.Equal((ranks, TournamentFamilies.All.Count, 11), (Economy.TournamentProgressionDatas.Count, Economy.TournamentProductInfoDict.Count, Economy.QMTMatchRewards.Count));
        Assert.Equal(4, Economy.TournamentProgressionUnlockDatas[ISLAND_LEAGUE]);
    }

    /// <summary>
    /// New numbers are added behind the old ones: "6" becomes "6,25,8". A product with nothing to
    /// add leaves "3,7" as it is, an unreadable list is dropped whole, so "3,seven" becomes "9",
    /// and an unknown product opens nothing.
    /// </summary>
    [Theory]
    [InlineData("6", 8007, "6,25,8")]
    [InlineData("3,7", 70107, "3,7")]
    [InlineData("3,seven", 70109, "9")]
    [InlineData("", 8009, "3,8,9,11,12,25,39,41")]
    [InlineData("", 42, "")]
    public void A_purchase_marks_what_it_opens_as_new(string before, int productId, string after)
    {
        using var player = new HomePlayer();
        PlayerPrefsPlus.SetString("KEY_RECENTLY_UNCLOCKED_TOURNAMENTS", before);
        Profile.UpdateRecentlyPurchasedTournaments(new StoreProductData { _ProductId = productId });
        Assert.Equal(after, PlayerPrefsPlus.GetString("KEY_RECENTLY_UNCLOCKED_TOURNAMENTS"));
    }
}
