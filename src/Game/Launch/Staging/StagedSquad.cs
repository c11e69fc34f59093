using Game.Home;
using Game.Match;

namespace Game.Launch;

/// <summary>A player who has yet to put together his side for races.</summary>
/// <param name="Screen">Where he does: with India in the season, or with the squad that he is given for rooms.</param>
public sealed record StagedSquad(int Screen) : IWayIn
{
    private const int India = 1;

    public GameMode Mode { get; init; } = GameMode.PVP;

    /// <summary>Otherwise the lessons begin.</summary>
    public bool IsTaught { get; init; } = true;

    public void Enter() => new HomeVisit(Open).Enter();

    private void Open(UiHome home)
    {
        var player = ProfileManager.Instance;
        player.mCurrGameMode = Mode;
        if (IsTaught)
        {
            player.SavePvpModeFtue(1);
            player.SaveLobbyModeFtue(1);
        }
        StagedPvp.JoinWithoutSide();
        player.SetPvpModeFTUETeamId(India);
        home.ShowChildScreen(Screen);
    }
}
