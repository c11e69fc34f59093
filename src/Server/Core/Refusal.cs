/*
 * Carries an error as an exception from wherever a handler finds it to the code that answers the
 * request, together with the HTTP status, the game's code, a name and a message. The factories
 * keep the values that belong together in one place, and callers add at most the words that vary.
 * Code with a refusal of its own, such as the sign-up or the paid marks, calls the constructor
 * directly.
 */
namespace Server.Core;

/// <summary>Ends a request with an error in its envelope, and takes back all that it has changed.</summary>
/// <param name="code">From 4000000 to 4000099 it tells the game that asking again is of no use.</param>
internal sealed class Refusal(
    int status, int code, string name, string message, JsonNode? extraData = null) : Exception(message)
{
    public int Status => status;

    public int Code => code;

    public string Name => name;

    /// <summary>
    /// Stays null with the factories below. A booking of a mark that was paid before puts that mark
    /// here.
    /// </summary>
    public JsonNode? ExtraData => extraData;

    public static Refusal Malformed(string why) => new(400, 4000000, "ERR_BAD_REQUEST", why);

    public static Refusal TooLarge(string why) => new(413, 4000001, "ERR_TOO_LARGE", why);

    public static Refusal NotYours() =>
        new(403, 4000003, "ERR_NOT_YOURS", "The secret that was sent doesn't open this.");

    public static Refusal NotFound(string what) => new(404, 4000004, "ERR_NOT_FOUND", $"There is no such {what}.");

    /// <summary>
    /// The word lands in the sentence as it is: "GRIND" gives "The player hasn't enough GRIND."
    /// </summary>
    public static Refusal NotEnough(string what) =>
        new(409, 4000005, "ERR_NOT_ENOUGH", $"The player hasn't enough {what}.");

    /// <summary>
    /// From here on the codes lie outside 4000000 to 4000099, so they don't tell the game to give
    /// up: with a token the same request can pass.
    /// </summary>
    public static Refusal NoToken() => new(401, 4010000, "ERR_NOT_SIGNED_IN", "A valid token is needed.");

    public static Refusal Damaged() => new(400, 4010001, "ERR_DAMAGED", "The request was damaged on its way.");

    public static Refusal TooMany() =>
        new(429, 4290001, "ERR_TOO_MANY", "Too much comes from this address. Try again in a while.");

    public static Refusal NoRoute() => new(404, 4040000, "ERR_NO_ROUTE", "There is no such route.");

    public static Refusal Banned() => new(403, 1100007, "ERR_BANNED", "The player is banned.");

    public static Refusal TooOld() =>
        new(426, 4260000, "ERR_TOO_OLD", "This server runs a newer version of the game. Update yours, and all you have won comes along.");

    public static Refusal TooNew() =>
        new(426, 4260001, "ERR_TOO_NEW", "This server runs an older version of the game. Ask its host to update it, and all you have won comes along.");

    public static Refusal Maintenance() => new(503, 5030000, "ERR_MAINTENANCE", "maintenance");

    public static Refusal NewerDatabase() =>
        new(503, 5030001, "ERR_NEWER_DATABASE", "A newer version of the game keeps the players here. Update this one.");

    public static Refusal Unavailable() => new(503, -20, "E_SERVER_ERROR", "Server error: it can't do this now");
}
