namespace Game.Lobby;

/// <summary>The orders in which a player may have his cards listed.</summary>
internal static class CardOrder
{
    private static readonly string[] Nations =
        ["Australia", "India", "England", "New Zealand", "Pakistan", "Bangladesh", "South Africa", "West Indies", "Sri Lanka", "Afghanistan"];

    public static readonly IReadOnlyList<string> Terms = ["KEY_ORDER_RARITY", "KEY_ORDER_POWER", "KEY_ORDER_NATION"];

    /// <param name="order">Its place among the terms.</param>
    /// <param name="areBowlers">Then the best bowler is the strongest.</param>
    public static IEnumerable<CricketerCard> By(int order, IEnumerable<CricketerCard> cards, bool areBowlers) => order switch
    {
        1 => cards.OrderByDescending(card => areBowlers ? card.pCricketer!._BaseBowlingPower : card.pCricketer!._BaseBattingPower),
        2 => cards.OrderBy(static card => Array.IndexOf(Nations, card.pCricketer!._Nationality) is >= 0 and var nation ? nation : Nations.Length),
        _ => cards,
    };
}
