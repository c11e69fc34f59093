/*
 * Checks where StaticGameData gets its tables from and what it does when a source is bad. A test
 * first puts a file in the download folder or a text among the remote values, then asks for a
 * group of tables and looks at the store. An unusable source gives way to the game's own copy and
 * leaves a complaint. Groups are read once, so sources have to be in place before the fetch.
 */
using Framework.Stores;
using Game.App.Content;
using Game.Data;
using Game.Engine;
using Game.Match;
using Game.Services;

namespace Game.Tests.Data;

public class TableLoadingTests : IDisposable
{
    private readonly GameTables tables = new();

    private StaticGameData Store => tables.Store;

    public void Dispose()
    {
        // These values are static and would otherwise reach the tests that run afterwards.
        RemoteConfigHandler.Values.Clear();
        tables.Dispose();
    }

    [Fact]
    public void A_group_is_ready_only_after_it_was_asked_for_and_is_read_once()
    {
        Assert.False(Store.FetchInitiaLaunchDataSuccess());
        tables.Fetch(Store.FetchInitiaLaunchData, Store.FetchInitiaLaunchDataSuccess);
        var levels = Store.mList_LevelUpData;
        // The same list object after a second fetch shows that the group wasn't read again.
        tables.Fetch(Store.FetchInitiaLaunchData, Store.FetchInitiaLaunchDataSuccess);
        Assert.Same(levels, Store.mList_LevelUpData);
        // Fetching one group must not make another count as ready.
        Assert.False(Store.FetchBallphysicsDataSuccess());
    }

    [Fact]
    public void A_table_that_is_nowhere_leaves_its_defaults_and_one_complaint_that_names_it()
    {
        var isDone = false;
        List<LevelUpData>? kept = null;
        // The callback gets false, but the keeper still runs, with an empty list. What depends on
        // the table thus has rows to work with, even if there are none.
        Store.Reader.Read(new ContentTable<LevelUpData>("Nowhere", FileDownloadCheckPoint.eGameLaunchCheckPoint, (_, rows) => kept = rows), wasUsable => isDone = !wasUsable);
        Assert.True(isDone);
        Assert.Empty(kept!);
        Assert.Contains("Nowhere.json", Assert.Single(tables.Complaints), StringComparison.Ordinal);
    }

    /// <summary>
    /// The second text is the expected part of the complaint: an empty file, text that isn't JSON,
    /// a wrong type in a named field, and a row that is null.
    /// </summary>
    [Theory]
    [InlineData("", "empty")]
    [InlineData("<html>busy</html>", "invalid")]
    [InlineData("{\"Items\": [{\"mUserXPRequired\": \"many\"}]}", "mUserXPRequired")]
    [InlineData("{\"Items\": [null]}", "holds nothing")]
    public void A_damaged_download_gives_way_to_the_copy_that_came_with_the_game(string text, string reason)
    {
        Download("LevelUpData", text);
        tables.Fetch(Store.FetchInitiaLaunchData, Store.FetchInitiaLaunchDataSuccess);
        // The 100 levels are those of the packaged copy, since none of the damaged texts holds a
        // usable one.
        Assert.Equal(100, Store.GetLevelUpInfoCount());
        var complaint = Assert.Single(tables.Complaints);
        Assert.Contains("LevelUpData.json", complaint, StringComparison.Ordinal);
        Assert.Contains(reason, complaint, StringComparison.Ordinal);
    }

    [Fact]
    public void Null_in_a_table_leaves_the_default()
    {
        // One real value stands beside the nulls, to show that the row itself was taken. The null
        // list then counts as 0 and the null text as "".
        Download("GlobalData", """{"Items": [{"_MaxEnergy": 7, "_CustomFieldingRegUnlockLvls": null, "_FanPointResetTimer": null}]}""");
        tables.Fetch(Store.FetchInitiaLaunchData, Store.FetchInitiaLaunchDataSuccess);
        Assert.Equal((7, 0, ""), (Store.pGlobalDataInstance._MaxEnergy, Store._FieldPresetCount, Store.pGlobalDataInstance._FanPointResetTimer));
        Assert.Empty(tables.Complaints);
    }

    [Fact]
    public void A_table_may_come_encoded()
    {
        Download("GlobalData", ContentCipher.Encode("""{"Items": [{"_MaxEnergy": 7}]}"""));
        tables.Fetch(Store.FetchInitiaLaunchData, Store.FetchInitiaLaunchDataSuccess);
        Assert.Equal(7, Store.pGlobalDataInstance._MaxEnergy);
    }

    /// <summary>
    /// Text that isn't JSON, a table without rows and a difficulty that doesn't exist must all end
    /// the same way, with the three packaged rows and one complaint.
    /// </summary>
    [Theory]
    [InlineData("na")]
    [InlineData("{\"Items\": []}")]
    [InlineData("{\"Items\": [{\"_TargetDifficulty\": \"IMPOSSIBLE\"}]}")]
    public void A_table_from_afar_that_cannot_be_used_gives_way_to_the_games_own(string text)
    {
        RemoteConfigHandler.Values["KEY_QMT_TIMING_METER"] = text;
        tables.Fetch(Store.FetchBallphysicsRelatedData, Store.FetchBallphysicsDataSuccess);
        Assert.Equal(3, Store.mTimingDataHolderQMT._ListBattingTimingData.Count);
        Assert.Single(tables.Complaints);
    }

    [Fact]
    public void A_table_from_afar_goes_before_the_games_own()
    {
        // Difficulty 2 is HARD, so the 0.5 is found under that name below.
        RemoteConfigHandler.Values["KEY_QMT_TIMING_METER"] = """{"Items": [{"_TargetDifficulty": 2, "_MaxTimeDiff": 0.5}]}""";
        tables.Fetch(Store.FetchBallphysicsRelatedData, Store.FetchBallphysicsDataSuccess);
        Assert.Equal(0.5f, Store.mTimingDataHolderQMT.GetMaxTimeValue(GameDifficulty.HARD));
        // The remote key belongs to the quick match table alone; the general one keeps its three
        // packaged rows.
        Assert.Equal(3, Store.mTimingDataHolder._ListBattingTimingData.Count);
    }

    [Fact]
    public void Batting_tuning_from_afar_counts_as_a_whole_or_not_at_all()
    {
        var own = BattingTuning.BuiltIn;
        var exported = RemoteValuesExporter.Export(own);
        // All parts are filled from an export of the built-in tuning, so the values are equal and
        // only the identity of the object tells the two apart.
        foreach (var (key, part) in StaticGameData.BattingTuningParts)
            RemoteConfigHandler.Values[key] = File.ReadAllText(Path.Combine(exported, $"{part}.json"));
        Store.FetchInitiaLaunchData();
        Assert.NotSame(own, Store.GetBattingShotOutputHolderObj());
        Assert.Equal(own._ListBattingForceDataHolder.Count, Store.GetBattingShotOutputHolderObj()._ListBattingForceDataHolder.Count);
        var fromAfar = Store.GetBattingShotOutputHolderObj();
        Store.FetchInitiaLaunchData();
        // A second fetch must keep the object already built, not make an equal one.
        Assert.Same(fromAfar, Store.GetBattingShotOutputHolderObj());

        // Three ways to spoil a single part: no JSON at all, a list where an object belongs, and a
        // row that is null. Any one must bring back the built-in tuning whole, with no mixture of
        // the two.
        foreach (var (key, value) in ((string, string)[])[("KEY_BAT_COLLIDER_DETAILS", "NA"), ("KEY_BATTING_FORCE_DATA_X", "[]"), ("KEY_BATTING_FORCE_DATA_X", """{"Items": [null]}""")])
        {
            var good = RemoteConfigHandler.Values[key];
            RemoteConfigHandler.Values[key] = value;
            // Called directly, because another fetch would keep the tuning it already has.
            Store.LoadBattingShotOutputHolderData();
            Assert.Same(own, Store.GetBattingShotOutputHolderObj());
            // The good text is put back, so that the next round has exactly one bad part again.
            RemoteConfigHandler.Values[key] = good;
        }
    }

    [Fact]
    public void Products_read_early_for_the_inventory_give_way_to_those_of_the_launch()
    {
        Store.FillStoreProductListWithDefaultValue();
        // The early list is filled but doesn't count as loaded. It has more than three products,
        // so the exact three below prove that it was replaced, not added to.
        Assert.True(Store is { mFilledStoreDefaultValue: true, isStoreDataLoaded: false, mList_AllStoreProduct.Count: > 3 });

        Download("StoreData", """
            {"Items": [
              {"_ProductId": 1, "_Title": "first", "_Category": "A", "_PurchaseVia": "IN_APP", "_PlayStoreId": "pack"},
              {"_ProductId": 1, "_Title": "second", "_Category": "A", "_PurchaseVia": "IN_APP", "_PlayStoreId": "pack"},
              {"_ProductId": 2, "_Category": "B", "_PurchaseVia": "AD", "_PlayStoreId": "free"}]}
            """);
        tables.Fetch(Store.FetchInitiaLaunchData, Store.FetchInitiaLaunchDataSuccess);
        Assert.True(Store is { isStoreDataLoaded: true, mList_AllStoreProduct.Count: 3 });
        // The duplicate stays in the list: two products in category A, and two bought in the app.
        // The third, which goes by "AD", isn't counted among those.
        Assert.Equal((2, 2), (Store.GetStoreProductList("A").Count, Store.GetIapProductInfoCount()));
        // Both lookups must lead to the same object, and for a doubled id that is the first row.
        Assert.True(Store.TryGetStoreProductInfo(1, out var byId) && Store.TryGetStoreProductInfoByStoreId("pack", out var byStoreId) && byId == byStoreId);
        Assert.Equal("first", byId!._Title);
        // Product 2 has a store id, but it isn't bought in the app, so the lookup by store id
        // doesn't know it.
        Assert.False(Store.TryGetStoreProductInfoByStoreId("free", out _));
    }

    [Fact]
    public void Each_side_of_a_lobby_has_teams_of_its_own_and_the_first_of_an_id_plays()
    {
        Download("LobbyMode_TeamData", """{"Items": [{"_TeamId": 4, "_DisplayName": "first", "_GameMode": "SEASON"}, {"_TeamId": 4, "_DisplayName": "second"}]}""");
        tables.Fetch(Store.FetchBeforeAnyModeClickRelatedData, Store.FetchBeforeAnyModeClickRelatedDataSuccess);
        // Renaming the team on one side must not show on the other, so the two sides can't share
        // their objects.
        Store.GetTeamInfo(4, GameMode.LOBBY)!._DisplayName = "renamed";
        // The row says SEASON, yet the team must come out as LOBBY, and the esports mode finds it
        // among the lobby teams.
        Assert.True(Store.GetTeamInfo(4, GameMode.PVP_ESPORTS, forOpponentUser: true) is { _DisplayName: "first", _GameMode: GameMode.LOBBY });
    }

    [Fact]
    public void Series_are_read_in_the_order_of_their_list_and_a_bad_one_is_left_out()
    {
        Download("Series_A", """{"Items": [{"SeasonId": "a", "FixtureDetails": [{"ChallengeDetails": [{"Metrics": "SIX", "Count": "3"}]}]}]}""");
        // "SIXES" is no known metric, so this whole series is dropped with a complaint that names
        // its file.
        Download("Series_B", """{"Items": [{"SeasonId": "b", "FixtureDetails": [{"ChallengeDetails": [{"Metrics": "SIXES", "Count": "3"}]}]}]}""");
        Download("Series_C", """{"Items": [{"SeasonId": "c"}, {"SeasonId": "d"}]}""");
        // The list runs C, B, A, and the result keeps that order without B. Series_C holds two
        // seasons, of which only the first, "c", is taken.
        Store.mGlobalDataInstance._SeasonDataFileName = ["Series_C", "Series_B", "Series_A"];
        Assert.False(Store.FetchSeasonRelatedDataSuccess());
        tables.Fetch(Store.FetchSeasonRelatedData, Store.FetchSeasonRelatedDataSuccess);
        Assert.Equal(["c", "a"], Store.mSeasonModeData.Select(season => season.SeasonId));
        Assert.Contains(tables.Complaints, complaint => complaint.Contains("Series_B", StringComparison.Ordinal));
    }

    /// <summary>Puts a file where the game keeps what it has downloaded.</summary>
    private static void Download(string name, string text)
    {
        FileManager.Instance._Offline = false;
        // The version is part of the path, so it is taken from the file manager and not written
        // out here.
        var path = DataFolder.PathOf($"CMS/android/ver{FileManager.Instance._VersionString}/BalancingFiles/{name}.json");
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, text);
    }
}
