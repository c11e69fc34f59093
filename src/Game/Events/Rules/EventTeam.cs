using Game.Match;

namespace Game.Events;

/// <summary>The eleven cards that the player sends into events.</summary>
public static class EventTeam
{
    private const int Players = 11;
    private const int Batsmen = 6;

    private static ProfileManager Player => ProfileManager.Instance;

    private static IEnumerable<CricketerCard?> Cards => Player.mUserData.pEventModeUserTeam.Take(Players).Select(Player.GetCrickterCardInfo);

    /// <summary>Every place is taken by a card of his that isn't worn out.</summary>
    public static bool IsReady => IsFit(Cards.OfType<CricketerCard>());

    public static bool IsFit(IEnumerable<CricketerCard> team) => team.Count(static card => card.IsOwnedByUser() && card.pCurrentStamina > 0) == Players;

    /// <summary>
    /// The best eleven for a chase, in the order in which they bat: the more the others can bowl, the less there is to chase. Whoever
    /// is tired comes in only when there is nobody else.
    /// </summary>
    public static CricketerCard[] Pick(IReadOnlyCollection<CricketerCard> from)
    {
        var batsmen = Best(from, static player => player._BaseBattingPower, Batsmen);
        var bowlers = Best(from.Except(batsmen), static player => player._BaseBowlingPower, Players - Batsmen);
        return [.. batsmen.Concat(bowlers).OrderByDescending(static card => card.pCricketer!._BaseBattingPower)];

        static List<CricketerCard> Best(IEnumerable<CricketerCard> from, Func<Cricketer, int> power, int count) =>
            [.. from.OrderBy(static card => card.pCurrentStamina == 0).ThenByDescending(card => power(card.pCricketer!)).Take(count)];
    }

    /// <summary>The sides that have eleven men without his, or all where none has.</summary>
    public static int[] OpponentsAmong(int[] teamIds)
    {
        var own = Player.mUserData.pEventModeUserTeam;
        int[] others = [.. teamIds.Where(id => StaticGameData.Instance.GetTeamInfo(id, GameMode.EVENT)?._TotalPlayerList.Except(own).Count() >= Players)];
        return others.Length > 0 ? others : teamIds;
    }

    /// <summary>A match takes one point of stamina from each.</summary>
    public static void ConsumeStamina()
    {
        foreach (var card in Cards)
            card?.ConsumeStamina(1);
    }
}
