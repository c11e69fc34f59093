using System.Globalization;
using Game.Match;

namespace Game.Data;

/// <summary>A match or a note of the legendary timeline: its set, and its position in that set, both from 0.</summary>
public readonly record struct LegendaryPlace(int Set, int Item)
{
    public const char MatchPrefix = 'M';
    public const char NotePrefix = 'E';

    /// <summary>In the order of the timeline.</summary>
    public static IEnumerable<LegendaryPlace> All =>
        StaticGameData.Instance.mList_LegendarySetOfMatchesData.SelectMany((set, index) => set.GetContentIdArray().Select((_, item) => new LegendaryPlace(index, item)));

    /// <summary>Names it in the preferences, as in "2_5".</summary>
    public string Key => string.Create(CultureInfo.InvariantCulture, $"{Set}_{Item}");

    public bool Exists => Item >= 0 && Item < Items.Count;

    public bool IsMatch => Content._Prefix == MatchPrefix;

    public bool IsNote => Content._Prefix == NotePrefix;

    /// <summary>Its row in the table of matches, or in that of notes.</summary>
    public int Index => Content._Id - 1;

    public LegendaryPlace EndOfSet => this with { Item = Items.Count - 1 };

    public bool IsEndOfSet => Item >= Items.Count - 1;

    public LegendaryModeMatchData Match => StaticGameData.Instance.GetLegendaryMatchInfo(Index);

    private List<LegendaryModeSetOfMatchData.Item> Items => StaticGameData.Instance.mList_LegendarySetOfMatchesData.ElementAtOrDefault(Set)?.GetContentIdArray() ?? [];

    private LegendaryModeSetOfMatchData.Item Content => Items.ElementAtOrDefault(Item);

    public static LegendaryPlace? FromKey(string key) =>
        key.Split('_') is [var set, var item] && int.TryParse(set, CultureInfo.InvariantCulture, out var setIndex) && int.TryParse(item, CultureInfo.InvariantCulture, out var itemIndex)
            ? new(setIndex, itemIndex)
            : null;

    public bool IsAfter(LegendaryPlace other) => Set != other.Set ? Set > other.Set : Item > other.Item;
}
