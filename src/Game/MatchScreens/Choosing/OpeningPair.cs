using Game.Match;

namespace Game.MatchScreens;

/// <summary>The two who open an innings, by their places in the order, while the player makes up his mind.</summary>
public sealed class OpeningPair
{
    public int? Striker { get; private set; } = 0;

    public int? Partner { get; private set; } = 1;

    public bool IsComplete => Striker != null && Partner != null;

    /// <summary>Who is chosen steps back; anybody else takes a free end, the striker's first.</summary>
    public void Pick(int place)
    {
        if (Striker == place)
            Striker = null;
        else if (Partner == place)
            Partner = null;
        else if (Striker == null)
            Striker = place;
        else
            Partner ??= place;
    }

    /// <summary>Moves both to the top; the others keep their order.</summary>
    public void Apply(BattingLineup side)
    {
        var partner = side._ListBatsMan[Partner!.Value];
        side.ChangeBattingOrder(0, Striker!.Value);
        side.ChangeBattingOrder(1, partner._IndexTeam);
        side.RefreshInitialPair();
    }
}
