using Framework.Ui;
using Game.Hud;
using Game.Match;

namespace Game.MatchScreens;

/// <summary>The band over a graphic: a team's badge and name, and a score.</summary>
public sealed class TeamHeading : Component
{
    public Picture _Flag = null!;
    public Label? _textCaption;
    public Label _textTeam = null!;
    public Label? _textTotal;
    public Label? _textOversAndRate;

    public void Show(TeamDataContainer team, Matchscore score) => Show(team, Words.Total(score), Words.OversAndRate(score));

    /// <summary>Over the bowlers of an innings: the score is that of the others, and says so.</summary>
    public void ShowBowling(TeamDataContainer bowling, TeamDataContainer batting, Matchscore score) =>
        Show(bowling, Words.Total(score), $"{I2Utility.GetTermValue(batting._CountryShortName)} {Words.OversAndRate(score)}");

    public void Show(TeamDataContainer team, string total = "", string beside = "")
    {
        TeamBadge.Show(team._FlagId, _Flag);
        _textTeam.Text = Words.NameOf(team);
        _textTotal?.Text = total;
        _textOversAndRate?.Text = beside;
    }
}
