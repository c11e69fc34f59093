/*
 * Checks how the director of a match plays cut scenes: what it tells its listeners and in which
 * order, who plays which role, and what is on screen during and after a scene. The constructor
 * waits until the match has no scene running and then registers listeners that each add a word to
 * one list. Tests start scenes through Director, skip them or let PlayOut run them to the end, and
 * compare Told with the expected words. Checks that must hold all through a scene are hung on the
 * match's Watch.
 */
using System.Numerics;
using Framework;
using Framework.Animation;
using Framework.Graphics;
using Framework.Input;
using Game.Data;
using Game.Presentation.CutScenes;
using Game.Tests.Modes;
using Tests;
using static Game.Presentation.CutScenes.BindingDataHolder.BINDING_NAME;
using static Game.Presentation.CutScenes.TimelineType;

namespace Game.Tests.Presentation;

public sealed class CutSceneTests : IDisposable
{
    private readonly ModelMatch game = new();
    /// <summary>
    /// "+14" and "-14" are the start and end of the timeline type with number 14; the other words
    /// stand for one callback each.
    /// </summary>
    private readonly List<string> told = [];

    public CutSceneTests()
    {
        game.Player.IsEnabled = false;
        // Has to come before the listeners are added, or the end of a scene already running would
        // stand first in the list.
        game.Until(() => !Director._IsInGameCinematic);
        game.Engine.setUserControlStatus(true);
        TimeLineManager.OnSingleTimelineStartedEvent.Add(type => told.Add($"+{(int)type}"));
        TimeLineManager.OnSingleTimelineCompletedEvent.Add(type => told.Add($"-{(int)type}"));
        TimeLineManager.OnTimelinesPlayCompletedEvent.Add(() => told.Add("all"));
        Director.RegisterAnimHalfComplete(() => told.Add("half"));
        Director.RegisterAllAnimationPaused(() => told.Add("paused"));
        Director.RegisterAllAnimationDestroy(() => told.Add("idle"));
    }

    private TimeLineManager Director => game.Engine._TimeLineManager;

    private string Told => string.Join(' ', told);

    public void Dispose() => game.Dispose();

    /// <summary>
    /// The second scene starts before the first is told to have ended, hence "+2 -14". A skipped
    /// scene still tells "half", but not "paused", and the sequence closes with the same "idle all"
    /// as when it is watched.
    /// </summary>
    [Theory]
    [InlineData(null, "+14 half paused +2 -14 half paused -2 idle all")]
    [InlineData(Key.Space, "+14 half +2 -14 half -2 idle all")]
    [InlineData(Key.Enter, "+14 half +2 -14 half -2 idle all")]
    [InlineData(Key.MouseLeft, "+14 half +2 -14 half -2 idle all")]
    public void Each_scene_tells_its_start_half_way_and_end_whether_watched_or_skipped(Key? key, string expected)
    {
        // Kept for the end, when the same camera and the same figures, in the same order, must be
        // drawn again.
        var (figures, camera) = (game.World.Drawn.Of<SkinnedModel>().Select(part => part.Animator).ToArray(), Assert.Single(game.World.Drawn.Of<Camera>()));
        Director.PlayInGameTimeline(Striker_Back_To_Pavilion, FilerderCelebration);
        Assert.NotSame(camera, Assert.Single(game.World.Drawn.Of<Camera>()));
        if (key is { } skips)
        {
            Press(skips);
            // One press ends one scene: the second has begun and hasn't yet reached its half.
            Assert.Equal("+14 half +2 -14", Told);
            Press(skips);
        }
        PlayOut();
        Assert.Equal(expected, Told);
        Assert.Same(camera, Assert.Single(game.World.Drawn.Of<Camera>()));
        Assert.Equal(figures, game.World.Drawn.Of<SkinnedModel>().Select(part => part.Animator));
    }

    /// <summary>
    /// In the second row one man hits 36 in the first over and his partner plays out the second. In
    /// the third he takes 1, 6, 6 and 1 around his partner's single: 36 + 14 = 50. The over is then
    /// complete and the batsmen have changed ends, yet Striker must still give him.
    /// </summary>
    [Theory]
    [InlineData(". . . . . 6", 6)]
    [InlineData("6 6 6 6 6 6 . . . . . . 1 1 6 6 . 1", 50)]
    public void Who_has_hit_the_last_ball_of_an_over_is_still_the_one_to_be_seen(string balls, int runs)
    {
        using var match = new DictatedMatch(new Game.Modes.Friendly { Overs = 5 });
        match.Enter(balls);
        Assert.Equal(runs, new Cast { Match = match.Game.Match }.Striker!.mRun);
    }

    [Fact]
    public void Missing_scenes_merged_wipes_and_a_wipe_behind_a_request_leave_nobody_waiting()
    {
        // The entry is left with the name of a scene that doesn't exist.
        StaticGameData.Instance.mTimelineDBRef!._InGameTimelineDbHolderList.Find(entry => entry._TimelineType == Fielder_Entry)!._TimelineObjectsList = ["lost"];
        Director.PlayInGameTimeline(Fielder_Entry);
        Director.PlayAnimationInSequence(new(eTransition), new(eTransition), new(eThirdUmpireOut, mIsAutoDestroy: false));
        // The time has room for a single wipe of the two asked for.
        Assert.InRange(PlayOut(), 0.8f, 1);
        // The lost scene still tells its whole round, and each of the three requests its "half
        // paused", so whoever waits for one of them can go on.
        Assert.Equal("+22 half paused -22 all half paused half paused half paused idle", Told);
    }

    [Fact]
    public void A_held_scene_stays_until_the_match_ends_it_and_what_a_listener_starts_is_on_screen()
    {
        Director.PlayAnimation(eUmpireTossPart1, autoDestroy: false);
        game.World.Tick(10 * World.TicksPerSecond);
        // Neither ten seconds nor a key brings "idle", because the scene was asked not to end by
        // itself.
        Press(Key.Space);
        Assert.Equal("half paused", Told);

        // The listener starts a scene while the old one is being ended. What the director clears
        // away must not include the new scene, so it has to be running when ForceSkipAnimation
        // returns.
        Director.RegisterAllAnimationDestroy(() => Director.PlayInGameTimeline(Static_Cam_Anim));
        Director.ForceSkipAnimation();
        Assert.Equal(("half paused idle +23", true, true), (Told, Director._IsInGameCinematic, Director.CanBeSkipped));
    }

    [Fact]
    public void The_stars_shot_goes_round_until_it_is_stopped()
    {
        // The shot repeats because its own end calls for it again.
        Director.RegisterAllAnimationDestroy(Director.PlayShotTimeline);
        Director.PlayShotTimeline();
        game.World.Tick(15 * World.TicksPerSecond);
        Assert.Equal((3, true), (told.Count(word => word == "idle"), Director._IsShotCinematicPlaying));
        // Taken off before the stop, since a listener left in place would answer the end by
        // starting the shot anew.
        Director.UnRegisterAllAnimationDestroy(Director.PlayShotTimeline);
        Director.CallStopShotTimeline();
        Assert.False(Director._IsShotCinematicPlaying);
    }

    [Fact]
    public void The_end_of_a_scene_takes_its_own_card_away_and_leaves_that_of_the_next()
    {
        var cards = game.Match.pGameManagerRef._UICutScene!.Object;
        Director.PlayInGameTimeline(Striker_Back_To_Pavilion, TimelineType.BowlerEntry);
        // Moves on to the bowler's entry. A second later the batsman's card must be gone, while
        // the bowler's, which hangs under the same object, is still there.
        Director.ForceSkipAnimation();
        game.World.Tick(World.TicksPerSecond);
        Assert.Null(cards.GetComponentInChildren<UIBatsmanExitDataInfo>());
        Assert.NotNull(cards.GetComponentInChildren<UIBowlerEntryDataInfo>());
        PlayOut();
        Assert.Null(cards.GetComponentInChildren<UIBowlerEntryDataInfo>());
    }

    [Fact]
    public void Roles_go_to_eleven_different_men_and_a_fifty_to_him_who_ran_to_it()
    {
        // The nine fielders are taken as consecutive numbers from eFielder1, so the enum has to
        // keep them together.
        BindingDataHolder.BINDING_NAME[] side = [eBowler, eWicketKeeper, .. Enumerable.Range((int)eFielder1, 9).Cast<BindingDataHolder.BINDING_NAME>()];
        // OfType drops a role without a man, so a gap lowers the count just as a man with two
        // roles does.
        Assert.Equal(11, side.Select(Director.GetAssignObj).OfType<SceneObject>().Distinct().Count());

        // Asked for before the flags are set. With the strike changed and a fifty reached, the
        // striker's role must fall to the man who was at the other end.
        var partner = Director.GetAssignObj(eNonStriker);
        (game.Match.mBattingLineup.mIsStrikerChanged, game.Match.mBattingLineup.mIs50Or100Status) = (true, true);
        Assert.Same(partner, Director.GetAssignObj(eStriker));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_bowler_has_the_ball_in_the_hand_that_he_bowls_with(bool isLefty)
    {
        game.Engine.bowlerLefty = isLefty;
        Director.Play(SceneLibrary.Scenes["bowler_in_2"]);
        var understudy = game.Engine.mCoreBowlingScript.bowlerObj!.GetComponent<Animator>()!.Double!.Transform;
        var ball = game.World.Scenes.FindFirst<CinematicsBall>()!.Transform;
        var highest = Vector3.Zero;
        // Keeps the ball's place at its highest, measured from the bowler and turned back by his
        // rotation. X is then his own right or left, whichever way he faces.
        game.Watch = () => highest = Director._IsInGameCinematic && ball.Position.Y > highest.Y ? Vector3.Transform(ball.Position - understudy.Position, Quaternion.Inverse(understudy.Rotation)) : highest;
        PlayOut();

        // He swings that arm over his head.
        Assert.Equal((true, isLefty), (highest.Y > 2.3f, highest.X < 0));
    }

    [Theory]
    [InlineData(Two_Batsman_Entry)]
    [InlineData(Two_Batsman_Entry_Without_Fielder)]
    public void Each_opener_walks_over_his_own_card(TimelineType entry)
    {
        var cards = game.Match.pGameManagerRef._UICutScene!;
        // Both are functions, so that each look asks for the figure that is playing the role just
        // then.
        var (striker, partner) = (Understudy(eStriker), Understudy(eNonStriker));
        foreach (var scene in StaticGameData.Instance.mTimelineDBRef!.VariantsOf(entry))
        {
            Director.Play(SceneLibrary.Scenes[scene]);
            // The striker has to stand more than half a metre further to the right in the picture
            // than his partner, at each look and in each variant, because the cards have fixed
            // places.
            game.Watch = () => Assert.True(!Director._IsInGameCinematic || Vector3.Dot(Eye.Right, striker().Position - partner().Position) > 0.5f, scene);
            PlayOut();
        }
        // Taken away because the last part looks at the cards and not at the places.
        game.Watch = null;

        Director.PlayInGameTimeline(entry);
        Assert.Equal(
            [game.Match.mBattingLineup._BatsManOnStrike.mAssignedCricketer._Name, game.Match.mBattingLineup._BatsManNonStrike.mAssignedCricketer._Name],
            new[] { cards._ParentCard4, cards._ParentCard5 }.Select(anchor => anchor.Object.GetComponentInChildren<UIBatsmanEntryDataInfo>()!._PlayerName.Text));
    }

    [Fact]
    public void A_wipe_that_a_pause_catches_hides_nothing_and_goes_on_afterwards()
    {
        var wipe = game.World.Scenes.FindFirst<SceneGraphics>()!._Wipe;
        Director.PlayAnimation(eTransition);
        game.World.Tick(10);
        game.Engine.CEI_setPauseStatus(true);
        game.World.Tick(World.TicksPerSecond);
        // While the match is paused the wipe is off the screen and its callbacks are held back
        // too.
        Assert.Equal((false, ""), (wipe.IsActive, Told));

        game.Engine.CEI_setPauseStatus(false);
        // One tick is enough to bring it back, and its callbacks then come once, as if there had
        // been no pause.
        game.World.Tick();
        Assert.True(wipe.IsActive);
        PlayOut();
        Assert.Equal("half paused idle", Told);
    }

    [Fact]
    public void Every_scene_of_the_catalogue_is_short_has_roles_and_clips_that_exist_and_nobody_walks_into_its_camera()
    {
        var catalogue = StaticGameData.Instance.mTimelineDBRef!;
        Assert.Empty(SceneLibrary.Read(Framework.Stores.ContentFolder.PathOf("scenes")).Faults);
        Assert.All(TimeLineManager.GetAllShotsTimeline(), shot => Assert.NotEmpty(catalogue.GetShotTimelineObjectlist(shot)!));
        Assert.All(Enum.GetValues<TimelineType>().Where(type => type is (< eDrs and not Stadium_Intro) or eDrs or eHawkEyePart_1 or eHawkEyePart_2 or >= eUmpireEntry), type => Assert.NotEmpty(catalogue.VariantsOf(type)));
        // The wipe, the review and the two hawk-eye parts are in the catalogue but left out here,
        // as the names are looked up among the library's scenes. A name may serve several types,
        // hence Distinct below.
        string[] names =
        [
            .. catalogue._StadiumTimelineDbHolderList.Select(entry => entry._TimelineObject),
            .. catalogue._RavloShotTimelineDbHolderList.SelectMany(entry => entry._TimelineObjectsList),
            .. catalogue._InGameTimelineDbHolderList.Where(entry => entry._TimelineType is not (eTransition or eDrs or eHawkEyePart_1 or eHawkEyePart_2)).SelectMany(entry => entry._TimelineObjectsList),
        ];
        foreach (var scene in names.Distinct().Select(name => SceneLibrary.Scenes[name]))
        {
            Assert.InRange(scene.Seconds, 2, 5);
            Assert.All(scene.Tracks, track => Assert.True(BindingDataHolder.IsRole(track.Role), $"{scene.Name}: {track.Role}"));
            Assert.All(scene.Tracks.SelectMany(track => track.Cues).Select(cue => cue.Clip).OfType<string>(), clip => Assert.Contains(clip, AnimationLibrary.Clips));
            Director.Play(scene);
            // The camera is brought down to the ground, so the distance to the feet is measured
            // along it and a high camera gets no credit for its height.
            game.Watch = () => Assert.All(Feet(), feet => Assert.True(Vector3.Distance(feet, Eye.Position with { Y = 0 }) > 1.2f, $"{scene.Name}: somebody walks into the camera"));
            PlayOut();
        }
    }

    private Func<Transform> Understudy(BindingDataHolder.BINDING_NAME role) =>
        () => Director.GetAssignObj(role)!.GetComponentInChildren<Animator>()!.Double!.Transform;

    private Transform Eye => game.World.Drawn.Of<Camera>()[0].Transform;

    /// <summary>
    /// Picks the head, so that a figure made of several parts is counted by one of them.
    /// </summary>
    private IEnumerable<Vector3> Feet() =>
        game.World.Drawn.Of<SkinnedModel>().Where(part => part.Mesh == "head").Select(part => part.Animator!.Transform.Position);

    private void Press(Key key) => game.World.Strike(key);

    /// <summary>
    /// Runs until no scene is left and returns the seconds of match time that it took.
    /// </summary>
    private float PlayOut()
    {
        var began = game.World.TickCount;
        game.Until(() => !Director._IsInGameCinematic);
        return (game.World.TickCount - began) * World.TickSeconds;
    }
}
