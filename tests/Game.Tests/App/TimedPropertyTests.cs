/*
 * Checks TimedProperty and other waits of the game against a clock that the tests set by hand. For
 * each case the constructor makes a new world, starts recording reported values and sets the time
 * to Start. A test then calls Init and moves the clock with At, which sets the time and lets
 * GlobalTimer update its properties. No real time is waited for.
 */
using Game.App.Timers;
using Game.Data;
using Game.Data.Stores;
using Game.Economy;
using Game.Events;
using Game.Launch;
using Game.Lobby;
using Game.Pvp;
using Game.Tests.Home;

namespace Game.Tests.App;

public class TimedPropertyTests
{
    /// <summary>
    /// In seconds. Times in the tests are counted from here.
    /// </summary>
    private const long Start = 1_800_000_000;

    private readonly List<int> values = [];
    private readonly TimedProperty property = new();

    public TimedPropertyTests()
    {
        Startup.CreateWorld(seed: 1);
        property.ValueChanged.Add((value, _) => values.Add(value));
        GlobalTimer.Instance.OnGetTimeSuccess(Start);
    }

    [Fact]
    public void A_countdown_reports_its_end_once()
    {
        // One step of 5 seconds up to a value of 1: 0 is reported while it runs and 1 at its end.
        property.Init("offer", 5, 1, aPresistent: false, aDefaultToMax: true);
        At(4);
        Assert.Equal([0], values);
        At(5);
        At(6);
        At(60);
        Assert.Equal([0, 1], values);
        Assert.False(property.IsRunning());
    }

    [Fact]
    public void Energy_goes_on_filling_while_the_game_is_closed()
    {
        // The saved state must be there before Init, under the property's name with TIME and VAL
        // added.
        PlayerPrefsPlus.SetString("energyTIME", (Start - 4000).ToString());
        PlayerPrefsPlus.SetString("energyVAL", "2");
        property.Init("energy", 1800, 5, aPresistent: true, aDefaultToMax: true);
        At(0);
        // 4000 seconds hold two full steps of 1800, so 2 becomes 4. The 400 left over count for
        // the next step: it began at Start - 400 and has 1400 to go, which is also the time to the
        // maximum of 5.
        Assert.Equal([2, 4], values);
        Assert.Equal((Start - 400, 1400, 1400), (property.GetStartTime(), property.GetRemainingTimeInSeconds(), property.TimeToMaxInSeconds()));
        // Falls to 3, but the step that is running goes on, so 4 is reached after 1400 seconds and
        // not after 1800.
        property.DecreaseLevel();
        At(1400);
        Assert.Equal(4, property.Currentvalue);
        At(20_000);
        Assert.Equal((5, "5", false), (property.Currentvalue, PlayerPrefsPlus.GetString("energyVAL"), property.IsRunning()));

        // From the full value no step was running, so a new one begins now and takes the whole
        // 1800 seconds.
        Assert.Equal(4, property.DecreaseLevel());
        At(20_000 + 1799);
        Assert.Equal(4, property.Currentvalue);
        At(20_000 + 1800);
        Assert.Equal(5, property.Currentvalue);
    }

    [Fact]
    public void What_starts_before_the_time_is_known_begins_when_it_is()
    {
        // Replaces the world of the constructor, whose clock was already set, by one that hasn't
        // been given a time.
        var world = Startup.CreateWorld(seed: 1);
        property.Init("energy", 1800, 5, aPresistent: true, aDefaultToMax: false);
        world.Tick();
        GlobalTimer.Instance.UpdateProperties(error: false);
        Assert.Equal((0, GlobalTimer.Instance.GetRunningTime()), (property.Currentvalue, property.GetStartTime()));
    }

    [Fact]
    public void A_clock_that_was_years_ahead_costs_one_step_at_most()
    {
        // The saved start lies far in the future. The rest is cut to one full step of 1800
        // seconds, after which 2 becomes 3.
        PlayerPrefsPlus.SetString("energyTIME", (Start + 100_000_000).ToString());
        PlayerPrefsPlus.SetString("energyVAL", "2");
        property.Init("energy", 1800, 5, aPresistent: true, aDefaultToMax: true);
        At(0);
        Assert.Equal(1800, property.GetRemainingTimeInSeconds());
        At(1800);
        Assert.Equal(3, property.Currentvalue);
    }

    [Fact]
    public void A_clock_that_was_a_year_ahead_makes_nobody_wait_for_it()
    {
        using var hub = new Hub(level: 3);
        StaticGameData.Instance.FetchLobbyRelatedData();
        var (challenges, packs, booster) = (new FriendlyPvpChallenges(), new PvPCardPackData(), new EventBooster("event", new(600, 3600)));
        var (pack, ticket) = (StaticGameData.Instance.mList_AllStoreProductPvpPacks[0], new StoreProductData { _ValidForSeconds = 3600 });
        // All waits are begun with the clock a year ahead; it is set back only afterwards.
        At(TimeSpan.SecondsPerDay * 365);
        challenges.RenewWhenDue();
        packs.Fill(PVPPackTimerStatusFor.eFirstPlace, pack);
        booster.ActivateBooster();
        SocialShop.BeginPeriod();
        SocialShop.RestTicketForVideo(3600);
        TeamHire.Count();
        // Shows that the waits really are on, or the check after the clock goes back would prove
        // nothing.
        Assert.All(Waits(), static wait => Assert.True(wait));

        At(0);
        Assert.All(Waits(), static wait => Assert.False(wait));

        // Reads the state anew at each call. An entry is true while its wait is on; for the team
        // this means a price above the base of 5.
        bool[] Waits() =>
        [
            FriendlyPvpChallenges.TimeLeft > TimeSpan.Zero, packs.ProductIn(PVPPackTimerStatusFor.eFirstPlace) == pack._ProductId, !booster.AllowBoosterActivation,
            SocialShop.TimeLeft > TimeSpan.Zero, SocialShop.IsResting(ticket), TeamHire.CostOf(new() { _TeamId = 3, _BaseHireCost = 5, _HireCostMultiplier = 1 }).Amount > 5,
        ];
    }

    [Fact]
    public void A_lost_connection_shows_only_until_the_time_comes_again()
    {
        property.Init("offer", 100, 1, aPresistent: false, aDefaultToMax: true);
        GlobalTimer.Instance.OnGetTimeFailed();
        Assert.Equal((true, "<color=red>error</color>"), (property.HasError, property.GetFormattedRemaningTime()));
        // A time that arrives clears the error, and 100 - 40 leaves 60 seconds, "01:00".
        At(40);
        Assert.Equal((false, "01:00"), (property.HasError, property.GetFormattedRemaningTime()));
    }

    [Fact]
    public void A_match_is_left_in_peace()
    {
        property.Init("offer", 5, 1, aPresistent: false, aDefaultToMax: true);
        StaticGameData.Instance.SetCurretnSceneAsBallphysicsStatus(true);
        StaticGameData.Instance.SetGamePlayRunningStatus(true);
        // Long past the end at 5 seconds, yet nothing is reported while the match runs. The first
        // update after it brings the 1.
        At(100);
        Assert.Equal([0], values);
        StaticGameData.Instance.SetGamePlayRunningStatus(false);
        At(101);
        Assert.Equal([0, 1], values);
    }

    /// <summary>
    /// 90,061 is 86,400 + 3600 + 60 + 1, one of each unit. Leading units that are zero are dropped
    /// down to the minutes, but zeros after a day stay, as 86,405 shows. With nothing left the text
    /// is empty.
    /// </summary>
    [Theory]
    [InlineData(90_061, "01:01:01:01", "01d 01h 01m 01s")]
    [InlineData(86_405, "01:00:00:05", "01d 00h 00m 05s")]
    [InlineData(3725, "01:02:05", "01h 02m 05s")]
    [InlineData(59, "00:59", "00m 59s")]
    [InlineData(0, "", "")]
    public void The_rest_is_written_as_short_as_it_is(long seconds, string clock, string words)
    {
        property.Init("offer", seconds, 1, aPresistent: false, aDefaultToMax: true);
        Assert.Equal((clock, words), (property.GetFormattedRemaningTime(), property.GetCustomFormattedRemaningTime()));
        // A buffer as long as the rest leaves nothing to show.
        property.bufferTime = seconds;
        Assert.True(property.IsFakeTimeStart());
        Assert.Equal("", property.GetFormattedRemaningTimeWithBuffer());
    }

    /// <summary>
    /// Counts from Start and not from the last call, so a smaller number sets the clock back.
    /// </summary>
    private static void At(long seconds)
    {
        GlobalTimer.Instance.OnGetTimeSuccess(Start + seconds);
        GlobalTimer.Instance.UpdateProperties(error: false);
    }
}
