/*
 * Shows one points table at a time, the groups' tabs first and the super series after them.
 * UpdatePointTable names the tabs. OnToggleClick fetches the rows of the chosen one, works out how
 * many go through and fills the small or the large table, with Cells making each row.
 */
using Framework.Ui;

namespace Game.Tournaments;

/// <summary>The points tables, with the player's side marked and a stroke beside those who would go through.</summary>
public sealed class UITournamentStanding : StagePanel
{
    private const int MostTallRows = 6;
    private const string GoesThrough = "pictures/cups/through";

    /// <summary>A small table has tall rows.</summary>
    public TableView _Small = null!;
    public TableView _Large = null!;
    public Label _Rule = null!;

    public void UpdatePointTable() =>
        InitializeToggleGroup(Enumerable.Range(0, TableCount).Select(static group => CupWords.Stage(Cup.data, group, "KEY_CUP_SUPER_TABLE")), CurrentTable);

    public override void OnToggleClick(int tab)
    {
        var cup = Cup.data;
        // Groups count from 0, so with 2 groups tabs 0 and 1 are theirs and tab 2 is the super
        // series.
        var isSuperSeries = tab == cup.totalGroups;
        var rows = isSuperSeries ? Cup.Tables.GetSuperSeriesStandings() : Cup.Tables.GetGroupStandings(tab);
        // Only a group with a super series after it sends teams there; otherwise the knockout's
        // number counts. If 2 of 5 go through, the rule names the top 2; if 4 of 4, it says all.
        var through = Cup.HasSuperSeries() && !isSuperSeries ? cup.NoOfTeamsInSuperSeriesFromEachGroup : cup.NoOfTeamsInKnockoutStageFromEachGroup;
        _Rule.Text = I2Utility.Format(through < rows.Count ? "KEY_CUP_TOP_GO_THROUGH" : "KEY_CUP_ALL_GO_THROUGH", through);

        var table = rows.Count <= MostTallRows ? _Small : _Large;
        (_Small.Object.IsActive, _Large.Object.IsActive) = (table == _Small, table == _Large);
        table.Show(rows, row => Cells(row, rows.IndexOf(row) + 1, through), isMarked: row => row.Team == cup.userTeam);
    }

    private static string?[] Cells(TournamentScheduler.TeamPerformance row, int place, int through) =>
    [
        place <= through ? GoesThrough : null, $"{place}", CupWords.Badge(row.Team), CupWords.ShortName(row.Team), CupWords.Name(CupWords.Team(row.Team)),
        $"{row.matchesPlayed}", $"{row.wins}", $"{row.loses}", $"{row.tie}", PointsTables.Text(row.NetRunRate), $"{row.points}",
    ];
}
