using System.Text.Json;

namespace Game.Data.Stores;

/// <summary>The player's small values: flags, counters, times and whole records, kept apart for each account.</summary>
public static class PlayerPrefsPlus
{
    /// <summary>Holds what is added to the keys of the account that plays; a guest has none.</summary>
    public const string AccountKey = "OTHER_USER";

    /// <summary>He who sits at this machine has agreed to what is stored and sent.</summary>
    public const string ConsentKey = "KEY_PERMISSION_UPDATED";

    /// <summary>On this machine the game no longer begins with the first match.</summary>
    internal const string TutorialKey = "KEY_LEGENDARY_FTUE_COMPLETE_NEW_V3";

    private const string KnownAccountsKey = "KEY_KNOWN_ACCOUNTS";

    // These must survive a change of account.
    private static readonly HashSet<string> DeviceWideKeys =
    [
        ConsentKey, "KEY_FB_LOGIN_STATUS", "KEY_APPLE_LOGIN_STATUS",
        TutorialKey, "KEY_CLUB_ACCOUNT_ID", "KEY_APPLE_ID", "UDID",
    ];

    /// <summary>Who plays here, and what must survive a change of account.</summary>
    internal static IEnumerable<string> AccountKeys => [AccountKey, KnownAccountsKey, .. DeviceWideKeys];

    private static PreferenceStore Store => Preferences.Store;

    private static string[] KnownAccounts => Store.Get(KnownAccountsKey, "").Split(' ', StringSplitOptions.RemoveEmptyEntries);

    public static void SetInt(string key, int value) => Store.Set(Final(key), value);

    public static int GetInt(string key, int defaultValue = 0) => Store.Get(Final(key), defaultValue);

    public static void SetFloat(string key, float value) => Store.Set(Final(key), value);

    public static float GetFloat(string key, float defaultValue = 0) => Store.Get(Final(key), defaultValue);

    public static void SetString(string key, string value) => Store.Set(Final(key), value);

    public static string GetString(string key, string defaultValue = "") => Store.Get(Final(key), defaultValue);

    public static void SetBool(string key, bool value) => SetInt(key, value ? 1 : 0);

    public static bool GetBool(string key, bool defaultValue = false) => GetInt(key, defaultValue ? 1 : 0) == 1;

    /// <summary>Keeps a whole record; its type carries <see cref="StoredRecordAttribute"/>.</summary>
    public static void SetObject<T>(string key, T value)
        where T : class => SetString(key, RecordFormat.Write(value));

    /// <summary>The record; nothing when there is none, and when it can't be read any more, which sets it aside.</summary>
    public static T? GetObject<T>(string key)
        where T : class => Read(key, RecordFormat.Read<T>);

    public static T GetObject<T>(string key, T defaultValue)
        where T : class => GetObject<T>(key) ?? defaultValue;

    /// <summary>The same for a record that is kept as plain JSON.</summary>
    public static T? GetJson<T>(string key)
        where T : class => Read(key, JsonHelper.RecordFromJson<T>);

    public static bool HasKey(string key) => Store.Has(Final(key));

    public static void DeleteKey(string key) => Store.Delete(Final(key));

    /// <summary>Forgets everything, of every account and of the device.</summary>
    public static void DeleteAll() => Store.DeleteAll();

    /// <param name="suffix">Keeps this account's values apart from the others'; empty for the guest.</param>
    internal static void UseAccount(string suffix)
    {
        if (suffix.Length > 0 && !KnownAccounts.Contains(suffix))
            Habits.HandOver(OfAccount(""), suffix);
        Store.Set(AccountKey, suffix);
        Store.Set(KnownAccountsKey, string.Join(' ', KnownAccounts.Union([suffix])));
    }

    /// <summary>Whether a stored name belongs to the account that plays. The guest's is all that is nobody else's, but for the consent.</summary>
    internal static bool IsOfAccount(string name) => OfAccount("") is { Length: > 0 } suffix
        ? name.EndsWith(suffix, StringComparison.Ordinal)
        : name is not (KnownAccountsKey or ConsentKey) && !KnownAccounts.Any(other => name.EndsWith(other, StringComparison.Ordinal));

    /// <summary>The name under which the account that plays keeps something of its own.</summary>
    internal static string OfAccount(string name) => name + Store.Get(AccountKey, "");

    private static T? Read<T>(string key, Func<string, T?> parse)
        where T : class
    {
        if (GetString(key) is not { Length: > 0 } text)
            return null;
        try
        {
            return parse(text);
        }
        catch (Exception damage) when (damage is InvalidDataException or JsonException)
        {
            Log.Warning($"The record {key} can't be read and is set aside: {damage.Message}");
            SetString(key + ".damaged", text);
            DeleteKey(key);
            return null;
        }
    }

    private static string Final(string key) =>
        DeviceWideKeys.Contains(key) ? key : OfAccount(key);
}
