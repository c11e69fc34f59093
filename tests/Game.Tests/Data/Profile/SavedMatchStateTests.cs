/*
 * Checks how OfflineModeProfileData spreads the state of a running match over preference keys. The
 * mode and a season tag together choose the key, so the tests write through the class and then
 * look at the raw keys or read back with another mode or tag. Some also put broken text under a
 * key to see what a reader gets from it.
 */
using Game.Data;
using Game.Data.Stores;
using Game.Launch;
using static Game.Data.OfflineModeProfileData.ProfileDataFor;

namespace Game.Tests.Data.Profile;

public class SavedMatchStateTests
{
    /// <summary>
    /// Field initialisers run before the constructor's body, so this object is fetched before the
    /// world is made and must still work with the preferences of that world.
    /// </summary>
    private readonly OfflineModeProfileData saved = OfflineModeProfileData.Instance;

    public SavedMatchStateTests() => Startup.CreateWorld(seed: 1);

    [Fact]
    public void Each_mode_and_season_keeps_its_own_match()
    {
        // For the season, "TAG" gives the bare key and "S7" is appended to it. The quick match
        // appends even "TAG" to the same key, and the offline mode has a key of its own, so the
        // four numbers don't overwrite each other.
        saved.SetCurrentPlayingMatchIndex(3, eForSeasonMode, "TAG");
        saved.SetCurrentPlayingMatchIndex(4, eForSeasonMode, "S7");
        saved.SetCurrentPlayingMatchIndex(5, eForQuickMatch, "TAG");
        saved.SetCurrentPlayingMatchIndex(6, eForOfflineMode, "TAG");
        Assert.Equal((3, 4), (PlayerPrefsPlus.GetInt("KEY_SEASON_MODE_CURRENT_INDEX"), PlayerPrefsPlus.GetInt("KEY_SEASON_MODE_CURRENT_INDEXS7")));
        Assert.Equal((5, 6), (PlayerPrefsPlus.GetInt("KEY_SEASON_MODE_CURRENT_INDEXTAG"), PlayerPrefsPlus.GetInt("KEY_LEAGUE_CURRENT_INDEX")));

        // The random seed belongs to the offline match and must go with it, while the season's 3
        // stays.
        PlayerPrefsPlus.SetInt("SAVED_RANDOM_SEED", 7);
        saved.ClearCurrentPlayingMatchIndex(eForOfflineMode, "TAG");
        Assert.False(PlayerPrefsPlus.HasKey("SAVED_RANDOM_SEED"));
        Assert.Equal((-1, 3), (saved.GetCurrentPlayingMatchIndex(eForOfflineMode, "TAG"), saved.GetCurrentPlayingMatchIndex(eForSeasonMode, "TAG")));

        // Modes without bowlers of their own keep nothing of them.
        saved.SetLastBowlerIndex(2, eForPvpMode, "TAG");
        // The 2 was dropped, and a mode without bowlers answers 0. A season that has stored none
        // answers -1.
        Assert.Equal((0, -1), (saved.GetLastBowlerIndex(eForPvpMode, "TAG"), saved.GetLastBowlerIndex(eForSeasonMode, "TAG")));
    }

    [Fact]
    public void A_league_meets_every_other_team_at_home_and_away()
    {
        saved.SetLeagueTeamId_Fixtures(3, 8);
        // The second call replaces the first list. Team 5 of 8 has seven opponents, met twice,
        // which makes 14.
        saved.SetLeagueTeamId_Fixtures(5, 8);
        var fixtures = saved.GetFixtureTeamIds();
        Assert.Equal(14, fixtures._FixtureTeamId.Length);
        // The two arrays run in parallel. Grouped by opponent, the marks must be one 0 and one 1.
        foreach (var meetings in fixtures._FixtureTeamId.Zip(fixtures._HomeAwayHolder).GroupBy(match => match.First))
            Assert.Equal([0, 1], meetings.Select(match => match.Second).Order());
        Assert.DoesNotContain(5, fixtures._FixtureTeamId);
    }

    [Fact]
    public void A_waiting_reward_is_kept_until_it_is_cleared_or_damaged()
    {
        saved.SetPendingMatchRewardStatus(new BestBatsmanData { Runs = 51 }, "S1");
        Assert.Equal(51, saved.GetPendingMatchRewardStatus<BestBatsmanData>("S1")!.Runs);
        saved.SetPendingMatchRewardStatus<BestBatsmanData>(null, "S1");
        Assert.Null(saved.GetPendingMatchRewardStatus<BestBatsmanData>("S1"));
        // The text breaks off before its closing brace, so it can't be parsed and must read as no
        // reward instead of throwing.
        PlayerPrefsPlus.SetString("KEY_REWARD_PENDING_MATCH_IDS", "{\"Runs\": 5");
        Assert.Null(saved.GetPendingMatchRewardStatus<BestBatsmanData>("TAG"));
    }

    [Fact]
    public void A_list_with_a_bad_entry_reads_as_empty()
    {
        saved.SetQMTCricketersRevivedList([4, 7], "S1");
        // Saving an empty list leaves the stored one alone, so 4 and 7 are still there.
        saved.SetQMTCricketersRevivedList([], "S1");
        Assert.Equal([4, 7], saved.GetQMTCricketersRevivedList("S1"));
        // One bad entry discards the whole list, including the 4 that could be read.
        PlayerPrefsPlus.SetString("KEY_QMT_CRICKETERS_REVIVED_INDEXS1", "4,x");
        Assert.Empty(saved.GetQMTCricketersRevivedList("S1"));
    }
}
