namespace Game.Events;

/// <summary>The eleven cards that the player sends into events.</summary>
public static class EventTeam
{
    private const int Players = 11;

    private static ProfileManager Player => ProfileManager.Instance;

    private static IEnumerable<CricketerCard?> Cards => Player.mUserData.pEventModeUserTeam.Take(Players).Select(Player.GetCrickterCardInfo);

    /// <summary>Every place is taken by a card of his that isn't worn out.</summary>
    public static bool IsReady => IsFit(Cards.OfType<CricketerCard>());

    public static bool IsFit(IEnumerable<CricketerCard> team) => team.Count(static card => card.IsOwnedByUser() && card.pCurrentStamina > 0) == Players;

    /// <summary>A match takes one point of stamina from each.</summary>
    public static void ConsumeStamina()
    {
        foreach (var card in Cards)
            card?.ConsumeStamina(1);
    }
}
