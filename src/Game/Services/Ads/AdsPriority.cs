using System.Globalization;

namespace Game.Services;

/// <summary>One source of adverts and what a device needs for it.</summary>
public sealed class AdsPriority
{
    public string _NetworkName = "";
    public int _Priority;
    public int _Capping;

    /// <summary>Megabytes.</summary>
    public int _Ram;

    /// <summary>The lowest version of the operating system, part by part.</summary>
    public int[] _OS = [];

    public static List<AdsPriority> From(AdsPriorityFillData columns) =>
    [
        .. columns._NetworkName.Select((name, i) => new AdsPriority
        {
            _NetworkName = name,
            _Priority = columns._PriorityAndroid[i],
            _Capping = columns._AndroidCapping[i],
            _Ram = columns._AndroidRam[i],
            _OS = [.. columns._AndroidOS[i].Split('.').Select(part => int.Parse(part, CultureInfo.InvariantCulture))],
        }),
    ];
}
