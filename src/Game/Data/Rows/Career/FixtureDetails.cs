/*
 * Describes one season fixture, with its lists of ids, counts and prices kept as text. The getters
 * pass that text to NumberList.Of at every call and store nothing, so a changed field shows in the
 * next result. Plain numbers and the challenges are read straight from their fields.
 */
using Game.Match;

namespace Game.Data;

/// <summary>One match of a season: what it costs, what the other side may score, and what winning gives.</summary>
public sealed class FixtureDetails
{
    public string RequiredStoreItemIdsForEntry = "";
    public string RequiredItemCountForEntryFirstTime = "";
    public string RequiredItemCountForEntryNextTime = "";
    public string RewardStoreItemIds = "";
    public string RewardItemCount = "";

    /// <summary>The price of each revive; as many revives as prices.</summary>
    public string ReviveRequiredCurrencyCount = "";
    public string ReviveRequiredTokenCountAfterSubscription = "";
    public int MinScore;
    public int MaxScore;
    public int MinWicket;
    public int MaxWicket;
    public int OverCount;
    public string TokensForAd = "";

    /// <summary>A <see cref="GamePlayMode"/>.</summary>
    public int GamePlayType;
    public string TextID_MatchDetail = "";
    /// <summary>
    /// Starts as an empty list, so a fixture without challenges can be looped over without a null
    /// check.
    /// </summary>
    public List<PlayoffChallengeData> ChallengeDetails = [];

    public int[] GetRequiredStoreItemIdsForEntry() => NumberList.Of(RequiredStoreItemIdsForEntry);

    public int[] GetRequiredItemCountForEntryFirstTime() => NumberList.Of(RequiredItemCountForEntryFirstTime);

    public int[] GetRequiredItemCountForEntryNextTime() => NumberList.Of(RequiredItemCountForEntryNextTime);

    public int[] GetRewardStoreItemIds() => NumberList.Of(RewardStoreItemIds);

    public int[] GetRewardItemCount() => NumberList.Of(RewardItemCount);

    public int[] GetRewardTokenForAd() => NumberList.Of(TokensForAd);

    /// <summary>
    /// Its length is also the number of revives: three prices allow three.
    /// </summary>
    public int[] GetReviveRequiredCurrencyCount() => NumberList.Of(ReviveRequiredCurrencyCount);

    public int[] GetReviveRequiredTokenCountAfterSubscription() => NumberList.Of(ReviveRequiredTokenCountAfterSubscription);

    /// <summary>
    /// The cast checks nothing: a number that GamePlayMode doesn't name comes back as an unnamed
    /// value, without an exception.
    /// </summary>
    public GamePlayMode GetMatchGamePlayMode() => (GamePlayMode)GamePlayType;
}
