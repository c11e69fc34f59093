/*
 * Follows the weekly e-sports tournament from sign-up to prize through the client's calls, on a
 * real server and a clock that starts on a Monday. Matches are played from Monday to Saturday, and
 * Sunday brings the knockout stages. A match takes two steps: an energy update begins it, and a
 * score under the tournament's scoring field ends it. Post does both, PostOnly leaves out the
 * first, and Send takes a field that the caller already has. Tournament, Board and Own read back
 * what the server made of it.
 */
using Game.App.Content;
using Game.Backend;
using Game.Home;
using Game.Services;
using Game.Tests.Account;
using static Game.Tests.Boards.Answers;
using Hub = Game.Backend.Events.PvpEsportsTournament;

namespace Game.Tests.Boards;

/// <summary>The e-sports tournament of the week, through the game's own client and a real server.</summary>
public sealed class TournamentTests : IDisposable
{
    // A Monday.
    private readonly StandingClock clock = new() { Now = new(2026, 3, 2, 9, 0, 0, TimeSpan.Zero) };
    private readonly OwnServer server;

    public TournamentTests()
    {
        server = new(clock);
        server.Play();
    }

    private static GWHelper Gateway => GWHelper.Instance;

    public void Dispose() => server.Dispose();

    [Fact]
    public void Points_count_for_day_and_week_and_only_those_signed_up_go_on()
    {
        Post(134);
        // No energy was spent for this score, so it must add nothing: day and week both stay at
        // 134, and energy has gone down by one only, from 5 to 4.
        PostOnly(400);
        Assert.Equal((134, 134), (Own("daily").score, Own("global").score));
        Assert.Equal(4, Tournament().tournament_energy.units);
        SignUp("Asha");

        // Each 9999 is cut to 400, which gives 14 x 400 = 5600. With the 134 before and the 50 of
        // the next day the week stands at 5784, while the day's board starts again and shows 50.
        for (var match = 0; match < 14; match++)
            Post(9999);
        clock.Now += TimeSpan.FromDays(1);
        Post(50);
        Assert.Equal((50, 134 + (14 * 400) + 50), (Own("daily").score, Own("global").score));
        Assert.Empty(Board("final"));

        // On Sunday nobody plays.
        clock.Now += TimeSpan.FromDays(5);
        Assert.Equal("PAST", To(Hub.OnUserTournamentDetailsRequestFailed, static () => Gateway.GetEsportsTournament(null)).extra_data!["tournament_status"].Text());
        // Each stage keeps half of the one before, 16 down to 2. All are read on Sunday, although
        // the final was still empty on Tuesday.
        Assert.Equal([16, 8, 4, 2], new[] { "qualifier", "quarterfinal", "semifinal", "final" }.Select(static stage => Board(stage).Count));
        Assert.Equal("Asha", Board("final")[0].displayname);
        UserInbox.Instance.FetchInboxData();
        GWManager.instance.WaitForReplies();
        var prize = Assert.Single(UserInbox.Instance.mInboxData!.rewardMessages, static letter => letter.content.title.StartsWith("E-sports", StringComparison.Ordinal));
        Assert.Equal([new RewardBlock(RewardTypeEnum.ePremium, 80)], prize.attrib.rewards.reward_BlockList);
    }

    [Fact]
    public void A_clock_that_was_ahead_and_is_put_right_costs_no_prize()
    {
        // The answer isn't used here. Asking before, during and after the jump makes the server
        // deal with the tournament at each of those times, as a client would.
        Tournament();
        clock.Now += TimeSpan.FromDays(7);
        Tournament();
        clock.Now -= TimeSpan.FromDays(7);
        SignUp("Asha");
        for (var match = 0; match < 14; match++)
            Post(9999);
        clock.Now += TimeSpan.FromDays(7);
        Tournament();
        UserInbox.Instance.FetchInboxData();
        GWManager.instance.WaitForReplies();
        // The second time the week ends is the real one for this player, and the earlier visit to
        // that date must not have used up his prize.
        Assert.Contains(UserInbox.Instance.mInboxData!.rewardMessages, static letter => letter.content.title.StartsWith("E-sports", StringComparison.Ordinal));
    }

    [Fact]
    public void Nobody_has_fewer_points_in_the_week_than_on_its_day()
    {
        // Six rounds cover Monday to Saturday, the days with play. The clock moves in the loop
        // header, after the checks of each day.
        for (var day = 1; day <= 6; day++, clock.Now += TimeSpan.FromDays(1))
        {
            var (today, week) = (Board("daily"), Board("global").ToDictionary(static row => row.displayname!, static row => row.score));
            Assert.True(today.Count >= 40 && today[0].score > 0);
            // The lookup by name throws for a player who is on the day's board but missing from
            // the week's, so that is checked as well.
            Assert.All(today, row => Assert.InRange(row.score, 0, week[row.displayname!]));
        }
    }

    [Fact]
    public void A_match_that_is_begun_before_the_week_ends_counts_when_it_is_over()
    {
        SignUp("Asha");
        for (var match = 0; match < 9; match++)
            Post(400);
        // Midnight at the start of Sunday less two minutes: Saturday, 23:58. Nine matches of 400
        // have made 3600 by now.
        clock.Now = new(clock.Now.Date.AddDays(6).AddMinutes(-2), TimeSpan.Zero);
        // The field has to be fetched before midnight, because on Sunday the request for the
        // tournament fails as PAST. That rules out Post and PostOnly, which ask for it when they
        // send.
        var field = Tournament().daily_leaderboard_scoring_field!;
        GWManager.RequestForEsportsTournamentEnergyUpdate(Me, null);
        GWManager.instance.WaitForReplies();
        clock.Now += TimeSpan.FromMinutes(8);
        // It is 00:06 on Sunday. This request goes out ahead of the late score, so the server has
        // already been called after the end of the week when the last 400 arrive. They must still
        // lift the qualifier score to 4000.
        UserInbox.Instance.FetchInboxData();
        Send(field, 400);
        Assert.Equal(4000, Board("qualifier").Single(static row => row.displayname == "Asha").score);
    }

    [Fact]
    public void Energy_is_spent_once_a_match_and_full_three_hours_after_the_first()
    {
        // Seven matches are two more than the five units: energy stops at 0. The clock stands
        // still meanwhile, so the first match and the last give the same time for the refill.
        for (var match = 0; match < 7; match++)
            To(Hub.OnTournamentUserEnergyUpdated, static () => Gateway.UpdateUserTournamentEnergy(null));
        Assert.Equal((0, clock.Now.UtcDateTime.AddHours(3)), (Tournament().tournament_energy.units, Tournament().tournament_energy.next_update));
        clock.Now += TimeSpan.FromHours(3);
        Assert.Equal(5, Tournament().tournament_energy.units);
    }

    [Fact]
    public void A_match_without_a_result_gives_its_energy_back_once_and_brings_no_points()
    {
        To(Hub.OnTournamentUserEnergyUpdated, static () => Gateway.UpdateUserTournamentEnergy(null));
        To(Hub.OnTournamentUserEnergyUpdated, static () => Gateway.UpdateUserTournamentEnergy(null));
        // Two matches are begun and unfinished, so 3 of 5 units are left. Post then spends one on
        // a match that does get its result, leaving 2.
        var left = Tournament().tournament_energy.units;
        Post(40);
        // Four claims meet only two open matches: 2 + 2 = 4, which is left + 1. Energy is still
        // below its full 5, so it isn't the upper limit that stops the other claims.
        for (var claim = 0; claim < 4; claim++)
            To(Hub.OnTournamentUserEnergyUpdated, static () => Me.Writes.Add(new(WriteKind.ReturnedEnergy, [], null)));
        Assert.Equal(left + 1, Tournament().tournament_energy.units);
    }

    [Theory]
    [InlineData("6123", "Asha", 5000011)]
    [InlineData("9123456780", "", 5000013)]
    [InlineData("9123456780", "Taken", 5000013)]
    public void A_sign_up_that_is_wrong_says_why(string number, string name, int code)
    {
        // Another player takes the name in lower case first. The row with "Taken" then shows that
        // upper and lower case make no different name.
        server.Play("friend's");
        SignUp("taken");
        server.Play();
        Assert.Equal(code, To(Hub.OnOtpServiceRequestedFailed, () => Gateway.RequestForOtp(number, name, null)).err_code);
    }

    [Fact]
    public void A_code_lasts_five_tries_and_two_minutes()
    {
        var code = NewCode("Asha");
        // The guess changes to 100001 if the code happens to be 100000, so that it is wrong in
        // every run. After five wrong tries even the right code is refused, with another error
        // than a wrong one.
        for (var tries = 0; tries < 5; tries++)
            Assert.Equal(5000009, Refusal(code == 100000 ? 100001u : 100000u));
        Assert.Equal(5000015, Refusal(code));

        // A resent code starts with fresh tries, so its refusal two minutes later is due to time
        // alone.
        code = uint.Parse(To(Hub.OnOtpServiceResendRequested, static () => Gateway.RequestForResendOtp(null)).extra_data);
        clock.Now += TimeSpan.FromMinutes(2);
        Assert.Equal(5000015, Refusal(code));
        SignUp("Asha");
        Assert.Equal(5000006, To(Hub.OnOtpServiceRequestedFailed, static () => Gateway.RequestForOtp("9123456780", "Asha", null)).err_code);

        static int Refusal(uint code) => To(Hub.OnOtpServiceVerifyRequestedFailed, () => Gateway.VerifyOtp(code, null)).err_code;
    }

    private static GWPvpEsportsTournament Tournament() => To(Hub.OnUserTournamentDetails, static () => Gateway.GetEsportsTournament(null));

    /// <summary>
    /// The answer to the request brings the code in extra_data, and Parse throws if anything but a
    /// number is there.
    /// </summary>
    private static uint NewCode(string name) => uint.Parse(To(Hub.OnOtpServiceRequested, () => Gateway.RequestForOtp("9123456780", name, null)).extra_data);

    private static void SignUp(string name)
    {
        var code = NewCode(name);
        To(Hub.OnOtpServiceVerifyRequested, () => Gateway.VerifyOtp(code, null));
        Assert.True(Tournament().is_registered_user);
    }

    private static void Post(int points)
    {
        GWManager.RequestForEsportsTournamentEnergyUpdate(Me, null);
        PostOnly(points);
    }

    // Without a match that was begun.
    private static void PostOnly(int points)
    {
        Send(Tournament().daily_leaderboard_scoring_field!, points);
    }

    private static void Send(string field, int points)
    {
        GWPvpEsportsTournament.UpdatePvpEsportsScore(field, $$"""{"{{field}}":{{points}} }""", Me);
        GWManager.instance.WaitForReplies();
    }

    /// <summary>
    /// Day and week are fetched by one call and the knockout stages by another, but both answer
    /// through the same event. An answer without rows becomes an empty list, so callers can count
    /// it directly.
    /// </summary>
    private static List<GWPvpEsportsTournamentLBRow> Board(string kind) => To(Hub.OnTournamentLBRetrieved, () =>
    {
        if (kind is "daily" or "global")
            Gateway.GetEsportsTournamentLeaderBoard("", 3, 50, 6, 5, null, null, kind);
        else
            Gateway.GetEsportsTournamentQualiferLeaderBoard("", null, null, kind);
    })[0].lbRows ?? [];

    private static GWPvpEsportsTournamentLBRow Own(string kind) => Board(kind).Single(static row => row.local_user);
}
