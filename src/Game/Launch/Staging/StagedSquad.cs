using Game.App.Screens;
using Game.Home;
using Game.Match;

namespace Game.Launch;

/// <summary>A player who comes to the season against others for the first time.</summary>
/// <param name="HasPicked">He has picked India already, and has yet to pick his eleven.</param>
/// <param name="IsTaught">Otherwise the lessons begin.</param>
public sealed record StagedSquad(bool HasPicked = false, bool IsTaught = true) : IWayIn
{
    private const int India = 1;

    public void Enter() => new HomeVisit(Open).Enter();

    private void Open(UiHome home)
    {
        var player = ProfileManager.Instance;
        player.mCurrGameMode = GameMode.PVP;
        player.SavePvpModeFtue(IsTaught ? 1 : 0);
        player.SetPvpModeFTUETeamId(HasPicked ? India : -1);
        home.ShowChildScreen(HasPicked ? UiScreenID.SCREEN_PVP_MODE_CRICKETER_SELECTION : UiScreenID.SCREEN_PVP_MODE_TEAM_SELECTION);
    }
}
