/*
 * Stores attributes as one row for each player and name, and builds the profile out of those rows,
 * the players table and the Describe hooks of the modules. A PUT goes through Update, which checks
 * and writes the changes, and Tell answers with what the table then holds under the names that
 * were sent. TakeNameOf fills in a display name from a linked account, by the same test of fitness
 * that Update uses.
 */
using Server.Accounts;
using Wire;

namespace Server.Profiles;

/// <summary>
/// A player's attributes, which are named texts, and the profile: those, and what every module adds of him.
/// </summary>
internal static class Profile
{
    /// <summary>
    /// The primary key on player and name is what the "on conflict" clauses below rely on.
    /// </summary>
    public static readonly Module Module = new("profile",
        "create table attributes (player text not null references players on delete cascade, name text not null, value text not null, primary key (player, name))")
    {
        Routes =
            [Route.Get(Route.Game + "profile", Describe), Route.Get(Route.Game + "profile/with-storage", Describe)],
        Writes = [new("attributes", "PUT", Route.Game + "profile/update", Update, Tell)],
    };

    /// <summary>
    /// Update hands this name to Clubs.Link instead of storing it, and Describe fills it in from
    /// the player's account.
    /// </summary>
    private const string LinkedAccount = "fbid";
    private const string DisplayName = "displayname";
    private const string Country = "country";
    private const string Nameless = "Guest User";
    private const int MostAttributes = 1000;
    private const int LongestValue = 32 * 1024;
    /// <summary>
    /// Eight values of the greatest length reach it: 8 * 32768 = 262144.
    /// </summary>
    private const int LongestValues = 256 * 1024;

    // What the server knows comes last, so that no attribute can pass for it.
    public static JsonObject Describe(Call call)
    {
        var profile = call.Db.Query<(string, string)>(
            "select name, value from attributes where player = @Player", new { call.Player }).ToObject();
        profile["id"] = call.Player;
        profile["joined_date"] = Output.Date(
            call.Db.ExecuteScalar<long>("select joined from players where id = @Player", new { call.Player }));
        if (Players.AccountOf(call) is { } account)
            profile[LinkedAccount] = account;
        // The hooks run last and write into the same object, so a module can replace what was set
        // above, and a later module what an earlier one set.
        foreach (var module in Modules.All)
            module.Describe?.Invoke(call, profile);
        return profile;
    }

    /// <summary>What others see of him.</summary>
    public static string NameOf(Call call) =>
        call.Db.ExecuteScalar<string?>(
            "select value from attributes where player = @Player and name = @DisplayName",
            new { call.Player, DisplayName }) ?? Nameless;

    public static void Update(Call call, string target, JsonObject changes)
    {
        // Each change takes one branch. The tests of name and country only throw when the value is
        // unfit; a fit one falls through to the last branch, which stores it if NewestWords.Note
        // agrees and otherwise skips it without an error.
        foreach (var (name, value) in changes)
            if (name == LinkedAccount)
                Clubs.Link(call, value.Text("The account"));
            else if (name == DisplayName && !IsFitToShow(call, value.Text("The name")))
                throw Refusal.Malformed(
                    $"A name is {PlainLetters.LeastOfName} to {PlainLetters.MostOfName} letters or digits, and offends nobody.");
            else if (name == Country
                && !(value.Text("The country") is var country && RoomRules.IsText(country) && IsDecent(call, country)))
                throw Refusal.Malformed("That is no country.");
            else if (Writes.NewestWords.Note(call, "attribute", name))
                call.Db.Execute(
                    "insert into attributes values (@Player, @name, @value) "
                    + "on conflict (player, name) do update set value = @value",
                    new { call.Player, name = Input.Name(name), value = value.Text("An attribute", LongestValue) });
        // Called after the loop, so that the limits are held against the table with these changes
        // in it.
        call.LimitRows("attributes", MostAttributes);
        call.LimitLetters("attributes", "value", LongestValues);
    }

    /// <summary>Who has no name yet goes by that of his club account, as far as it is fit to be one.</summary>
    public static void TakeNameOf(Call call, string account)
    {
        // A missing account or an account without a name gives an empty text, which passes through
        // the same steps. Unlike in Update, an unfit name is passed over without an error, and "do
        // nothing" keeps a name that the player already has.
        var name = call.Db.ExecuteScalar<string?>(
            "select name from club_accounts where id = @account", new { account }) ?? "";
        name = PlainLetters.NameFrom(name);
        if (IsFitToShow(call, name))
            call.Db.Execute(
                "insert into attributes select id, @DisplayName, @name from players "
                + "where account = @account on conflict do nothing",
                new { account, DisplayName, name });
    }

    // Another machine may have had a newer word.
    private static JsonObject Tell(Call call, string target, JsonObject changes) => call.Db.Query<(string, string)>(
        "select name, value from attributes where player = @Player and name in @names",
        new { call.Player, names = changes.Select(static change => change.Key) }).ToObject();

    /// <summary>
    /// The cheap tests of length and letters come first, so the word list is read only for a name
    /// that passes them. IsDecent puts "^" before the name and ignores case: the word "^bad" hits
    /// "Badger" but not "Sinbad", while "bad" hits both.
    /// </summary>
    public static bool IsFitToShow(Call call, string name) =>
        name.Length is >= PlainLetters.LeastOfName and <= PlainLetters.MostOfName
            && name.All(char.IsAsciiLetterOrDigit)
            && IsDecent(call, name);

    // A word with "^" in front counts only at the beginning.
    private static bool IsDecent(Call call, string name) =>
        !call.ReadLines("texts/Badwords.txt").Any(
            word => $"^{name}".Contains(word, StringComparison.OrdinalIgnoreCase));
}
