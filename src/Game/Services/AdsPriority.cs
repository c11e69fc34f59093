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
}
