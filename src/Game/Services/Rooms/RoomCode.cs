using System.Globalization;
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

    /// <summary>As it was typed or pasted, on any keyboard: many write the digits in a script of their own.</summary>
    public static string Read(string text) => string.Concat(text.Select(Plain).Where(char.IsAsciiLetterOrDigit)).ToUpperInvariant();

    /// <summary>There are letters of another keyboard in it. A hyphen only parts the code.</summary>
    public static bool HasOthers(string text) => text.Select(Plain).Any(static sign => !char.IsAscii(sign) && !char.IsWhiteSpace(sign));

    private static char Plain(char sign) => CharUnicodeInfo.GetDecimalDigitValue(sign) is >= 0 and var digit ? (char)('0' + digit) : sign;
}
