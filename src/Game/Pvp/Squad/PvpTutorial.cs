namespace Game.Pvp;

/// <summary>The steps by which a newcomer learns the season: he picks a country and an eleven, then plays his first matches.</summary>
public static class PvpTutorial
{
    private const int TeamIsChosen = 1;
    private const int MatchIsPlayed = 2;
    private const int SeasonIsSeen = 3;
    private const int ChampionsAreSeen = 4;

    private static ProfileManager Player => ProfileManager.Instance;

    public static bool IsTeamDue => Player.IsPvpModeFtueCompleted() < TeamIsChosen;

    /// <summary>The next match is the first: one over against a weak bot.</summary>
    public static bool IsMatchDue => Player.IsPvpModeFtueCompleted() < MatchIsPlayed;

    /// <summary>He is back from his first match, and has not been shown his board yet.</summary>
    public static bool IsBoardDue => Player.IsPvpModeFtueCompleted() == MatchIsPlayed;

    /// <summary>He knows the board, and nothing of matches with a wager.</summary>
    public static bool IsChampionsDue => Player.IsPvpModeFtueCompleted() == SeasonIsSeen;

    public static bool IsOver => Player.IsPvpModeFtueCompleted() > ChampionsAreSeen;

    public static void FinishTeam() => Reach(TeamIsChosen);

    public static void FinishMatch() => Reach(MatchIsPlayed);

    public static void FinishBoard() => Reach(SeasonIsSeen);

    public static void FinishChampions() => Reach(ChampionsAreSeen);

    private static void Reach(int step)
    {
        if (Player.IsPvpModeFtueCompleted() >= step)
            return;
        Player.SavePvpModeFtue(step);
        Player.SynchPvpModeFtue();
    }
}
