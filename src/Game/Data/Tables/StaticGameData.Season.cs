using Game.Career;
using Game.Events;

namespace Game.Data;

/// <summary>Seasons and series, and how matches of each length are played.</summary>
public sealed partial class StaticGameData
{
    public List<SeasonModeData> mSeasonModeData = [];
    public List<SeasonModeOverDetails> mList_SeasonModeOverDetails = [];
    public List<EventModeOverDetails> mList_EventModeOverDetails = [];

    /// <summary>The season whose data the season screens show.</summary>
    public string CurrentSeasonId = "";
    public GameSeasonMode mCurrSeasonGameMode;

    /// <summary>The season that the player is in; "TAG" when he plays anything else.</summary>
    public string GetSeasonIdBasedOnType() =>
        mCurrSeasonGameMode == GameSeasonMode.CLASSIC_SEASON && mSeasonModeData is [var season, ..] ? season.SeasonId : "TAG";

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

    private SeasonModeOverDetails OversOf(int overLimit) =>
        mList_SeasonModeOverDetails.Find(row => row.OverLimit == overLimit) ?? FirstOf(mList_SeasonModeOverDetails);
}
