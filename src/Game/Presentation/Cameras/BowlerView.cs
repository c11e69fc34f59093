using System.Numerics;
using static Game.Engine.CoreEngineInterfaceScript;
using static Game.Engine.CoreEngineInterfaceScript.CEI_BOWLER_TYPE_ID;

namespace Game.Presentation.Cameras;

/// <summary>
/// How the camera sees one bowler run in: it begins at the far view, comes up to the near one and ends above the
/// stumps as he lets go.
/// </summary>
/// <param name="Far">Where it waits for him.</param>
/// <param name="Near">The end of the first stretch.</param>
/// <param name="End">The end of the second.</param>
/// <param name="Speed">Share of the first stretch covered in a second.</param>
internal readonly record struct BowlerView(CameraPose Far, CameraPose Near, CameraPose End, float Speed)
{
    /// <summary>Share of the second stretch covered in a second.</summary>
    public const float SecondSpeed = 0.66f;

    private static readonly Vector3 AboveTheStumps = new(0, 7.75f, 22.45f);
    private static readonly CameraPose BattingEnd = new(AboveTheStumps, new(11.72f, 180, 0), 10);

    private static readonly Dictionary<CEI_BOWLER_TYPE_ID, BowlerView> WhenUserBats = new()
    {
        [FAST_BOWLER_1] = Pace(72, 14, 0.3f),
        [FAST_BOWLER_2] = Pace(72, 14, 0.3f),
        [FAST_BOWLER_LEFTY] = Pace(72, 14, 0.3f),
        [FAST_BOWLER_3] = Pace(72, 12, 0.3f),
        [MEDIUM_PACER_1] = Pace(72, 12, 0.3f),
        [MEDIUM_PACER_LEFTY_1] = Pace(72, 12, 0.3f),
        [FAST_YORVIX_FOR_RIGHTY] = Pace(81, 14, 0.24f),
        [FAST_YORVIX_FOR_LEFTY] = Pace(81, 14, 0.24f),
        [FAST_PESTREL_FOR_RIGHTY] = Pace(78, 14, 0.27f),
        [FAST_PESTREL_FOR_LEFTY] = Pace(78, 14, 0.27f),
        [OFF_SPINNER_1] = Spin(65.5f),
        [OFF_SPINNER_2] = Spin(65.5f),
        [OFF_SPINNER_LEFTY_1] = Spin(65.5f),
        [OFF_SPINNER_LEFTY_2] = Spin(65.5f),
        [LEG_SPINNER_1] = Spin(65.5f),
        [LEG_SPINNER_2] = Spin(65.5f),
        [LEG_SPINNER_LEFTY_1] = Spin(65.5f),
        [LEG_SPIN_WENDROW_FOR_RIGHTY] = Spin(65.5f),
        [LEG_SPIN_WENDROW_FOR_LEFTY] = Spin(65.5f),
        [OFF_SPIN_SCARPO_FOR_RIGHTY] = Spin(70),
        [OFF_SPIN_SCARPO_FOR_LEFTY] = Spin(70),
    };

    private static readonly Dictionary<CEI_BOWLER_TYPE_ID, Behind> WhenUserBowls = new()
    {
        [FAST_BOWLER_1] = new(new(3, 4, 40), new(-3, 4, 40)),
        [FAST_BOWLER_3] = new(new(3, 4, 40), new(-3, 4, 40)),
        [MEDIUM_PACER_1] = new(new(3, 4, 40), new(-3, 4, 40)),
        [MEDIUM_PACER_LEFTY_1] = new(new(3, 4, 40), new(-3, 4, 40)),
        [FAST_BOWLER_2] = new(new(3, 4, 42), new(-3, 4, 42)),
        [FAST_BOWLER_LEFTY] = new(new(3, 4, 41), new(-3, 4, 41)),
        [OFF_SPINNER_1] = new(new(3.5f, 3, 30), new(-0.5f, 3, 30)),
        [OFF_SPINNER_LEFTY_1] = new(new(0.5f, 3, 29), new(-5, 3, 28)),
        [OFF_SPINNER_LEFTY_2] = new(new(0.5f, 3, 29), new(-5, 3, 28)),
        [LEG_SPINNER_1] = new(new(2.4f, 3, 30), new(-2.4f, 3, 30)),
        [LEG_SPINNER_2] = new(new(2.4f, 3, 30), new(-2.4f, 3, 30)),
        [LEG_SPINNER_LEFTY_1] = new(new(0.5f, 3, 28), new(-5, 3, 28)),
        [FAST_YORVIX_FOR_RIGHTY] = new(new(2.5f, 4, 49), new(-2.5f, 4, 49), 0.28f) { NearZ = 40, EndZ = 24.45f },
        [FAST_YORVIX_FOR_LEFTY] = new(new(2.5f, 4, 49), new(-2.5f, 4, 49), 0.28f) { NearZ = 40, EndZ = 24.45f },
        [FAST_PESTREL_FOR_RIGHTY] = new(new(2.5f, 4, 47), new(-2.5f, 4, 47), 0.28f),
        [FAST_PESTREL_FOR_LEFTY] = new(new(2.5f, 4, 47), new(-2.5f, 4, 47), 0.28f),
        [LEG_SPIN_WENDROW_FOR_RIGHTY] = new(new(3.33f, 3.4f, 30), new(-1.28f, 3.4f, 30), 0.37f),
        [LEG_SPIN_WENDROW_FOR_LEFTY] = new(new(1.55f, 3.4f, 30), new(-3.25f, 3.4f, 30), 0.37f),
        [OFF_SPIN_SCARPO_FOR_RIGHTY] = new(new(3, 3.2f, 35), new(-1.19f, 3.2f, 35)),
        [OFF_SPIN_SCARPO_FOR_LEFTY] = new(new(1.37f, 3.2f, 35), new(-2.91f, 3.2f, 35)),
    };

    public static BowlerView Usual => WhenUserBats[FAST_BOWLER_1];

    /// <summary>The view for a bowler, or nothing for one without a view of his own.</summary>
    /// <param name="bowler">His action.</param>
    /// <param name="userBowls">The user sees his own bowler from close behind.</param>
    /// <param name="side">Over or round the wicket.</param>
    public static BowlerView? Of(CEI_BOWLER_TYPE_ID bowler, bool userBowls, BowlingSideType side) =>
        userBowls && WhenUserBowls.TryGetValue(bowler, out var behind)
            ? behind.From(side)
            : WhenUserBats.TryGetValue(bowler, out var view) ? view : null;

    private static BowlerView Pace(float distance, float fieldOfView, float speed) => new(
        new CameraPose(new(0, 14.5f, distance), new(13, 180, 0), fieldOfView),
        new CameraPose(new(0, 14.5f, 65.8f), new(12, 180, 0), 10),
        BattingEnd,
        speed);

    private static BowlerView Spin(float distance) => new(
        new CameraPose(new(0, 14, distance), new(13, 180, 0), 11),
        new CameraPose(new(0, 15.5f, 59.43f), new(14.5f, 180, 0), 10),
        BattingEnd,
        0.3f);

    /// <summary>Where the camera stands behind the user's bowler when he comes over and when he comes round the wicket.</summary>
    private sealed record Behind(Vector3 Over, Vector3 Round, float Speed = 0.3f)
    {
        public float NearZ { get; init; } = 35;

        public float EndZ { get; init; } = AboveTheStumps.Z;

        public BowlerView From(BowlingSideType side)
        {
            var (place, hand) = side == BowlingSideType.eSideRoundtheWicket ? (Round, -1) : (Over, 1);
            return new BowlerView(
                new CameraPose(place, new(9, 190 * hand, 0), 25),
                new CameraPose(new(1.6f * hand, 6, NearZ), new(10, 185 * hand, 0), 15),
                new CameraPose(AboveTheStumps with { Z = EndZ }, new(11.72f, 180 * hand, 0), 10),
                Speed);
        }
    }
}
