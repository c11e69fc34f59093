using System.Numerics;
using Framework.Graphics;

namespace Desktop.Drawing;

/// <summary>How a place is lit: the sun or the floodlights, the sky, what the grass throws back, the haze.</summary>
public sealed record SceneLight
{
    public const int MostLamps = 4;

    /// <summary>Light for looking at a thing without any scenery around it.</summary>
    public static readonly SceneLight Plain = new();

    /// <summary>The sun alone by day; the floodlight towers at night.</summary>
    public IReadOnlyList<Lamp> Lamps { get; init; } = [new Lamp()];

    /// <summary>How far from the middle the lamps light the land; the sun knows no end.</summary>
    public float LampsReach { get; init; } = float.PositiveInfinity;

    /// <summary>How much of the lamps' light the outfield gets; floodlights are aimed at the pitch.</summary>
    public float EdgeShare { get; init; } = 1;

    public Glow Sky { get; init; } = new("#8FB4E8", 0.9f);

    public Glow Bounce { get; init; } = new("#7A8F4A", 0.35f);

    public Glow Haze { get; init; } = new("#E9C9A6", 0.8f);

    /// <summary>In world units: how far one sees until two thirds of the colours are lost.</summary>
    public float HazeDistance { get; init; } = 1400;

    public float Exposure { get; init; } = 1;

    /// <summary>How far out of focus a long lens puts the surroundings; 1 is as on television.</summary>
    public float Defocus { get; init; } = 1;

    /// <summary>Share of the lamps' light that gets as far as that place.</summary>
    public float ShareAt(Vector3 place)
    {
        var away = new Vector2(place.X, place.Z).Length() / LampsReach;
        return away <= 1 ? 1 : 1 / (away * away * away * away);
    }

    /// <summary>How an amount of light looks on the screen; the shaders have the same curve.</summary>
    public Vector3 OnScreen(Vector3 light)
    {
        light *= Exposure;
        var curved = light * (2.51f * light + new Vector3(0.03f)) / (light * (2.43f * light + new Vector3(0.59f)) + new Vector3(0.14f));
        return Vector3.SquareRoot(Vector3.Min(curved, Vector3.One));
    }

    /// <summary>A colour and how bright it shines.</summary>
    public readonly record struct Glow(string Colour, float Strength)
    {
        /// <summary>As amounts of light, not as a painted colour.</summary>
        public Vector3 Linear
        {
            get
            {
                var colour = Rgba.Parse(Colour);
                return new Vector3(colour.R * colour.R, colour.G * colour.G, colour.B * colour.B) * Strength;
            }
        }
    }

    /// <summary>Light that comes from one side.</summary>
    public sealed record Lamp
    {
        /// <summary>Where it stands, in degrees: 0 towards +z, 90 towards +x.</summary>
        public float Yaw { get; init; } = 60;

        /// <summary>Degrees above the ground.</summary>
        public float Height { get; init; } = 28;

        public Glow Light { get; init; } = new("#FFDDB0", 3);

        public Vector3 Direction
        {
            get
            {
                var (yaw, height) = (Yaw * MathF.PI / 180, Height * MathF.PI / 180);
                return new Vector3(MathF.Sin(yaw) * MathF.Cos(height), MathF.Sin(height), MathF.Cos(yaw) * MathF.Cos(height));
            }
        }
    }
}
