using System.Globalization;

namespace Game.Career;

/// <summary>One cell of the timeline: a match, a note, or the reward that closes a set.</summary>
public sealed record LegendaryDetails(int _SetIndex, int _SetItemIndex)
{
    private const int RewardItem = -1;

    public LegendaryPlace Place => new(_SetIndex, _SetItemIndex);

    public bool IsReward => _SetItemIndex == RewardItem;

    /// <summary>A photograph of the match, or a cutting for the note.</summary>
    public string Picture => $"pictures/story/{(Place.IsNote ? LegendaryPlace.NotePrefix : LegendaryPlace.MatchPrefix)}{Place.Index + 1}";

    /// <summary>A reward has none.</summary>
    public string Date => IsReward
        ? ""
        : (Place.IsNote ? Note.pEventdate : Place.Match.GetMatchDateTimeObject()).ToString("d MMM yyyy", CultureInfo.InvariantCulture);

    public LegendaryModeEventData Note => StaticGameData.Instance.GetLegendaryEventInfo(Place.Index);

    /// <summary>The story has come this far.</summary>
    public bool IsReached => IsReward ? ProfileManager.Instance.IsSetCompleted(_SetIndex) : !Place.IsAfter(ProfileManager.Instance.LastUnlockedPlace);

    /// <summary>Every cell, in the order of the timeline.</summary>
    public static List<LegendaryDetails> All() =>
    [
        .. StaticGameData.Instance.mList_LegendarySetOfMatchesData.SelectMany(static (set, index) =>
            Enumerable.Range(0, set.GetContentIdArray().Count).Append(RewardItem).Select(item => new LegendaryDetails(index, item))),
    ];
}
