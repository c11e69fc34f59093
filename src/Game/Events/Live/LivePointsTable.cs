/*
 * Loads the standing of the clubs and draws it, for screens that want either the whole table or
 * only its top. Load hides the old rows and sends a request, Show works out two rankings from the
 * reply before it draws, and Fail puts a message in their place. The caller needs to do no more
 * than call Load, which may be repeated.
 */
using Framework.Ui;
using Game.Backend;
using Game.Services;
using Hub = Game.Backend.Events.Leaderboards;

namespace Game.Events;

/// <summary>The clubs of the live tournament by their points.</summary>
public sealed class LivePointsTable : Component
{
    private const string Tag = nameof(LivePointsTable);

    public TableView _Table = null!;
    public SceneObject _Loading = null!;
    public Label _Message = null!;

    /// <param name="most">How many clubs are shown; all where none is given.</param>
    public void Load(int most = int.MaxValue)
    {
        _Table.Object.IsActive = false;
        _Loading.IsActive = true;
        _Message.Text = "";
        OneReply.Await(Hub.OnGetTeamLeaderBoardSucess, Hub.OnGetTeamLeaderBoardFail, Tag, rows => Show(rows, most), _ => Fail());
        GWManager.LiveTournament_GetTeamLeaderBoard(StaticGameData.Instance.liveTournamentGlobalData.teamPointTableLB_ID, Tag);
    }

    private static string?[] Cells(LiveTournamentTeamLBEntry row)
    {
        // An id that is no number, or that the tables don't know, still gets its row: the raw id
        // stands for the name and the logo is left out.
        var club = int.TryParse(row.team_id, out var id) ? LiveMatch.FindClub(id) : null;
        return
        [
            $"{row.rank}", club == null ? null : FileManager.Instance.GetTeamLogoTexturesLocalResources(club._FlagId), club == null ? row.team_id : I2Utility.GetTermValue(club._DisplayName),
            $"{row.matches_played}", $"{row.win}", $"{row.loose}", $"{row.fpRank}", $"{row.global_score}",
        ];
    }

    private void Show(List<LiveTournamentTeamLBEntry> rows, int most)
    {
        if (!IsAlive)
            return;
        // The place in the reply decides the rank, so the first row gets 1 whatever rank it came
        // with.
        for (var place = 0; place < rows.Count; place++)
            rows[place].rank = place + 1;
        // The second ranking goes by how many have selected the club. The sorted list holds the
        // same row objects, so the table's own order stays. Equal counts keep that order too: 5,
        // 9, 5 gives the ranks 2, 1, 3.
        var liked = rows.OrderByDescending(static row => row.globally_selected_by).ToList();
        for (var place = 0; place < liked.Count; place++)
            liked[place].fpRank = place + 1;
        _Loading.IsActive = false;
        _Table.Object.IsActive = true;
        // The rows are cut only after both rankings are made, so a short table still shows ranks
        // among all the clubs.
        _Table.Show(rows.Take(most), Cells);
        AnalyticsEvent.LiveTournament_TeamLeaderBoard(rows.Select(static row => (row.team_id, row.matches_played, row.win, row.loose, (long)row.global_score)));
    }

    private void Fail()
    {
        if (!IsAlive)
            return;
        _Loading.IsActive = false;
        _Message.Term = "KEY_EVENT_BOARD_FAILED";
    }
}
