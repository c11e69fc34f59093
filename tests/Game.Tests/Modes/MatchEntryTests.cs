/*
 * Checks what a match knows when it is entered and what its summaries make of a score. Most entry
 * tests call Enter, which passes a setup to GameEntryConfig and returns the match that
 * ProfileManager then holds; the saved side of it lies in a MatchSlot under the same slot name.
 * The constructor builds a fresh world first, which the entry needs. The summary tests work on a
 * card or a number of balls alone.
 */
using Game.Data;
using Game.Data.Stores;
using Game.Launch;
using Game.Match;
using Game.Modes;
using static Game.Data.OfflineModeProfileData;

namespace Game.Tests.Modes;

public sealed class MatchEntryTests
{
    /// <summary>
    /// The player's team; Enter always names it first and Other as the opponent.
    /// </summary>
    private const int Own = 2;
    private const int Other = 5;

    public MatchEntryTests()
    {
        Startup.CreateWorld(seed: 1);
        LastingObjects.Create();
    }

    /// <summary>
    /// The toss is the player's own choice, and a target means that the first innings is over. So
    /// BAT with a target of 121 puts the other side in, while BOWL with it lets the player chase.
    /// With no toss yet, the own team is set to bat.
    /// </summary>
    [Theory]
    [InlineData(TossDecision.NONE, null, Own, GamePlayMode.BATTING, Inning.FIRST)]
    [InlineData(TossDecision.BOWL, null, Other, GamePlayMode.BOWLING, Inning.FIRST)]
    [InlineData(TossDecision.BAT, 121, Other, GamePlayMode.BOWLING, Inning.SECOND)]
    [InlineData(TossDecision.BOWL, 121, Own, GamePlayMode.BATTING, Inning.SECOND)]
    public void AResumedMatchKnowsWhoBats(TossDecision toss, int? target, int batting, GamePlayMode player, Inning innings)
    {
        Enter(isNew: true);
        // Written between the two entries, as a new entry clears toss and target; only the resumed
        // one reads them.
        var slot = new MatchSlot(ProfileDataFor.eForQuickMatch, "QM") { Toss = toss, Target = target };

        var match = Enter(isNew: false);

        Assert.Equal((batting, player, innings, target ?? 0), (match._PlayerTeamId, match._currentGamePlayMode, match._matchInning, match._TargetScore));
        // User and opponent change places with the batting side, so the own team has to be looked
        // up by who bats.
        var own = batting == Own ? match.GetUserTeamInfo()! : match.GetOppoTeamInfo()!;
        // Index 12 heads the eleven that Enter picks, so this shows that the choice survives the
        // resume and stays with the right team.
        Assert.Same(StaticGameData.Instance.GetUserGlobalCricketersData()[12], own.GetCricketer(0));

        var next = Enter(isNew: true);
        Assert.Equal((Own, Inning.FIRST, TossDecision.NONE, null), (next._PlayerTeamId, next._matchInning, slot.Toss, slot.Target));
    }

    /// <summary>
    /// Enter always asks for a night match, but the first ground is played by day. The most overs
    /// for one bowler fit a fifth of the innings rounded up: 12 gives 3, and 5 gives 1.
    /// </summary>
    [Theory]
    [InlineData(12, StadiumName.Newzealand, 3, "Newzealand_Stadium", false)]
    [InlineData(5, StadiumName.Dunes, 1, "Dunes_Stadium_Night", true)]
    public void LengthAndGroundOfANightMatch(int overs, StadiumName ground, int mostOvers, string scene, bool isNight)
    {
        var match = Enter(isNew: true, overs: overs, ground: ground);

        Assert.Equal((mostOvers, scene, isNight), (StaticGameData.Instance._MaxOver, match._StadiumSceneName, match._IsNightMode));
    }

    /// <summary>
    /// Overs are spread over ten bars and rounded up: 72 balls are 12 overs, so each bar takes 2
    /// and the last ends at 20, beyond the innings.
    /// </summary>
    [Theory]
    [InlineData(30, 1)]
    [InlineData(72, 2)]
    [InlineData(90, 2)]
    [InlineData(120, 2)]
    [InlineData(300, 5)]
    public void TenBarsCoverTheInnings(int balls, int oversOfBar) =>
        Assert.Equal(
            Enumerable.Range(0, 10).Select(bar => ((bar * oversOfBar) + 1, (bar + 1) * oversOfBar)),
            InningsSummary.EmptyBars(balls).Select(static bar => (bar._MinOver, bar._MaxOver)));

    [Fact]
    public void TheSummaryPutsTheBestFirstAndLeavesOutWhoDidNothing()
    {
        var card = ScoreCard.Of();
        card.Enter("Ash", "Birch", "Dear", BallResultParameterStruct.FromScorebook(bat: 4));
        card.Enter("Ash", "Birch", "Dear", BallResultParameterStruct.FromScorebook(), new Dismissal("Ash", BatsMan.OutResult.BOWLED));
        card.Enter("Cedar", "Birch", "Costly", BallResultParameterStruct.FromScorebook(bat: 6));
        card.Enter("Cedar", "Birch", "Thrifty", BallResultParameterStruct.FromScorebook());

        // Batsmen go by runs, bowlers by wickets and then by fewest runs, so a row pairs equal
        // ranks and not opponents. Only three of each took part, which leaves the fourth row with
        // nothing but its separators.
        Assert.Equal(
            ["Cedar 6* Dear 1 - 4", "Ash 4 Thrifty 0 - 0", "Birch 0* Costly 0 - 6", "   "],
            InningsSummary.Of(card).Select(static row => $"{row.batsmanName} {row.batsmanRun} {row.bowlerName} {row.bowlerState}"));
        // 4 + 6 runs, one wicket and four balls, which is 0.4 overs.
        Assert.Equal("10/1  (0.4 OVERS)", InningsSummary.Of(card)[0].score);
    }

    [Fact]
    public void TheStarStaysInTheSavedMatchThatHeJoinedWhateverIsBegunElsewhere()
    {
        const int Club = 55;
        // Enters with the same two clubs each time and tells whether cricketer 1, the star, leads
        // the user's team; only mode, slot and newness differ.
        bool Plays(bool isNew, GameMode mode, string slot)
        {
            GameEntryConfig.SetGameEntryConfig(
                isNew, mode, GamePlayMode.BOTH, ProfileDataFor.eForQuickMatch, slot, Club, Club + 1, 5, 1001, StadiumName.Tarnwick, StadiumMode.Day);
            return ProfileManager.Instance.mCurrPlayingMatchData!.GetUserTeamInfo()!.GetCricketer(0)._CricketerId == 1;
        }
        StaticGameData.Instance.FetchInitiaLaunchData();
        Assert.False(Plays(isNew: true, GameMode.QUICK_MATCH, "QM"));
        // Set after the quick match has begun, so that only resuming it can bring the star in.
        PlayerPrefsPlus.SetBool(GameEntryConfig.StarAddedKey(Club, "QM")!, true);

        // The live event uses the same club but another slot, so the key of "QM" must not count
        // there, whether new or resumed.
        Assert.False(Plays(isNew: true, GameMode.LIVETOURNAMENT_EVENT, "LiveQM"));
        Assert.False(Plays(isNew: false, GameMode.LIVETOURNAMENT_EVENT, "LiveQM"));
        Assert.True(Plays(isNew: false, GameMode.QUICK_MATCH, "QM"));
    }

    /// <summary>
    /// The indices are 12 and then 1 to 10, eleven in all, with an unusual first man who can be
    /// recognised later.
    /// </summary>
    private static MatchDataBase Enter(bool isNew, int overs = 5, StadiumName ground = StadiumName.Tarnwick)
    {
        GameEntryConfig.SetGameEntryConfig(
            isNew, GameMode.QUICK_MATCH, GamePlayMode.BOTH, ProfileDataFor.eForQuickMatch, "QM", Own, Other, overs, 1001, ground, StadiumMode.Night,
            userPlayingXIIndices: [12, .. Enumerable.Range(1, 10)]);
        return ProfileManager.Instance.mCurrPlayingMatchData!;
    }
}
