/*
 * Reads the player's profile anew on each access and supplies a fallback where there is none. The
 * smaller facts feed the standing in position 9, and EarnedBalance makes the row that EventLine
 * writes from 11 on.
 */
using Game.Match;

namespace Game.Services;

/// <summary>What many events tell about the player. Before there is one, every number is 0.</summary>
internal static class PlayerFacts
{
    /// <summary>
    /// A profile that is no longer alive counts as none.
    /// </summary>
    public static ProfileManager? Profile => ProfileManager.Instance is { IsAlive: true } profile ? profile : null;

    public static GlobalData Global => StaticGameData.Instance.pGlobalDataInstance;

    public static GameMode Mode => Profile?.mCurrGameMode ?? GameMode.NONE;

    public static string Level => $"{Profile?.GetUserLevel() ?? 0}";

    public static int Rank => Profile?.GetTournamentCurrRank() ?? 0;

    public static TeamType TeamType => Profile?.mCurrentTeamTypeForQM ?? TeamType.None;

    public static int LegendaryMatchId => Profile?.GetCurrentMatchId() ?? 0;

    /// <summary>
    /// Ids count from 1; id 0 looks for element -1 and gives null.
    /// </summary>
    public static LegendaryModeMatchData? LegendaryMatch => StaticGameData.Instance.mList_LegendaryMatchData.ElementAtOrDefault(LegendaryMatchId - 1);

    /// <summary>A dot and the rank in the modes that have ranks, else nothing.</summary>
    public static string RankIfAny => Mode.IsQuickMatch() ? $".{Rank}" : "";

    public static string TierIfAny => Mode == GameMode.PVP ? $".{ModeFacts.Now.Tier()}" : "";

    /// <summary>
    /// Each text is the gain, a dot and the balance. The order is fixed, because Balances takes the
    /// first six; the last two have no gain to report.
    /// </summary>
    public static string[] EarnedBalance(Earned earned) =>
    [
        $"{earned.Xp}.{Profile?.GetCurrUserXP() ?? 0}",
        $"{earned.Rp}.{Profile?.GetCurrUserRP() ?? 0}",
        $"{earned.EventTickets}.{Profile?.GetInventoryItemCount(Global._StoreItemIdForEventTicket) ?? 0}",
        $"{earned.Coins}.{Profile?.GetCurrGrindCurrencyCnt() ?? 0}",
        $"{earned.Gems}.{Profile?.GetCurrPremiumCurrencyCnt() ?? 0}",
        $"{earned.Tokens}.{Profile?.GetCurrPlayoffTokenCnt() ?? 0}",
        $"0.{Profile?.GetTournamentXp() ?? 0}",
        $"0.{Profile?.GetTournamentTickets() ?? 0}",
    ];
}
