using System.Text;

namespace Game.App.Content;

/// <summary>Content may travel in a form that nobody reads by accident: mixed with a key, as Base64.</summary>
public static class ContentCipher
{
    private static readonly byte[] Key = "Kolvane"u8.ToArray();

    public static string Encode(string text) => Convert.ToBase64String(Mix(Encoding.UTF8.GetBytes(text)));

    public static string Decode(string text) => Encoding.UTF8.GetString(Mix(Convert.FromBase64String(text)));

    private static byte[] Mix(byte[] bytes)
    {
        for (var index = 0; index < bytes.Length; index++)
            bytes[index] ^= Key[index % Key.Length];
        return bytes;
    }
}
