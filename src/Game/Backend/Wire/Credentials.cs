using System.Security.Cryptography;

namespace Game.Backend;

/// <summary>What proves to the server who plays here. An id alone opens nothing.</summary>
public static class Credentials
{
    public const string DeviceKey = "KEY_DEVICE_ID";
    public const string SecretKey = "KEY_DEVICE_SECRET";

    private const string AccountTokenKey = "KEY_CLUB_ACCOUNT_TOKEN";

    /// <summary>Under these they lie among the preferences.</summary>
    public static IReadOnlyList<string> Keys { get; } = [DeviceKey, SecretKey, AccountTokenKey];

    /// <summary>Drawn at the first start: it tells nothing about the machine.</summary>
    public static string DeviceId => DrawnOnce(DeviceKey, digits: 32);

    public static string DeviceSecret => DrawnOnce(SecretKey, digits: 64);

    /// <summary>Of the club account that was last signed in to; empty without one.</summary>
    public static string AccountToken
    {
        get => Preferences.Store.Get(AccountTokenKey, "");
        set => Preferences.Store.Set(AccountTokenKey, value);
    }

    public static string Draw(int digits) => RandomNumberGenerator.GetHexString(digits, lowercase: true);

    private static string DrawnOnce(string key, int digits)
    {
        if (Preferences.Store.Get(key, "").Length == 0)
            Preferences.Store.Set(key, Draw(digits));
        return Preferences.Store.Get(key, "");
    }
}
