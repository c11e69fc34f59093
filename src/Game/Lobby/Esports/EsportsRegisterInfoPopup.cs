/*
 * Shows the time left for registering and hands a press of the button on to the action that Open
 * was given.
 */
using Game.App.Screens;

namespace Game.Lobby;

/// <summary>Asks a player to sign up for the tournament, now or later.</summary>
public sealed class EsportsRegisterInfoPopup : UiDialog
{
    public Countdown _TextTimerEsportsTournament = null!;

    private Action register = null!;

    public static void Open(Action register)
    {
        var popup = UiDialog.Open<EsportsRegisterInfoPopup>(nameof(EsportsRegisterInfoPopup), aCanDissmissFromOutSide: true);
        popup.register = register;
        popup._TextTimerEsportsTournament.Follow(static () => PvpEsportsFrameworkManager.Instance.mRunningPvpEsportsTournament?.TimeToRegister ?? default, popup.Hide);
    }

    public void OnRegisterNow()
    {
        // Hidden before the action runs, because the action may open a popup of its own, as
        // OnRegisterClick of the main screen does.
        Hide();
        register();
    }
}
