using Framework.Ui;
using Game.Hud;

namespace Game.Lobby;

/// <summary>One of the two innings on the screen of the result.</summary>
public sealed class ResultSide : Component
{
    public Picture _Flag = null!;
    public Picture _Face = null!;
    public Label _Name = null!;
    public Label _Team = null!;
    public Label _Score = null!;
    public Label _Overs = null!;

    /// <param name="face">Only a computer has one.</param>
    public void ShowPlayer(string name, TeamDataContainer team, string face = "")
    {
        _Name.Text = name;
        _Face.ShowRival(face);
        _Team.Term = team._DisplayName;
        TeamBadge.Show(team._FlagId, _Flag);
    }

    public void ShowInnings(int runs, int wickets, string overs) => (_Score.Text, _Overs.Text) = ($"{runs}/{wickets}", overs);
}
