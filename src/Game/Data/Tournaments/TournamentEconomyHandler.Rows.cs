/*
 * The rows of the tournament economy's tables, as they are parsed from JSON. Each property is
 * bound to a short JSON name, so renaming a property leaves the format alone, while changing the
 * name in its attribute breaks tables already written. LoadData in the other half of the class
 * reads the rows, checks them as whole tables and builds its lists and dictionaries from them.
 */
using System.Text.Json.Serialization;

namespace Game.Data;

/// <content>The rows of its tables. Their keys are short, since they also travel as remote values.</content>
public sealed partial class TournamentEconomyHandler
{
    /// <summary>
    /// The numbers run from 0 for MatchResult to 10 for Autoplaybonus. LoadData refuses a rewards
    /// table with fewer than 11 rows, measured by the last member, so a member added after it has
    /// to move that check along.
    /// </summary>
    public enum MatchRewardsIds
    {
        MatchResult,
        DifficultyBonusEasy,
        DifficultyBonusMedium,
        DifficultyBonusHard,
        OversBonus2Overs,
        OversBonus5Overs,
        OversBonus10Overs,
        OversBonus20Overs,
        OversBonus50Overs,
        NonAutoplaybonus,
        Autoplaybonus,
    }

    public sealed class TournamentProgressionInfo
    {
        [JsonPropertyName("L")]
        public int RankId { get; set; }

        /// <summary>XP to be earned within the rank below.</summary>
        [JsonPropertyName("X")]
        public int XPThreshold { get; set; }

        /// <summary>
        /// LoadData adds ISLAND_LEAGUE to one rank's list after parsing. A table that lists it
        /// itself counts as doubled and is refused.
        /// </summary>
        [JsonPropertyName("M")]
        public List<TournamentType> ModesToUnlock { get; set; } = [];

        [JsonPropertyName("R")]
        public int TicketsReward { get; set; }
    }

    public sealed class TournamentProductInfo
    {
        /// <summary>
        /// The key of TournamentProductInfoDict; two rows with the same one make the whole table
        /// unusable.
        /// </summary>
        [JsonPropertyName("Id")]
        public TournamentType TournamentID { get; set; }

        [JsonPropertyName("N")]
        public string TournamentName { get; set; } = "";

        [JsonPropertyName("ET")]
        public int EntryTicketsReq { get; set; }

        /// <summary>The store's products that open it for good.</summary>
        [JsonPropertyName("SP")]
        public int ProductId { get; set; }

        [JsonPropertyName("DP")]
        public int ProductId_Discounted { get; set; }

        [JsonPropertyName("WX")]
        public int TournamentWinXP { get; set; }

        [JsonPropertyName("LX")]
        public int TournamentLostXp { get; set; }

        [JsonPropertyName("WT")]
        public int TournamentWinTickets { get; set; }

        [JsonPropertyName("LT")]
        public int TournamentLostTickets { get; set; }

        [JsonPropertyName("TI")]
        public string TournamentTrophyImage { get; set; } = "";

        public string TrophyPicture => "pictures/trophies/" + TournamentTrophyImage;
    }

    [StoredRecord]
    public sealed class MatchRewards
    {
        [JsonPropertyName("Id")]
        public MatchRewardsIds RewardId { get; set; }

        [JsonPropertyName("WX")]
        public int MatchWinXP { get; set; }

        [JsonPropertyName("LX")]
        public int MatchLostXP { get; set; }

        [JsonPropertyName("WT")]
        public int MatchWinTickets { get; set; }

        [JsonPropertyName("LT")]
        public int MatchLostTickets { get; set; }
    }
}
