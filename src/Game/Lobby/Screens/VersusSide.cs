using Framework.Ui;
using Game.Hud;
using Game.Match;
using Game.Services;

namespace Game.Lobby;

/// <summary>One of the two players before their match: who he is, and the team that he brings.</summary>
public sealed class VersusSide : Component
{
    public Label _Name = null!;
    public Picture _Flag = null!;
    public Picture _Face = null!;
    public Label _Team = null!;
    public SceneObject _Powers = null!;
    public Label _BattingPower = null!;
    public Label _BowlingPower = null!;

    /// <summary>Stands in the place of the team until there is one.</summary>
    public SceneObject _NoTeam = null!;

    /// <param name="teamId">0 before he has picked one.</param>
    /// <param name="face">Only a computer has one.</param>
    public void Show(string player, int teamId, int batting, int bowling, string face = "")
    {
        var team = teamId > 0 ? StaticGameData.Instance.GetTeamInfo(teamId, GameMode.LOBBY) : null;
        _Name.Text = player;
        _Face.ShowRival(face);
        (_NoTeam.IsActive, _Powers.IsActive, _Flag.Object.IsActive) = (team == null, team != null, team != null);
        _Team.Text = teamId == RealtimeData.MY_TEAM_ID ? MatchDataBase.OwnSideOf(player) : I2Utility.GetTermValue(team?._DisplayName ?? "");
        if (team == null)
            return;
        TeamBadge.Show(team._FlagId, _Flag);
        (_BattingPower.Text, _BowlingPower.Text) = (batting.InFigures(), bowling.InFigures());
    }
}
