namespace Game.Match;

/// <summary>A match between friends, or for the e-sports boards: the rival plays at the same time, or is a bot.</summary>
public sealed class LobbyModeMatchData : VersusMatchData
{
    /// <summary>The team that a player puts together from his own cards.</summary>
    public const int OwnTeam = 1;

    protected override GameMode Mode => GameMode.LOBBY;

    protected override TeamDataContainer? SideOf(int id, int[] lineUp, string player, bool isPlayers)
    {
        // A country that he has hired plays with her own men.
        var team = base.SideOf(id, id == OwnTeam ? lineUp : [], player, isPlayers);
        if (team != null && id == OwnTeam && player.Length > 0)
            NameAfter(player, team);
        return team;
    }
}
