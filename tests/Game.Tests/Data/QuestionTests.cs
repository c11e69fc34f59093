/*
 * Checks two questions that the running game puts to the player: whether to read a lost table
 * again, and whether to rate the game. Both tests bring a returning player to the home scene, let
 * ticks pass until the dialog is there and press a button through Answer. They then look at what
 * was kept and whether a dialog is still open.
 */
using Framework;
using Game.App.Content;
using Game.App.Scenes;
using Game.App.Screens;
using Game.Data;
using Game.Launch;

namespace Game.Tests.Data;

/// <summary>What tables and profile ask the player.</summary>
public class QuestionTests
{
    private readonly World world = Startup.CreateWorld(seed: 1);

    private UiDialog? Question => world.Scenes.FindFirst<UiDialog>();

    [Fact]
    public void A_lost_table_lets_the_game_start_and_is_read_again_when_the_player_asks()
    {
        var isMended = false;
        var kept = 0;
        // With at least one row asked for, the empty list from Parse counts as a failure. Turning
        // isMended later lets the same table succeed.
        var table = new ContentTable<LevelUpData>("LevelUpData", FileDownloadCheckPoint.eGameLaunchCheckPoint, (_, rows) => kept = rows.Count)
        {
            LeastRows = 1,
            Parse = _ => isMended ? [new()] : [],
        };
        GameScenes.Open("start");
        ReturningPlayer.Arrive();
        world.Tick(2);
        StaticGameData.Instance.Reader.ReadOrOfferRetry(table);
        world.Tick(300);
        Assert.Equal([SceneNames.Home], world.Scenes.Loaded.Select(scene => scene.Name));
        Assert.Contains("LevelUpData.json", Question!._TextBody!.Text, StringComparison.Ordinal);

        // This button reads the table again. The first time it is still broken and the question
        // returns; the second time one row is kept and the dialog stays away.
        Answer(UiDialog.BTN_NO);
        Assert.NotNull(Question);
        isMended = true;
        Answer(UiDialog.BTN_NO);
        Assert.Equal((1, null), (kept, Question));
    }

    [Fact]
    public void A_rating_that_is_put_off_counts_as_asked()
    {
        GameScenes.Open("own-home");
        ReturningPlayer.Arrive();
        world.Tick(300);
        // Set only after 300 ticks have brought the game home; the 30 ticks that follow let the
        // question open.
        ProfileManager.Instance.SetRateUSCount(2);
        world.Tick(30);
        Answer(UiDialog.BTN_YES);
        Assert.Equal((2, null), (ProfileManager.Instance.pUserData.pRateUS, Question));
    }

    /// <summary>
    /// A dialog must be open. The ticks after the click give a new question time to appear, so that
    /// a null afterwards means something.
    /// </summary>
    private void Answer(int button)
    {
        Question!.ButtonClick(button);
        world.Tick(60);
    }
}
