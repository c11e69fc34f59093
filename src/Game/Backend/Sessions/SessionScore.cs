using System.Globalization;
using System.Text.Json.Nodes;

namespace Game.Backend.Sessions;

public enum SessionResult
{
    WIN,
    LOSS,
    TIE,
}

/// <summary>What a member has won in a whole session.</summary>
public class SessionScore
{
    public GWUser? user { get; internal set; }

    public int xp { get; private set; }

    public int rp { get; private set; }

    public int hp { get; private set; }

    public float score { get; internal set; }

    /// <summary>Takes the numbers that are there, in an object or one alone. What can't be read counts as 0.</summary>
    internal void update(JsonNode? told)
    {
        if (told is not JsonObject members)
        {
            score = (float)Read(told, score);
            return;
        }
        (xp, hp, rp) = ((int)Read(members["xp"], xp), (int)Read(members["hp"], hp), (int)Read(members["rp"], rp));
        score = (float)Read(members["score"], score);
    }

    private static double Read(JsonNode? told, double held) =>
        told == null ? held : double.TryParse(told.Text(), NumberStyles.Float, CultureInfo.InvariantCulture, out var number) ? number : 0;
}

/// <summary>A member's part in the round that is being played.</summary>
public sealed class RoundScore : SessionScore
{
    /// <summary>He began the round.</summary>
    public bool creator { get; internal set; }

    public SessionResult result { get; internal set; } = SessionResult.TIE;

    /// <summary>What a reply or a message adds to the round.</summary>
    public Dictionary<string, string> extra { get; } = [];

    internal void TakeExtra(JsonNode? told)
    {
        foreach (var (name, value) in told.Members())
            extra[name] = value.Text();
    }
}
