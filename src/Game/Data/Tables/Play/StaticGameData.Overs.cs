using Game.Match;

namespace Game.Data;

/// <summary>How matches of each length are played. A length that isn't in the table is played like the first one.</summary>
public sealed partial class StaticGameData
{
    public List<SeasonModeOverDetails> mList_SeasonModeOverDetails = [];
    public List<EventModeOverDetails> mList_EventModeOverDetails = [];

    /// <summary>Belongs to the series being played: a resumed match goes on with what was kept under it.</summary>
    public string CurrentSeriesId => ProfileManager.Instance.mCurrPlayingMatchData is QMTModeMatchData match && ProfileManager.Instance.mCurrGameMode.IsQuickMatch()
        ? match._SeasonID
        : GetSeasonModeData()?.SeasonId ?? "";

    /// <summary>Who bowls each over of a match of so many overs.</summary>
    public int[] GetSeasonModeOverDetail(int overLimit) => OversOf(overLimit).BowerIndexArray;

    public int[] GetSeasonModePowerPlayDetail(int overLimit) => OversOf(overLimit).PowerPlayOvers;

    public int[] GetEventModePowerPlayDetail(int overLimit) =>
        (mList_EventModeOverDetails.Find(row => row.OverLimit == overLimit) ?? FirstOf(mList_EventModeOverDetails)).PowerPlayOvers;

    /// <summary>Whether the partnership is shown after this over.</summary>
    public bool IsSeasonModePartnerShipScreen(int currentOver, int overLimit) =>
        mList_SeasonModeOverDetails.Exists(row => row.OverLimit == overLimit && row.Partnership_occurrence.Contains(currentOver));

    /// <summary>Whether the runs of each over are shown after this over.</summary>
    public bool IsSeasonModeManhattanScreen(int currentOver, int overLimit) =>
        mList_SeasonModeOverDetails.Exists(row => row.OverLimit == overLimit && row.Manhattan_occurrence.Contains(currentOver));

    /// <summary>The reviews that the fielding side has left.</summary>
    public int GetSeasonModeFieldingDrsCountDetail(int overLimit) => ReviewsLeft("KEY_FIELDING_DRS_COUNT", overLimit);

    public int GetSeasonModeBattingDrsCountDetail(int overLimit) => ReviewsLeft("KEY_BATTING_DRS_COUNT", overLimit);

    private int ReviewsLeft(string side, int overLimit)
    {
        var key = side + CurrentSeriesId;
        if (!PlayerPrefsPlus.HasKey(key) && mList_SeasonModeOverDetails.Exists(row => row.OverLimit == overLimit))
            PlayerPrefsPlus.SetInt(key, OversOf(overLimit).DRScount);
        return PlayerPrefsPlus.GetInt(key, OversOf(overLimit).DRScount);
    }

    private SeasonModeOverDetails OversOf(int overLimit) =>
        mList_SeasonModeOverDetails.Find(row => row.OverLimit == overLimit) ?? FirstOf(mList_SeasonModeOverDetails);
}
