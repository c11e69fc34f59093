using System.Globalization;

namespace Game.Data;

/// <summary>
/// Energy and stamina follow the player to any machine. The account keeps what he has spent or got, and when; what time has given
/// back since is worked out from that.
/// </summary>
internal static class AccountTimers
{
    private const string KeyStart = "TIMER_";

    /// <param name="account">None while he is offline: then he goes on with what this machine knows.</param>
    /// <param name="seconds">For one more.</param>
    public static void Begin(TimedProperty timer, UserData? account, string id, long seconds, int most)
    {
        if (account?.GetData(KeyStart + id).Split(' ') is [var stored, var begun]
            && int.TryParse(stored, CultureInfo.InvariantCulture, out var value) && long.TryParse(begun, CultureInfo.InvariantCulture, out var start))
            TimedProperty.Store(id, value, value < most ? start : 0);
        timer.Init(id, seconds, most, aPresistent: true, aDefaultToMax: true);
        // The account's time would put him back at every start until the clock has come so far again.
        timer.PutBack.Add(() => Keep(timer));
    }

    /// <summary>The player has changed it.</summary>
    public static void Keep(TimedProperty timer)
    {
        if (ProfileManager.Instance.mUserProfile?._UserData is not { } account)
            return;
        account.AddOrUpdateUserData(KeyStart + timer._id, string.Create(CultureInfo.InvariantCulture, $"{timer.Currentvalue} {timer.GetStartTime()}"));
        account.CacheServerData();
    }
}
