using System.Text.Json;

namespace Game.MatchScreens;

/// <summary>One scoring shot.</summary>
public sealed class WagonData
{
    public int _Run;
    public float _EndPointX;
    public float _EndPointZ;

    /// <summary>How high its arc is drawn.</summary>
    public float _YHighestPoint;

    /// <summary>The ball's place on the card, counted from 1.</summary>
    public int _Ball;
}

/// <summary>One batsman's shots, as he played them.</summary>
public sealed class WagonListHolder
{
    public List<WagonData> _WagonDataList = [];
}

/// <summary>The scoring shots of an innings. The two lists run side by side, in the order in which the batsmen first scored.</summary>
public sealed class WagonWheelDataHolder
{
    public List<int> _CricketerIds = [];
    public List<WagonListHolder> _WagonListHolders = [];

    /// <summary>What can't be read is an innings without a shot.</summary>
    public static WagonWheelDataHolder Read(string text)
    {
        if (string.IsNullOrWhiteSpace(text))
            return new();
        try
        {
            if (JsonHelper.RecordFromJson<WagonWheelDataHolder>(text) is { } record && record.IsWhole())
                return record;
            Log.Error("The lists of the stored wagon wheel don't fit together");
        }
        catch (JsonException fault)
        {
            Log.Error("The stored wagon wheel can't be read", fault);
        }
        return new();
    }

    public void Add(int cricketerId, WagonData shot)
    {
        if (!_CricketerIds.Contains(cricketerId))
        {
            _CricketerIds.Add(cricketerId);
            _WagonListHolders.Add(new());
        }
        ShotsOf(cricketerId).Add(shot);
    }

    /// <summary>Drops the shots to balls that the card no longer has.</summary>
    /// <returns>Whether there were any.</returns>
    public bool DropAfter(int ball) => _WagonListHolders.Sum(holder => holder._WagonDataList.RemoveAll(shot => shot._Ball > ball)) > 0;

    /// <param name="cricketerId">0 for the whole side.</param>
    public List<WagonData> ShotsOf(int cricketerId) =>
        _CricketerIds.IndexOf(cricketerId) is >= 0 and var place ? _WagonListHolders[place]._WagonDataList
        : cricketerId == 0 ? [.. _WagonListHolders.SelectMany(static holder => holder._WagonDataList)]
        : [];

    private bool IsWhole() =>
        _CricketerIds != null && _WagonListHolders?.Count == _CricketerIds.Count
        && _WagonListHolders.TrueForAll(static holder => holder?._WagonDataList?.TrueForAll(static shot => shot != null) == true);
}
