namespace Game.Match;

/// <summary>
/// A match in which both sides may bat on the field. The first team is always the one that bats in the current
/// innings, whoever plays it.
/// </summary>
public abstract class TwoInningsMatchData(GameMode tableOfTeams) : MatchDataBase
{
    private const int PlannedWickets = 2;

    /// <summary>The match's place among the fixtures of its series.</summary>
    public int _MatchIndexInFixture;
    public bool _BowlerAlreadySelect;
    public string _SeasonID = "";
    public int _AIWicket;

    /// <summary>The computer's innings, ball by ball, as it was worked out beforehand.</summary>
    public PlayerRunList aPlayerRunList;

    /// <summary>Nothing comes before the first ball: no cut-scene, no elevens, no choice of players.</summary>
    public bool OpensAtFirstBall;

    private bool PlayerBats => _currentGamePlayMode != GamePlayMode.BOWLING;

    public override TeamDataContainer? GetUserTeamInfo() =>
        mUserTeamContainer ??= TeamOf(_PlayerTeamId, tableOfTeams, isPlayers: PlayerBats);

    public override TeamDataContainer? GetOppoTeamInfo() =>
        mAITeamContainer ??= TeamOf(_OpponentTeamId, tableOfTeams, isPlayers: !PlayerBats);

    /// <summary>The sides have changed: look the teams up again.</summary>
    public void ClearTeamDataContainer() => (mUserTeamContainer, mAITeamContainer) = (null, null);

    /// <summary>The player's side takes the field. Said a second time, it changes nothing.</summary>
    public void BowlFirst()
    {
        if (PlayerBats)
            ChangeSides();
    }

    /// <summary>The description of the innings that follows this one, in which the other side has to beat so many runs.</summary>
    public TwoInningsMatchData SecondInnings(int firstInningsRuns)
    {
        var second = (TwoInningsMatchData)MemberwiseClone();
        (second._matchInning, second._TargetScore) = (Inning.SECOND, firstInningsRuns + 1);
        second._IsNewMatch = second.OpensAtFirstBall = false;
        second.ChangeSides();
        return second;
    }

    public void CalculatePerBallOutput(int aTotalBalls, int aTargetRun, int aNoOfWickets, int aBoosterAllowed) =>
        InningsExpansionUtility.DistributeRunsPerBalls(SetPlayerRunList, aTotalBalls, aTargetRun, aNoOfWickets, aBoosterAllowed);

    public int GetPerBallOutput(int aCurrentBall) => aPlayerRunList.runsPerBallList[aCurrentBall][0];

    private void ChangeSides()
    {
        (_PlayerTeamId, _OpponentTeamId) = (_OpponentTeamId, _PlayerTeamId);
        _currentGamePlayMode = PlayerBats ? GamePlayMode.BOWLING : GamePlayMode.BATTING;
        ClearTeamDataContainer();
        if (!PlayerBats)
            CalculatePerBallOutput(_BallsToPlay, _TargetScore, PlannedWickets, aBoosterAllowed: 0);
    }

    private void SetPlayerRunList(PlayerRunList innings) => aPlayerRunList = innings;
}
