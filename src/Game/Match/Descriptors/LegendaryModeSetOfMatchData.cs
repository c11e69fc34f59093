using System.Globalization;

namespace Game.Match;

/// <summary>One set of the timeline of historical matches, and what finishing it brings.</summary>
public sealed class LegendaryModeSetOfMatchData
{
    public int mSetId;

    /// <summary>Matches and history notes in their order, such as "M1,M2,E3".</summary>
    public string mMatchIds = "";
    public int mRequiredUserXPToUnlcokSet;

    /// <summary>Store items, and how many of each.</summary>
    public int[] mRewardItemList = [];
    public int[] mRewardItemCntList = [];

    private List<Item>? items;
    private List<int>? cricketers;

    public List<Item> GetContentIdArray() =>
        items ??= [.. mMatchIds.Split(',').Select(id => new Item(int.Parse(id[1..], CultureInfo.InvariantCulture), id[0]))];

    public int GetRewardItemCnt(int aRewardItemId) =>
        Array.IndexOf(mRewardItemList, aRewardItemId) is >= 0 and var place ? mRewardItemCntList[place] : 0;

    /// <summary>How many items there are of a range of ids, its end not included.</summary>
    public int GetRewardItemCnt(int aRewardItemIdRangeFrom, int aRewardItemIdRangeTo) =>
        mRewardItemList.Zip(mRewardItemCntList)
            .Where(reward => reward.First >= aRewardItemIdRangeFrom && reward.First < aRewardItemIdRangeTo)
            .Sum(reward => reward.Second);

    /// <summary>The cricketers whose cards are among the rewards.</summary>
    public List<int> GetRewardedCricketerList() => cricketers ??= FindCricketers();

    private List<int> FindCricketers()
    {
        var settings = StaticGameData.Instance.mGlobalDataInstance;
        var found = new List<int>();
        foreach (var item in mRewardItemList)
            if (item >= settings._StoreItemCardIdRangeFrom && item < settings._StoreItemCardRangeTo
                && StaticGameData.Instance.TryGetStoreCricketerCardProductInfo(item, out var card))
                found.Add(card._ItemList[0]);
        return found;
    }

    /// <summary>An entry of the timeline: M a match, E a history note, numbered from 1.</summary>
    public readonly record struct Item(int _Id, char _Prefix);
}
