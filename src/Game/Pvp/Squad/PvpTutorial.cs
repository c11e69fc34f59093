namespace Game.Pvp;

/// <summary>The steps by which a newcomer learns the season: he picks a country and an eleven, then plays his first matches.</summary>
public static class PvpTutorial
{
    private const int TeamIsChosen = 1;

    private static ProfileManager Player => ProfileManager.Instance;

    public static bool IsTeamDue => Player.IsPvpModeFtueCompleted() < TeamIsChosen;

    public static void FinishTeam()
    {
        if (!IsTeamDue)
            return;
        Player.SavePvpModeFtue(TeamIsChosen);
        Player.SynchPvpModeFtue();
    }
}
