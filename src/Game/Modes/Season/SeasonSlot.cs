using static Game.Data.OfflineModeProfileData;

namespace Game.Modes;

/// <summary>Where the match of the current season waits to be resumed.</summary>
public static class SeasonSlot
{
    public static MatchSlot Current => new(ProfileDataFor.eForSeasonMode, Season.SeasonId, StaticGameData.Instance.GetSeasonIdBasedOnType());

    internal static SeasonModeData Season =>
        StaticGameData.Instance.mSeasonModeData.Find(static season => season.SeasonId == StaticGameData.Instance.OfPlayer.CurrentSeasonId)
        ?? StaticGameData.Instance.GetPlayOffModeData()!;

    /// <summary>Deletes all that a match of that fixture has left: there is none to resume afterwards.</summary>
    public static void Delete(int fixture)
    {
        var slot = Current;
        slot.Close();
        slot.DeleteDataFile();
        slot.ForgetInnings(bowlers: []);
        slot.Toss = Match.TossDecision.NONE;
        ForgetExtras(fixture);
    }

    /// <summary>What a season keeps of a match beside its balls: revives, challenges and the totals of its first innings.</summary>
    internal static void ForgetExtras(int fixture)
    {
        StaticGameData.Instance.OfPlayer.mLastSeasonModeReviveCount = Season.GetSeasonModeReviveData()._TotaoReviveCount;
        Season.SaveSeasonModeReviveData(new SeasonModeReviveData());
        MatchChallenges.DeleteChallengeProgressionData(Season, fixture);
        SeasonTotals.ForgetFirstInnings();
    }
}
