/*
 * Covers the data around a match rather than its play: which team is the user's, the bowling
 * order, targets, rewards, entry fees, and invented innings and opponents. The constructor sets up
 * a world with game data and a profile, and the tests fill in just the fields their calculation
 * reads. Where a calculation draws at random, a test either narrows the range to one value, so
 * that an exact result can be expected, or repeats the draw and checks rules that must hold for
 * any result.
 */
using Framework;
using Game.Data;
using Game.Launch;
using Game.Match;
using Game.Pvp;

namespace Game.Tests.Match;

public class DescriptorTests
{
    private readonly StaticGameData data;

    /// <summary>
    /// xUnit constructs the class anew for each test case, so tables that one case overwrites in
    /// the game data are not carried into the next. The constant seed keeps random draws
    /// repeatable.
    /// </summary>
    public DescriptorTests()
    {
        Startup.CreateWorld(seed: 3);
        data = new SceneObject("Data").AddComponent<StaticGameData>();
        new SceneObject("Profile").AddComponent<ProfileManager>();
    }

    /// <summary>
    /// GetUserTeamInfo follows _PlayerTeamId, which need not be the user's own team. When he bowls
    /// first the ids are swapped, so it returns team 2 with mIsUserTeam false, and his own team 1
    /// comes from GetOppoTeamInfo.
    /// </summary>
    [Fact]
    public void The_players_own_team_is_known_whichever_side_bats()
    {
        data.mDict_GlobalTeamData = new() { [1] = new() { _TeamId = 1 }, [2] = new() { _TeamId = 2 } };
        var match = new QMTModeMatchData { _PlayerTeamId = 1, _OpponentTeamId = 2, _currentGamePlayMode = GamePlayMode.BATTING };
        Assert.True(match.GetUserTeamInfo() is { _TeamId: 1, mIsUserTeam: true });

        // He chooses to bowl: the other team bats first.
        (match._PlayerTeamId, match._OpponentTeamId, match._currentGamePlayMode) = (2, 1, GamePlayMode.BOWLING);
        // The teams have already been asked for once with the old ids. The container is cleared so
        // that the next calls answer from the swapped ones.
        match.ClearTeamDataContainer();
        Assert.True(match.GetUserTeamInfo() is { _TeamId: 2, mIsUserTeam: false });
        Assert.True(match.GetOppoTeamInfo() is { _TeamId: 1, mIsUserTeam: true });
    }

    /// <summary>
    /// The share is a fifth of the overs: 4 of 20, 10 of 50, 1 of 5.
    /// </summary>
    [Theory]
    [InlineData(GameMode.SEASON, 20, 4)]
    [InlineData(GameMode.SEASON, 50, 10)]
    [InlineData(GameMode.PVP, 5, 1)]
    public void In_a_fixed_order_of_overs_nobody_bowls_two_running_or_more_than_his_share(GameMode mode, int overs, int share)
    {
        data.FetchBeforeAnyModeClickRelatedData();
        // Gives the fetch ten ticks to run before its data are used.
        World.Current.Tick(10);
        ProfileManager.Instance.mCurrPlayingMatchData = new QMTModeMatchData { _BallsToPlay = overs * 6 };
        var team = Scorer.Team("Fielder", 1, 11);
        // Place 0 keeps wicket, which is why it must not turn up in the bowling order below.
        team.GetCricketer(0)._PlayingMode = Cricketer.Mode.WICKET_KEEPER;
        var side = new BowlingLineupOfflineMode(mode, team);

        // GetCurrBowler gives the first over, so only overs - 1 further bowlers are asked for.
        // _IndexTeam counts from 0 and _CricketerId from 1; subtracting one puts both on the same
        // scale.
        int[] order = [side.GetCurrBowler()._IndexTeam, .. Enumerable.Range(1, overs - 1).Select(_ => side.GetNextBowler()._CricketerId - 1)];
        Assert.DoesNotContain(0, order);
        // Pairs each over with the one after it, so any equal pair means a bowler with two overs
        // running.
        Assert.DoesNotContain(order.Zip(order.Skip(1)), two => two.First == two.Second);
        Assert.Equal(share, order.CountBy(place => place).Max(bowler => bowler.Value));
    }

    /// <summary>
    /// _TargetScore holds only what is still to be made after the start score: 200 + 43 = 243.
    /// </summary>
    [Fact]
    public void A_historical_target_counts_from_where_the_star_takes_over() =>
        Assert.Equal(243, new LegendaryModeMatchData { _MatchStartScore = 200, _TargetScore = 43 }.WinningTotal);

    /// <summary>The computer bats with 80 against bowling of 60, which is 25 % more; without batsmen the smallest advantage counts.</summary>
    [Theory]
    [InlineData(80, 10, 66)]
    [InlineData(80, 30, 75)]
    [InlineData(0, 30, 48)]
    public void An_event_target_grows_with_the_computers_advantage(int batting, int mostAdvantage, int target)
    {
        // Equal bounds leave one possible rate, six an over, so sixty balls are worth 60 before
        // the advantage. A limit of 10 % gives 66, one of 30 % lets the full 25 % through for 75,
        // and the lower limit of -20 % gives 48.
        data.mList_AIScoreCalculationData = [new() { _MinRR = 6, _MaxRR = 6 }];
        data.pEventModeGlobalData._AIScoreMinAdvantage = -20;
        data.pEventModeGlobalData._AIScoreMaxAdvantage = mostAdvantage;
        data.mList_CommonCricketerData = [.. Enumerable.Repeat(new Cricketer { _BaseBattingPower = batting, _BaseBowlingPower = 60 }, 11)];
        int[] everybody = [.. Enumerable.Range(1, 11)];
        data.mDist_EventModeOppoTeamData = new() { [0] = new(), [9] = new() { _PlayerList = everybody } };
        ProfileManager.Instance.mUserData.pEventModeUserTeam = everybody;

        var match = new EventModeMatchData { _BallsToPlay = 60, _OpponentTeamId = 9 };
        match.CalculateAIScore();
        Assert.Equal(target, match._TargetScore);
        Assert.Equal("GUE XI", match.GetUserTeamInfo()!._DisplayName);
    }

    [Fact]
    public void A_set_of_historical_matches_knows_its_entries_and_rewards()
    {
        // The two reward lists belong together by position: item 7 stands second, so its count is
        // 2, while item 8 is not listed and gives 0. Each match id is a letter followed by its
        // number, which may have several digits.
        var set = new LegendaryModeSetOfMatchData { mMatchIds = "M1,M12,E3", mRewardItemList = [5, 7, 9], mRewardItemCntList = [1, 2, 4] };
        Assert.Equal([new(1, 'M'), new(12, 'M'), new(3, 'E')], set.GetContentIdArray());
        Assert.Equal((2, 0, 3), (set.GetRewardItemCnt(7), set.GetRewardItemCnt(8), set.GetRewardItemCnt(5, 9)));
    }

    /// <summary>
    /// The hard rows ask for more than a six off every ball can give: 45 runs from six balls are
    /// nine above 36. Others press on the opposite edge, such as no runs at all or ten wickets.
    /// </summary>
    [Theory]
    [InlineData(12, 10, 2, 0)]
    [InlineData(120, 165, 7, 3)]
    [InlineData(120, 90, 10, 0)]
    [InlineData(6, 36, 0, 0)]
    [InlineData(6, 45, 0, 2)]
    [InlineData(30, 0, 1, 2)]
    [InlineData(12, 60, 3, 0)]
    [InlineData(12, 90, 1, 2)]
    [InlineData(12, 64, 1, 4)]
    public void A_made_up_innings_adds_up_to_its_totals(int balls, int runs, int wickets, int boosters)
    {
        // The distribution is random, so each row is tried fifty times and every innings handed to
        // Check has to satisfy the same rules.
        for (var attempt = 0; attempt < 50; attempt++)
            InningsExpansionUtility.DistributeRunsPerBalls(Check, balls, runs, wickets, boosters);

        void Check(PlayerRunList innings)
        {
            var each = innings.runsPerBallList.SelectMany(ball => ball).ToArray();
            Assert.Equal((balls, balls), (innings.runsPerBallList.Count, innings._BoostersList.Count));
            // An entry of -1 marks a wicket. It is counted separately and kept out of the sum,
            // where it would take a run away.
            Assert.Equal((runs, wickets), (each.Where(run => run > 0).Sum(), each.Count(run => run == -1)));
            // The number of boosters is an upper limit; fewer may be used.
            Assert.InRange(innings._BoostersList.SelectMany(ball => ball).Count(booster => booster != eBoosterType.NONE), 0, boosters);
            // With ten wickets nobody is left to bat on, so the tenth must fall to the last ball.
            Assert.True(wickets < 10 || innings.runsPerBallList[^1][0] == -1);
        }
    }

    [Fact]
    public void A_made_up_opponent_uses_every_kind_of_booster()
    {
        // NONE is a value of the enum too, so some balls must go without a booster for the sets to
        // match. The set is sorted because a HashSet promises no order.
        var used = new HashSet<eBoosterType>();
        InningsExpansionUtility.DistributeRunsPerBalls(innings => used.UnionWith(innings._BoostersList.Select(ball => ball[0])), 300, 400, 5, 20);
        Assert.Equal(Enum.GetValues<eBoosterType>(), used.Order());
    }

    [Fact]
    public void Quick_matches_of_every_length_have_a_price_and_tournaments_none()
    {
        var fees = MatchEntryFeeData.Read();
        // Runs over the enum itself, so a new length of match without an entry fee fails here.
        Assert.All(Enum.GetValues<GameOvers>(), overs => Assert.NotNull(fees.GetEntryData(GameMode.QUICK_MATCH, overs)));
        Assert.Null(fees.GetEntryData(GameMode.TOURNAMENTS, GameOvers.Over5));
    }

    /// <summary>
    /// The row's rate is added to the player's: 5.5 + 0 over 20 overs gives 110. A rate of 12 lies
    /// above both slabs and takes the last row, so 12 + 1 over 5 overs gives 65. The upper end of
    /// the wicket range is not reached: (2, 3) gives 2 and (5, 6) gives 5.
    /// </summary>
    [Fact]
    public void A_computer_opponent_scores_by_the_row_for_the_players_best_rate()
    {
        data.mPvpModeBotDataList =
        [
            Row(slab: (0, 6), rate: 0, wickets: (2, 3)),
            Row(slab: (6, 9), rate: 1, wickets: (5, 6)),
        ];
        BotCreationUtility.CreateBotData(5.5f, winStreak: 0, overs: 20);
        Assert.Equal((110, 2), (BotCreationUtility.BotTotalRuns, BotCreationUtility.BotTotalWickets));
        BotCreationUtility.CreateBotData(12, winStreak: 0, overs: 5);
        Assert.Equal((65, 5), (BotCreationUtility.BotTotalRuns, BotCreationUtility.BotTotalWickets));
    }

    /// <summary>
    /// Each range is a list with a single entry, and the rate has equal ends, which takes chance
    /// out of the run total.
    /// </summary>
    private static PvpModeBotData Row((float Min, float Max) slab, float rate, (int Min, int Max) wickets) => new()
    {
        _PvpModeSlabRangeMin = slab.Min,
        _PvpModeSlabRangeMax = slab.Max,
        _PvpModeRunRateRangeMin = [rate],
        _PvpModeRunRateRangeMax = [rate],
        _PvpModeWicketsRangeMin = [wickets.Min],
        _PvpModeWicketsRangeMax = [wickets.Max],
    };
}
