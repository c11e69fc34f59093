using System.Security.Cryptography;

namespace Game.Services;

/// <summary>What one friend reads out and the other types.</summary>
public static class RoomCode
{
    private const int LeastLength = 4;
    private const string Digits = "123456789";

    // Nothing that is mistaken for something else.
    private const string DigitsAndLetters = Digits + "ABCDEFGHJKMNPQRSTUVWXYZ";

    /// <summary>Nobody can guess it.</summary>
    public static string Draw()
    {
        var settings = StaticGameData.Instance.mLobbyModeGlobalData;
        return RandomNumberGenerator.GetString(
            settings._LobbyModeCodeNumberOnly == 0 ? Digits : DigitsAndLetters, Math.Max(LeastLength, settings._LobbyModeCodeLength));
    }

    /// <summary>As it was typed or pasted.</summary>
    public static string Read(string text) => string.Concat(text.Where(char.IsAsciiLetterOrDigit)).ToUpperInvariant();
}
