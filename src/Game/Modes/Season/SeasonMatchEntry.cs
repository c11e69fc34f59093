/*
 * Prepares the shared state that the next season match starts from. For a new match SetUp first
 * calls Begin, which clears the old one and writes a target and wickets to the store; it then
 * builds the match data by reading that store, so new and resumed matches take the same path.
 * Begin also notes the run and the terms of the fixture, and IsOfThisRun and StillFits compare
 * those notes with the season as it stands.
 */
using Game.Match;
using static Game.Data.OfflineModeProfileData;

namespace Game.Modes;

/// <summary>Makes a fixture of the current season, new or resumed, the match that is played next.</summary>
public static class SeasonMatchEntry
{
    private const string RunKey = "KEY_SEASONMODE_RUN";

    private static OfflineModeProfileData Store => OfflineModeProfileData.Instance;

    private static StaticGameData Tables => StaticGameData.Instance;

    public static void SetUp(int fixtureIndex, int teamId, int opponentId, bool isNew)
    {
        ProfileManager.Instance.mCurrGameMode = GameMode.SEASON;
        var (season, slot) = (SeasonSlot.Season, SeasonSlot.Current);
        var fixture = season.FixtureDetails[fixtureIndex];
        // Has to come before the match data is built: _TargetScore and _AIWicket are read back
        // from what Begin has drawn and stored.
        if (isNew)
            Begin(season, slot, fixtureIndex);
        Tables.pIsTossDecision = isNew ? TossDecision.BAT : slot.Toss;
        Tables._MaxOver = BowlerChoice.QuotaOf(fixture.OverCount);

        var match = slot.InningsDue(new SeasonModeMatchData
        {
            _PlayerTeamId = teamId,
            _OpponentTeamId = opponentId,
            _IsNewMatch = isNew,
            _gamePlayMode = (GamePlayMode)fixture.GamePlayType,
            _matchInning = Inning.SECOND,
            _BallsToPlay = fixture.OverCount * CurrentOver.BallsInOver,
            _TargetScore = Store.GetLastScore(ProfileDataFor.eForSeasonMode, slot.Key),
            _AIWicket = Store.GetAIWicket(slot.Key),
            _SeasonID = slot.Key,
            _MatchIndexInFixture = fixtureIndex,
        });
        ProfileManager.Instance.mCurrPlayingMatchData = match;

        match._IsHomeGround = FixtureGround.IsAtHome(season, fixtureIndex);
        match._StadiumSceneName = Tables.GetTeamInfo(match._IsHomeGround ? teamId : opponentId, GameMode.SEASON)!._StadiumScene;
        // Night is known only by the name of the scene, and the search minds upper and lower case.
        match._IsNightMode = match._StadiumSceneName.Contains("Night", StringComparison.Ordinal);
        PlayerPrefsPlus.SetBool("KEY_PREF_IS_SEASON_NEW_MATCH", isNew);
    }

    /// <summary>The fixtures haven't begun anew on another machine since the saved match was begun here.</summary>
    public static bool IsOfThisRun(SeasonModeData season) =>
        season.GetSeasonModeGwData().RunsBegun is var run && PlayerPrefsPlus.GetInt(RunKey + season.SeasonId, run) == run;

    /// <summary>The fixture is still what it was when its saved match began.</summary>
    public static bool StillFits(SeasonModeData season, int fixtureIndex) =>
        TermsOf(season.FixtureDetails[fixtureIndex]).All(term => PlayerPrefsPlus.GetInt(term.Key + season.SeasonId, -1) == term.Value);

    private static void Begin(SeasonModeData season, MatchSlot slot, int fixtureIndex)
    {
        var (id, fixture) = (season.SeasonId, season.FixtureDetails[fixtureIndex]);
        // Deletion comes first because it closes the slot and resets its toss, revives and
        // challenge progress; done after slot.Begin it would undo the match just begun.
        SeasonSlot.Delete(fixtureIndex);
        slot.Begin(fixtureIndex);
        Tables.pTossFace = TossFace.NONE;
        // The upper bound of Range is exclusive, so the + 1 lets the maximum itself be drawn: with
        // scores from 40 to 50 the bound is 51 and the highest target 50.
        Store.SetLastScore(RandomSource.Play.Range(fixture.MinScore, fixture.MaxScore + 1), ProfileDataFor.eForSeasonMode, slot.Key);
        Store.SetAIWicket(RandomSource.Play.Range(fixture.MinWicket, fixture.MaxWicket + 1), slot.Key);

        // What was complete before this match earns no points a second time.
        var complete = PlayoffChallenges.OfFixture(season, fixtureIndex).Where(static challenge => challenge.isChallangeComplete);
        season.SavePreviousChallengesCompletedList(complete.Select(static challenge => challenge.Challange_ID));
        season.SaveMatchAutoPlayStatus(false);
        PlayerPrefsPlus.SetInt(RunKey + id, season.GetSeasonModeGwData().RunsBegun);
        foreach (var (key, value) in TermsOf(fixture))
            PlayerPrefsPlus.SetInt(key + id, value);
    }

    /// <summary>
    /// One list serves both Begin, which writes the terms, and StillFits, which compares them. A
    /// key never written reads as -1 there, so a term added here makes matches saved without it
    /// count as no longer fitting.
    /// </summary>
    private static (string Key, int Value)[] TermsOf(FixtureDetails fixture) =>
        [("KEY_SEASONMODE_MINSCORE", fixture.MinScore), ("KEY_SEASONMODE_MAXSCORE", fixture.MaxScore), ("KEY_SEASONMODE_OVERS", fixture.OverCount)];
}
