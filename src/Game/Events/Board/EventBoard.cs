using System.Globalization;
using Game.Backend;
using Hub = Game.Backend.Events.Leaderboards;

namespace Game.Events;

/// <summary>
/// The board of an event, of which a screen shows the first few rows of each bracket, and the player's own row in its place.
/// Brackets are fetched one after the other.
/// </summary>
public sealed class EventBoard(EventData of)
{
    private const int UsualRows = 5;

    /// <summary>The player's own row; none until it is fetched.</summary>
    public LeaderboardData? Own { get; private set; }

    /// <summary>How many stand on it.</summary>
    public long Players { get; private set; }

    private static ProfileManager Player => ProfileManager.Instance;

    private List<EventRewardData> Brackets => of.Config.mEventRewardList;

    private int RowsOfABracket => of.Config.mEventDetailData.TopBracketUser is > 0 and var rows ? rows : UsualRows;

    private int SingleRanks => Brackets.TakeWhile(static bracket => bracket._BracketType == RewardBracketTypeEnum.eRank).Count();

    private bool HasEnough => of.Progress._TrophyCnt >= Math.Max(1, of.Config.mEventDetailData._LbMinTrophyReq) && of.EligibleForLB;

    /// <summary>The server takes trophies only from a match of which it knows.</summary>
    public void MatchBegins() => Post("+0");

    /// <summary>Enters the player's trophies, as soon as he has enough of them.</summary>
    public void PostScore(int trophies)
    {
        if (HasEnough)
            Post(trophies.ToString(CultureInfo.InvariantCulture));
    }

    /// <summary>
    /// Answers for each bracket in turn, and once if it ends early. Who has too few trophies to stand on it may look at it.
    /// Nothing comes when the asker is gone by then.
    /// </summary>
    public void Load(Component asker, Action<ResponseTypeEnum, Page> answered)
    {
        if (!of.EligibleForLB || Brackets.Count == 0)
            answered(ResponseTypeEnum.eNotEligibleForLB, Page.End);
        else
            Load(0, asker, answered);
    }

    /// <summary>Finds out where he stands, or stood when the event ended.</summary>
    public void FindOwn(Component asker, Action<ResponseTypeEnum> answered) => Fetch(1, 1, asker, (outcome, _) => answered(outcome));

    private void Post(string score)
    {
        if (of.mGWLeague is { lb_scoring_field.Length: > 0 } league)
            Player.mUserProfile?._ProfilData.UpdateScore(league.lb_scoring_field, score, of.mEventId, saveToServer: true, SyncPoint.TAG_PROFILE_SCORE);
    }

    private void Load(int bracket, Component asker, Action<ResponseTypeEnum, Page> answered)
    {
        var isTop = bracket < SingleRanks;
        var (first, last) = isTop ? (1, SingleRanks) : RanksOf(Brackets[bracket]);
        var next = isTop ? SingleRanks : bracket + 1;
        if (last < first)
            Show(ResponseTypeEnum.eSuccess, []);
        else
            Fetch(first, Math.Min(last - first + 1, isTop ? SingleRanks : RowsOfABracket), asker, Show);

        void Show(ResponseTypeEnum outcome, List<LeaderboardData> rows)
        {
            if (outcome == ResponseTypeEnum.eSuccess && Own is { } own && (long)own._Rank >= first && (long)own._Rank <= last && !rows.Exists(row => row._isUser))
                rows = [.. rows.SkipLast(1), own];
            var isLast = outcome != ResponseTypeEnum.eSuccess || next >= Brackets.Count;
            answered(outcome, new(bracket, rows, isLast));
            if (!isLast)
                Load(next, asker, answered);
        }
    }

    private (long First, long Last) RanksOf(EventRewardData share)
    {
        var others = Math.Max(0, Players - SingleRanks);
        return (SingleRanks + share._BracketRangeMin * others / 100 + 1, SingleRanks + share._BracketRangeMax * others / 100);
    }

    private void Fetch(long start, long limit, Component asker, Action<ResponseTypeEnum, List<LeaderboardData>> answered)
    {
        if (!InternetReachabilityVerifier.IsVerified || Player.mUserProfile is not { pUser: var user })
        {
            answered(ResponseTypeEnum.eNoInternet, []);
            return;
        }
        var tag = $"{of.mEventId}-{start}";
        OneReply.Await(Hub.OnUserLBRetrieved, Hub.OnUserLBFailed, tag, Took, _ => Ended(ResponseTypeEnum.eServerFailed, []));
        GWManager.FetchUserLeaderboards(of.mEventId, user, null, start, limit, of.mEventId, null, tag);

        void Took(LBEntry own, GWLeaderboard page)
        {
            Players = page.total_entries;
            Own = LeaderboardData.Of(own, Brackets, Players, isUser: true);
            Player.SetHeighestLBRank(own.rank);
            Ended(ResponseTypeEnum.eSuccess, page.entries.ConvertAll(entry =>
                entry.rank == own.rank ? Own : LeaderboardData.Of(entry, Brackets, Players, isUser: false)));
        }

        void Ended(ResponseTypeEnum outcome, List<LeaderboardData> rows)
        {
            if (asker.IsActive)
                answered(outcome, rows);
        }
    }

    /// <param name="Bracket">Its place among the brackets; all single ranks come with the first.</param>
    public readonly record struct Page(int Bracket, List<LeaderboardData> Rows, bool IsLast)
    {
        public static readonly Page End = new(0, [], IsLast: true);
    }
}
