using Game.Fielding;

namespace Game.Hud;

/// <summary>A field while the player moves its men about. It refuses what the umpire would.</summary>
public sealed class FieldPlan(FieldingPresetDataHolder map, ManualFieldingDataForSingleBtn setting, bool isPowerPlay)
{
    public const int MostBehindSquareLeg = 2;

    private const int MostOutsideInPowerPlay = 2;
    private const int MostOutsideOtherwise = 5;

    private readonly int[] places = [.. setting._PlayerPosIndex];

    public enum Verdict
    {
        Moved,

        /// <summary>Nobody stands where he was to come from, or somebody where he was to go.</summary>
        NoRoom,
        TooManyOutside,
        TooManyBehindSquareLeg,
    }

    public IReadOnlyList<int> Places => places;

    public bool IsPowerPlay => isPowerPlay;

    public bool IsChanged => !places.SequenceEqual(setting._PlayerPosIndex);

    public int MostOutside => isPowerPlay ? MostOutsideInPowerPlay : MostOutsideOtherwise;

    public int Outside => places.Count(FieldingPresetDataHolder.IsOutside);

    public int BehindSquareLeg => places.Count(map.IsBehindSquareLeg);

    /// <summary>Sends the fielder at one place to another, or leaves him where he is.</summary>
    public Verdict Move(int from, int to)
    {
        var fielder = Array.IndexOf(places, from);
        if (fielder < 0 || places.Contains(to))
            return Verdict.NoRoom;
        places[fielder] = to;
        var verdict = Outside > MostOutside ? Verdict.TooManyOutside : BehindSquareLeg > MostBehindSquareLeg ? Verdict.TooManyBehindSquareLeg : Verdict.Moved;
        if (verdict != Verdict.Moved)
            places[fielder] = from;
        return verdict;
    }

    /// <summary>Sends everybody to other places; they count as changed until they are kept.</summary>
    public void Place(IReadOnlyList<int> others)
    {
        for (var fielder = 0; fielder < places.Length; fielder++)
            places[fielder] = others[fielder];
    }

    /// <summary>Makes it the setting that it was begun from.</summary>
    public void Keep(string name)
    {
        setting._Name = name;
        setting._FieldRestrictionType = isPowerPlay ? eFieldRestrictionType.PowerPlay : eFieldRestrictionType.Non_PowerPlay;
        setting.Place(places, map);
    }
}
