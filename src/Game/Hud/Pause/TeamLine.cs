/*
 * Shows one side's badge, name and score; the name is set as a term to look up, the score as
 * finished text.
 */
using Framework.Ui;

namespace Game.Hud;

/// <summary>A team and what it has made.</summary>
public sealed class TeamLine : Component
{
    public Picture _Badge = null!;
    public Label _Team = null!;
    public Label _Score = null!;

    public void Show(TeamDataContainer team, string score)
    {
        TeamBadge.Show(team._FlagId, _Badge);
        _Team.Term = team._DisplayName;
        _Score.Text = score;
    }
}
