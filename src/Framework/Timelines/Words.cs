/*
 * Splits a line at its spaces into a queue that the reader empties from the front. Take removes a
 * word only if it matches, so choices can be tried in turn, while Next and Number throw a
 * FormatException when they find nothing fitting.
 */
using System.Globalization;
using System.Numerics;

namespace Framework.Timelines;

/// <summary>The words of one line, taken from the front.</summary>
internal sealed class Words(string line)
{
    /// <summary>
    /// Trimming also removes the carriage return that Windows line ends leave on the last word.
    /// </summary>
    private readonly Queue<string> left = new(line.Split(' ', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries));

    public bool Any => left.Count > 0;

    public bool IsNumber => Any && float.TryParse(left.Peek(), NumberStyles.Float, CultureInfo.InvariantCulture, out var number) && float.IsFinite(number);

    public string Next() => Any ? left.Dequeue() : throw new FormatException("the line ends too early");

    public bool Take(string word) => Any && left.Peek() == word && left.TryDequeue(out _);

    public float Number() => IsNumber ? float.Parse(Next(), NumberStyles.Float, CultureInfo.InvariantCulture) : throw new FormatException("a number is missing");

    /// <summary>Three numbers, or two for a place on the ground.</summary>
    public Vector3 Place()
    {
        // "3 4" gives (3, 0, 4) and "3 1 4" gives (3, 1, 4). A third number is always taken as
        // part of the place.
        var (x, second) = (Number(), Number());
        return IsNumber ? new Vector3(x, second, Number()) : new Vector3(x, 0, second);
    }

    public string[] Rest()
    {
        string[] rest = [.. left];
        left.Clear();
        return rest;
    }
}
