/*
 * Shows the points of both clubs in one live match, together with the rewards of the event's first
 * bracket. Load draws at once what the LiveMatch already knows, then asks the server for the
 * points under a tag made from the event's id. Show fills in the figures when they come, and on a
 * failure only the loading sign goes away.
 */
using System.Globalization;
using Framework.Ui;
using Game.App.Screens;
using Game.Backend;
using Game.Home;
using Game.Services;
using Game.Tournaments;
using Hub = Game.Backend.Events.Leaderboards;

namespace Game.Events;

/// <summary>How the day's match stands between the two clubs, and what their players win.</summary>
public sealed class LivePointsPopup : UiDialog
{
    public UITeamDataWidget[] _Sides = [];
    public Label[] _Points = [];
    public Label eventWinPlusPointText = null!;
    public RewardBlockPanel _Rewards = null!;
    public SceneObject _Loading = null!;

    internal static void Open(LiveMatch match) => OpenToRead<LivePointsPopup>("PfLivePointsPopup").Load(match);

    private void Load(LiveMatch match)
    {
        SetTitleText(match.Event.mEventName);
        // Widgets and clubs are paired by position and the shorter list sets the end, so a widget
        // without a club is left as it is. The point labels below follow the same order.
        foreach (var (side, club) in _Sides.Zip(match.Sides))
            side.Show(club);
        eventWinPlusPointText.Text = I2Utility.Format("KEY_LIVE_TABLE_POINTS", match.Rules.eventWinPoint);
        _Rewards.SetRewards(match.Event.Config.mEventRewardList.FirstOrDefault()?._RewardBlockList ?? []);
        _Loading.IsActive = true;
        var tag = $"{nameof(LivePointsPopup)}-{match.Event.mEventId}";
        OneReply.Await(Hub.OnGetMatchLeaderBoardSucess, Hub.OnGetMatchLeaderBoardFail, tag, rows => Show(match, rows), _ => Ended());
        GWManager.LiveTournament_GetMatchLeaderBoard(match.Event.mEventId, tag);
    }

    private void Show(LiveMatch match, List<LiveTournamentMatchLBEntry> rows)
    {
        if (!IsAlive)
            return;
        Ended();
        foreach (var (label, club) in _Points.Zip(match.Sides))
            label.Text = PointsOf(club).InFigures();
        AnalyticsEvent.LiveTournament_TeamLeaderboardEvent(EventReports.FactsOf(match.Event), [.. rows.Select(static row => (row.team_id, (long)row.score))]);

        // The server sends the club's id as text, so it is trimmed and compared with the number
        // written out: " 7 " matches club 7. A club without a row counts as 0 points.
        int PointsOf(TeamDataContainer club) => rows.Find(row => row.team_id.Trim() == club._TeamId.ToString(CultureInfo.InvariantCulture))?.score ?? 0;
    }

    private void Ended()
    {
        if (IsAlive)
            _Loading.IsActive = false;
    }
}
