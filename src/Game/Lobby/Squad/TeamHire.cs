using Game.Match;
using Game.Services;

namespace Game.Lobby;

/// <summary>What a side costs for one match with a friend. Each such match makes the next hire dearer, until a day has passed.</summary>
internal static class TeamHire
{
    private const string WindowKey = "KEY_HIRE_COST_REFRESH_TIMER_PREF";
    private const string CountKey = "KEY_HIRE_COST_REFRESH_COUNT_PREF";

    private static DateTime Now => GlobalTimer.Instance.GetCurrentDateTime();

    /// <summary>His own side is always free, and in e-sports so is every other.</summary>
    public static Cost CostOf(TeamDataContainer team) => new(
        RewardTypeEnum.ePremium,
        team._TeamId == RealtimeData.MY_TEAM_ID || ProfileManager.Instance.mCurrGameMode == GameMode.PVP_ESPORTS ? 0 : GetHireCost(team._BaseHireCost, team._HireCostMultiplier, CountHires()));

    public static int GetHireCost(int aBaseCost, float aMultiplier, int aNoOfHire) => aBaseCost + (int)MathF.Ceiling(aBaseCost * aMultiplier * aNoOfHire);

    /// <summary>A match with a friend has begun.</summary>
    public static void Count() => PlayerPrefsPlus.SetInt(CountKey, CountHires() + 1);

    /// <summary>One has ended without a result.</summary>
    public static void TakeBack() => PlayerPrefsPlus.SetInt(CountKey, Math.Max(0, PlayerPrefsPlus.GetInt(CountKey) - 1));

    // A day begins with the first price that is asked for after the last one.
    private static int CountHires()
    {
        var day = TimeSpan.FromSeconds(StaticGameData.Instance.mLobbyModeGlobalData._HiringCostResetTimer);
        if (UtcText.Until(PlayerPrefsPlus.GetString(WindowKey), Now, day) == TimeSpan.Zero)
        {
            PlayerPrefsPlus.SetString(WindowKey, UtcText.Write(Now + day));
            PlayerPrefsPlus.SetInt(CountKey, 0);
        }
        return PlayerPrefsPlus.GetInt(CountKey);
    }
}
