namespace Game.Services;

/// <summary>What events tell about the parts of the game on higher floors. Each part puts its answer here; until then it is empty.</summary>
public sealed class ModeFacts
{
    private static readonly PerWorld<ModeFacts> OfWorld = new(static () => new ModeFacts());

    public static ModeFacts Now => OfWorld.Value;

    /// <summary>The name of the player's league among those who play each other.</summary>
    public Func<string> Tier { get; set; } = static () => "";

    /// <summary>The tournament that is being played, and the kind of journey that it belongs to.</summary>
    public Func<(TournamentType Type, string Journey)> Tournament { get; set; } = static () => (TournamentType.NONE, "");

    /// <summary>Points and net run rate of the player's team in that tournament.</summary>
    public Func<(string Points, string NetRunRate)> TournamentStanding { get; set; } = static () => ("", "");

    /// <summary>The live tournament that is being played.</summary>
    public Func<LiveTournamentFacts?> PlayingEvent { get; set; } = static () => null;

    public Func<bool> IsSubscribed { get; set; } = static () => false;

    /// <summary>The VIP subscription can still be tried for nothing.</summary>
    public Func<bool> HasVipTrial { get; set; } = static () => false;

    /// <summary>Currency and price of what was last bought at the till.</summary>
    public Func<(string Currency, decimal Price)?> LastPurchase { get; set; } = static () => null;
}

/// <summary>A live tournament, as far as events tell of it. The rewards are those of its first bracket.</summary>
public sealed record LiveTournamentFacts(
    TeamType TeamType, string Id, string Name, string[] TeamIds, bool IsRunning = true, long SecondsLeft = 0, int Coins = 0, int Gems = 0, int Xp = 0);
