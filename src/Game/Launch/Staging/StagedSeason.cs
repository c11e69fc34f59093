/*
 * Opens the fixtures of a season picked by the start of its id. Enter makes a home visit that
 * starts Show as a task, because the season tables have to arrive before a season can be looked
 * up. Show then enters the player with the season's first team, marks the given number of wins and
 * opens the season screen. If his record already names that season, it isn't set up again and Wins
 * is ignored.
 */
using System.Globalization;
using Game.Home;
using Game.Match;

namespace Game.Launch;

/// <summary>A season that the player has entered with its first team, for looking at its fixtures.</summary>
/// <param name="Id">How the season's id begins.</param>
public sealed record StagedSeason(string Id, int Wins = 0) : IWayIn
{
    /// <summary>As in "LANTERN/2"; the wins may be left out.</summary>
    public static StagedSeason Parse(string text) =>
        text.Split('/') is [var id, var wins] ? new(id, int.Parse(wins, CultureInfo.InvariantCulture)) : new(text);

    public void Enter() => new HomeVisit(home => home.StartTask(Show(home))).Enter();

    private static void CompleteFirstChallenge(SeasonModeData season, int fixture)
    {
        var (challenges, milestone) = (PlayoffChallenges.OfFixture(season, fixture), season.MilestoneOf(fixture));
        challenges[0].isChallangeComplete = true;
        PlayoffChallenges.For(season, fixture).UpdateChallengesToServer(challenges, updateOnServer: false);
        // Adds to what the milestone has already earned, so a second call for the same fixture
        // would count its points twice. Show calls this only when the record named another season.
        season.SaveSeasonEarnedCP(milestone, season.GetSeasonEarnedMilestonePoints(milestone) + challenges[0].reward.playoffChallangeRewards.ChallengePoints, updateOnServer: true);
    }

    private IEnumerator<Wait> Show(UiHome home)
    {
        var tables = StaticGameData.Instance;
        tables.FetchBeforeClickSeasonEventTileRelatedData();
        tables.FetchSeasonRelatedData();
        yield return Wait.For(() => tables.FetchBeforeClickSeasonEventTileRelatedDataSuccess() && tables.FetchSeasonRelatedDataSuccess());
        // The first match in table order wins, and case matters.
        var season = tables.mSeasonModeData.Find(season => season.SeasonId.StartsWith(Id, StringComparison.Ordinal)) ?? throw new ArgumentException($"There is no season {Id}.");
        season.UpdateUserSeasonStatus();
        (ProfileManager.Instance.mCurrGameMode, tables.OfPlayer.CurrentSeasonId) = (GameMode.SEASON, season.SeasonId);
        var record = season.GetSeasonModeGwData();
        if (Veteran.MayBeMade && record._CurrentSeasonID != season.SeasonId)
        {
            (record._CurrentSeasonID, record._CurrentUserTeamID, record._IsFlagFirstEntry) = (season.SeasonId, season.GetTeamIds()[0], false);
            // Fixtures count from 0: with Wins at 2, fixtures 0 and 1 get their first challenge
            // completed below, and 2 is the last index unlocked.
            record._LastUnlockMacthIndex = record._TotalTourMacthWinCount = Wins;
            record._UserSeasonEndDateTime = UtcText.Write(season.GetEndDateTimeToSaveInServer());
            season.SaveSeasonModeGwData(record, updateOnServer: true);
            for (var fixture = 0; fixture < Wins; fixture++)
                CompleteFirstChallenge(season, fixture);
        }
        home.OnClickSeason(isFromFixture: true);
    }
}
