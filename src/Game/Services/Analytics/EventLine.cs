namespace Game.Services;

/// <summary>What an event says the player has just gained or spent.</summary>
internal readonly record struct Earned(int Xp = 0, int Rp = 0, int EventTickets = 0, int Coins = 0, int Gems = 0, int Tokens = 0);

/// <summary>
/// One analytics event while it is put together: a name and twenty texts. By custom the ninth tells how far the player has come,
/// the tenth whether currency comes or goes, and his balances follow from the eleventh on.
/// </summary>
internal sealed class EventLine
{
    public const int Positions = 20;
    private const int StandingAt = 9;
    private const int FlowAt = 10;
    private const int BalancesAt = 11;

    private readonly string[] values = new string[Positions];
    private readonly string name;

    public EventLine(string name, IEnumerable<object?> first)
    {
        this.name = name;
        Array.Fill(values, "");
        From(1, first);
    }

    public IReadOnlyList<string> Values => values;

    /// <param name="position">Counted from 1.</param>
    public EventLine At(int position, object? value)
    {
        values[position - 1] = value?.ToString() ?? "";
        return this;
    }

    public EventLine From(int position, IEnumerable<object?> row)
    {
        foreach (var value in row.Take(Positions - position + 1))
            At(position++, value);
        return this;
    }

    public EventLine Standing(string text) => At(StandingAt, text);

    public EventLine Level() => Standing(PlayerFacts.Level);

    public EventLine LevelAndRank() => Standing($"{PlayerFacts.Level}.{PlayerFacts.Rank}");

    public EventLine LevelAndTier() => Standing($"{PlayerFacts.Level}.{ModeFacts.Now.Tier()}");

    public EventLine Source(bool when = true) => when ? At(FlowAt, "Source") : this;

    public EventLine Sink(bool when = true) => when ? At(FlowAt, "Sink") : this;

    /// <summary>Experience, reputation, event tickets, coins, gems and tokens.</summary>
    public EventLine Balances(Earned earned = default) => From(BalancesAt, PlayerFacts.EarnedBalance(earned)[..6]);

    /// <summary>The same with rank experience and tournament tickets.</summary>
    public EventLine AllBalances(Earned earned = default) => From(BalancesAt, PlayerFacts.EarnedBalance(earned));

    public void Send() => AnalyticsCheck.Instance.LogEvent(name, values);
}
