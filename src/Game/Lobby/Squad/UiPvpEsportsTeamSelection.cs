using Game.App.Screens;

namespace Game.Lobby;

/// <summary>With his side he looks for somebody who is waiting for an opponent, or waits himself.</summary>
public sealed class UiPvpEsportsTeamSelection : RoomTeamScreen
{
    protected override int Id => UiScreenID.SCREEN_PVP_ESPORTS_TEAM_SELECT;

    private EsportsSearch Search => Object.GetComponent<EsportsSearch>()!;

    public override void OnBack()
    {
        if (Search.IsOn)
            Notices.RefuseBackKeyWhileWaiting();
        else
            mUiHome.GoTo(UiScreenID.SCREEN_PVP_ESPORTS_MAIN_SCREEN);
    }

    protected override void Created()
    {
        base.Created();
        Search.Found.Add(() => mUiHome.ShowChildScreen(UiScreenID.SCREEN_LOBBY_MODE_VS_SCREEN));
    }

    protected override void Fill()
    {
        RealtimeController.End();
        base.Fill();
    }

    // The tournament may have ended while he chose: his points would count for nothing.
    protected override void Enter()
    {
        if (PvpEsportsFrameworkManager.Instance.pCurrentTournamentStatus == ResponseTypeEnum.eSuccess)
        {
            Search.Begin();
            return;
        }
        RoomFee.Release();
        Dialogs.Tell("KEY_ESPORTS_NONE_TITLE", "KEY_ESPORTS_PRE_QUALIFIERS_OVER", () => mUiHome.GoTo(UiScreenID.SCREEN_PVP_ESPORTS_MAIN_SCREEN));
    }
}
