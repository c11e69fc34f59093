namespace Game.App.Screens;

public static class PrimitiveExtensions
{
    /// <summary>Rounds to so many places; an exact half goes to the even neighbour.</summary>
    public static float RoundDecimalPlaces(this float value, int decimalPlaces)
    {
        var factor = MathF.Pow(10, decimalPlaces);
        return MathF.Round(value * factor, MidpointRounding.ToEven) / factor;
    }
}
