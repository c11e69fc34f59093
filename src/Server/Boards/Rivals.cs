using System.Buffers.Binary;
using System.Security.Cryptography;
using System.Text;

namespace Server.Boards;

/// <summary>How many invented rivals a board has, and where they end.</summary>
/// <param name="Best">Nobody ends above it.</param>
/// <param name="Match">About so much a rival wins at a time.</param>
internal sealed record Crowd(int Count, int Lowest, int Best, int Match)
{
    public static Crowd From(JsonNode settings) =>
        new((int)settings["count"]!, (int?)settings["lowest"] ?? 0, (int)settings["best"]!, (int)settings["match"]!);
}

/// <summary>
/// The computer players who fill up a board. Nothing of them is stored: who they are and how they stand follows from the
/// board's name and the time. Their scores never fall, and are final when the board closes.
/// </summary>
internal sealed class Rivals(JsonNode people)
{
    private readonly (string Name, string Country)[] all =
        [.. people["Items"]!.AsArray().Select(static person => ((string)person!["name"]!, (string)person["country"]!))];

    public IReadOnlyList<(string Name, string Country)> People => all;

    /// <summary>The best first, as they stand at that time.</summary>
    /// <param name="room">The worst make way when there is no room for all.</param>
    public List<Standing> On(string board, Crowd crowd, long start, long end, long now, int room = int.MaxValue)
    {
        var rivals = new List<Standing>(crowd.Count);
        var people = all.OrderBy(person => Draw($"{board}/{person.Name}")).Take(crowd.Count).ToList();
        for (var place = 1; place <= Math.Min(people.Count, room); place++)
        {
            var behind = 1 - place / (double)(crowd.Count + 1);
            var final = crowd.Lowest + (int)((crowd.Best - crowd.Lowest) * behind * behind * behind);
            var (name, country) = people[place - 1];
            var (part, reached) = Progress($"{board}/{name}", Math.Max(1, final / crowd.Match), start, end, now);
            var score = (long)(final * part);
            rivals.Add(new(name, score, score == 0 ? start : reached) { Name = name, Country = country, IsInvented = true });
        }
        rivals.Sort();
        return rivals;
    }

    /// <summary>From 0 to 1, and always the same for the same text.</summary>
    public static double Draw(string of) =>
        BinaryPrimitives.ReadUInt32LittleEndian(SHA256.HashData(Encoding.UTF8.GetBytes(of))) / (uint.MaxValue + 1.0);

    // His matches are spread over the whole time, and each ends at some moment of its share of it.
    private static (double Part, long Reached) Progress(string rival, int matches, long start, long end, long now)
    {
        var share = (end - start) / (double)matches;
        var played = (int)((Math.Clamp(now, start, end) - start) / share);
        if (played < matches && EndOf(played + 1) <= now)
            played++;
        return (played / (double)matches, played == 0 ? start : EndOf(played));

        long EndOf(int match) => start + (long)(share * (match - Draw($"{rival}/{match}")));
    }
}
