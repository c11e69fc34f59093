using static Game.Data.Cricketer.Mode;

namespace Game.Match;

/// <summary>The elevens of matches against others. What another player sends is checked here.</summary>
public static class Elevens
{
    private const int Players = 11;

    /// <summary>Eleven different cricketers whom the game knows.</summary>
    public static bool IsWhole(int[] lineUp) =>
        lineUp.Length == Players && lineUp.Distinct().Count() == Players && Array.TrueForAll(lineUp, static id => StaticGameData.Instance.GetAllCricketerDataById(id, GameMode.PVP) != null);

    /// <summary>
    /// First keepers, bowlers and batsmen, as many of each as an eleven may have, and then whoever else but keepers is
    /// left. A squad too small for that sends its own eleven.
    /// </summary>
    public static int[] MakeUp(TeamDataContainer team, PvpModeGlobalData limits)
    {
        var squad = team._TotalPlayerList.Zip(team.GetTotalCricketerList(), static (id, cricketer) => (Id: id, Role: cricketer._PlayingMode)).ToList();
        var left = new Dictionary<Cricketer.Mode, int>
        {
            [BATSMAN] = limits._PvpModeMaxBatsman,
            [BOWLER] = limits._PvpModeMaxBowler,
            [WICKET_KEEPER] = limits._PvpModeMaxWicketKeeper,
        };
        var first = squad.Where(man => left.GetValueOrDefault(man.Role) > 0 && left[man.Role]-- > 0).ToList();
        int[] eleven = [.. first.Concat(squad.Where(man => man.Role != WICKET_KEEPER).Except(first)).Take(Players).Select(static man => man.Id)];
        return IsWhole(eleven) ? eleven : team._PlayerList;
    }
}
