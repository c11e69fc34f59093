/*
 * Gives the developer console three commands, which EventNews hands over in All when it is
 * created. Two of them go through OfOpened, which runs them only if the playing event of
 * EventFrameworkManager is of their category. The third asks the server for the live tournament's
 * table and prints the answer.
 */
using Game.App.Developer;
using Game.Backend;
using Game.Match;
using Hub = Game.Backend.Events.Leaderboards;

namespace Game.Events;

/// <summary>What developers can ask of the events. They concern the one that was opened last.</summary>
internal static class EventCommands
{
    private const int MostRows = 10;

    public static readonly Command[] All =
    [
        new("event", ": a match of the open event at once, 25 to win in 5 overs, with the first eleven cards", static (console, _) => OfOpened(console, EventCatagory.LEAGUES_EVENT, Play)),
        new("side", ": the club that was taken today is forgotten here, not on the server", static (console, _) => OfOpened(console, EventCatagory.TOURNAMENT_EVENT, Forget)),
        new("players", ": the best of the live tournament", static (console, _) => ShowPlayers(console)),
    ];

    private static ProfileManager Player => ProfileManager.Instance;

    /// <summary>
    /// The category must fit too: with a live match opened last, the command for events is refused
    /// as if nothing were open.
    /// </summary>
    private static void OfOpened(CommandConsole console, EventCatagory kind, Action<EventData> run)
    {
        if (EventFrameworkManager.Instance.mPlayingEvent is { } opened && opened.Config.eventCatagory == kind)
            run(opened);
        else
            console.Print(kind == EventCatagory.LEAGUES_EVENT ? "Open an event first." : "Open a live match first.");
    }

    // The team that he has picked stays as it is.
    private static void Play(EventData opened)
    {
        var match = new EventModeMatchData
        {
            _OpponentTeamId = 1,
            _TargetScore = 25,
            _BallsToPlay = 30,
            _StadiumSceneName = opened.Config.mEventDetailData._StadiumNames[0],
        };
        // Range takes a start and a count, so these are the ids 1 to 11.
        match.GetUserTeamInfo()!.SetCustomCricketerList([.. Enumerable.Range(1, 11)]);
        (Player.mCurrPlayingMatchData, Player.mCurrGameMode) = (match, GameMode.EVENT);
        MainContoller.pInstance.SwitchScene(SceneNames.Match);
    }

    /// <summary>
    /// The copy differs from the progress only in the team, so trophies, streak and milestone
    /// points stay; -1 stands for no side taken.
    /// </summary>
    private static void Forget(EventData opened) => Player.SaveEventProgression(opened.Progress with { _selectedTeamID = -1 }, updateOnServer: true);

    private static void ShowPlayers(CommandConsole console)
    {
        if (Player.mUserProfile is not { pUser: var user })
            return;
        var tag = nameof(EventCommands);
        // Listening starts before the request goes out, so that even an answer that comes at once
        // finds its listener. The same tag goes to both.
        OneReply.Await(Hub.OnLiveTournamentUserLBRetrieved, Hub.OnLiveTournamentUserLBFailed, tag, Show, failure => console.Print(failure.err_msg));
        GWManager.LiveTournament_GetUserGlobalLeaderBoard(user, 0, MostRows, StaticGameData.Instance.liveTournamentGlobalData.userGlobalLB_ID, tag);

        void Show(LBEntry own, GWLeaderboard board)
        {
            // His own row is found by its rank, as the entries are compared with the rank of the
            // entry that came with the board.
            var rows = board.entries.ConvertAll(entry => LeaderboardData.Of(entry, [], board.total_entries, entry.rank == own.rank));
            console.Print(string.Join('\n', rows.Select(static row => $"{row._Rank} {row._Name} {row._Trophies}").Prepend($"{board.total_entries} players")));
        }
    }
}
