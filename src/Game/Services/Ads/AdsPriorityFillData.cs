namespace Game.Services;

/// <summary>The sources of adverts as their file gives them: one array per property, one place per source.</summary>
public sealed class AdsPriorityFillData
{
    public string[] _NetworkName = [];
    public int[] _PriorityAndroid = [];
    public int[] _AndroidCapping = [];
    public int[] _AndroidRam = [];
    public string[] _AndroidOS = [];
}
