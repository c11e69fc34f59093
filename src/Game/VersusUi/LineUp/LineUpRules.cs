namespace Game.VersusUi;

/// <summary>How many of each trade an eleven has room for. In the places for anybody stand batsmen and bowlers beyond that, and all-rounders.</summary>
public sealed record LineUpRules(int Batsmen, int Keepers, int Anybody, int Bowlers)
{
    /// <summary>Whom a place waits for. The word only advises: the rules count heads, not places.</summary>
    public string RoleOf(int place) => I2Utility.GetTermValue(
        place < Batsmen ? "KEY_PLACE_BATSMAN"
        : place < Batsmen + Keepers ? "KEY_PLACE_KEEPER"
        : place < Batsmen + Keepers + Anybody ? "KEY_ANY"
        : "KEY_PLACE_BOWLER");

    /// <summary>Why somebody can't come into the side; none when he can.</summary>
    /// <param name="side">Everybody, he included, as it would stand.</param>
    /// <param name="replaced">Who makes room for him, if anybody.</param>
    public LocalizationKey? Complaint(IReadOnlyCollection<Cricketer> side, Cricketer newcomer, Cricketer? replaced)
    {
        var keepers = Count(Cricketer.Mode.WICKET_KEEPER);
        var beyond = Math.Max(0, Count(Cricketer.Mode.BATSMAN) - Batsmen) + Math.Max(0, Count(Cricketer.Mode.BOWLER) - Bowlers);
        if (keepers > Keepers)
            return new LocalizationKey("KEY_NO_MORE_WICKET_KEEPER_ALLOWED", Keepers);
        if (keepers == 0 && replaced?._PlayingMode == Cricketer.Mode.WICKET_KEEPER)
            return new LocalizationKey("KEY_PVP_CANNOT_REMOVE_WICKETKEEPER", Keepers);
        if (keepers == 0 && side.Count == LineUp.Players)
            return new LocalizationKey("KEY_PVP_ONE_WICKET_KEEPER_REQUIRED", Keepers);
        if (beyond > Anybody && newcomer._PlayingMode == Cricketer.Mode.BATSMAN)
            return new LocalizationKey("KEY_NO_MORE_BATSMAN_ALLOWED", Batsmen);
        if (beyond > Anybody && newcomer._PlayingMode == Cricketer.Mode.BOWLER)
            return new LocalizationKey("KEY_NO_MORE_BOWLER_ALLOWED", Bowlers);
        return null;

        int Count(Cricketer.Mode trade) => side.Count(player => player._PlayingMode == trade);
    }
}
