/*
 * Takes a player from an entry with a name to a registered one, by way of a short-lived code.
 * Register checks and stores the name and hands out a code, SendAgain replaces the code for an
 * entry that has a name, and Verify compares it and completes the sign-up. The state between these
 * requests lies in the player's row of entrants: name, hash of the code, its end and the tries
 * made. Nothing here inserts that row, so the updates need it to exist already.
 */
using System.Globalization;
using System.Security.Cryptography;
using Server.Accounts;
using Server.Boards;
using Server.Profiles;

namespace Server.Esports;

/// <summary>
/// Signs a player up for the tournament of the week, with a name and a code. No message is sent: the code comes back with the
/// reply, and the game shows it. The entry number that comes with it is only checked for its form, and not kept.
/// </summary>
internal static class SignUp
{
    /// <summary>
    /// The last route is built without Route.Put, which would wrap the whole handler in a single
    /// transaction; Verify needs two.
    /// </summary>
    public static readonly Module Module = new("sign-up")
    {
        Routes =
        [
            Route.Put(Route.Game + "custom/tournament/user/register", Register),
            Route.Put(Route.Game + "custom/tournament/user/resend-otp", SendAgain),
            new("PUT", Route.Game + "custom/tournament/user/validate-otp", Access.Player, Verify),
        ],
    };

    private const int SecondsOfACode = 120;
    private const int MostTries = 5;
    /// <summary>
    /// From 100000 to 999999, as the upper bound is exclusive. Without a leading zero a code
    /// survives being read back as a whole number in Verify.
    /// </summary>
    private const int FirstCode = 100_000;
    private const int AfterLastCode = 1_000_000;
    private const int DigitsOfANumber = 10;

    private static JsonObject Register(Call call)
    {
        var tournament = Tournaments.Running(call);
        Tournaments.Enter(call, tournament);
        var (number, name) = (call.Json["phone"].Text("The entry number"), call.Json["displayname"].Text("The name"));
        if (Tournaments.IsRegistered(call, tournament))
            throw Refused(5000006, "ERR_ALREADY_REGISTERED");
        // char.IsAsciiDigit leaves out the digits of other scripts, which char.IsDigit would let
        // through.
        if (number.Length != DigitsOfANumber || !number.All(char.IsAsciiDigit))
            throw Refused(5000011, "ERR_BAD_NUMBER");
        if (!Profile.IsFitToShow(call, name) || IsTaken(call, tournament, name))
            throw Refused(5000013, "ERR_NAME_TAKEN");
        call.Db.Execute(
            "update entrants set name = @name where player = @Player and tournament = @Id",
            new { name, call.Player, tournament.Id });
        return NewCode(call, tournament);
    }

    /// <summary>
    /// A name is held by a registered player, or by one whose code still runs, so an abandoned
    /// sign-up frees it after 120 seconds. The player's own row is left out, so that he can
    /// register again with the same name. Any count above 0 reads as true.
    /// </summary>
    private static bool IsTaken(Call call, Tournament tournament, string name) => call.Db.ExecuteScalar<bool>(
        "select count(*) from entrants where tournament = @Id and player <> @Player "
        + "and (is_registered = 1 or code_ends > @Now) and lower(name) = lower(@name)",
        new { tournament.Id, call.Player, call.Now, name });

    private static JsonObject SendAgain(Call call)
    {
        var tournament = Tournaments.Running(call);
        // The order matters: a registered player has a name too, and would otherwise get a new
        // code.
        return Tournaments.IsRegistered(call, tournament) ? throw Refused(5000006, "ERR_ALREADY_REGISTERED")
            : call.Db.ExecuteScalar<bool>(
                "select count(*) from entrants where player = @Player and tournament = @Id and name is not null",
                new { call.Player, tournament.Id }) ? NewCode(call, tournament)
            : throw Refused(5000008, "ERR_NAME_MISSING");
    }

    private static JsonObject NewCode(Call call, Tournament tournament)
    {
        var code = RandomNumberGenerator.GetInt32(FirstCode, AfterLastCode).ToString(CultureInfo.InvariantCulture);
        // The new hash overwrites the old one, so an earlier code stops working, and the tries
        // start again from 0.
        call.Db.Execute(
            "update entrants set code_hash = @hash, code_ends = @ends, tries = 0 "
            + "where player = @Player and tournament = @Id",
            new { hash = Secrets.Hash(code), ends = call.Now + SecondsOfACode, call.Player, tournament.Id });
        return new() { ["otp_sent"] = true, ["extra_data"] = code, ["OTP_expiry"] = SecondsOfACode };
    }

    // Counted in a transaction of its own: a refusal would take the count back.
    private static async Task<JsonNode?> Verify(Call call)
    {
        var (tournament, hash) = await call.InTransaction(() => CountTry(call));
        return await call.InTransaction<JsonNode?>(() =>
        {
            // The code is stored as a hash of its digits, so the number sent must be turned into
            // the same plain text before hashing.
            if (hash != Secrets.Hash(call.Json["otp"].Whole("The code").ToString(CultureInfo.InvariantCulture)))
                throw Refused(5000009, "ERR_WRONG_CODE");
            // Clearing the hash uses the code up: a second request with it finds none and is
            // refused as expired. The name becomes the player's display name unless he has one
            // already.
            call.Db.Execute(
                """
                update entrants set is_registered = 1, code_hash = null where player = @Player and tournament = @Id;
                insert into attributes select player, 'displayname', name from entrants
                    where player = @Player and tournament = @Id on conflict do nothing
                """,
                new { call.Player, tournament.Id });
            // Points won before registering are carried over to the standings of the registered.
            // Without a score there is nothing to carry.
            if (Standings.Score(call, tournament.ScoreName) is { } points)
                Standings.Change(call, tournament.NameOfRegistered, _ => points, long.MaxValue);
            return null;
        });
    }

    private static (Tournament Tournament, string Hash) CountTry(Call call)
    {
        var tournament = Tournaments.Running(call);
        // Counting comes before reading, so the present try is included: the fifth leaves tries at
        // 5 and still gets the hash, the sixth makes it 6 and gets none.
        call.Db.Execute(
            "update entrants set tries = tries + 1 where player = @Player and tournament = @Id",
            new { call.Player, tournament.Id });
        // Null covers a missing row, a used code, too many tries and a code past its end; the
        // player gets the same refusal for all four.
        var hash = call.Db.ExecuteScalar<string?>(
            "select code_hash from entrants "
            + "where player = @Player and tournament = @Id and tries <= @MostTries and code_ends > @Now",
            new { call.Player, tournament.Id, MostTries, call.Now });
        return (tournament, hash ?? throw Refused(5000015, "ERR_CODE_EXPIRED"));
    }

    /// <summary>
    /// The message is the same throughout, so the reasons differ by code and name alone.
    /// </summary>
    private static Refusal Refused(int code, string name) => new(409, code, name, "The sign-up can't go on like this.");
}
