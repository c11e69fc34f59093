using Game.Career;
using Game.Data;
using Game.Home;
using Game.Match;

namespace Game.Tests.Walk;

/// <summary>What a player who wants to win everything would play next, by what his screens have told him.</summary>
internal static class Ambition
{
    public static int StoryMatchesWon => Player.IsLegendaryDataLoaded ? Enumerable.Range(0, Tables.GetLegendaryMatchCount()).Count(Player.CheckReplayMatch) : 0;

    public static int SeriesWon => Series.Count(IsWon);

    public static string[] SeriesInOrder => [.. Series.Select(static series => series.SeasonId)];

    public static bool IsFulfilled => Series.Any() && Series.All(IsWon) && Player.IsLegendaryDataLoaded && Player.IsLegenaryJourneyCompleted();

    /// <summary>He tries the career as soon as it opens; after that the story goes first.</summary>
    public static bool WantsStory => HasStoryMatch && !LacksEnergy && !(IsCareerOpen && Player.IsPlayOffBowlingModeFtueCompleted() < 3);

    public static bool LacksEnergy => HasStoryMatch && Player.GetCurrEnergyCnt() == 0;

    /// <summary>The first that he hasn't won, if he can get in. Before he has seen the list, that is the first of all.</summary>
    public static string? NextSeries => !IsCareerOpen ? null
        : !Series.Any() ? "KICKOFF"
        : Series.FirstOrDefault(static series => !IsWon(series)) is { } next && MayEnter(next) ? next.SeasonId : null;

    /// <summary>For the XP or the tokens that he lacks: one that costs nothing.</summary>
    public static string? SeriesToEarnIn => IsCareerOpen ? Series.FirstOrDefault(static series => TokensFor(series) == 0)?.SeasonId : null;

    public static string NameOfMatch => Player.mCurrGameMode == GameMode.SEASON ? $"{Tables.OfPlayer.CurrentSeasonId} {new SeasonRun(Tables.GetSeasonModeData()!).NextFixture + 1}"
        : Player.IsLegendaryFtueCompleted() ? $"Story {Player.GetCurrentMatchId()}"
        : "Tutorial";

    private static ProfileManager Player => ProfileManager.Instance;

    private static StaticGameData Tables => StaticGameData.Instance;

    private static IEnumerable<SeasonModeData> Series => Tables.mSeasonModeData.Where(static season => !season.IsTimeBase);

    private static bool IsCareerOpen => Player.GetUserLevel() >= HomeEntries.Career.Level;

    /// <summary>Until he has looked at the timeline he supposes so.</summary>
    private static bool HasStoryMatch => !Player.IsLegendaryDataLoaded || Player.LastUnlockedPlace.Set is var set
        && (!Player.IsSetCompleted(set) || (!Player.IsLegenaryJourneyCompleted() && Player.GetUserLevel() > set + 1));

    /// <summary>And he has been handed its trophy.</summary>
    private static bool IsWon(SeasonModeData series) => series.GetSeasonModeGwData() is { _TotalTourWinCount: > 0, _TourReplay: true };

    private static int TokensFor(SeasonModeData series) => Math.Abs(series.GetRequiredItemCountForEntry().FirstOrDefault());

    private static bool MayEnter(SeasonModeData series) =>
        !series.GetSeasonModeGwData()._IsFlagFirstEntry || (Player.GetUserLevel() >= series.RequiredLevelForEntry && Player.GetCurrPlayoffTokenCnt() >= TokensFor(series));
}
