/*
 * Carries the player's legendary progress between the account's JSON, where Read parses it, and
 * the local profile, which Of copies from and CopyTo writes to. JoinedWith merges two such records
 * into a new one by keeping the higher value of each entry and the further of the two places. The
 * merge is sound only while progress never goes down.
 */
using System.Text.Json;

namespace Game.Data;

/// <summary>The player's way through the legendary timeline, as his account keeps it.</summary>
public sealed class LegendaryProgressData
{
    /// <summary>
    /// The field names are the keys in the stored JSON, so renaming one would lose what accounts
    /// already hold under it.
    /// </summary>
    public int pIndexOf_LastUnlockedLegendaryModeSet;
    public int pIndexOf_LastUnlockedLegendaryModeSetItem;

    // Numbers, because bytes would be written as one text.
    public int[] pLegendaryModeProgressionDataWin = [];
    public int[] pLegendaryModeProgressionData = [];
    /// <summary>
    /// One entry for each set, while the two arrays above have one for each match.
    /// </summary>
    public int[] pLegendaryModeSetReward = [];

    /// <summary>
    /// Negative indices count as 0, each by itself: (-1, 3) becomes (0, 3).
    /// </summary>
    private LegendaryPlace Place => new(Math.Max(pIndexOf_LastUnlockedLegendaryModeSet, 0), Math.Max(pIndexOf_LastUnlockedLegendaryModeSetItem, 0));

    /// <summary>
    /// The spreads build new arrays, so later changes to the profile's arrays don't reach this
    /// record.
    /// </summary>
    public static LegendaryProgressData Of(UserProfileDataContainer mirror) => new()
    {
        pIndexOf_LastUnlockedLegendaryModeSet = mirror.pIndexOf_LastUnlockedLegendaryModeSet,
        pIndexOf_LastUnlockedLegendaryModeSetItem = mirror.pIndexOf_LastUnlockedLegendaryModeSetItem,
        pLegendaryModeProgressionDataWin = [.. mirror.pLegendaryModeProgressionDataWin],
        pLegendaryModeProgressionData = [.. mirror.pLegendaryModeProgressionData],
        pLegendaryModeSetReward = [.. mirror.pLegendaryModeSetReward],
    };

    /// <returns>Nothing when the text is damaged.</returns>
    public static LegendaryProgressData? Read(string json)
    {
        try
        {
            // An empty text is a player without progress and gives a fresh record, not null. A
            // list stored as null stays an empty array, which JoinedWith relies on.
            return json.Length == 0 ? new() : JsonHelper.RecordFromJson<LegendaryProgressData>(json);
        }
        catch (JsonException fault)
        {
            Log.Warning($"The legendary progress can't be read: {fault.Message}");
            return null;
        }
    }

    /// <summary>What either of two machines has seen of the timeline: none of it is ever taken back.</summary>
    public LegendaryProgressData JoinedWith(LegendaryProgressData other)
    {
        var (own, others) = (Place, other.Place);
        // The place is taken whole from one side. Of (1, 9) and (2, 0) the second wins; the higher
        // of each number would give (2, 9), which neither side has reached.
        var furthest = others.IsAfter(own) ? others : own;
        return new()
        {
            pIndexOf_LastUnlockedLegendaryModeSet = furthest.Set,
            pIndexOf_LastUnlockedLegendaryModeSetItem = furthest.Item,
            pLegendaryModeProgressionDataWin = Highest(pLegendaryModeProgressionDataWin, other.pLegendaryModeProgressionDataWin),
            pLegendaryModeProgressionData = Highest(pLegendaryModeProgressionData, other.pLegendaryModeProgressionData),
            pLegendaryModeSetReward = Highest(pLegendaryModeSetReward, other.pLegendaryModeSetReward),
        };
    }

    /// <summary>Puts it into the preferences, cut or lengthened to the timeline as it is today.</summary>
    public void CopyTo(UserProfileDataContainer mirror, StaticGameData tables)
    {
        var (matches, sets) = (tables.GetLegendaryMatchCount(), tables.GetLegendarySetOfMatchesCount());
        var last = new LegendaryPlace(sets - 1, 0).EndOfSet;
        // A place beyond the timeline falls back to its last item, and one beyond its own set to
        // the end of that set. With sets of 5 and 4 items, (3, 0) becomes (1, 3) and (0, 7)
        // becomes (0, 4).
        var place = Place;
        (mirror.pIndexOf_LastUnlockedLegendaryModeSet, mirror.pIndexOf_LastUnlockedLegendaryModeSetItem) =
            place.IsAfter(last) ? last : place.Exists ? place : place.EndOfSet;
        mirror.pLegendaryModeProgressionDataWin = Fitted(pLegendaryModeProgressionDataWin, matches);
        mirror.pLegendaryModeProgressionData = Fitted(pLegendaryModeProgressionData, matches);
        mirror.pLegendaryModeSetReward = Fitted(pLegendaryModeSetReward, sets);
    }

    /// <summary>
    /// The shorter array counts as 0 past its end: [1, 3] and [2, 1, 1] give [2, 3, 1].
    /// </summary>
    private static int[] Highest(int[] one, int[] other) =>
        [.. Enumerable.Range(0, Math.Max(one.Length, other.Length)).Select(index => Math.Max(one.ElementAtOrDefault(index), other.ElementAtOrDefault(index)))];

    /// <summary>
    /// Missing entries become 0 and surplus ones are dropped: [3, 1] at length 3 gives [3, 1, 0].
    /// Values must lie within 0 to 255 to survive the cast.
    /// </summary>
    private static byte[] Fitted(int[] stored, int length) => [.. Enumerable.Range(0, length).Select(index => (byte)stored.ElementAtOrDefault(index))];
}
