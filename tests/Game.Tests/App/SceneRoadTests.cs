/*
 * Drives whole scene changes in a simulated world and checks which scenes, objects and sounds
 * remain. The test framework builds the class anew for each case, so each gets its own world and
 * its own list of faults. Nothing moves by itself: a test opens or switches a scene, then advances
 * time with world.Tick or with Reach, which ticks until a component has appeared. Most tests end
 * by checking that no fault was reported on the way.
 */
using Framework;
using Framework.Input;
using Game.App.Content;
using Game.App.Lifetime;
using Game.App.Scenes;
using Game.App.Screens;
using Game.App.Texts;
using Game.Data;
using Game.Home;
using Game.Launch;
using Game.Match;

namespace Game.Tests.App;

/// <summary>From the start of the program to the home screen, and from scene to scene.</summary>
public class SceneRoadTests
{
    private readonly World world = Startup.CreateWorld(seed: 1);
    private readonly List<string> faults = [];

    public SceneRoadTests() => world.Report = (where, fault) => faults.Add($"{where}: {fault}");

    [Fact]
    public void The_start_ends_at_the_home_screen()
    {
        GameScenes.Open("start");
        ReturningPlayer.SkipLessons();
        Reach<UiHome>();
        Assert.Equal((SceneNames.Bootstrapper, SceneNames.Home), (MainContoller.pInstance.pLastSceneName, world.Scenes.Active.Name));
        Assert.Equal([SceneNames.Home], world.Scenes.Loaded.Select(scene => scene.Name));
        Assert.True(I2Utility.Instance._I2Initialized && StaticGameData.Instance.FetchInitiaLaunchDataSuccess());
        // The predicate makes this fail if a second voice is playing as well, not only if the
        // music is missing.
        Assert.Equal("music_menu", Assert.Single(world.Audio.Voices, static voice => voice.IsPlaying).Clip!.Name);
        Assert.Empty(faults);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_slow_start_shows_the_tips_in_turn_unless_the_player_is_banned(bool isBanned)
    {
        // The startup scene is defined with nothing in it, so its own content plays no part while
        // the tips are watched.
        world.Scenes.Define(SceneNames.Startup, static _ => { });
        GameScenes.Open("start");
        world.Tick(2);
        ProfileManager.Instance.pIsUserBlock = isBanned;
        var label = world.Scenes.FindFirst<LoadStartupScene>()!._LoadingTipsText;
        var (own, tips) = (label.Text, File.ReadAllLines(ContentFiles.Find("", "LoadingTips.txt")!));
        // A shift of half a step: the label is read about 1.5, 4.5 and 7.5 seconds in, well away
        // from the moments when the tip changes.
        world.Tick(World.TicksPerSecond * 3 / 2);
        // The label's own text comes first, then the tips in file order, then the first tip again
        // to show that they start over. For a banned player the own text must stay throughout.
        foreach (var tip in tips.Prepend(own).Append(tips[0]))
        {
            Assert.Equal(isBanned ? own : tip, label.Text);
            world.Tick(World.TicksPerSecond * 3);
        }
    }

    [Fact]
    public void The_loading_scene_stays_until_everything_is_ready()
    {
        // Set when the scene "ground" is built, so it can be used only after the switch.
        CheckStatus part = null!;
        // Lives in the persistent scene and begins inactive, so that the level has something to
        // activate once it is ready.
        var curtain = new SceneObject("crowd noise", scene: world.Scenes.Persistent) { IsActive = false };
        var music = 0;
        // Kept in a variable so that the same delegate can be removed at the end. The event
        // belongs to the class, not to this test's objects.
        Action startMusic = () => music++;
        CommonLevel.OnBgSoundStartedEvent.Add(startMusic);
        world.Scenes.Define("ground", _ =>
        {
            part = new SceneObject("stands").AddComponent<CheckStatus>();
            new SceneObject("level").AddComponent(new CommonLevel { _WaitPool = [part], _ActivateObjectList = [curtain] });
        });
        GameScenes.Open("own-home");
        Reach<UiHome>();

        // Forgets what was started on the way home; only the switch to "ground" is to count.
        music = 0;
        MainContoller.pInstance.SwitchScene("ground");
        world.Tick(60);
        // The stands haven't reported yet, so the loading scene remains beside the new one, even
        // though "ground" is already active.
        Assert.Equal([SceneNames.Loading, "ground"], world.Scenes.Loaded.Select(scene => scene.Name));
        Assert.Equal(("ground", 0, false), (world.Scenes.Active.Name, music, curtain.IsActive));

        world.Input.Press(Key.Escape);
        world.Tick();
        Assert.NotNull(world.Scenes.FindFirst<Toast>());

        // The last thing waited for is done: the loading scene goes, the music event comes once
        // and the curtain is activated.
        part.SetDoneStatus();
        world.Tick(2);
        Assert.Equal(["ground"], world.Scenes.Loaded.Select(scene => scene.Name));
        Assert.Equal((1, true), (music, curtain.IsActive));
        CommonLevel.OnBgSoundStartedEvent.Remove(startMusic);
        Assert.Empty(faults);
    }

    [Fact]
    public void A_second_switch_takes_the_place_of_the_first()
    {
        GameScenes.Open("own-home");
        Reach<UiHome>();
        MainContoller.pInstance.SwitchScene(SceneNames.Startup);
        // Two ticks let the first switch begin without waiting for its end.
        world.Tick(2);
        MainContoller.pInstance.SwitchScene(SceneNames.Home);
        world.Tick(60);
        Assert.Equal([SceneNames.Home], world.Scenes.Loaded.Select(scene => scene.Name));
        Assert.Empty(faults);
    }

    [Fact]
    public void A_restart_comes_home_again_with_another_player_and_the_same_tables()
    {
        GameScenes.Open("start");
        ReturningPlayer.SkipLessons();
        Reach<UiHome>();
        // Held from before the restart, to compare by identity: home screen and player must be new
        // objects, the tables the same one.
        var (home, player, levels) = (world.Scenes.FindFirst<UiHome>(), ProfileManager.Instance, StaticGameData.Instance.mList_LevelUpData);
        var account = new SceneObject("account");
        // This would outlive a change of scene, but a restart has to remove it too.
        account.DontDestroyOnLoad();

        Startup.Restart();
        world.Tick();
        Assert.False(account.IsAlive || player.IsAlive);
        // Meeting LoadHome first shows that the way home is really taken again.
        Reach<LoadHome>();
        Reach<UiHome>();
        Assert.NotSame(home, world.Scenes.FindFirst<UiHome>());
        Assert.NotSame(player, ProfileManager.Instance);
        Assert.Same(levels, StaticGameData.Instance.mList_LevelUpData);
        Assert.Empty(faults);
    }

    [Fact]
    public void From_a_scene_that_cannot_be_built_the_player_is_taken_home()
    {
        GameScenes.Define(world, "ruin", static _ =>
        {
            // Made before the exception, so that there is something left over to clear away when
            // building fails.
            new SceneObject("half a stand");
            throw new InvalidDataException("the other half is missing");
        });
        GameScenes.Open("own-home");
        ReturningPlayer.Arrive();
        Reach<UiHome>();
        MainContoller.pInstance.SwitchScene("ruin");
        Reach<UiDialog>();
        Assert.Null(world.Scenes.FindObject("half a stand"));

        world.Scenes.FindFirst<UiDialog>()!.ButtonClick(UiDialog.BTN_OK);
        Reach<UiHome>();
        Assert.Null(world.Scenes.FindFirst<UiDialog>());
        // The failed build is shown to the player as a dialog and isn't reported as a fault.
        Assert.Empty(faults);
    }

    /// <summary>
    /// An empty name and an unknown one both lead to the same stadium, but the ending "_Night" is
    /// carried over to it.
    /// </summary>
    [Theory]
    [InlineData("", "Tarnwick_stadium")]
    [InlineData("Atlantis_Night", "Tarnwick_stadium_Night")]
    public void Another_stadium_stands_in_for_one_that_is_gone(string gone, string standsIn)
    {
        new SceneObject("player").AddComponent<ProfileManager>().mCurrPlayingMatchData = new QMTModeMatchData { _StadiumSceneName = gone };
        var ready = new SceneObject("scenery").AddComponent<CheckStatus>();
        ready.Object.AddComponent<LoadScene>();
        world.Tick(300);
        Assert.True(ready._Done);
        Assert.Contains(standsIn, world.Scenes.Loaded.Select(scene => scene.Name));
        Assert.Empty(faults);
    }

    /// <summary>
    /// Ticks until a T exists and no more than one scene is loaded, for at most 300 ticks. If both
    /// hold already, no time passes.
    /// </summary>
    private void Reach<T>()
        where T : Component
    {
        for (var tick = 0; tick < 300 && (world.Scenes.FindFirst<T>() == null || world.Scenes.Loaded.Count > 1); tick++)
            world.Tick();
        Assert.NotNull(world.Scenes.FindFirst<T>());
    }
}
