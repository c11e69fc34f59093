/*
 * Puts the player at the start of a season with the chosen club. Enter changes the season's
 * record, through Begin when his time has to start anew, and saves it to the server in one go.
 * ForgetMatch then clears what an earlier run left behind, and the status updates come last, when
 * all of that is in place.
 */
using Game.Modes;
using Game.Services;

namespace Game.Career;

internal static class LiveSeasonEntry
{
    /// <summary>The fixtures begin from the first. The player's time begins too, unless he is in this season already and only changes his club.</summary>
    public static void Enter(SeasonModeData season, int teamId)
    {
        var record = season.GetSeasonModeGwData();
        if (record._CurrentSeasonID != "")
            season.ForgetChallenges(record._CurrentSeasonID);
        // An end time that can't be read counts as none, so the same season begins again too.
        // Otherwise a change of club keeps the end time and the count of participations.
        if (record._CurrentSeasonID != season.SeasonId || UtcText.Read(record._UserSeasonEndDateTime) == null)
            Begin(season, record);
        (record._MilestoneRewardEndDateTime, record._CurrentUserTeamID, record._LastUnlockMacthIndex) = ("", teamId, 0);
        record._SeriesCompleteUserData = new();
        record.RunsBegun++;
        season.SaveLocalMatchWinCount(0);
        season.SaveSeasonModeGwData(record, updateOnServer: true);
        ForgetMatch(season);
        season.UpdateUserSeasonStatus();
        season.UpdateUserMileStoneRewardStatus();
    }

    private static void Begin(SeasonModeData season, SeasonModeGWData record)
    {
        (record._CurrentSeasonID, record._UserSeasonEndDateTime) = (season.SeasonId, UtcText.Write(season.GetEndDateTimeToSaveInServer()));
        record._IsFlagFirstEntry = record._TourComplete = false;
        record._TotalTourParticipationCount++;
        record.ForgetFiguresOfRun();
        AnalyticsEvent.Tournament_Enter("", true, season.SeasonName, 0);
    }

    private static void ForgetMatch(SeasonModeData season)
    {
        // An index below zero is taken as the first slot: -1 deletes slot 0.
        SeasonSlot.Delete(Math.Max(0, SeasonSlot.Current.MatchIndex));
        OfflineModeProfileData.Instance.SetMatchLoseCount(0, season.KeySuffix);
        // The object is made only for its two setters and then dropped; null clears the waiting
        // rewards.
        _ = new PendingRewards(season) { Match = null, Milestone = null };
    }
}
