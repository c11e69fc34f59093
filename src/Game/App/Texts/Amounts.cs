using System.Globalization;

namespace Game.App.Texts;

/// <summary>How the player reads an amount, on every screen alike: 7,750.</summary>
public static class Amounts
{
    private const int ShortFrom = 10_000;

    public static string InFigures<T>(this T amount)
        where T : IFormattable => amount.ToString("N0", CultureInfo.InvariantCulture);

    /// <summary>What he wins or loses, always with its sign.</summary>
    public static string WithSign(this int change) => change.ToString("+#,0;-#,0;+0", CultureInfo.InvariantCulture);

    /// <summary>For narrow places: from ten thousand on it is 12.5K.</summary>
    public static string InShort(this int amount) => amount < ShortFrom ? amount.InFigures() : GenericFunctionHolder.NumberFormatter(amount);
}
