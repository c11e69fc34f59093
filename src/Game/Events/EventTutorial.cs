namespace Game.Events;

/// <summary>The steps by which a newcomer learns events: he picks a team, plays a match, and looks at the board.</summary>
public static class EventTutorial
{
    private const string TeamKey = "EVENT_TUTORIAL_1";
    private const string MatchKey = "EVENT_TUTORIAL_2";
    private const int Due = 1;

    private static ProfileManager Player => ProfileManager.Instance;

    public static bool IsTeamDue => !Player.IsEventModeFtueCompleted() && PlayerPrefsPlus.GetInt(TeamKey, Due) == Due;

    public static bool IsMatchDue => !Player.IsEventModeFtueCompleted() && PlayerPrefsPlus.GetInt(MatchKey, Due) == Due;

    /// <summary>Team and match are done; only the last words are still to be said.</summary>
    public static bool IsFarewellDue => !Player.IsEventModeFtueCompleted() && !IsTeamDue && !IsMatchDue;

    public static void FinishTeam() => PlayerPrefsPlus.SetInt(TeamKey, 0);

    public static void FinishMatch() => PlayerPrefsPlus.SetInt(MatchKey, 0);

    public static void Finish() => Player.mUserProfile?._ProfilData.SaveFTUE(ProfileData.FTUEMode.EVENT, SyncPoint.TAG_USER_ATTRIB);
}
