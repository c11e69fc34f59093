using Game.Match;

namespace Game.MatchScreens;

/// <summary>The end of a chase in the offline league. After its last match the trophy is won and the league begins anew.</summary>
internal sealed class OfflineEnding : MatchEnding
{
    public override string SetResultText(GamePlayBase match, bool isForfeited)
    {
        var score = match.mScoreCard.mScore;
        var behind = match.pCurrMatchData._TargetScore - score.mRun - 1;
        if (match.mGameResult == GameResult.WON)
            return I2Utility.Format("KEY_LEAGUE_SCORE_BOARD_WIN_TEXT", Matchscore.WicketsOfAnInnings - score.mWicket);
        if (behind > 0)
            return I2Utility.Format("KEY_LEAGUE_SCORE_BOARD_LOSE_TEXT", behind);
        return isForfeited
            ? I2Utility.Format("KEY_SEASON_FORFEIT_RESULT_MSG", Words.NameOf(match.mBattingTeam))
            : I2Utility.GetTermValue("KEY_LEAGUE_SCORE_BOARD_DRAW_TEXT");
    }

    public override void Leave(GamePlayBase match, MatchScreenRoot root)
    {
        if (OfflineModeProfileData.Instance.CloseLeagueIfWon())
            ((UIGameOM)root).Congratulate();
        else
            MainContoller.pInstance.SwitchScene(SceneNames.Home);
    }
}
