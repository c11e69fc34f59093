using System.Globalization;

namespace Game.Data;

/// <summary>The rank that quick matches and tournaments raise, and the XP earned within it.</summary>
public sealed partial class ProfileManager
{
    private const string TournamentXpScore = "TOURNAMENT_XP";
    private const string RankScore = "TOURNAMENT_LEVEL";
    private const string AnnouncedRankScore = "TOURNAMENT_PREV_LEVEL";

    /// <summary>The player has reached a rank of which he hasn't been told.</summary>
    public bool IsRankUpPending => !isGameOffline && GetTournamentCurrRank() > 0 && GetTournamentCurrRank() != GetTournamentPrevRank();

    public int GetTournamentXp() => isGameOffline ? 0 : RankScoreOf(TournamentXpScore);

    public int GetTournamentCurrRank() => RankScoreOf(RankScore);

    /// <summary>The last rank of which the player was told.</summary>
    public int GetTournamentPrevRank() => RankScoreOf(AnnouncedRankScore);

    public void SetTournamentCurrRank(int level, bool saveToServer, string? tag) => WriteRankScore(RankScore, $"{level}", saveToServer, tag);

    public void SetTournamentPrevRank(int level, bool saveToServer, string? tag) => WriteRankScore(AnnouncedRankScore, $"{level}", saveToServer, tag);

    /// <summary>Raises the rank as often as it is enough for; at the top nothing counts any more.</summary>
    public void AddTournamentXp(int xp, bool saveToServer, string? tag)
    {
        var (ranks, rank) = (TournamentEconomyHandler.Instance.TournamentProgressionDatas, GetTournamentCurrRank());
        if (rank + 1 >= ranks.Count)
            return;
        var (reached, rest) = (rank, GetTournamentXp() + xp);
        while (reached + 1 < ranks.Count && rest >= ranks[reached + 1].XPThreshold)
            rest -= ranks[++reached].XPThreshold;
        if (reached > rank)
            SetTournamentCurrRank(reached, saveToServer: false, tag);
        WriteRankScore(TournamentXpScore, reached > rank ? $"{rest}" : xp.ToString("+0;-0", CultureInfo.InvariantCulture), saveToServer, tag);
    }

    private int RankScoreOf(string name) => (int)Math.Max(0, mUserProfile?._ProfilData.GetScore(name) ?? 0);

    private void WriteRankScore(string name, string value, bool saveToServer, string? tag) => mUserProfile?._ProfilData.UpdateScore(name, value, null, saveToServer, tag);
}
