using System.Numerics;

namespace Game.Engine;

/// <summary>A batting clip as the figures play it: when and where its bat meets the ball.</summary>
internal sealed class ShotClip
{
    public string Name { get; init; } = "";
    public float Seconds { get; init; }
    public float ContactAt { get; init; }

    /// <summary>The bat swings flat, not upright: its edges are its top and bottom.</summary>
    public bool IsFlat { get; init; }
    public float[] Contact { get; init; } = [];

    public Vector3 ContactPoint => new(Contact[0], Contact[1], Contact[2]);
}

/// <summary>A row of the shot table: which clip is played, and where the ball then goes.</summary>
internal sealed class ShotRow
{
    public string Shot { get; init; } = "";
    public string Kind { get; init; } = "";

    /// <summary>Degrees for a right-hander: 0 back past the bowler, 90 square on the off side, −90 on the leg side.</summary>
    public float Towards { get; init; }

    /// <summary>The lengths at which the computer plays it: 0 the shortest ball, 100 the fullest.</summary>
    public float From { get; init; }
    public float To { get; init; }

    /// <summary>The part of a full stroke's reach that it has: less when the ball leaves no room to swing.</summary>
    public float Power { get; init; } = 1;

    public ShotType Type => Kind switch
    {
        "loft" => ShotType.LOFT,
        "stroke" => ShotType.STROKE,
        _ => ShotType.PUSH,
    };
}

/// <summary>How far and how high the ball goes for each kind of stroke and how well it was met.</summary>
internal sealed class Strokes
{
    public Timings Push { get; init; } = new();
    public Timings Stroke { get; init; } = new();
    public Timings Loft { get; init; } = new();
    public Result InsideEdge { get; init; } = new();
    public Result OutsideEdge { get; init; } = new();
    public Result LoftedInsideEdge { get; init; } = new();
    public Result LoftedOutsideEdge { get; init; } = new();

    public sealed class Timings
    {
        public Result TooEarly { get; init; } = new();
        public Result Early { get; init; } = new();
        public Result Perfect { get; init; } = new();
        public Result Late { get; init; } = new();
        public Result TooLate { get; init; } = new();
    }

    public sealed class Result
    {
        /// <summary>How much of the way to the rope the ball goes: a lofted one through the air, any other along the ground.</summary>
        public float[] Reach { get; init; } = [0, 0];

        /// <summary>Upward speed at the bat.</summary>
        public float[] Up { get; init; } = [0, 0];

        /// <summary>Degrees by which it misses the direction of the shot: an early bat has turned further.</summary>
        public float Turn { get; init; }

        /// <summary>For an edge, which doesn't care where the shot was meant to go.</summary>
        public float? Towards { get; init; }

        /// <summary>Degrees to either side.</summary>
        public float Spread { get; init; }
    }
}
