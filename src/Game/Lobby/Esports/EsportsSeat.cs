using Game.App.Screens;
using Game.Backend;
using Game.Home;
using Game.Match;
using Game.Presentation.Sound;
using Game.Services;

namespace Game.Lobby;

/// <summary>
/// Stands on the screen before a match. In e-sports nobody is invited: who comes is the opponent. When nobody does, the room is
/// left, a computer takes the seat, and the match begins after a countdown. So it does when the opponent has gone again, or never
/// gets ready. While the game is minimised nobody meets the player, and nothing begins.
/// </summary>
public sealed class EsportsSeat : Component
{
    // When the computer comes, so much is left of the time for finding somebody.
    private const int LeastSecondsLeft = 5;
    private const int MostSecondsLeft = 15;

    private const int CountFrom = 5;

    /// <summary>Both have a team when they meet, so that hardly more than the countdown is left.</summary>
    private const int SecondsToBegin = 30;

    private readonly Subscriptions listening = new();
    private RunningTask? running;
    private RunningTask? patience;

    private static RealtimeLauncher Rooms => RealtimeLauncher.instance;

    private static bool IsMinimised => InterruptHandler.Instance.IsMinimised;

    /// <summary>The time for finding somebody. On a server of his own nobody can come, so the computer does soon.</summary>
    private static int SecondsToFind => StaticGameData.Instance.mLobbyModeGlobalData._EsportsMatchMakingTimer is var seconds && ServerLink.Current is { IsOwn: true }
        ? Math.Min(MostSecondsLeft, seconds)
        : seconds;

    private EsportsSearch Search => Object.GetComponent<EsportsSearch>()!;

    private UiLobbyVsScreen Screen => Object.GetComponent<UiLobbyVsScreen>()!;

    /// <summary>Takes the place of an opponent who won't come back.</summary>
    public static void PlayComputer()
    {
        if (UiHome.Current?.GetScren(UiScreenID.SCREEN_LOBBY_MODE_VS_SCREEN).Object.GetComponent<EsportsSeat>() is not { } seat)
            return;
        seat.StopWaiting();
        seat.running = seat.StartTask(seat.Replace().GetEnumerator());
    }

    protected override void Enabled()
    {
        listening.To(Rooms.HandleOpponentJoinRoom, Meet);
        listening.To(Search.Found, MeetWhoWaits);
        if (ProfileManager.Instance.mCurrGameMode != GameMode.PVP_ESPORTS)
            return;
        if (Rooms.Room is { Opponent: not null })
            Meet();
        else
            running = StartTask(AwaitOpponent());
    }

    protected override void Disabled()
    {
        listening.End();
        StopWaiting();
        patience?.Stop();
    }

    private static void Load()
    {
        PvpEsportsFrameworkManager.Instance.UpdateUserTournamentEnergy();
        RoomMatch.Load(RoomMatch.PickGround());
    }

    // A second without a line isn't one in which somebody could have come.
    private IEnumerator<Wait> AwaitOpponent()
    {
        var left = SecondsToFind;
        for (var last = RandomSource.Play.Range(LeastSecondsLeft, MostSecondsLeft); left > last; left -= Rooms.IsAlreadyInRoom() ? 1 : 0)
        {
            Screen.ShowSeconds(left);
            if (IsMinimised)
            {
                Rooms.DestoryRoom();
                Rooms.LeaveRoom();
                yield return Wait.For(static () => !IsMinimised);
                Search.Begin();
            }
            yield return Wait.Seconds(1, Clocks.Screen);
        }
        foreach (var wait in Replace())
            yield return wait;
    }

    private IEnumerable<Wait> Replace()
    {
        TakeSeat();
        for (var seconds = CountFrom; seconds > 0; seconds--)
        {
            Screen.ShowSeconds(seconds);
            SoundManager.Instance?.PlayUISound(SoundManager.UISOUND.COUNT_DOWN_TIMER);
            yield return Wait.Seconds(1, Clocks.Screen);
            var isConnected = false;
            Dialogs.WhenConnected(() => isConnected = true, RoomNotices.GoHome);
            if (!isConnected)
                yield return Wait.For(() => isConnected);
            if (Screen.IsOnTop && !IsMinimised)
                continue;
            // He is in the store, reads his letters or is out of the game: the match waits for him.
            yield return Wait.For(() => Screen.IsOnTop && !IsMinimised);
            seconds = CountFrom + 1;
        }
        Load();
    }

    private void MeetWhoWaits()
    {
        if (Rooms.Room is { Opponent: not null })
            Meet();
    }

    // Who goes and comes back gets no more time.
    private void Meet()
    {
        StopWaiting();
        if (patience is not { IsDone: false } && ProfileManager.Instance.mCurrGameMode == GameMode.PVP_ESPORTS)
            patience = StartTask(AwaitMatch());
    }

    private IEnumerator<Wait> AwaitMatch()
    {
        yield return Wait.Seconds(SecondsToBegin, Clocks.Screen);
        if (!Rooms.isLoad)
            PlayComputer();
    }

    private void StopWaiting()
    {
        if (running is not { IsDone: false })
            return;
        running.Stop();
        Screen.HideSeconds();
    }

    private void TakeSeat()
    {
        patience?.Stop();
        var team = RealtimeData.PLAYER_TEAM_ID;
        RealtimeController.End();
        RealtimeData.PLAYER_TEAM_ID = team;
        var bot = EsportsBot.CreateOpponentBotProfile();
        Screen._OpponentHud.Show(bot.displayName, bot.teamId, bot.batPower, bot.bowlPower, bot.botImageUrl);
        Screen._textMsg.Term = "KEY_PVP_ESPORTS_MATCH_STARTING_TEXT";
        Screen._Footnote.IsActive = false;
    }
}
