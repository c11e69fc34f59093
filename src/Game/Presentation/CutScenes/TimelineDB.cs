/*
 * Three lists are searched from the front by ground, shot or moment, and the first entry that
 * matches counts. A miss is answered differently by each search: a shot gives null, a ground falls
 * back to the first ground's cut-scene, and a moment gives an empty array.
 */
namespace Game.Presentation.CutScenes;

/// <summary>Names the cut-scenes of each ground, shot and moment of a match. Of several, one is drawn.</summary>
public sealed class TimelineDB
{
    /// <summary>
    /// The order matters: the first entry is the fallback for a ground that isn't listed or whose
    /// _TimelineObject is empty. With an empty list the answer is null.
    /// </summary>
    public List<StadiumTimelineDbHolder> _StadiumTimelineDbHolderList = [];
    public List<RavloShotTimelineDbHolder> _RavloShotTimelineDbHolderList = [];
    public List<InGameTimelineDbHolder> _InGameTimelineDbHolderList = [];

    public string[]? GetShotTimelineObjectlist(ShotsTimelineType shot) =>
        _RavloShotTimelineDbHolderList.Find(entry => entry._ShotTimelineType == shot)?._TimelineObjectsList;

    /// <summary>A ground without an opening of its own has the first.</summary>
    public string? GetStadiumBindingDataHolderObject(string stadiumSceneName) =>
        _StadiumTimelineDbHolderList.Find(entry => entry._StadiumSceneName == stadiumSceneName)?._TimelineObject is { Length: > 0 } own
            ? own
            : _StadiumTimelineDbHolderList.FirstOrDefault()?._TimelineObject;

    /// <summary>
    /// Hands out the entry's own array, so a caller that writes to it changes the table.
    /// </summary>
    public string[] VariantsOf(TimelineType type)
    {
        foreach (var entry in _InGameTimelineDbHolderList)
            if (entry._TimelineType == type)
                return entry._TimelineObjectsList;
        return [];
    }
}

public sealed class StadiumTimelineDbHolder
{
    public string _StadiumSceneName = "";
    public string _TimelineObject = "";
}

public sealed class RavloShotTimelineDbHolder
{
    public ShotsTimelineType _ShotTimelineType;
    public string[] _TimelineObjectsList = [];
}

public sealed class InGameTimelineDbHolder
{
    public TimelineType _TimelineType;
    public string[] _TimelineObjectsList = [];
}

public enum ShotsTimelineType
{
    Sweep,
    ChargeCoverDrive,
    ChargeSlogHook,
    FFLegGlance,
    Hook,
    LateCut,
    Pull,
    StraightDrive,
    UpperCut,
}
