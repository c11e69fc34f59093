using System.Text.Json.Nodes;

namespace Game.Backend;

/// <summary>Makes users out of what replies and messages tell of other players.</summary>
internal static class UserReader
{
    private const string Scores = "profile_scores";
    private const string IsBot = "is_bot";

    /// <summary>His identity is among his attributes.</summary>
    public static GWUser Person(JsonNode? person) => Describe(new(), person);

    /// <summary>Who isn't said to be a bot is none.</summary>
    public static GWUser PersonOrBot(JsonNode? person)
    {
        var user = Person(person);
        if (user.is_bot == null)
            user.update_attribs(new JsonObject { [IsBot] = bool.FalseString });
        return user;
    }

    /// <summary>Somebody who can be addressed, by his "mode" and "id"; none when one of them is missing.</summary>
    public static GWUser? Login(JsonNode? person) =>
        person is JsonObject && person["mode"] is { } mode && person["id"] is { } id ? Describe(new(mode.Text(), id.Text()), person, "mode", "id") : null;

    /// <summary>Somebody who can be addressed by the first identity among his attributes.</summary>
    public static GWUser WithIdentity(JsonNode person)
    {
        var identity = Array.Find(GWUser.ID_ATTRS, name => person[name].Text().Length > 0);
        return Describe(identity == null ? new() : new(GWUser.getServiceForMode(identity), person[identity].Text()), person);
    }

    /// <summary>Somebody whom a search has found. He may come without a "mode" and "id".</summary>
    public static GWUser Opponent(JsonNode person) => Describe(new(person["mode"].Text(), person["id"].Text()), person, "mode", "id", Scores);

    /// <summary>Gives him all texts and numbers there as attributes, and his scores.</summary>
    public static GWUser Describe(GWUser user, JsonNode? person, params string[] leftOut)
    {
        user.update_attribs(Json.From(person.Members()
            .Where(entry => entry.Value is JsonValue && !leftOut.Contains(entry.Key, StringComparer.OrdinalIgnoreCase))
            .Select(static entry => KeyValuePair.Create(entry.Key, entry.Value.Text()))));
        if (person?[Scores] is { } scores)
            user.profile_scores.set(scores);
        return user;
    }
}
