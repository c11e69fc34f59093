using System.Text.Json.Nodes;
using Game.Backend;

namespace Game.Pvp;

/// <summary>A season against others. It is played in rounds; after each the best and the last of every board change their league.</summary>
public sealed class PvpSeasonData
{
    /// <summary>So long before a round ends no match begins: it would outlast the round.</summary>
    public static readonly TimeSpan Buffer = TimeSpan.FromSeconds(600);

    private readonly TimeSpan round;

    public PvpSeasonData(GWPvpSeason season)
    {
        mGWSeason = season;
        mSeasonType = season.status switch { "running" => SeasonTypeEnum.eCurrent, "future" => SeasonTypeEnum.eFuture, _ => SeasonTypeEnum.ePast };
        round = TimeSpan.FromHours(Math.Max(0, season.advancement_hours));
        mMMList = [.. (season.matchmaking ?? []).Select(PvpSeasonMatchMaking.Read)];
    }

    public GWPvpSeason mGWSeason { get; }

    public SeasonTypeEnum mSeasonType { get; }

    public string mSeasonId => mGWSeason.season_id ?? "";

    public string mSeasonName => mGWSeason.name ?? "";

    /// <summary>The score that its boards rank by.</summary>
    public string lb_scoring_field => mGWSeason.lb_scoring_field ?? "";

    /// <summary>The number of its highest league.</summary>
    public int mMaxTier => mGWSeason.season_max_tier;

    /// <summary>The sides that everybody may take.</summary>
    public int[] mTeam_id => mGWSeason.team_id ?? [];

    /// <summary>Those for subscribers.</summary>
    public int[] mPremimum_Team_id => mGWSeason.premimum_team_id ?? [];

    public IReadOnlyList<PvpSeasonMatchMaking> mMMList { get; }

    /// <summary>Until it ends, or if it is still to come, until it begins.</summary>
    public TimeSpan TimeLeft => (mSeasonType == SeasonTypeEnum.eFuture ? mGWSeason.start_time : mGWSeason.end_time) - Now;

    /// <summary>The next change of leagues; the season's end when it has no rounds.</summary>
    public DateTime RoundEnd
    {
        get
        {
            if (round <= TimeSpan.Zero)
                return mGWSeason.end_time;
            var rounds = Math.Max(1, Math.Floor((Now - mGWSeason.start_time) / round) + 1);
            var end = mGWSeason.start_time + rounds * round;
            return end < mGWSeason.end_time ? end : mGWSeason.end_time;
        }
    }

    public TimeSpan NextRoundIn => RoundEnd - Now;

    /// <summary>Nobody changes his league after it: the next season begins in the lowest for everybody.</summary>
    public bool IsLastRound => RoundEnd == mGWSeason.end_time;

    /// <summary>Until the last moment at which a match of this round can begin.</summary>
    public TimeSpan RoundLeft => NextRoundIn - Buffer;

    /// <summary>The round is about to end.</summary>
    public bool IsRoundClosing => RoundLeft <= TimeSpan.Zero;

    /// <summary>It has begun or ended since the list was fetched.</summary>
    public bool IsOutdated => mSeasonType != SeasonTypeEnum.ePast && TimeLeft <= TimeSpan.Zero;

    /// <summary>The player's record belongs to this season.</summary>
    public bool mIsParticipated => StaticGameData.Instance.GetPvpModeData().GetPvpModeGwData()._CurrentSeasonID == mSeasonId;

    private static DateTime Now => GlobalTimer.Instance.GetCurrentDateTime();

    /// <summary>What the steps of a streak pay in a league. The stages of the table come again and again.</summary>
    /// <param name="aGroup">Which stage of the streak, counted from 1.</param>
    public static List<PvpSingleWinstreakReward> GetPvPTierWinstreakData(int aTierId, int aGroup) =>
        StaticGameData.Instance.pCurrPVPWinstreakData.Find(tier => tier.tierId == aTierId)?.lstPvpWinstreakGroups is { Count: > 0 } groups
            ? groups[Math.Max(0, aGroup - 1) % groups.Count].lstPvpWinstreakRewards
            : [];
}

/// <summary>Which rule of the server finds opponents for teams of such a rating.</summary>
/// <param name="matchMakingId">By wins in the running stage of the streak.</param>
public sealed record PvpSeasonMatchMaking(float minRange, float maxRange, List<string> matchMakingId)
{
    internal static PvpSeasonMatchMaking Read(JsonNode row) =>
        new((float)row.Need("min_rating").Number(), (float)row.Need("max_rating").Number(), [.. row.Need("win_streak").AsObject().Select(static rule => rule.Value.Text())]);
}
