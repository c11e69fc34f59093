namespace Game.Hud;

/// <summary>The smaller of the two stretches between two directions, in degrees.</summary>
public readonly record struct Sector(float Start, float End)
{
    public float Span => MathF.Abs(Turn);

    public float Middle => Start + Turn / 2;

    private float Turn => MathF.IEEERemainder(End - Start, 360);
}
