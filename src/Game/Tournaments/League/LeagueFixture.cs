/*
 * Fills one match tile from what its caller has worked out, and reads the match's table row itself
 * for overs and required level. The requirement text and its icon are set whether or not the lock
 * panel shows.
 */
using Framework.Ui;

namespace Game.Tournaments;

/// <summary>The tile of one match of the league: the opponent, and what keeps it locked.</summary>
public sealed class LeagueFixture : Component
{
    public UITeamDataWidget _Opponent = null!;
    public Label _Number = null!;
    public Label _Details = null!;
    public SceneObject _Won = null!;
    public SceneObject _LockPanel = null!;
    public Label _Requirement = null!;
    public Picture _LevelIcon = null!;

    /// <summary>
    /// Level 1 takes the row at index 0. A level outside the list gives no row, and the path then
    /// ends after its last slash.
    /// </summary>
    public static string BadgeOfLevel(int level) => $"icons/levels/{StaticGameData.Instance.mList_LevelUpData.ElementAtOrDefault(level - 1)?.mLevelIcon ?? default}";

    public void SetTeamData(TeamDataContainer opponent, int position, bool isHome, bool isWon, bool isLocked)
    {
        var row = StaticGameData.Instance.GetOfflineModeFixtureDataAtIndex(position);
        var needsLevel = ProfileManager.Instance.GetUserLevel() < row._RequiredLevel;
        _Opponent.Show(opponent);
        _Number.Text = I2Utility.Format("KEY_LEAGUE_MATCH_NUMBER", position + 1);
        _Details.Text = I2Utility.Format(isHome ? "KEY_LEAGUE_AT_HOME" : "KEY_LEAGUE_AWAY", row._Overs);
        (_Won.IsActive, _LockPanel.IsActive) = (isWon, isLocked);
        // The level is named before the previous match: a player at level 3 facing a match for
        // level 5 is told of the level, even if the match before is not won either.
        _Requirement.Text = I2Utility.Format(needsLevel ? "KEY_LEAGUE_AVAILABLE_AT_LEVEL" : "KEY_LEAGUE_WIN_PREVIOUS_MATCH", row._RequiredLevel);
        _LevelIcon.Source = needsLevel ? BadgeOfLevel(row._RequiredLevel) : "lock";
    }
}
