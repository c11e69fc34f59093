/*
 * Brings the server's modules together in one ordered list, from which GameServer hands the tables
 * to the database and maps the routes. Requests that show winnings or standings call
 * SettleWhatIsDue first, so that what has ended is paid before they read.
 */
namespace Server;

/// <summary>All that the server does. A module's tables may refer to those of the modules before it.</summary>
internal static class Modules
{
    /// <summary>
    /// A new module goes after those whose tables its SQL names. Tournaments, for one, writes to
    /// begun_matches and so follows BegunMatches.
    /// </summary>
    public static readonly Module[] All =
    [
        Accounts.Players.Module,
        Accounts.Clubs.Module,
        Operation.Switches.Module,
        Operation.PublicSettings.Module,
        Writes.Bookings.Module,
        Writes.NewestWords.Module,
        Profiles.Profile.Module,
        Profiles.Scores.Module,
        Profiles.StoredState.Module,
        Economy.Wallets.Module,
        Economy.Inventories.Module,
        Economy.PaidMarks.Module,
        Till.Counter.Module,
        Mail.Inbox.Module,
        Mail.Notifications.Module,
        Boards.Standings.Module,
        Boards.BegunMatches.Module,
        Boards.Leaderboards.Module,
        Boards.Leagues.Module,
        Boards.LiveMatches.Module,
        Pvp.Seasons.Module,
        Pvp.SeasonLists.Module,
        Pvp.HallOfFame.Module,
        Pvp.Opponents.Module,
        Esports.Tournaments.Module,
        Esports.SignUp.Module,
        Rooms.KeptResults.Module,
        Surveys.Survey.Module,
        Reports.Devices.Module,
        Reports.SessionStarts.Module,
        Social.Groups.Module,
        Social.GroupMembers.Module,
        Social.GroupTrail.Module,
        Social.GroupHoldings.Module,
        Social.Activities.Module,
        Social.Friends.Module,
        Social.TurnSessions.Module,
        Social.Challenges.Module,
        Social.Chat.Module,
        Social.Gifts.Module,
        Social.Invitations.Module,
        Social.Timers.Module,
        Social.Progress.Module,
    ];

    /// <summary>
    /// A module's Writes become routes through Bookings and follow its plain ones.
    /// </summary>
    public static IEnumerable<Route> Routes =>
        All.SelectMany(static module => module.Routes.Concat(module.Writes.Select(Writes.Bookings.RouteOf)));

    /// <summary>Before the player is shown what he has won or where he stands.</summary>
    public static void SettleWhatIsDue(Call call)
    {
        // Modules settle in the order of the list, and those without a Settle are passed over. An
        // exception from one keeps the later ones from running.
        foreach (var module in All)
            module.Settle?.Invoke(call);
    }
}
