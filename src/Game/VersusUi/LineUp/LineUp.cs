namespace Game.VersusUi;

/// <summary>Eleven places in the batting order and the cards that stand there. Every figure of the side follows from them.</summary>
public sealed class LineUp(LineUpRules? rules)
{
    public const int Players = 11;

    private const int Nobody = -1;

    private readonly CricketerCard?[] places = new CricketerCard?[Players];

    public IReadOnlyList<CricketerCard?> Places => places;

    public IEnumerable<CricketerCard> Cards => places.OfType<CricketerCard>();

    public bool IsFull => Cards.Count() == Players;

    public int Batting => Side.Sum(static player => player._BaseBattingPower);

    public int Bowling => Side.Sum(static player => player._BaseBowlingPower);

    /// <summary>What all of them together still have.</summary>
    public int Stamina
    {
        get
        {
            var stamina = 0;
            foreach (var card in places)
                stamina += card?.pCurrentStamina ?? 0;
            return stamina;
        }
    }

    /// <summary>As it is saved: -1 for an empty place.</summary>
    public int[] Ids => [.. places.Select(static card => card?.pCricketer?._CricketerId ?? Nobody)];

    private IEnumerable<Cricketer> Side => Cards.Select(static card => card.pCricketer!);

    /// <summary>How good somebody is at his trade.</summary>
    public static int SkillOf(Cricketer man) => man._PlayingMode switch
    {
        Cricketer.Mode.BOWLER => man._BaseBowlingPower,
        Cricketer.Mode.ALL_ROUNDER => (man._BaseBattingPower + man._BaseBowlingPower) / 2,
        _ => man._BaseBattingPower,
    };

    /// <param name="saved">An id that isn't among the cards leaves its place empty.</param>
    public void Load(IReadOnlyList<int> saved, IReadOnlyCollection<CricketerCard> cards)
    {
        Array.Clear(places);
        foreach (var (place, id) in saved.Take(Players).Index())
            if (cards.FirstOrDefault(card => card.pCricketer!._CricketerId == id) is { } card && !Has(card))
                places[place] = card;
    }

    public string RoleOf(int place) => rules?.RoleOf(place) ?? "";

    public bool Has(CricketerCard card) => places.Contains(card);

    /// <summary>Puts a card into a place, over whoever stands there.</summary>
    /// <returns>What the player is told when the rules don't allow it; then nothing has changed.</returns>
    public LocalizationKey? Put(CricketerCard card, int place)
    {
        if (Has(card))
            return null;
        var before = places[place];
        places[place] = card;
        if (rules?.Complaint([.. Side], card.pCricketer!, before?.pCricketer) is not { } complaint)
            return null;
        places[place] = before;
        return complaint;
    }

    /// <summary>Carries a place to another; those between make room.</summary>
    public void Move(int from, int to)
    {
        var order = places.ToList();
        var carried = order[from];
        order.RemoveAt(from);
        order.Insert(to, carried);
        order.CopyTo(places);
    }

    /// <summary>The best side that the rules allow: whoever comes first is preferred, and everybody gets a place that waits for him.</summary>
    /// <param name="cards">In the order in which they are wanted.</param>
    public void Select(IReadOnlyCollection<CricketerCard> cards)
    {
        Array.Clear(places);
        if (rules == null)
        {
            cards.Take(Players).ToArray().CopyTo(places, 0);
            return;
        }
        Take(Cricketer.Mode.BATSMAN, 0, rules.Batsmen);
        Take(Cricketer.Mode.WICKET_KEEPER, rules.Batsmen, rules.Keepers);
        Take(Cricketer.Mode.BOWLER, Players - rules.Bowlers, rules.Bowlers);
        foreach (var card in cards.OrderByDescending(static card => card.pCricketer!._PlayingMode == Cricketer.Mode.ALL_ROUNDER))
            if (Array.IndexOf(places, null) is >= 0 and var free)
                Put(card, free);

        void Take(Cricketer.Mode trade, int first, int count)
        {
            // Who is wanted most needn't be the one who opens.
            var chosen = cards.Where(card => card.pCricketer!._PlayingMode == trade).Take(count);
            foreach (var (place, card) in chosen.OrderByDescending(static card => SkillOf(card.pCricketer!)).Index())
                places[first + place] = card;
        }
    }
}
