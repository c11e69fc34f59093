/*
 * Checks how the store turns ids and settings into players, deliveries, scores, challenges and
 * pieces of JSON. Each test fills only the lists that its lookup reads, and xUnit makes a new
 * instance for each case, so nothing carries over in the fields. The profile matters as well: the
 * current mode and the match being played change what several lookups return.
 */
using Framework;
using Game.Data;
using Game.Engine;
using Game.Launch;
using Game.Match;
using static Game.Data.Cricketer.BOWLING_DELIVERY_TYPE;

namespace Game.Tests.Data;

public class LookUpTests
{
    private readonly StaticGameData store;
    private readonly ProfileManager profile;

    public LookUpTests()
    {
        Startup.CreateWorld(seed: 1);
        store = new SceneObject("Tables").AddComponent<StaticGameData>();
        profile = store.Object.AddComponent<ProfileManager>();
    }

    /// <summary>
    /// Words stand one to a line; spaces around them and blank lines don't count, or the blank one
    /// would refuse Ravlo. Case is ignored, and signs such as * and ( are plain letters, so "ab"
    /// passes. A leading ^ ties a word to the start of the name: Drat7 is refused, Quadratic is
    /// not.
    /// </summary>
    [Theory]
    [InlineData("Ravlo", false)]
    [InlineData("xDARNx", true)]
    [InlineData("a*(b", true)]
    [InlineData("ab", false)]
    [InlineData("Drat7", true)]
    [InlineData("Quadratic", false)]
    public void A_name_is_refused_for_holding_a_listed_word_letter_by_letter(string name, bool isRefused) =>
        Assert.Equal(isRefused, new BadWords("darn\r\n\r\n a*(b \n^drat").AreIn(name));

    [Fact]
    public void Quick_match_teams_count_their_squad_from_0_and_all_others_from_1()
    {
        // Twelve players with the ids 100 to 111 at places 0 to 11, so an id tells at once which
        // place was read.
        List<Cricketer> squad = [.. Enumerable.Range(100, 12).Select(id => new Cricketer { _CricketerId = id })];
        store.OverrideUserGlobalCricketersData(squad);
        store.mList_CommonCricketerData = squad;
        int[] eleven = [.. Enumerable.Range(1, 11)];

        // Number 1 is place 1 in a quick match and gives id 101; in a season it is place 0 and
        // gives id 100.
        Assert.Equal(Enumerable.Range(101, 11), Ids(new TeamDataContainer { _GameMode = GameMode.QUICK_MATCH, _PlayerList = eleven }));
        var team = new TeamDataContainer { _GameMode = GameMode.SEASON, _PlayerList = eleven };
        Assert.Equal(Enumerable.Range(100, 11), Ids(team));
        // A custom list takes the place of the eleven: number 12 is place 11, which is id 111.
        team.SetCustomCricketerList([12]);
        Assert.Equal([111], Ids(team));
        // Number 99 is beyond the squad, yet the caller must still get a player and not null.
        team.SetCustomCricketerList([99]);
        Assert.NotNull(team.GetCricketer(0));

        static IEnumerable<int> Ids(TeamDataContainer team) => team.GetCricketerList().Select(player => player._CricketerId);
    }

    [Fact]
    public void The_tutorials_batsman_is_whoever_bats_after_its_eleven_bowlers()
    {
        // Index 10 is the last of the eleven bowlers, with id 11. From 11 on the same batsman is
        // returned, however high the index.
        Assert.Equal(11, store.GetFTUECricketerData(10)._CricketerId);
        Assert.Same(store.GetFTUECricketerData(11), store.GetFTUECricketerData(50));
        Assert.All(store.GetFTUEMyTeamDataContainer().GetCricketerList(), player => Assert.Equal(624, player._CricketerId));
        Assert.Equal([1, 2, 3], store.GetFTUEOppTeamDataContainer().GetCricketerList()[..3].Select(player => player._CricketerId));
    }

    /// <summary>
    /// The ids refer to the table inside the test: 1 and 4 are off breaks, 2 is straight, and 3 is
    /// the leg break that a left-armer gets for 1. An id without a row is passed over, and a bowler
    /// left with nothing gets STRAIGHT. Only the quick match drops a second ball of the same kind.
    /// The first text names the row when it fails.
    /// </summary>
    public static TheoryData<string, GameMode, Cricketer.HAND, int[], Cricketer.BOWLING_DELIVERY_TYPE[]> Bowlers => new()
    {
        { "right arm", GameMode.SEASON, Cricketer.HAND.RIGHT, [1, 2], [OFF_BREAK, STRAIGHT] },
        { "left arm gets the twin", GameMode.SEASON, Cricketer.HAND.LEFT, [1], [LEG_BREAK] },
        { "two of a kind", GameMode.SEASON, Cricketer.HAND.RIGHT, [1, 4], [OFF_BREAK, OFF_BREAK] },
        { "one of a kind in a quick match", GameMode.QUICK_MATCH, Cricketer.HAND.RIGHT, [1, 4], [OFF_BREAK] },
        { "a ball that isn't there", GameMode.SEASON, Cricketer.HAND.RIGHT, [77, 1], [OFF_BREAK] },
        { "a twin that isn't there", GameMode.SEASON, Cricketer.HAND.LEFT, [2], [STRAIGHT] },
        { "nothing at all", GameMode.SEASON, Cricketer.HAND.RIGHT, [], [STRAIGHT] },
    };

    [Theory]
    [MemberData(nameof(Bowlers))]
    public void A_bowler_gets_the_balls_he_can_bowl_and_always_one(string what, GameMode mode, Cricketer.HAND hand, int[] ids, Cricketer.BOWLING_DELIVERY_TYPE[] kinds)
    {
        profile.mCurrGameMode = mode;
        // The kind is found within the name whatever its case, so "Flighted off_break" counts as
        // OFF_BREAK.
        store.mList_BowlerDeliveriesData =
        [
            new() { _DeliveryID = 1, _DeliveryName = "Flighted off_break", _DeliveryIdForLeftyBowler = 3 },
            new() { _DeliveryID = 2, _DeliveryName = "STRAIGHT", _DeliveryIdForLeftyBowler = 88 },
            new() { _DeliveryID = 3, _DeliveryName = "LEG_BREAK" },
            new() { _DeliveryID = 4, _DeliveryName = "Quick OFF_BREAK" },
        ];
        var bowler = new Cricketer { _BowlingHand = hand, _DeliverIDs = ids };
        // The second round must replace the lists of the first; if it added to them, a bowler
        // would gain deliveries with each match.
        for (var match = 0; match < 2; match++)
            store.SetDeliveryDataForBowler(bowler, [.. Enum.GetValues<Cricketer.BOWLING_DELIVERY_TYPE>()]);
        Assert.True(kinds.SequenceEqual(bowler.bOWLING_DELIVERY_TYPEs), what);
        // The details have to stay in step with the kinds, including the one ball given when there
        // is nothing else.
        Assert.Equal(kinds.Length, bowler._BowlerDeliveryDataLst.Count);
    }

    [Fact]
    public void Hawk_eye_and_reviews_are_kept_for_each_series()
    {
        profile.mCurrGameMode = GameMode.TOURNAMENTS;
        store.mList_SeasonModeOverDetails = [new() { OverLimit = 5, DRScount = 1 }, new() { OverLimit = 20, DRScount = 2 }];
        Play("first");
        store.SaveHawkeyeDataHolder(new HawkeyeDataHolder { _HawkeyeSingleBallData = [new() { mRunForThatBall = 4 }] });
        // The first question settles the number for the series: 20 overs give 2 reviews.
        Assert.Equal(2, store.GetSeasonModeFieldingDrsCountDetail(20));

        Play("second");
        Assert.Empty(store.GetHawkeyeDataHolder()._HawkeyeSingleBallData);
        // Twelve overs lie between the limits 5 and 20 and get the 1 review of the lower.
        Assert.Equal(1, store.GetSeasonModeFieldingDrsCountDetail(12));

        Play("first");
        Assert.Equal(4, Assert.Single(store.GetHawkeyeDataHolder()._HawkeyeSingleBallData).mRunForThatBall);
        // Five overs would give 1 in a new series, but "first" keeps the 2 it was given before.
        Assert.Equal(2, store.GetSeasonModeFieldingDrsCountDetail(5));
        // Saving null clears the series, and reading it afterwards gives an empty holder, so
        // callers needn't check for null.
        store.SaveHawkeyeDataHolder(null);
        Assert.Empty(store.GetHawkeyeDataHolder()._HawkeyeSingleBallData);

        // The season id of the match being played is the key under which both are kept, so setting
        // it switches the series.
        void Play(string series) => profile.mCurrPlayingMatchData = new QMTModeMatchData { _SeasonID = series };
    }

    [Fact]
    public void The_best_of_a_season_are_kept_under_the_season_that_is_played()
    {
        store.mSeasonModeData = [new() { SeasonId = "first" }, new() { SeasonId = "second" }];
        store.OfPlayer.CurrentSeasonId = "second";
        Assert.Equal("secondKEY_SEASON_BEST_BATSMAN_DATA", store.GetPrefIdForBestBatsman());
        store.OfPlayer.mCurrSeasonGameMode = GameSeasonMode.TIME_TRAVEL_SEASON;
        // In this mode a fixed TAG replaces the season id, although one is still set.
        Assert.Equal("TAGKEY_SEASON_BEST_BATSMAN_DATA", store.GetPrefIdForBestBatsman());
    }

    [Fact]
    public void The_last_condition_of_a_challenge_decides_whether_one_match_must_do()
    {
        // Metrics and counts are paired by their place in the two texts. MATCH makes it a
        // one-match challenge only when it comes last, the row's position becomes its id, and a
        // progression matrix makes it progressive.
        var challenges = store.ParsePlayOffChallengesData(
        [
            new() { Metrics = "SIX,MATCH", Count = "3,1", ChallengePoints = 5 },
            new() { Metrics = "MATCH,SIX", Count = "1,3", ProgressionMatrix = (int)ConditionsEnum.SIX },
        ]);
        Assert.Equal([(0, true, false), (1, false, true)], challenges.Select(row => (row.Challange_ID, row.isInOneMatch, row.isProgressive)));
        Assert.Equal(5, challenges[0].reward.playoffChallangeRewards.ChallengePoints);
        Assert.Equal((int)ConditionsEnum.SIX, challenges[1].progressionMatrixId);
    }

    /// <summary>
    /// The grades and the no-ball make 100 + 20 + 3 + 1 - 5 = 119. Up to the limit of 3, repeats
    /// add 10 apiece: 119 + 30 = 149. The fourth goes over it, and now all four cost 7 each: 119 -
    /// 28 = 91. Rarity 7 has no limit of its own, so repeats leave 119 as it is.
    /// </summary>
    [Theory]
    [InlineData(Cricketer.Rarity.LEGENDARY, 3, 100 + 20 + 3 + 1 - 5 + (3 * 10))]
    [InlineData(Cricketer.Rarity.LEGENDARY, 4, 100 + 20 + 3 + 1 - 5 - (4 * 7))]
    [InlineData((Cricketer.Rarity)7, 4, 100 + 20 + 3 + 1 - 5)]
    public void A_delivery_is_worth_less_when_it_comes_too_often(Cricketer.Rarity rarity, int repeats, int score)
    {
        store.mBowlingAIGlobleData = new() { _ScoreNoBall = -5, _SameRegionCountLimitForLegend = 3, _ScoreMultiplyerUnderMaxLimit = 10, _ScoreMultiplyerAfterMaxLimit = -7 };
        store.mList_BowlerScoreForAIData = [new() { _DeliveryId = 9, _BaseBowlerScore = 100, _ScoreLineLengthPerfect = 20, _ScoreSwingCutSpinePoor = 3, _ScoreSpeedGood = 1 }];
        Assert.Equal(score, Score(9));
        // A delivery without a row scores 0 outright; not even the -5 for the no-ball is applied.
        Assert.Equal(0, Score(10));

        int Score(int delivery) => store.GetBowlerFinalScore(
            rarity, delivery, eBowlingSelectionType.Perfect, eBowlingSelectionType.Poor, eBowlingSelectionType.Good, lastWasNoBall: true, lastWasWide: false, lastWasDropped: false, repeats);
    }

    [Fact]
    public void Objects_are_cut_out_of_larger_texts_by_their_key()
    {
        const string Reply = """{"status": 1, "data": {"name": "a } in a text", "inner": {"data": {"deep": 1}}}, "rows": [{"a": 1}, {"b": 2}], "none": []}""";
        // The brace inside the text value must not end the object, and the outer "data" is wanted
        // rather than the nested one.
        Assert.Equal("""{"name": "a } in a text", "inner": {"data": {"deep": 1}}}""", JsonHelper.GetJsonObject(Reply, "data"));
        // Here the nested object counts as well, so one key gives two results.
        Assert.Equal(2, JsonHelper.GetJsonObjects(Reply, "data")!.Length);
        Assert.Equal(["""{"a": 1}""", """{"b": 2}"""], JsonHelper.GetJsonObjectArray(Reply, "rows")!);
        // An empty array gives null just as an absent key does, so callers can't tell the two
        // apart.
        Assert.Null(JsonHelper.GetJsonObjectArray(Reply, "none"));
        Assert.Null(JsonHelper.GetJsonObject(Reply, "absent"));
        // An object that is never closed gives null instead of half a text.
        Assert.Null(JsonHelper.GetJsonObject("""{"data": {"cut off""", "data"));
    }
}
