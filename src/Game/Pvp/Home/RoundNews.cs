using Game.Backend;

namespace Game.Pvp;

/// <summary>What the end of a round or of a season has brought the player. It is kept until he has been told, also when the game is closed before that.</summary>
[StoredRecord]
public sealed class RoundNews
{
    private const string Key = "KEY_PVP_ROUND_NEWS";

    public int OldLeague;
    public int NewLeague;
    public string LeagueName = "";

    /// <summary>0 when it isn't known.</summary>
    public int Rank;
    public long Points;

    /// <summary>Wins in a row. The next round begins without them.</summary>
    public int Streak;

    /// <summary>It lies in his inbox.</summary>
    public bool HasPrize;
    public bool IsSeasonOver;

    /// <summary>None when there is nothing that he hasn't heard.</summary>
    public static RoundNews? Waiting => PlayerPrefsPlus.GetObject<RoundNews>(Key);

    public bool IsPromotion => NewLeague > OldLeague;

    public bool IsDemotion => NewLeague < OldLeague;

    private static PvpModeGWData Record => StaticGameData.Instance.GetPvpModeData().GetPvpModeGwData();

    public static void Keep(GWPvpSeasonUserStatus status) => Store(new()
    {
        OldLeague = status.old_tier,
        NewLeague = status.new_tier,
        LeagueName = NameOf(status.new_tier),
        Rank = status.rank,
        Points = status.score,
        Streak = Record._CurrentWinStreak,
        HasPrize = IsPaid(status),
    });

    /// <param name="status">How his last round ended; none while the server hasn't told.</param>
    public static RoundNews OfSeasonEnd(GWPvpSeasonUserStatus? status = null)
    {
        var record = Record;
        return new()
        {
            OldLeague = record._CurrentLeague,
            NewLeague = record._CurrentLeague,
            LeagueName = NameOf(record._CurrentLeague),
            Rank = status?.rank ?? 0,
            Points = status?.score ?? record._CurrentTrophy,
            Streak = record._CurrentWinStreak,
            HasPrize = status is { } last && IsPaid(last),
            IsSeasonOver = true,
        };
    }

    /// <summary>Only who has played in its last round is told, and only once.</summary>
    public static void KeepSeasonEnd(GWPvpSeasonUserStatus status)
    {
        if (Record._CurrentMatchCount == 0)
            return;
        Store(OfSeasonEnd(status));
        StaticGameData.Instance.GetPvpModeData().ResetPvpModeGwData();
    }

    public static void Forget() => PlayerPrefsPlus.DeleteKey(Key);

    private static void Store(RoundNews news) => PlayerPrefsPlus.SetObject(Key, news);

    // The same ranks are paid after a round and after the season.
    private static bool IsPaid(GWPvpSeasonUserStatus status) => status.score > 0 && PrizesOf(status.old_tier).Exists(prize => prize.Holds(status.rank));

    private static List<PvpSeasonRewardDetail> PrizesOf(int league) =>
        PvpSeasonFrameworkManager.Instance.GetTierData(league) is { } detail ? PvpSeasonRewardDetail.Read(detail.RoundRewards, detail.tier_player_bucket_limit) : [];

    private static string NameOf(int league) => PvpSeasonFrameworkManager.Instance.GetTierData(league)?.tier_name ?? "";
}
