namespace Game.Match;

/// <summary>A match between friends, or for the e-sports boards: the rival plays at the same time, or is a bot.</summary>
public sealed class LobbyModeMatchData : VersusMatchData
{
    /// <summary>The team that a player puts together from his own cards.</summary>
    public const int OwnTeam = 1;

    private const string RivalsKit = "team_RIVAL";

    protected override GameMode Mode => GameMode.LOBBY;

    protected override TeamDataContainer? SideOf(int id, int[] lineUp, string player, bool isPlayers)
    {
        var team = base.SideOf(id, lineUp, player, isPlayers);
        if (team == null || id != OwnTeam || player.Length == 0)
            return team;
        team._DisplayName = team._CountryShortName = team._JsersyDisplayName = OwnSideOf(player);

        // Nobody could tell two such sides apart on the field.
        if (!isPlayers && _PlayerTeamId == OwnTeam)
            team._JersyId = RivalsKit;
        return team;
    }
}
