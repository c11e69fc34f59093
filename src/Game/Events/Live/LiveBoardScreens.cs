/*
 * Two full-screen boards of the live tournament. The club board leaves the request and the drawing
 * to its LivePointsTable, while the player board asks the server itself and fills two tables from
 * one reply: the leading rows and the player's own row. There, Fill clears the view, registers for
 * the reply and then sends the request, and Show or Fail ends the wait. Both screens go back to
 * the live tournament's home screen.
 */
using System.Globalization;
using Framework.Ui;
using Game.App.Screens;
using Game.Backend;
using Game.Home;
using Game.Services;
using Hub = Game.Backend.Events.Leaderboards;

namespace Game.Events;

/// <summary>The table of the clubs, whole.</summary>
public sealed class UiLiveTournamentTeamLeaderboard : ModeScreen
{
    public LivePointsTable _Clubs = null!;

    protected override int Id => UiScreenID.SCREEN_LIVE_TOURNAMENT_TEAM_LEADERBOARD;

    public override void OnBack() => mUiHome.OnClickLiveTournament();

    public void OnIButtonClick() => LiveRulesPopup.Open();

    protected override void Fill()
    {
        // Asked for before the table loads, because the rows look up club names and logos through
        // StaticGameData.
        StaticGameData.Instance.FetchTournamentQMRelatedData();
        _Clubs.Load();
    }
}

/// <summary>Who has won the most points for his clubs.</summary>
public sealed class UiLiveGlobalTournamentLeaderboard : ModeScreen
{
    private const int MostRows = 100;

    public TableView _Table = null!;
    public TableView _Own = null!;
    public Label _Message = null!;

    protected override int Id => UiScreenID.SCREEN_LIVE_TOURNAMENT_GLOBAL_LEADERBOARD;

    public override void OnBack() => mUiHome.OnClickLiveTournament();

    protected override void Fill()
    {
        // Both tables stay hidden until a reply comes, so rows of an earlier visit can't be seen
        // during the wait or after a failure.
        _Table.Object.IsActive = _Own.Object.IsActive = false;
        _Message.Text = "";
        if (ProfileManager.Instance.mUserProfile is not { pUser: var user })
        {
            Fail();
            return;
        }
        _LoadingBar.IsActive = true;
        var tag = nameof(UiLiveGlobalTournamentLeaderboard);
        // The handlers are registered before the request is sent, and under the tag that goes with
        // it, so that the reply finds them waiting.
        OneReply.Await(Hub.OnLiveTournamentUserLBRetrieved, Hub.OnLiveTournamentUserLBFailed, tag, Show, _ => Fail());
        GWManager.LiveTournament_GetUserGlobalLeaderBoard(user, 0, MostRows, StaticGameData.Instance.liveTournamentGlobalData.userGlobalLB_ID, tag);
    }

    /// <summary>
    /// Points show at most three decimals and no trailing zeros: 12.50 becomes "12.5" and 12
    /// becomes "12".
    /// </summary>
    private static string?[] Cells(LeaderboardData row) => [$"{row._Rank}", row._Name, row._Trophies.ToString("0.###", CultureInfo.InvariantCulture)];

    private void Show(LBEntry own, GWLeaderboard board)
    {
        // The reply may come when the screen is already gone, and then nothing may be touched.
        if (!IsAlive)
            return;
        _LoadingBar.IsActive = false;
        // The player's own row is recognised by its rank, which is compared with that of the
        // separate own entry.
        List<LeaderboardData> rows = board.entries.ConvertAll(entry => LeaderboardData.Of(entry, [], board.total_entries, entry.rank == own.rank));
        _Table.Object.IsActive = true;
        _Table.Show(rows, Cells, static row => row._isUser);
        // A player without a rank above zero has no own row to see.
        _Own.Object.IsActive = own.rank > 0;
        _Own.Show([LeaderboardData.Of(own, [], board.total_entries, isUser: true)], Cells, static _ => true);
        if (rows.Count == 0)
            _Message.Term = "KEY_LIVE_NOBODY_YET";
        AnalyticsEvent.LiveTournament_GlobalLeaderBoard(rows.Select(static row => (row._Name, row._Trophies)));
    }

    private void Fail()
    {
        if (!IsAlive)
            return;
        _LoadingBar.IsActive = false;
        _Message.Term = "KEY_EVENT_BOARD_FAILED";
    }
}
