using System.Globalization;

namespace Game.App.Utilities;

public static class GenericFunctionHolder
{
    /// <summary>So many different whole numbers from the lower bound up to, but not including, the upper one.</summary>
    public static int[] GenerateUniqueRandom(int aAmount, int aMin, int aMax)
    {
        var numbers = Enumerable.Range(aMin, aMax - aMin).ToArray();
        RandomSource.Play.Shuffle(numbers);
        return numbers[..aAmount];
    }

    /// <summary>Reads "3,5,8"; nothing from an empty text.</summary>
    public static int[]? ConvertStringToIntArray(string? text) => string.IsNullOrEmpty(text)
        ? null
        : [.. text.Split(',').Select(static part => int.Parse(part, CultureInfo.InvariantCulture))];

    /// <summary>Writes large numbers short, such as 12.345K or 2.5M.</summary>
    public static string NumberFormatter(int number) => number switch
    {
        < 10_000 => number.ToString(CultureInfo.InvariantCulture),
        < 1_000_000 => Short(number / 1e3f) + "K",
        < 1_000_000_000 => Short(number / 1e6f) + "M",
        _ => Short(number / 1e9f) + "B",
    };

    private static string Short(float number) => number.ToString("G7", CultureInfo.InvariantCulture);
}
