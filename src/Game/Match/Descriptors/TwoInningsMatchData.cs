using Game.Data;

namespace Game.Match;

/// <summary>
/// A match in which both sides may bat on the field. The first team is always the one that bats in the current
/// innings, whoever plays it.
/// </summary>
public abstract class TwoInningsMatchData(GameMode tableOfTeams) : MatchDataBase
{
    /// <summary>The match's place among the fixtures of its series.</summary>
    public int _MatchIndexInFixture;
    public bool _BowlerAlreadySelect;
    public string _SeasonID = "";
    public int _AIWicket;

    /// <summary>The computer's innings, ball by ball, as it was worked out beforehand.</summary>
    public PlayerRunList aPlayerRunList;

    private bool PlayerBats => _currentGamePlayMode != GamePlayMode.BOWLING;

    public override TeamDataContainer? GetUserTeamInfo() =>
        mUserTeamContainer ??= TeamOf(_PlayerTeamId, tableOfTeams, isPlayers: PlayerBats);

    public override TeamDataContainer? GetOppoTeamInfo() =>
        mAITeamContainer ??= TeamOf(_OpponentTeamId, tableOfTeams, isPlayers: !PlayerBats);

    /// <summary>The sides have changed: look the teams up again.</summary>
    public void ClearTeamDataContainer() => (mUserTeamContainer, mAITeamContainer) = (null, null);

    public void CalculatePerBallOutput(int aTotalBalls, int aTargetRun, int aNoOfWickets, int aBoosterAllowed) =>
        InningsExpansionUtility.DistributeRunsPerBalls(SetPlayerRunList, aTotalBalls, aTargetRun, aNoOfWickets, aBoosterAllowed);

    public int GetPerBallOutput(int aCurrentBall) => aPlayerRunList.runsPerBallList[aCurrentBall][0];

    private void SetPlayerRunList(PlayerRunList innings) => aPlayerRunList = innings;
}
