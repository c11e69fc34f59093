using Framework.Ui;

namespace Game.Tournaments;

/// <summary>How the player's team has done in the tournament.</summary>
public sealed class TeamRecordView : Component
{
    /// <summary>Played, won, lost, tied, points, group, rank in it.</summary>
    public Label[] _Figures = [];

    public void Show(TournamentScheduler cup)
    {
        var team = cup.data.userTeam;
        var row = cup.Tables.GetTeamPerformance(team);
        object[] figures =
        [
            cup.GetTotalMatchesPlayed(team), cup.GetTotalMatchesWon(team), cup.GetTotalMatchesLost(team), cup.GetTotalMatchesTied(team),
            row.points, cup.data.totalGroups > 0 ? row.group + 1 : "-", cup.Tables.GetRankInGroup(team),
        ];
        foreach (var (label, figure) in _Figures.Zip(figures))
            label.Text = $"{figure}";
    }
}
