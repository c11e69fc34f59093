/*
 * Checks how far the star's story is open and whether its tables fit together. A place is written
 * as set_item, both counted from 0, and a set can hold notes between its matches. The first tests
 * put a stored record into the profile and let InitLegendaryProgressionData repair it; another
 * replaces the sets with small ones and wins matches in them. The last one walks through the real
 * story and compares its matches, notes, texts and files.
 */
using Framework.Stores;
using Game.App.Texts;
using Game.Career;
using Game.Data;

namespace Game.Tests.Career;

public sealed class StoryProgressTests : StoryReader
{
    private static StaticGameData Tables => StaticGameData.Instance;

    /// <summary>
    /// At level 12 four wins move 0_0 on to 1_2. At level 1 three wins stop at 0_3, since the next
    /// set needs more XP. 5_0 with two wins stays, as a record is not moved back, and places
    /// outside the story are cut to the last one: 40_9 to 11_3 and 2_9 to 2_3.
    /// </summary>
    [Theory]
    [InlineData(1, "0_0", "", "0_0")]
    [InlineData(12, "0_0", "1,1,1,1", "1_2")]
    [InlineData(12, "5_0", "1,1", "5_0")]
    [InlineData(12, "0_3", "1,1,1", "1_0")]
    [InlineData(1, "0_0", "1,1,1", "0_3")]
    [InlineData(12, "40_9", "", "11_3")]
    [InlineData(12, "2_9", "", "2_3")]
    public void A_stored_record_is_fitted_to_the_story_and_only_moved_forward_as_far_as_wins_and_xp_allow(int level, string stored, string wins, string expected)
    {
        Begin(level);
        var (set, item) = LegendaryPlace.FromKey(stored)!.Value;
        // The arrays are shorter than the story on purpose; loading has to lengthen them to one
        // entry per match and per set.
        Player.mUserProfile!._UserData.AddOrUpdateUserData(
            "KEY_LEGENDARY_DATA",
            $$"""{"pIndexOf_LastUnlockedLegendaryModeSet":{{set}},"pIndexOf_LastUnlockedLegendaryModeSetItem":{{item}},"pLegendaryModeProgressionDataWin":[{{wins}}],"pLegendaryModeSetReward":[3]}""");

        Player.InitLegendaryProgressionData();

        var (record, matches) = (Player.pUserData, Tables.mList_LegendaryMatchData.Count);
        Assert.Equal((expected, matches, matches), (Player.LastUnlockedPlace.Key, record.pLegendaryModeProgressionDataWin.Length, record.pLegendaryModeProgressionData.Length));
        // The stored 3 must survive in the first set, and the added sets start at 0.
        Assert.Equal([3, .. new byte[Tables.mList_LegendarySetOfMatchesData.Count - 1]], record.pLegendaryModeSetReward);
    }

    [Fact]
    public void A_damaged_record_gives_way_to_what_this_machine_knows()
    {
        Begin(level: 12, wins: 5);
        // The text breaks off in the middle of a name, so it can't be parsed. The five wins must
        // come from the local data instead; index 4 is the last of them.
        Player.mUserProfile!._UserData.AddOrUpdateUserData("KEY_LEGENDARY_DATA", "{\"pIndexOf");

        Player.InitLegendaryProgressionData();

        Assert.Equal(("1_3", true), (Player.LastUnlockedPlace.Key, Player.CheckReplayMatch(4)));
    }

    /// <summary>
    /// M is a match and E a note. A win at 0_0 in M1,E1,M2 skips the note and opens 0_2; notes are
    /// skipped across the end of a set too, giving 1_1. Winning 0_0 twice opens one place, not two.
    /// After the last match the place stays at 1_0.
    /// </summary>
    [Theory]
    [InlineData("M1,E1,M2", "M3", "0_0", "0_2")]
    [InlineData("M1,E1,E2", "E3,M2", "0_0", "1_1")]
    [InlineData("M1", "M2", "0_0", "1_0")]
    [InlineData("M1,M2,M3", "M4", "0_0 0_0", "0_1")]
    [InlineData("M1", "M2,M3", "0_0 0_0", "1_0")]
    [InlineData("M1", "M2", "0_0 1_0", "1_0")]
    public void Wins_move_the_story_on_past_its_notes_and_replays_do_not(string first, string second, string wins, string expected)
    {
        Begin();
        // Has to follow Begin, which loads the real tables.
        Tables.mList_LegendarySetOfMatchesData = [new() { mMatchIds = first }, new() { mMatchIds = second }];

        foreach (var place in wins.Split(' ').Select(static key => LegendaryPlace.FromKey(key)!.Value))
        {
            Player.SetIndex(place.Set, place.Item);
            Player.UpdateLegendaryModeWinString(place.Index);
            Player.SaveLinearProgression(place.Set, forceUpdate: false);
        }

        // The story counts as completed exactly when the last match, 1_0, is among the wins.
        Assert.Equal((expected, wins.EndsWith("1_0", StringComparison.Ordinal)), (Player.LastUnlockedPlace.Key, Player.IsLegenaryJourneyCompleted()));
    }

    [Fact]
    public void The_story_holds_together()
    {
        Begin();
        var cells = LegendaryDetails.All().Where(static cell => !cell.IsReward).ToList();
        var dates = cells.ConvertAll(static cell => cell.Place.IsNote ? cell.Note.pEventdate : cell.Place.Match.GetMatchDateTimeObject());
        // Sorting must change nothing: matches and notes together run forward in time.
        Assert.Equal(dates.Order(), dates);
        Assert.All(cells, static cell => Assert.True(File.Exists(ContentFolder.PathOf(cell.Picture + ".webp")), cell.Picture));
        Assert.All(cells.Where(static cell => cell.Place.IsNote), static cell => AssertTexts(cell.Note.mEventName, cell.Note.mEventDesc));
        // Matches are numbered through the whole story without gaps, and notes take no number.
        Assert.Equal(Enumerable.Range(0, Tables.GetLegendaryMatchCount()), cells.Where(static cell => cell.Place.IsMatch).Select(static cell => cell.Place.Index));
        Assert.All(Tables.mList_LegendaryMatchData, static match =>
        {
            AssertTexts(match._MatchName, match._MatchNameShort, match._Description, match._StadiumNameDisplay, match._StadiumLocationDisplay);
            // The star has id 1 and must be the batsman who comes in. With no wicket gone he opens
            // at place 0; after that the two openers shift the count, so 3 wickets gone means
            // place 4.
            Assert.Equal(1, match.GetUserTeamInfo()!.GetCricketer(match._WicketGone == 0 ? 0 : match._WicketGone + 1)._CricketerId);
            Assert.Contains(match._FirstBowlerId, Enumerable.Range(0, 11).Select(place => match.GetOppoTeamInfo()!.GetCricketer(place)._CricketerId));
            Assert.True(match.LastBall <= 300 && match._RavloStartScore <= match._MatchStartScore && File.Exists(ContentFolder.PathOf($"stadiums/{match._StadiumSceneName}.json")));
        });
        Assert.All(Tables.mList_LegendarySetOfMatchesData, static (set, index) =>
        {
            AssertTexts($"STORY_SET_{index + 1}");
            // A set begins and ends with a match and its reward is worth something.
            Assert.True(new LegendaryPlace(index, 0) is { IsMatch: true, EndOfSet.IsMatch: true } && new SetReward(index).Value > 0);
            // The XP that opens a set is held in two tables, which have to agree row by row.
            Assert.Equal(Tables.mList_LevelUpData[index].mUserXPRequired, set.mRequiredUserXPToUnlcokSet);
        });

        static void AssertTexts(params string[] terms) => Assert.All(terms, static term => Assert.NotNull(Terms.Find(term)));
    }
}
