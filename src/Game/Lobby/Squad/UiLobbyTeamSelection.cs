/*
 * Returns to the versus screen both on back and once a side is chosen; other departures go through
 * the RoomKeeper on the same object, which asks first. Filling it may also show the host one
 * tutorial hint.
 */
using Game.App.Screens;

namespace Game.Lobby;

/// <summary>He is in a friend's room already, and goes back into it with his side.</summary>
public sealed class UiLobbyTeamSelection : RoomTeamScreen
{
    protected override int Id => UiScreenID.SCREEN_LOBBY_MODE_TEAM_SELECT;

    public override void OnBack() => mUiHome.ShowChildScreen(UiScreenID.SCREEN_LOBBY_MODE_VS_SCREEN);

    public override void LeaveFor(Action elsewhere) => Object.GetComponent<RoomKeeper>()!.AskToLeave(elsewhere);

    protected override void Fill()
    {
        base.Fill();
        if (!Rooms.HOST || ProfileManager.Instance.IsLobbyModeFtueCompleted() != 3)
            return;
        // Step 4 is stored before the hint appears, so the check for 3 fails on the next visit.
        ProfileManager.Instance.SaveLobbyModeFtue(4);
        ProfileManager.Instance.SynchLobbyModeFtue();
        Spotlight.Show(_teamContainer, I2Utility.GetTermValue("KEY_LOBBY_TUTORIAL_SELECT_TEAM_SCREEN_INFO"));
    }

    protected override void Enter() => mUiHome.ShowChildScreen(UiScreenID.SCREEN_LOBBY_MODE_VS_SCREEN);
}
