/*
 * Answers balance queries on a profile with 0 through None(). As these are extensions, a matching
 * instance method on ProfileManager would take precedence without a change to callers.
 */
namespace Game.Services;

internal static class MissingBalances
{
    public static int GetTournamentTickets(this ProfileManager profile) => None();

    public static int GetCurrUserFanPoints(this ProfileManager profile) => None();

    public static int GetCurrUserXP(this ProfileManager profile) => None();

    public static int GetCurrUserRP(this ProfileManager profile) => None();

    public static int GetCurrGrindCurrencyCnt(this ProfileManager profile) => None();

    public static int GetCurrPremiumCurrencyCnt(this ProfileManager profile) => None();

    public static int GetCurrPlayoffTokenCnt(this ProfileManager profile) => None();

    public static int GetInventoryItemCount(this ProfileManager profile, int item) => None();

    /// <summary>
    /// Reports to Unbuilt on each read before giving 0.
    /// </summary>
    private static int None()
    {
        Unbuilt.Here();
        return 0;
    }
}
