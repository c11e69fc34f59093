using Game.Backend;
using Game.Data.Stores;
using Server.Accounts;

namespace Desktop.Servers;

/// <summary>What a game asks a server before it shows who plays here: whoever answers may be a stranger.</summary>
internal static class ServerGreeting
{
    private const string Admin = "v2/play/nimbo-admin/";
    private const int SecondsToProve = 4;
    private const int LongestAnswer = 100;

    /// <summary>None when nobody answers there, or no such server.</summary>
    public static string? NameOf(Uri server, int seconds) => Ask(server, "name", seconds) is { Length: > 0 } name && name.All(char.IsAsciiHexDigit) ? name : null;

    /// <summary>The player of that folder has been there before. It proves so by the hash of his secret, which he keeps to himself.</summary>
    public static bool Knows(Uri server, string folder)
    {
        var kept = Keyring.Of(folder);
        var (device, secret, question) = (kept.Get(Credentials.DeviceKey, ""), kept.Get(Credentials.SecretKey, ""), Credentials.Draw(digits: 32));
        return device.Length > 0 && secret.Length > 0 && Ask(server, $"knows/{device}/{question}", SecondsToProve) == Secrets.Prove(Secrets.Hash(secret), question);
    }

    private static string? Ask(Uri server, string question, int seconds)
    {
        try
        {
            using var client = new HttpClient(new SocketsHttpHandler { AllowAutoRedirect = false })
            {
                BaseAddress = server,
                Timeout = TimeSpan.FromSeconds(seconds),
                MaxResponseContentBufferSize = LongestAnswer,
            };
            return client.GetStringAsync(Admin + question).GetAwaiter().GetResult().Trim('"');
        }
        catch (Exception fault) when (fault is HttpRequestException or OperationCanceledException)
        {
            // The player is told when his game can't sign in.
            return null;
        }
    }
}
