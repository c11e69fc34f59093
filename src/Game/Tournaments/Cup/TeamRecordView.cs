using Framework.Ui;

namespace Game.Tournaments;

/// <summary>How the player's team has done in the tournament.</summary>
public sealed class TeamRecordView : Component
{
    /// <summary>Played, won, lost, tied; points, group and place in the table that counts now.</summary>
    public Label[] _Figures = [];

    public void Show(TournamentScheduler cup)
    {
        var team = cup.data.userTeam;
        var isInSuperSeries = cup.HasReached(TournamentStage.SuperSeries) && cup.data.standingsSuperSeries.Exists(row => row.Team == team);
        var group = cup.Tables.GetGroupOfTeam(team);
        var table = isInSuperSeries ? cup.Tables.GetSuperSeriesStandings() : cup.Tables.GetGroupStandings(group);
        var place = table.FindIndex(row => row.Team == team);
        object[] figures =
        [
            cup.GetTotalMatchesPlayed(team), cup.GetTotalMatchesWon(team), cup.GetTotalMatchesLost(team), cup.GetTotalMatchesTied(team),
            table[place].points, isInSuperSeries ? "-" : group + 1, place + 1,
        ];
        foreach (var (label, figure) in _Figures.Zip(figures))
            label.Text = $"{figure}";
    }
}
