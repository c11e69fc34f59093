using System.Text.Json.Nodes;
using Game.Backend;
using Game.Match;

namespace Game.Pvp;

/// <summary>A league of a season: how its matches go, who leaves it and what it pays.</summary>
public sealed class PvpSeasonDetailData(GWPvpSeasonDetail detail)
{
    /// <summary>From this step of the introduction on matches have their full length.</summary>
    private const int StepAfterLessons = 3;

    /// <summary>1 is the lowest.</summary>
    public int tier_id => detail.tier_id;

    public string tier_name => detail.tier_name;

    public string division_name => detail.division_name;

    /// <summary>Places on a board.</summary>
    public int tier_player_bucket_limit => detail.tier_player_bucket_limit;

    public int booster_par_match => detail.booster_par_match;

    public string stadium_name => detail.stadium_name;

    /// <summary>The overs with a power play; or −1 and how many the player may call; or 0 for none.</summary>
    public int[] power_play => detail.power_play ?? [0];

    /// <summary>Overs of the player's next innings here.</summary>
    public int mMatchOver => ProfileManager.Instance.IsPvpModeFtueCompleted() < StepAfterLessons ? 1 : FullOvers;

    /// <summary>Overs of an innings once the introduction is over.</summary>
    public int FullOvers => detail.over;

    public int BallsToPlay => mMatchOver * CurrentOver.BallsInOver;

    /// <summary>So many of the first of a board go up.</summary>
    public int PromotionCount => CountOf(detail.promotionData);

    /// <summary>So many of the last go down.</summary>
    public int DemotionCount => CountOf(detail.demotionData);

    /// <summary>The first rank that goes down; behind the last when nobody does.</summary>
    public int FirstDemotedRank => tier_player_bucket_limit - DemotionCount + 1;

    /// <summary>What the ranks win after a round.</summary>
    public List<EventRewardData> RoundRewards { get; } = EventRewardReader.Read(detail.rewardData["advancement_rewards"]);

    /// <summary>What they win after the last round.</summary>
    public List<EventRewardData> SeasonRewards { get; } = EventRewardReader.Read(detail.rewardData["season_end_rewards"]);

    public int GetPowerPlayOverCount() => power_play switch
    {
        [0, ..] or [< -1, ..] => 0,
        [-1, var count, ..] => count,
        _ => power_play.Length,
    };

    private int CountOf(JsonNode? threshold) => (int)((threshold?["value"]?.Number() ?? 0) * tier_player_bucket_limit);
}
