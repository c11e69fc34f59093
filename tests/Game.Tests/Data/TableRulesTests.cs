/*
 * Checks the game's data tables against rules that a single row can't show, such as unique ids,
 * references that lead somewhere, and numbers that lie inside other numbers. The fixture reads the
 * tables before a test body runs, and the tests take rows mostly through Store, though field
 * layouts also come from GameParamsScript and FieldPresetData. Nested ranges and sorted columns
 * are flattened into one list and handed to Rising, which fails when a number is smaller than the
 * one before it. Nothing here changes a table, so a failure points at the data or at the rule, not
 * at the order of tests.
 */
using System.Numerics;
using Framework;
using Game.Data;
using Game.Engine;
using Game.Fielding;

namespace Game.Tests.Data;

/// <summary>What rows of one table owe to each other and to other tables.</summary>
public class TableRulesTests : IDisposable
{
    /// <summary>
    /// xUnit builds a new instance of the class for each test, so the tables are read anew for each
    /// and released by Dispose afterwards.
    /// </summary>
    private readonly GameTables tables = GameTables.WithEverythingRead();

    private StaticGameData Store => tables.Store;

    public void Dispose() => tables.Dispose();

    [Fact]
    public void Every_delivery_has_a_kind_a_left_handed_twin_and_bands_that_lie_in_each_other()
    {
        var deliveries = Store.mList_BowlerDeliveriesData;
        var ids = deliveries.Select(row => row._DeliveryID).ToHashSet();
        // The set drops repeated ids, so equal counts mean that no two deliveries share one.
        Assert.Equal(deliveries.Count, ids.Count);
        // Superset takes the required ids first: both must be in the table, and others may be
        // there too.
        Assert.Superset(new HashSet<int> { 105, 115 }, ids);
        var kinds = Enum.GetNames<Cricketer.BOWLING_DELIVERY_TYPE>();
        Assert.All(deliveries, row =>
        {
            Assert.Contains(kinds, kind => row._DeliveryName.Contains(kind, StringComparison.OrdinalIgnoreCase));
            // The twin only has to be an id of this same table, and a delivery may name itself.
            Assert.Contains(row._DeliveryIdForLeftyBowler, ids);
            // The good and perfect bands are set for swing, cut and spin together, so the three
            // separate ranges are added up before they are compared.
            var whole = (Min: row._SWING_TOTAL_min + row._CUT_TOTAL_min + row._SPIN_TOTAL_min, Max: row._SWING_TOTAL_max + row._CUT_TOTAL_max + row._SPIN_TOTAL_max);
            // Read from the outside in: the perfect band lies in the good one, that in the whole
            // range, and that in 0 to 100. Edges may coincide.
            Rising(0, whole.Min, row._SWING_CUT_SPIN_Good_min, row._SWING_CUT_SPIN_Perfect_min, row._SWING_CUT_SPIN_Perfect_max, row._SWING_CUT_SPIN_Good_max, whole.Max, 100);
            Rising(0, row._SPEED_TOTAL_min, row._SPEED_TOTAL_max, 100);
            // The speed bands are held to 0 to 100 only, and are not compared with the total speed
            // range above.
            Rising(0, row._SPEED_Good_min, row._SPEED_Perfect_min, row._SPEED_Perfect_max, row._SPEED_Good_max, 100);
            Rising(0, row._x1_PitchBoundary_TOTAL, row._x1_PitchBoundary_Perfect, row._x2_PitchBoundary_Perfect, row._x2_PitchBoundary_TOTAL, 100);
            Rising(0, row._y1_PitchBoundary_TOTAL, row._y1_PitchBoundary_Perfect, row._y2_PitchBoundary_Perfect, row._y2_PitchBoundary_TOTAL, 100);
        });
    }

    [Fact]
    public void The_sixteen_fields_are_such_as_the_umpire_allows()
    {
        var (fields, map) = (GameParamsScript.instance, Store._FieldingPresetDataHolder);
        World.Current.Tick(60);
        // The order matters: the loop takes indices 0 to 11 as ordinary fields and 12 to 15 as
        // power play fields, so a new getter must go into the right group and the limit of 12 must
        // move with it.
        Func<int, int>[] all =
        [
            fields.getFIELDSETTING_OPEN1, fields.getFIELDSETTING_OPEN2, fields.getFIELDSETTING_OPEN3, fields.getFIELDSETTING_OPEN4,
            fields.getFIELDSETTING_DEFEND1, fields.getFIELDSETTING_DEFEND2, fields.getFIELDSETTING_DEFEND3, fields.getFIELDSETTING_DEFEND4,
            fields.getFIELDSETTING_NORMAL1, fields.getFIELDSETTING_NORMAL2, fields.getFIELDSETTING_NORMAL3, fields.getFIELDSETTING_NORMAL4,
            fields.getFIELDSETTING_PP1, fields.getFIELDSETTING_PP2, fields.getFIELDSETTING_PP3, fields.getFIELDSETTING_PP4,
        ];
        for (var number = 0; number < all.Length; number++)
        {
            // Asks the getter for fielders 0 to 8. Two fielders on one place would merge in the
            // set and leave fewer than nine.
            var places = Enumerable.Range(0, 9).Select(all[number]).ToHashSet();
            Assert.Equal(9, places.Count);
            // At most five fielders may stand outside, or two in a power play, and at most two
            // behind square leg in both cases.
            Assert.True(places.Count(FieldingPresetDataHolder.IsOutside) <= (number < 12 ? 5 : 2) && places.Count(map.IsBehindSquareLeg) <= 2);
        }
    }

    [Fact]
    public void Nobody_bowls_two_overs_running_or_more_than_a_fifth()
    {
        Assert.Superset(new HashSet<int> { 2, 5, 10, 20, 50 }, Store.mList_SeasonModeOverDetails.Select(row => row.OverLimit).ToHashSet());
        Assert.All(Store.mList_SeasonModeOverDetails, row =>
        {
            var order = row.BowerIndexArray;
            Assert.Equal(row.OverLimit, order.Length);
            // Pairs each over with the next and the last with the first, so the order can also be
            // repeated from its start. The order 1, 2, 1 fails at its end, where 1 would meet 1.
            Assert.All(order.Zip([.. order[1..], order[0]]), pair => Assert.NotEqual(pair.First, pair.Second));
            // A fifth is rounded up, so short matches stay possible: 2 overs allow a bowler 1, 20
            // allow 4, and 50 allow 10.
            Assert.True(order.CountBy(bowler => bowler).Max(overs => overs.Value) <= Math.Ceiling(row.OverLimit / 5.0));
            Rising([0, .. row.PowerPlayOvers, row.OverLimit]);
        });
    }

    [Fact]
    public void Every_field_is_allowed_by_the_laws()
    {
        const float Circle = 37;
        foreach (var preset in FieldPresetData.Read()._PresetList)
            foreach (var field in preset._PositionValues)
            {
                // Distance is taken from the nearest point on the line between the two sets of
                // stumps, which makes the circle an oval. A fielder 30 to the side and 30 beyond
                // the stumps is about 42.4 away and counts as outside; one 36 to the side of the
                // middle doesn't.
                var outside = field.Count(place => (place - new Vector3(0, 0, Math.Clamp(place.Z, -Pitch.StumpsZ, Pitch.StumpsZ))).Length() > Circle);
                Assert.Equal(9, field.Distinct().Count());
                Assert.InRange(outside, 0, preset._BowlerType == FieldPresetData.BowlerType.POWERPLAY ? 2 : 5);
                // Negative X together with a Z below the striker's marks the region that may hold
                // two fielders at most.
                Assert.InRange(field.Count(place => place.X < 0 && place.Z < Pitch.StrikerZ), 0, 2);
                Assert.All(field, place => Assert.True(place.Length() < Pitch.Rope));
            }
    }

    [Fact]
    public void Levels_rise_and_their_rewards_exist()
    {
        Assert.Equal(100, Store.GetLevelUpInfoCount());
        Assert.Equal(0, Store.GetLevelUpInfo(0).mUserXPRequired);
        // Equal neighbours pass here, so two levels may ask for the same experience, but a later
        // one can't ask for less.
        Rising([.. Store.mList_LevelUpData.Select(level => level.mUserXPRequired)]);
        Rising([.. Store.mList_LevelUpData.Select(level => (int)level.mLevelIcon)]);
        Assert.All(Store.mList_LevelUpData, level => Assert.Equal(Store.mGlobalDataInstance._StoreItemIdForEventTicket, level.mRewardStoreItemId));
    }

    [Fact]
    public void Store_items_are_told_apart_and_products_hold_what_exists()
    {
        var settings = Store.mGlobalDataInstance;
        // Reflection collects the ids by the start of their field names, so a new field named this
        // way is checked without a change here. It has to be a public int, or the cast throws.
        var items = typeof(GlobalData).GetFields()
            .Where(field => field.Name.StartsWith("_StoreItemIdFor", StringComparison.Ordinal))
            .ToDictionary(field => field.Name, field => (int)field.GetValue(settings)!);
        Assert.All(items, item => Assert.True(item.Value > 0, $"{item.Key} counts as nothing"));
        // Two names with the same number would make two items one and the same in the inventory.
        Assert.DoesNotContain(items.CountBy(item => item.Value), same => same.Value > 1);

        var products = Store.GeneralStore.All;
        Assert.Equal(products.Count, products.DistinctBy(product => product._ProductId).Count());
        Assert.All(products, product =>
        {
            Assert.DoesNotContain('{', product.Title);
            Assert.Equal(product._ItemList.Length, product._ItemCountList.Length);
            // An item may be one of the ids collected above, another product, or a subscription
            // reward. What is none of these could not be handed out.
            Assert.All(product._ItemList, item => Assert.True(
                items.ContainsValue(item) || Store.FindProduct(item) != null || Store.GetSubscriptionRewardType(item) != ESubscriptionRewards.NONE,
                $"{product._ProductId} holds {item}"));
        });
        Assert.All(["KEY_STORE_COINS", "KEY_STORE_GEMS", "KEY_STORE_PACKS", "KEY_STORE_ENERGY"], tab => Assert.NotEmpty(Store.GetStoreProductList(tab)));
    }

    [Fact]
    public void Every_tip_has_a_text_and_every_practice_ball_a_row()
    {
        // A lookup that gives back the key itself counts as a missing text.
        Assert.All(Enum.GetNames<Cricketer.BOWLING_TYPE>().Concat(Enum.GetNames<Cricketer.Mode>()), name => Assert.NotEqual(name, Game.App.Texts.I2Utility.GetTermValue(name)));
        Assert.All(Store.mList_TipData.SelectMany(tips => tips.TipIdList.Concat(tips.BowlingTipIdList)), key => Assert.NotEqual(key, Game.App.Texts.I2Utility.GetTermValue(key)));
        Rising([.. Store.mList_TipData.Select(tips => tips.PlayerLevel)]);
        Assert.All(Store.pPracticeModeConfigData._PracticeModeDataList.SelectMany(row => row.DeliveryIds), id => Assert.NotNull(Store.GetDeliveryDataList(id, Cricketer.HAND.RIGHT)));
    }

    [Fact]
    public void League_matches_open_one_after_another_and_can_be_won()
    {
        var fixtures = Enumerable.Range(0, 20).Select(Store.GetOfflineModeFixtureDataAtIndex).ToArray();
        // The leading 1 is the lowest level that may be required. Neighbouring matches may share a
        // level.
        Rising([1, .. fixtures.Select(match => match._RequiredLevel)]);
        // Twelve runs an over is two a ball, so a match of 5 overs may ask for 60 at most.
        Assert.All(fixtures, match => Rising(1, match._MinScore, match._MaxScore, match._Overs * 12));
    }

    [Fact]
    public void Computer_opponents_have_a_rate_and_wickets_for_every_streak()
    {
        // The loop runs up to and including the longest streak, so the range lists need one entry
        // more than that number; a shorter list throws instead of failing an assertion.
        var longest = Math.Max(StaticGameData.mPVPWinstreakModulus, Store.mPvpModeGlobalData._PvpModeChampWinStreakCap.Max());
        foreach (var slab in Store.mPvpModeBotDataList)
            for (var streak = 0; streak <= longest; streak++)
            {
                Assert.True(slab._PvpModeRunRateRangeMin[streak] <= slab._PvpModeRunRateRangeMax[streak]);
                // Adding one to the lower end demands a real spread: 3 to 4 wickets passes, while
                // 3 to 3 becomes 4, 3 and fails. The upper end stops at 10.
                Rising(0, slab._PvpModeWicketsRangeMin[streak] + 1, slab._PvpModeWicketsRangeMax[streak], 10);
            }
    }

    [Fact]
    public void Timing_windows_follow_each_other_without_a_gap()
    {
        Assert.Equal([0, 1, 2], Store.mTimingDataHolder._ListBattingTimingData.Select(row => (int)row._TargetDifficulty));
        foreach (var row in Store.mTimingDataHolder._ListBattingTimingData)
            foreach (var power in new[] { row._Legend, row._Rare, row._Uncommon, row._Common, row._Bowler })
            {
                var perfect = Window(power, TimingStatus.ePerfact);
                var early = Window(power, TimingStatus.eEarly);
                var late = Window(power, TimingStatus.eLate);
                // In a window x is the upper end and y the lower. Late reaches below the perfect
                // window and early above it.
                Assert.True(late.y < perfect.y && perfect.y < perfect.x && perfect.x < early.x);
                // The neighbours must touch or overlap the perfect window, or a ball timed between
                // two windows would have no status.
                Assert.True(early.y <= perfect.x && late.x >= perfect.y);
            }

        static CoustomVector Window(TimingDataHolder.BattingTimingDataPerRarity power, TimingStatus status) =>
            TimingDataHolder.GetPercentageValue(power._ListTargetTimeStatus, status)!.Value;
    }

    /// <summary>
    /// Compares the list with its sorted self, so repeats are allowed: 0, 0, 5 passes and 0, 5, 3
    /// fails.
    /// </summary>
    private static void Rising(params int[] values) => Assert.Equal(values.Order(), values);
}
