/*
 * Answers questions about adverts, run rates and stadiums from rows already held in memory, and
 * reads the forbidden words from their file on each request.
 */
namespace Game.Data;

/// <summary>Adverts on the boards, phrases for summaries of a match, and words that no name may hold.</summary>
public sealed partial class StaticGameData
{
    public List<AdvertsData> mList_AdvertsData = [];
    public List<RunRateMatchSummary> mList_RunRateMatchSummary = [];

    /// <summary>By stadium.</summary>
    public ILookup<string, DynamicMatchSummary> mDict_DynamicmatchSummeryData = Enumerable.Empty<DynamicMatchSummary>().ToLookup(row => row._Stadium);

    /// <summary>
    /// The callback gets the words once the file's text has arrived, so a caller can't count on
    /// them when this returns.
    /// </summary>
    public void GetBadwordsData(Action<BadWords> callback) =>
        StartTask(FileManager.Instance.GetFileData("", "Badwords.txt", isEncrypted: false, (text, _) => callback(new BadWords(text))));

    public string GetImageNameForAdID(string adId) =>
        (mList_AdvertsData.Find(row => row._AdID == adId) ?? FirstOf(mList_AdvertsData))._ImageName;

    public List<DynamicMatchSummary> GetDynamicMatchSummaryList(string stadium) => [.. mDict_DynamicmatchSummeryData[stadium]];

    /// <summary>
    /// Only an equal run rate matches, with no nearest row: 7 doesn't find a row for 6 and takes
    /// what FirstOf gives.
    /// </summary>
    public string GetRunRateMAtchSummary(int runRate) =>
        (mList_RunRateMatchSummary.Find(row => row.RunRate == runRate) ?? FirstOf(mList_RunRateMatchSummary)).Adjective;
}
