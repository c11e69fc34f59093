/*
 * Turns a bowler's action and his side of the wicket into the figures for his approach. Of picks
 * the table for the side and then the row for the action; StrideOf sets such a row against the
 * over-the-wicket row of the same bowler to find how far his steps must be stretched. The rows are
 * built once and shared by all callers, and nothing here changes them afterwards.
 */
using System.Numerics;
using static Game.Engine.CoreEngineInterfaceScript;
using static Game.Engine.CoreEngineInterfaceScript.CEI_BOWLER_TYPE_ID;

namespace Game.Engine;

/// <summary>How a bowler comes in.</summary>
/// <param name="Clip">What his figure plays.</param>
/// <param name="Start">Where in the clip he sets off, from 0 to 1.</param>
/// <param name="Release">Where in the clip the ball leaves his hand.</param>
/// <param name="BackUp">Where in the clip the non-striker sets off.</param>
/// <param name="X">His mark across the pitch.</param>
/// <param name="Z">His mark along it.</param>
/// <param name="Overstep">How much nearer he sets off when a no-ball is shown again.</param>
/// <param name="Hand">Where he lets go, for those with an action of their own.</param>
internal sealed record RunUp(string Clip, float Start, float Release, float BackUp, float X, float Z, float Overstep = 0, Vector3? Hand = null)
{
    /// <summary>
    /// Where along the pitch the ball is let go when a row names no Hand. It only serves to measure
    /// the length of the run-up.
    /// </summary>
    private const float ReleaseZ = 12.4f;

    /// <summary>
    /// In each row Start comes before BackUp and BackUp before Release, so the non-striker sets off
    /// during the run-up and ahead of the ball. Release belongs to the clip: rows that share a clip
    /// share its value, and a new clip needs its own. These rows are also the measure for StrideOf,
    /// so moving a mark here changes the stride from the other side too.
    /// </summary>
    private static readonly Dictionary<CEI_BOWLER_TYPE_ID, RunUp> OverTheWicket = new()
    {
        [FAST_BOWLER_1] = new("r_fast_bowler_01", 0.1f, 0.642f, 0.15f, 1.23f, 28.621f, Overstep: 0.64f),
        [FAST_BOWLER_3] = new("r_fast_bowler_03", 0.1f, 0.616f, 0.23f, 1.3f, 28.8f),
        [FAST_BOWLER_2] = new("r_fast_bowler_02", 0.1f, 0.685f, 0.203f, 1.204f, 31.096f),
        [FAST_BOWLER_LEFTY] = new("l_fast_bowler_01", 0.1f, 0.684f, 0.204f, 1.23f, 30.5f),
        [MEDIUM_PACER_1] = new("r_medium_fast_bowler", 0.1f, 0.686f, 0.152f, 1, 29.367f),
        [MEDIUM_PACER_LEFTY_1] = new("l_medium_fast_bowler", 0, 0.694f, 0.19f, 1.02f, 28.36f),
        [OFF_SPINNER_1] = new("r_offspin_bowler_01", 0.1f, 0.779f, 0.2f, 3.71f, 21.54f),
        [OFF_SPINNER_2] = new("r_offspin_bowler_02", 0.1f, 0.73f, 0.205f, 3.5f, 21.526f),
        [OFF_SPINNER_LEFTY_1] = new("l_offspin_bowler_01", 0.1f, 0.69f, 0.207f, -0.79f, 19.32f),
        [OFF_SPINNER_LEFTY_2] = new("l_offspin_bowler_02", 0.1f, 0.73f, 0.205f, -1, 19.49f),
        [LEG_SPINNER_1] = new("r_legspin_bowler_01", 0.1f, 0.767f, 0.201f, 0.733f, 22.09f),
        [LEG_SPINNER_2] = new("r_legspin_bowler_02", 0.1f, 0.652f, 0.204f, 4.33f, 20.46f),
        [LEG_SPINNER_LEFTY_1] = new("l_legspin_bowler_02", 0.1f, 0.717f, 0.207f, -1.14f, 19.62f),
        [MEDIUM_PACER_MIRROR] = new("medium_fast_bowler_mirror(R)", 0, 0.691f, 0.2f, 1, 28.36f),
        [FAST_BOWLER_MIRROR] = new("l_fast_bowler_mirror(R)", 0.1f, 0.683f, 0.205f, 1, 30.36f),
        [FAST_YORVIX_FOR_RIGHTY] = new("Yorvix_Bowling_Righty", 0, 0.537f, 0.17f, 1.1f, 40.021f, Overstep: 0.4f, Hand: new(1.1f, 2.48f, 11.68f)),
        [FAST_YORVIX_FOR_LEFTY] = new("Yorvix_Bowling_Lefty", 0, 0.537f, 0.17f, 1.1f, 40.021f, Hand: new(1, 2.44f, 11.53f)),
        [FAST_PESTREL_FOR_RIGHTY] = new("Pestrel_Bowling_Righty", 0, 0.484f, 0.17f, 1.1f, 37.421f, Overstep: 0.56f, Hand: new(0.53f, 2.27f, 11.23f)),
        [FAST_PESTREL_FOR_LEFTY] = new("Pestrel_Bowling_Lefty", 0, 0.484f, 0.17f, 1.1f, 37.421f, Hand: new(1.55f, 2.36f, 11.56f)),
        [LEG_SPIN_WENDROW_FOR_RIGHTY] = new("Wendrow_Bowling_Righty", 0, 0.604f, 0.207f, 2.3f, 23.5f, Hand: new(0.7f, 2.55f, 11.89f)),
        [LEG_SPIN_WENDROW_FOR_LEFTY] = new("Wendrow_Bowling_Lefty", 0, 0.604f, 0.207f, 0.4f, 23.5f, Hand: new(1.84f, 2.49f, 11.69f)),
        [OFF_SPIN_SCARPO_FOR_RIGHTY] = new("Scarpo_Bowling_Righty", 0, 0.667f, 0.205f, 2, 29, Hand: new(0.73f, 2.47f, 11.87f)),
        [OFF_SPIN_SCARPO_FOR_LEFTY] = new("Scarpo_Bowling_Lefty", 0, 0.667f, 0.205f, 0.4f, 29, Hand: new(1.49f, 2.45f, 11.75f)),
    };

    /// <summary>
    /// Holds the same actions as the other table. The first three fast bowlers play a mirrored clip
    /// here, while the rest keep their clip and only shift their mark or hand. No row sets
    /// Overstep, so from this side it stays 0.
    /// </summary>
    private static readonly Dictionary<CEI_BOWLER_TYPE_ID, RunUp> RoundTheWicket = new()
    {
        [FAST_BOWLER_1] = new("l_fast_bowler_mirror(R)", 0.1f, 0.683f, 0.205f, -1, 30.36f),
        [FAST_BOWLER_3] = new("medium_fast_bowler_mirror(R)", 0.1f, 0.691f, 0.2f, -1, 28.36f),
        [FAST_BOWLER_2] = new("l_fast_bowler_mirror(R)", 0.1f, 0.683f, 0.205f, -1, 30.36f),
        [FAST_BOWLER_LEFTY] = new("l_fast_bowler_01", 0.1f, 0.684f, 0.204f, -1.07f, 31),
        [MEDIUM_PACER_1] = new("r_medium_fast_bowler", 0.1f, 0.686f, 0.152f, -0.7f, 29.15f),
        [MEDIUM_PACER_LEFTY_1] = new("l_medium_fast_bowler", 0, 0.694f, 0.19f, -1, 28.36f),
        [OFF_SPINNER_1] = new("r_offspin_bowler_01", 0.1f, 0.779f, 0.2f, 1.72f, 21.345f),
        [OFF_SPINNER_2] = new("r_offspin_bowler_02", 0.1f, 0.73f, 0.205f, 1.46f, 21.526f),
        [OFF_SPINNER_LEFTY_1] = new("l_offspin_bowler_01", 0.1f, 0.69f, 0.207f, -2.84f, 19.32f),
        [OFF_SPINNER_LEFTY_2] = new("l_offspin_bowler_02", 0.1f, 0.73f, 0.205f, -3.09f, 19.49f),
        [LEG_SPINNER_1] = new("r_legspin_bowler_01", 0.1f, 0.767f, 0.201f, -1.2f, 22.2f),
        [LEG_SPINNER_2] = new("r_legspin_bowler_02", 0.1f, 0.652f, 0.204f, 2.03f, 20.06f),
        [LEG_SPINNER_LEFTY_1] = new("l_legspin_bowler_02", 0.1f, 0.717f, 0.207f, -3.15f, 19.62f),
        [MEDIUM_PACER_MIRROR] = new("medium_fast_bowler_mirror(R)", 0, 0.691f, 0.2f, -1, 28.36f),
        [FAST_BOWLER_MIRROR] = new("l_fast_bowler_mirror(R)", 0.1f, 0.683f, 0.205f, -1, 30.36f),
        [FAST_YORVIX_FOR_RIGHTY] = new("Yorvix_Bowling_Righty", 0, 0.537f, 0.17f, -1, 40.021f, Hand: new(-1.02f, 2.45f, 11.61f)),
        [FAST_YORVIX_FOR_LEFTY] = new("Yorvix_Bowling_Lefty", 0, 0.537f, 0.17f, -1, 38.221f, Hand: new(-1.11f, 2.42f, 11.44f)),
        [FAST_PESTREL_FOR_RIGHTY] = new("Pestrel_Bowling_Righty", 0, 0.484f, 0.17f, -1, 37.421f, Hand: new(-1.55f, 2.32f, 11.39f)),
        [FAST_PESTREL_FOR_LEFTY] = new("Pestrel_Bowling_Lefty", 0, 0.484f, 0.17f, -1, 37.421f, Hand: new(-0.53f, 2.33f, 11.41f)),
        [LEG_SPIN_WENDROW_FOR_RIGHTY] = new("Wendrow_Bowling_Righty", 0, 0.604f, 0.207f, 0, 23.5f, Hand: new(-1.61f, 2.53f, 11.78f)),
        [LEG_SPIN_WENDROW_FOR_LEFTY] = new("Wendrow_Bowling_Lefty", 0, 0.604f, 0.207f, -2.3f, 23.5f, Hand: new(-0.86f, 2.46f, 11.63f)),
        [OFF_SPIN_SCARPO_FOR_RIGHTY] = new("Scarpo_Bowling_Righty", 0, 0.667f, 0.205f, -0.2f, 29, Hand: new(-1.47f, 2.48f, 11.89f)),
        [OFF_SPIN_SCARPO_FOR_LEFTY] = new("Scarpo_Bowling_Lefty", 0, 0.667f, 0.205f, -2, 29, Hand: new(-0.86f, 2.49f, 11.97f)),
    };

    /// <summary>
    /// The way from the mark to the point of release, along the pitch only; the shift across it is
    /// left out. FAST_BOWLER_1 over the wicket has 28.621 - 12.4 = 16.221.
    /// </summary>
    private float Length => Z - (Hand?.Z ?? ReleaseZ);

    /// <summary>Clips are made for bowling over the wicket. From the other side the way may be a little longer or shorter.</summary>
    public static float StrideOf(CEI_BOWLER_TYPE_ID bowler, RunUp runUp)
    {
        // Looked up even when runUp is that very row; the ratio is then exactly 1.
        var over = Of(bowler, isRoundTheWicket: false);
        // The ratio only makes sense within one clip. MEDIUM_PACER_1 keeps his, so round the
        // wicket he gets (29.15 - 12.4) / (29.367 - 12.4) = 16.75 / 16.967, about 0.99.
        // FAST_BOWLER_1 changes to a mirrored clip and gets 1, though his mark is farther back.
        return over.Clip == runUp.Clip ? runUp.Length / over.Length : 1;
    }

    /// <summary>An unknown action counts as the first.</summary>
    public static RunUp Of(CEI_BOWLER_TYPE_ID bowler, bool isRoundTheWicket)
    {
        var side = isRoundTheWicket ? RoundTheWicket : OverTheWicket;
        // A missing key gives null here and not an exception, and the fallback comes from the same
        // side. Both tables must therefore keep a row for FAST_BOWLER_1.
        return side.GetValueOrDefault(bowler) ?? side[FAST_BOWLER_1];
    }
}
