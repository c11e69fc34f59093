namespace Game.Engine;

/// <summary>
/// Where the computer bowls, in percent of the pitch: four bands of length, how often each is chosen, and the
/// line in each (rows 0 to 3 to a right-hander, 4 to 7 to a left-hander).
/// </summary>
public sealed class AIBowlingZoneData
{
    public List<Band> Y_MinMaxRange = [];

    /// <summary>Rising thresholds from 0 to 100, one for each band.</summary>
    public Thresholds Y_ProbValuesFastMedBowler;
    public Thresholds Y_ProbValuesSpinBowler;

    public List<Band> X_ValuesFastMedBowler = [];
    public List<Band> X_ValuesLegSpinBowler = [];
    public List<Band> X_ValuesOffSpinBowler = [];

    /// <summary>From x up to, but not including, y.</summary>
    public readonly record struct Band(int x, int y);

    public readonly record struct Thresholds(float x, float y, float z, float w);
}
