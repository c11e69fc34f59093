/*
 * Long walks by simulated players check that the game stays free of findings, and shorter tests
 * check that the watching itself notices what it should. The walks run on a seed, so a failure can
 * be repeated. The shorter ones mostly start from AtHome, which hands over a game already audited
 * and inspected without a finding, so whatever turns up later comes from the test's own steps.
 */
using Dapper;
using Framework.Input;
using Game.App.Screens;
using Game.Backend;
using Game.Career;
using Game.Data;
using Game.Launch;
using Game.Services;
using Game.Tests.Home;
using Microsoft.Data.Sqlite;

namespace Game.Tests.Walk;

public class WalkTests
{
    [Theory]
    [InlineData(1, Standing.Veteran)]
    [InlineData(2, Standing.New)]
    [InlineData(3, Standing.Rookie)]
    public void A_careless_player_breaks_nothing_loses_nothing_and_always_gets_home(int seed, Standing standing)
    {
        using var player = new CarelessPlayer(seed, standing);
        player.Walk(steps: 400);

        // Assert.True is used for its message, which prints each finding with the deeds that led
        // to it.
        Assert.True(player.Game.Findings.Count == 0, string.Join('\n', player.Game.Findings));
        Assert.NotEqual(0, player.Game.Audits);
        Assert.True(player.ScreensSeen.Count() >= 15, $"He only got to {string.Join(", ", player.ScreensSeen)}.");
    }

    [Fact]
    public void A_new_player_gets_from_the_tutorial_to_his_first_win_in_the_career_within_half_an_hour_and_never_waits()
    {
        using var player = new Newcomer(seed: 3);
        // A null Set marks a career match. PlayUntil also gives up after three dead ends, but each
        // of those is a finding and a wait, so the asserts below catch it.
        player.PlayUntil(() => WayFinder.IsFree && player.Attempts.Exists(static attempt => attempt is { Set: null, IsWon: true }));

        Assert.True(player.Game.Findings.Count == 0, string.Join('\n', player.Game.Findings));
        Assert.Empty(player.Waits);
        // The lower bound also demands that he reached level 3 on the way; if he never did, Value
        // throws.
        Assert.InRange(player.Game.TimePlayed.TotalMinutes, player.MinutesToLevel3!.Value, 30);
        Assert.Equal(1, new SeasonRun(StaticGameData.Instance.GetSeasonModeData()!).NextFixture);
    }

    /// <summary>
    /// In the last case game and server agree with each other, and only the ledger's own sum gives
    /// the coins away.
    /// </summary>
    [Theory]
    [InlineData(7, 0)]
    [InlineData(0, 7)]
    [InlineData(7, 7)]
    public void Coins_that_nobody_earned_are_found_out_in_the_game_on_the_server_and_on_both(int inGame, int onServer)
    {
        using var game = AtHome();
        var coins = ProfileManager.Instance.GetCurrGrindCurrencyCnt();
        // Both changes go round the ledger: one straight into the wallet's dictionary, the other
        // straight into the database.
        GWManager.User!.wallet.currencies["GRIND"] += inGame;
        // Without pooling, the connection lets go of the database file as soon as it is disposed.
        using (var database = new SqliteConnection($"Data Source={game.Server.DatabasePath};Pooling=false"))
            database.Execute("update balances set amount = amount + @onServer where currency = 'GRIND'", new { onServer });
        game.Audit();

        // Only the start is compared, since Find adds the seed and the deeds to the text.
        Assert.StartsWith($"GRIND: the game has {coins + inGame}, the server {coins + onServer}, earned less spent is {coins}", Assert.Single(game.Findings));
    }

    [Fact]
    public void Coins_that_are_booked_while_a_present_is_asked_for_count_once()
    {
        using var game = AtHome();
        // Rewards are asked for and a coin is sent without a wait between them, so the requests
        // can overlap. A coin booked amid a present's two balance readings would count twice.
        // Overlap depends on timing, hence the many turns.
        for (var turn = 0; turn < 20; turn++)
        {
            GWHelper.Instance.mAutomaticRewardHandler.LookForRewards();
            ProfileManager.Instance.AddGrindCurrency(1);
            GWManager.User!.Writes.SendAll();
            GWManager.instance.WaitForReplies();
        }
        game.Audit();

        Assert.Empty(game.Findings);
    }

    /// <summary>
    /// One case for each half of the pattern in Sight: a key, and a gap left unfilled.
    /// </summary>
    [Theory]
    [InlineData("KEY_NOBODY_WROTE")]
    [InlineData("You need {0} more")]
    public void A_key_or_a_gap_on_the_screen_is_found_out(string text)
    {
        using var game = AtHome();
        UiScreenManager.pInstance!.ShowPopup("PfGenericPopup", null)!.SetBodyText(text);
        game.Tick(30);
        game.Inspect();

        Assert.Contains($"reads \"{text}\"", Assert.Single(game.Findings));
    }

    [Theory]
    [InlineData(Key.Enter)]
    [InlineData(Key.Escape)]
    public void A_scene_that_is_being_left_takes_no_more_presses(Key key)
    {
        using var hub = new Hub();
        // This begins the way out of the home scene, and the key comes while it is still on top; a
        // press that got through could put another screen there.
        hub.Home.OnClickPracticeMode();
        hub.Press(key);

        Assert.Same(hub.Home, hub.Top);
    }

    /// <summary>
    /// The audit here sets the ledger's sums to the server's balances before a test changes
    /// anything. The caller disposes of the game.
    /// </summary>
    private static WatchedGame AtHome()
    {
        var game = new WatchedGame(seed: 1);
        game.Start(playSeed: 1, static () => GameScenes.Open("home"));
        game.Tick(120);
        game.Audit();
        game.Inspect();
        Assert.Empty(game.Findings);
        return game;
    }
}
