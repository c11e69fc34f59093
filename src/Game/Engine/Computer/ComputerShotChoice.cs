using Game.Fielding;

namespace Game.Engine;

/// <summary>Finds the computer's batsman a shot: one that suits the length, needs a small step and, along the ground, finds a gap.</summary>
public sealed class ComputerShotChoice
{
    private const int LoftedFourChance = 20;
    private const int LookedAtForGaps = 5;
    private const int TakenBlindly = 3;

    /// <summary>Kept for the player.</summary>
    private const int NeverPlayed = 124;

    // The map of the field against the ground as the striker sees it.
    private const float MapUnits = -5.432f;
    private const float StrikerBehindMiddle = 9.52f;

    /// <summary>The two dead-bat defences count as pushes whatever the table calls them.</summary>
    private static readonly int[] Defences = [57, 58];

    private readonly List<(int Row, float Step)> candidates = new(64);

    /// <summary>How far he has to step for the shot that needs it least.</summary>
    public float LeastStep => candidates.Count == 0 ? 0 : candidates[0].Step;

    public static bool LoftsFour() => RandomSource.Play.Range(0, 100) < LoftedFourChance;

    public static ShotType TypeFor(int runs, bool isFreeHit) =>
        runs == 6 || isFreeHit ? ShotType.LOFT
        : runs == 4 ? LoftsFour() ? ShotType.LOFT : ShotType.STROKE
        : RandomSource.Play.Range(0, 100) < 50 ? ShotType.STROKE : ShotType.PUSH;

    /// <summary>Lists the shots of a type for a length, the smallest step first.</summary>
    public void Consider(ShotType type, float length, BattingAIDataHolder shots, BattingShotOutputHolder tuning, Func<int, float> stepFor)
    {
        candidates.Clear();
        for (var row = 0; row < shots._List_Batting_AI_Shot_Data.Count; row++)
        {
            var shot = shots._List_Batting_AI_Shot_Data[row];
            var isOfType = type != ShotType.LOFT && Defences.Contains(row) ? type == ShotType.PUSH : tuning._ListBattingForceDataHolder[row]._ShotType == type;
            if (isOfType && row is not (NeverPlayed or BattingAIDataHolder.NoShot) && shot.MinSortPercentage <= length && length <= shot.MaxFullPercentage)
                candidates.Add((row, MathF.Abs(stepFor(row))));
        }
        for (var place = 0; place < candidates.Count; place++)
            for (var later = place + 1; later < candidates.Count; later++)
                if (candidates[later].Step < candidates[place].Step)
                    (candidates[place], candidates[later]) = (candidates[later], candidates[place]);
    }

    /// <returns>The row of the shot.</returns>
    public int Choose(BatContact contact, ReadOnlySpan<MapPoint> gaps, bool isLefty, BattingShotOutputHolder tuning)
    {
        if (candidates.Count == 0)
            return BattingAIDataHolder.NoShot;
        for (var place = Math.Min(candidates.Count, LookedAtForGaps) - 1; place >= 0; place--)
        {
            var angles = tuning._ListBattingForceDataHolder[candidates[place].Row].For(contact).AnglesFor(isLefty);
            foreach (var gap in gaps)
                if (Holds(angles, AngleOf(gap, isLefty)))
                    return candidates[place].Row;
        }
        return candidates[RandomSource.Play.Range(0, Math.Min(candidates.Count, TakenBlindly))].Row;
    }

    private static float AngleOf(MapPoint gap, bool isLefty) =>
        float.RadiansToDegrees(MathF.Atan2(gap.y / MapUnits + StrikerBehindMiddle, gap.x / (isLefty ? -MapUnits : MapUnits)));

    // A range may reach beyond half a turn.
    private static bool Holds(CoustomVector angles, float angle) =>
        MathF.Abs(MathF.IEEERemainder(angle - (angles.x + angles.y) / 2, 360)) <= (angles.y - angles.x) / 2;
}
