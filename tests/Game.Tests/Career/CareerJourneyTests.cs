/*
 * Runs the career from its entrance through screens, matches, restarts and the change of seasons,
 * and checks what the player is paid and charged. CareerPlayer drives the screens and can kill the
 * game, while DictatedMatch plays the balls that a test writes down. Most checks compare the purse
 * with a copy taken just before, so the place where that copy is taken decides which fees and
 * rewards are included. Finish plays a match to its end and returns to the fixtures.
 */
using Framework.Input;
using Game.Career;
using Game.Data;
using Game.Match;
using Game.Tests.Modes;
using Game.Tests.Tournaments;

namespace Game.Tests.Career;

/// <summary>Whole runs, from the door of the career and through its real screens and matches.</summary>
public sealed class CareerJourneyTests
{
    [Fact]
    public void The_first_series_pays_its_milestone_once_to_a_player_who_quits_at_it_and_its_list_takes_nothing()
    {
        using var player = CareerPlayer.AtDoor(level: 3);
        var tokens = player.Tokens;
        player.TileOf("KICKOFF");
        // The pattern also covers a screen that isn't there yet, since Screen is null until the
        // fixtures are open.
        player.EnterUntil(() => player.Screen is { IsIdle: true });

        // Each match brings the first two of its three challenges: 30 points.
        var bowling = new DictatedMatch(player.WalkOut());
        bowling.Enter("W");
        Finish(player, bowling, "4", ".");
        // The three challenges of a fixture bring 10, 20 and 30 points. The first two make 30, and
        // three fixtures 90, which is where the milestone popup comes.
        for (var fixture = 1; fixture <= 2; fixture++)
        {
            player.EnterUntil(() => player.Screen.IsIdle);
            Finish(player, new(player.WalkOut()), "4", "1", opponentsAtLeast: 16);
        }
        player.EnterUntil(() => player.Top is PlayoffMilestoneRewardPopup);
        Assert.True(player.Reads("You have 90 challenge points"));
        // Copied while the popup is open and before it has paid. The 200 coins and 5 gems below
        // are thus the milestone alone, and the 3 tokens, counted from the start, were earned
        // before this point.
        var before = player.Purse;

        player.Restart();
        player.TileOf("KICKOFF");
        player.EnterTo<PlayoffMilestoneRewardPopup>();
        player.EnterTo<SeriesModeCongratulationsPopup>();

        // Enter was meant for the popup before: the trophy stays.
        player.Press(Key.Enter);
        player.World.Tick(30);
        Assert.IsType<SeriesModeCongratulationsPopup>(player.Top);
        player.EnterUntil(() => player.Top is UiSeasonAllSeasonList { IsReady: true });
        var cup = player.All<UISeriesTile>()[0]._Trophy._Cup;
        // The cup is active but has no width yet: it is caught at the start of its growth, which
        // the next step follows to full size.
        Assert.Equal((true, 0), (cup.IsActive, cup.Scale.X));
        player.Until(() => cup.Scale.X == 1);

        player.Press(Key.Escape);
        Assert.Equal("Free entry", player.TileOf("KICKOFF").lblEntry.Text);
        // Another restart and another visit to the tile give a reward that is paid twice the
        // chance to show in the purse.
        player.Restart();
        player.TileOf("KICKOFF");
        Assert.Equal(((200, 5, 0, 0), tokens + 3), (player.GainSince(before), player.Tokens));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_live_season_is_entered_resumed_lost_won_to_its_trophy_and_followed_by_the_next(bool isKilledBeforeTrophy)
    {
        using var player = CareerPlayer.AtDoor(level: 5);
        var (first, before) = (player.Live.SeasonId, player.Purse);
        player.EnterLiveSeason(club: 3);

        // Two clicks in a row must start one match and take one fee, which the -50 coins confirm
        // after the restart.
        player.Screen.OnClickPlayButton();
        player.Screen.OnClickPlayButton();
        player.Await<UISeasonModeTargetScreen>();
        player.Press(Key.Enter);
        // Two fours make the 8 runs that must still be there after the game is killed and the
        // match taken up again.
        new DictatedMatch(new ModelMatch(player.World)).Enter("4 4");
        var begun = player.Profile.mCurrPlayingMatchData!;
        player.World.Tick(5);
        player.Restart();
        player.Find<UISeasonTile>()!.BtnTileClick();
        player.Await<UISeasonModeFixture>();
        var match = new DictatedMatch(player.WalkOut());
        var resumed = player.Profile.mCurrPlayingMatchData!;
        Assert.Equal((begun._TargetScore, begun._StadiumSceneName, 8, -50), (resumed._TargetScore, resumed._StadiumSceneName, match.Game.Score.mRun, player.GainSince(before).Coins));
        // Without runs of his own he loses, so the first fixture is still the next one when the
        // loop begins.
        Finish(player, match, ".", ".");

        for (var fixture = 0; fixture < 7; fixture++)
        {
            player.EnterUntil(() => player.Screen.IsIdle && player.Top == player.Screen);
            before = player.Purse;
            match = new(player.WalkOut());
            // Playing the lost fixture again costs 25, half of the 50 that each new one takes.
            // NextFixture goes up by one with each win, in step with the loop.
            Assert.Equal((fixture, fixture == 0 ? -25 : -50), (player.Run.NextFixture, player.GainSince(before).Coins));
            Finish(player, match, "6", ".");
        }

        if (isKilledBeforeTrophy)
        {
            // Stops as soon as the win is booked, before the trophy was shown. After the restart
            // the popup must still come, and from there both cases go the same way.
            player.EnterUntil(() => player.Run.IsWon);
            player.World.Tick();
            player.Restart();
            player.Find<UISeasonTile>()!.BtnTileClick();
        }
        player.EnterUntil(() => player.Top is SeriesModeCongratulationsPopup);
        player.EnterUntil(() => player.Top is UiSeasonMainScreen);
        Assert.True(player.Reads("The next season starts in") && player.Find<UISeasonTile>() is { _Champion.IsActive: true, _Entry.IsActive: false });

        player.Wait(TimeSpan.FromDays(14));
        player.EnterLiveSeason(club: 4);
        Assert.NotEqual(first, player.Live.SeasonId);
        Assert.Equal((0, 1, "50"), (player.Run.NextFixture, player.Run.Record._TotalTourWinCount, player.Screen.Timeline.Current!._FeeCount.Text));
    }

    [Fact]
    public void A_match_that_outlasts_its_season_is_booked_there_and_the_next_season_begins_clean()
    {
        using var player = CareerPlayer.AtDoor(level: 5);
        var first = player.Live.SeasonId;
        player.EnterLiveSeason(club: 1);
        var match = new DictatedMatch(player.WalkOut());
        // Taken after walking out, so the entry fee is already gone and the 200 coins below are
        // reward only.
        var before = player.Purse;

        // Fifteen days reach past the end of a season, as the next one begins 14 days after
        // SeasonStart.
        player.Wait(TimeSpan.FromDays(15));
        HomePlayer.PlayInnings(match, "6", ".");
        match.Game.Until(() => match.Game.IsOver);
        match.Game.Player.Destroy();
        player.EnterUntil(() => player.Top is SeasonModeRewardPopup);
        player.EnterUntil(() => player.Live.SeasonId != first);

        Assert.Equal((200, 1), (player.GainSince(before).Coins, player.Run.Record._TotalTourMacthWinCount));
        // The same club is chosen on purpose: fixture, milestone points and challenges have to
        // start from nothing even so.
        player.EnterLiveSeason(club: 1);
        Assert.Equal((0, 0), (player.Run.NextFixture, player.Live.GetSeasonEarnedMilestonePoints(0)));
        Assert.DoesNotContain(PlayoffChallenges.OfFixture(player.Live, 0), static challenge => challenge.isChallangeComplete);
    }

    /// <param name="opponentsAtLeast">Batting first, they hit fours until they have so many.</param>
    private static void Finish(CareerPlayer player, DictatedMatch match, string own, string opponents, int opponentsAtLeast = 0)
    {
        do
        {
            match.Game.AwaitBall();
            // Waiting for a ball first makes sure that an innings is under way when the batting
            // side is read. With 16 asked for, the opponents hit four fours, and with the default
            // 0 the loop never runs.
            while (!match.Game.Match.pBattingTeam.mIsUserTeam && match.Game.Score.mRun < opponentsAtLeast)
                match.Enter("4");
            HomePlayer.PlayInnings(match, own, opponents);
        }
        while (match.Game.Match.pResult == GameResult.INNING_COMPLETE);
        player.ComeBack(match.Game);
    }
}
