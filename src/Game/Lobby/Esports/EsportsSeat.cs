using Game.App.Screens;
using Game.Home;
using Game.Match;
using Game.Presentation.Sound;
using Game.Services;

namespace Game.Lobby;

/// <summary>
/// Stands on the screen before a match. In e-sports nobody is invited: who comes is the opponent. When nobody does, the room is
/// left, a computer takes the seat, and the match begins after a countdown. So it does when the opponent has gone again.
/// </summary>
public sealed class EsportsSeat : Component
{
    /// <summary>So much of the time for finding somebody is never used up; how much more is chance.</summary>
    private const int LeastSecondsLeft = 5;

    private const int CountFrom = 5;

    private readonly Subscriptions listening = new();
    private RunningTask? running;

    private static RealtimeLauncher Rooms => RealtimeLauncher.instance;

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
        listening.To(Rooms.HandleOpponentJoinRoom, StopWaiting);
        if (ProfileManager.Instance.mCurrGameMode == GameMode.PVP_ESPORTS && Rooms.Room is not { Opponent: not null })
            running = StartTask(AwaitOpponent());
    }

    protected override void Disabled()
    {
        listening.End();
        StopWaiting();
    }

    private static void Load()
    {
        PvpEsportsFrameworkManager.Instance.UpdateUserTournamentEnergy();
        RoomMatch.Load(RoomMatch.PickGround());
    }

    // A second without a line isn't one in which somebody could have come.
    private IEnumerator<Wait> AwaitOpponent()
    {
        var left = StaticGameData.Instance.mLobbyModeGlobalData._EsportsMatchMakingTimer;
        for (var last = RandomSource.Play.Range(LeastSecondsLeft, left); left > last; left -= Rooms.IsAlreadyInRoom() ? 1 : 0)
        {
            Screen.ShowSeconds(left);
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
            if (Screen.IsOnTop)
                continue;
            // He is in the store or reads his letters: the match waits for him.
            yield return Wait.For(() => Screen.IsOnTop);
            seconds = CountFrom + 1;
        }
        Load();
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
        var team = RealtimeData.PLAYER_TEAM_ID;
        RealtimeController.End();
        RealtimeData.PLAYER_TEAM_ID = team;
        var bot = EsportsBot.CreateOpponentBotProfile();
        Screen._OpponentHud.Show(bot.displayName, bot.teamId, bot.batPower, bot.bowlPower, bot.botImageUrl);
        Screen._textMsg.Term = "KEY_PVP_ESPORTS_MATCH_STARTING_TEXT";
        Screen._Footnote.IsActive = false;
    }
}
