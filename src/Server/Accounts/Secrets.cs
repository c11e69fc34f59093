using System.Security.Cryptography;
using System.Text;

namespace Server.Accounts;

/// <summary>Tokens and the secrets of machines are long and random, so a quick hash is enough to keep them.</summary>
public static class Secrets
{
    public const int LeastLength = 32;

    public static string NewId() => RandomNumberGenerator.GetHexString(24, lowercase: true);

    public static string NewToken() => RandomNumberGenerator.GetHexString(64, lowercase: true);

    public static string Hash(string secret) =>
        Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(secret)));

    /// <summary>Only who has the secret or its hash can answer so, and the answer tells neither.</summary>
    public static string Prove(string hash, string question) =>
        Convert.ToHexStringLower(HMACSHA256.HashData(Encoding.UTF8.GetBytes(hash), Encoding.UTF8.GetBytes(question)));
}
