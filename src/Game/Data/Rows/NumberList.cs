using System.Globalization;

namespace Game.Data;

/// <summary>Whole numbers as tables write them into one text, separated by commas.</summary>
internal static class NumberList
{
    public static int[] Of(string list) =>
        [.. list.Split(',', StringSplitOptions.RemoveEmptyEntries).Select(static number => int.Parse(number, CultureInfo.InvariantCulture))];
}
