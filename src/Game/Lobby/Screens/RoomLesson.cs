using Framework.Ui;
using Game.App.Screens;
using Game.Services;

namespace Game.Lobby;

/// <summary>What a newcomer is shown of playing with friends. Once he has a side of his own he learns how two meet, and in his first room what to do there.</summary>
internal sealed class RoomLesson
{
    private const string WelcomeKey = "KEY_FRIENDS_WELCOME_SHOWN";
    private const string RoomOpenedKey = "KEY_FRIENDS_ROOM_OPENED";
    private const int LastLesson = 4;

    private Spotlight? tip;
    private bool isAboutCode;

    private static ProfileManager Player => ProfileManager.Instance;

    public void Begin(UiLobbyMainScreen screen)
    {
        switch (Player.IsLobbyModeFtueCompleted())
        {
            // His friend may wait with a code: a side of his own has time, and a sign at its button.
            case 0 when PlayerPrefsPlus.GetInt(WelcomeKey) == 0:
                Show(null, "KEY_LOBBY_FTUE_WELCOME", static () => PlayerPrefsPlus.SetInt(WelcomeKey, 1));
                break;
            case 1 or 2 when PlayerPrefsPlus.GetBool(RoomOpenedKey):
                Save(LastLesson);
                break;
            case 1:
                Show(screen._HostPanel, "KEY_LOBBY_FTUE_HOST", () =>
                {
                    Save(2);
                    Begin(screen);
                });
                break;
            case 2:
                Show(screen._JoinPanel, "KEY_LOBBY_FTUE_INVITE", static () => Save(3));
                break;
        }
    }

    /// <summary>In the first room that he opens himself.</summary>
    public void Begin(UiLobbyVsScreen screen)
    {
        if (RealtimeLauncher.instance.Room is { Own: Wire.Side.Host })
            PlayerPrefsPlus.SetBool(RoomOpenedKey, true);
        if (Player.IsLobbyModeFtueCompleted() != 3 || RealtimeLauncher.instance.Room is not { Own: Wire.Side.Host, Opponent: null, Me.HasTeam: false })
            return;
        Show(screen._CodePanel.GetComponent<Widget>(), "KEY_LOBBY_TUTORIAL_INVITE_BTN_INFO", () =>
        {
            isAboutCode = false;
            Show(screen._BtnSelectTeam, "KEY_LOBBY_TUTORIAL_SELECT_TEAM_BTN_INFO", null);
        });
        isAboutCode = true;
    }

    /// <summary>The code has done its work.</summary>
    public void FriendIsHere()
    {
        if (isAboutCode && tip is { IsAlive: true })
            tip.Advance();
    }

    /// <summary>The screen goes, whatever it was showing.</summary>
    public void End()
    {
        isAboutCode = false;
        if (tip is { IsAlive: true })
            tip.Close();
    }

    private static void Save(int step)
    {
        Player.SaveLobbyModeFtue(step);
        Player.SynchLobbyModeFtue();
    }

    private void Show(Widget? about, LocalizationKey text, Action? done) => tip = Spotlight.Show(about, $"{text}", done);
}
