using System.Text;

namespace Game.App.Content;

/// <summary>Content may travel in a form that nobody reads by accident: mixed with a key, as Base64.</summary>
public static class ContentCipher
{
    private static readonly byte[] Key = "Kolvane"u8.ToArray();

    public static string Encode(string text) => Convert.ToBase64String(Mix(Encoding.UTF8.GetBytes(text)));

    /// <summary>The text as it was before; one that was never encoded stays as it is.</summary>
    public static string Decode(string text)
    {
        var bytes = new byte[text.Length];
        return Convert.TryFromBase64String(text, bytes, out var count) ? Encoding.UTF8.GetString(Mix(bytes.AsSpan(0, count))) : text;
    }

    private static Span<byte> Mix(Span<byte> bytes)
    {
        for (var index = 0; index < bytes.Length; index++)
            bytes[index] ^= Key[index % Key.Length];
        return bytes;
    }
}
