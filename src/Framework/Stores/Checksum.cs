/*
 * Computes the CRC-32C of a text's UTF-8 bytes as eight lowercase hex digits.
 */
using System.Buffers.Binary;
using System.Numerics;
using System.Text;

namespace Framework.Stores;

/// <summary>Tells whether stored text is still the text that was written.</summary>
internal static class Checksum
{
    public static string Of(string text) => Of(Encoding.UTF8.GetBytes(text)).ToString("x8");

    private static uint Of(ReadOnlySpan<byte> bytes)
    {
        var sum = uint.MaxValue;
        // Little-endian reads give the same sum on every machine; 20 bytes take two steps here and
        // leave four for the next loop.
        for (; bytes.Length >= sizeof(ulong); bytes = bytes[sizeof(ulong)..])
            sum = BitOperations.Crc32C(sum, BinaryPrimitives.ReadUInt64LittleEndian(bytes));
        foreach (var rest in bytes)
            sum = BitOperations.Crc32C(sum, rest);
        return ~sum;
    }
}
