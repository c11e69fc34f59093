namespace Sculpt;

/// <summary>Unrolls what is round.</summary>
public static class Round
{
    /// <summary>An angle from −π to π as a share from 0 to 1. On the seam itself both ends are right: the side tells which.</summary>
    public static float Share(float angle, float side)
    {
        if (MathF.Abs(angle) > 3.13f)
            angle = MathF.CopySign(angle, side);
        return angle / MathF.Tau + 0.5f;
    }
}
