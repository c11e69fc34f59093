using Framework.Ui;

namespace Game.Pvp;

/// <summary>What the ranks of his league win, after a round and after the season. His own stands out.</summary>
public sealed class UiPvpPromotionReward : Component
{
    public Rows _Slots = null!;

    /// <param name="rank">None when he has no place yet, or hasn't played in this round.</param>
    public void Init(PvpSeasonDetailData league, int? rank)
    {
        var afterSeason = PvpSeasonRewardDetail.Read(league.SeasonRewards, league.tier_player_bucket_limit);
        var slots = PvpSeasonRewardDetail.Read(league.RoundRewards, league.tier_player_bucket_limit);
        _Slots.Show(slots, (UiPvpRewardRow row, PvpSeasonRewardDetail slot) =>
            row.SetInfo(slot, afterSeason.Find(other => other.Holds(slot._minRank))?._list ?? [], rank is { } own && slot.Holds(own)));
    }
}

public sealed class UiPvpRewardRow : Component
{
    public Label _TextRank = null!;
    public PrizeIcons _Round = null!;
    public PrizeIcons _Season = null!;

    public void SetInfo(PvpSeasonRewardDetail slot, IReadOnlyList<RewardBlock> afterSeason, bool isOwn)
    {
        _TextRank.Text = slot._minRank == slot._maxRank ? $"{slot._minRank}" : $"{slot._minRank}–{slot._maxRank}";
        _Round.Show(slot._list);
        _Season.Show(afterSeason);
        GetComponent<Widget>()!.Box = World.Current.Ui.Theme.Box(isOwn ? "table-row-marked" : "table-row");
    }
}

/// <summary>What some ranks of a board win.</summary>
public sealed record PvpSeasonRewardDetail(int _minRank, int _maxRank, IReadOnlyList<RewardBlock> _list)
{
    private const int Percent = 100;

    /// <param name="places">On the board. Shares count all of them, but begin after the single ranks before them.</param>
    public static List<PvpSeasonRewardDetail> Read(IEnumerable<EventRewardData> brackets, int places)
    {
        var (slots, last) = (new List<PvpSeasonRewardDetail>(), 0);
        foreach (var bracket in brackets)
        {
            var isShare = bracket._BracketType == RewardBracketTypeEnum.ePercentage;
            var (first, end) = isShare
                ? (Math.Max(last, bracket._BracketRangeMin * places / Percent) + 1, bracket._BracketRangeMax * places / Percent)
                : (bracket._BracketRangeMin + 1, bracket._BracketRangeMax);
            if (end < first)
                continue;
            slots.Add(new(first, end, bracket._RewardBlockList));
            last = end;
        }
        return slots;
    }

    public bool Holds(int rank) => _minRank <= rank && rank <= _maxRank;
}
