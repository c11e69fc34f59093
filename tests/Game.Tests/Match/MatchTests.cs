/*
 * Runs matches through ScriptedMatch, which takes each delivery from a function returning an
 * Outcome, and compares the results with the card, the match result or the saved files. Most tests
 * open a match directly and play it to the end or for a given number of balls. Those about the
 * stadium, cut scenes or dialogs go through OpenMatchScene, which loads the match scene and lets
 * the world tick. Script and Lines serve the save tests: one repeats the same deliveries, the
 * other turns a match into comparable text.
 */
using Framework;
using Framework.Stores;
using Framework.Ui;
using Game.App.Scenes;
using Game.App.Screens;
using Game.Data;
using Game.Data.Stores;
using Game.Launch;
using Game.Match;
using Game.Presentation.CutScenes;
using Game.Presentation.Stadiums;
using Game.Services;
using static Game.Engine.CoreEngineInterfaceScript;
using Outcome = Game.Tests.Match.ScriptedEngine.Outcome;

namespace Game.Tests.Match;

/// <summary>Whole matches through the real match root and its ball-by-ball states; only the delivery engine is a stand-in.</summary>
public class MatchTests
{
    /// <summary>
    /// The number after the run state is what the batsmen ran. Boundaries and wides leave it out.
    /// </summary>
    private static readonly Outcome Dot = new(CEI_RUNSTATE.NORUN);
    private static readonly Outcome Single = new(CEI_RUNSTATE.ONERUN, 1);
    private static readonly Outcome Four = new(CEI_RUNSTATE.FOURRUNS);
    private static readonly Outcome Six = new(CEI_RUNSTATE.SIXRUNS);
    private static readonly Outcome Wide = new(CEI_RUNSTATE.RUNSTATE_WIDE);
    private static readonly Outcome Bowled = new(CEI_RUNSTATE.OUTBOWLED, Out: CEI_OUTSTATE.OUTBOWLED);

    /// <summary>A chase of seven in two overs, for the player batting and for the player bowling.</summary>
    public static TheoryData<string, Outcome[], GameResult, GameResult> Chases => new()
    {
        { "a six and a single", [Six, Single], GameResult.WON, GameResult.LOST },
        { "won by a wide", [Six, Wide], GameResult.WON, GameResult.LOST },
        { "won by a no-ball", [Six, new(CEI_RUNSTATE.NORUN, IsNoBall: true)], GameResult.WON, GameResult.LOST },
        { "out of balls", [Four, .. Enumerable.Repeat(Dot, 11)], GameResult.LOST, GameResult.WON },
        { "out of balls, scores level", [Six, .. Enumerable.Repeat(Dot, 11)], GameResult.TIE, GameResult.TIE },
        { "all out", [Four, .. Enumerable.Repeat(Bowled, 10)], GameResult.LOST, GameResult.WON },
        { "all out, scores level", [Six, .. Enumerable.Repeat(Bowled, 10)], GameResult.TIE, GameResult.TIE },
    };

    /// <summary>
    /// The target of 7 is the winning total, so 6 is a tie. Each list is played twice, and what
    /// wins for the side batting must lose for the player who bowls.
    /// </summary>
    [Theory]
    [MemberData(nameof(Chases))]
    public void A_chase_ends_as_it_should_for_either_side(string what, Outcome[] balls, GameResult batting, GameResult bowling)
    {
        Assert.True(batting == Result(GamePlayMode.BATTING), what);
        Assert.True(bowling == Result(GamePlayMode.BOWLING), what);

        GameResult Result(GamePlayMode player)
        {
            var next = 0;
            var match = new QMTModeMatchData { _BallsToPlay = 12, _TargetScore = 7, _gamePlayMode = player, _currentGamePlayMode = player };
            var played = ScriptedMatch.Open(match, () => balls[next++]).Play();
            // The match must ask for exactly the listed balls. One more would run past the end of
            // the array, and one fewer would mean that it ended too early.
            Assert.Equal(balls.Length, next);
            Assert.Equal(GameManagerStates.OVER, played.mGameManagerRef.pCurrGameManagerState);
            return played.mGameResult;
        }
    }

    [Fact]
    public void All_that_the_engine_can_report_comes_onto_the_card()
    {
        // The first over is a maiden with a wicket. The second has ten deliveries, because two
        // no-balls and two wides are not legal balls, and costs 25. The catch lets the batsmen
        // cross, so Batter 2 faces the next ball, gets the run completed before the run-out, and
        // ends with 4 + 6 + 5 + 1 + 1 = 17.
        var balls = new Queue<Outcome>(
        [
            Dot, Dot, new(CEI_RUNSTATE.NORUN, Out: CEI_OUTSTATE.LBWOUT), Dot, Dot, Dot,
            new(CEI_RUNSTATE.FOURRUNS, IsNoBall: true), Wide with { IsFreeHit = true }, Six with { IsFreeHit = true },
            new(CEI_RUNSTATE.FIVERUNSRUNNING, 5), Wide with { Out = CEI_OUTSTATE.STUMPINGOUT }, Bowled,
            new(CEI_RUNSTATE.OUTCATCH, Out: CEI_OUTSTATE.OUTCATCH, Crossed: true),
            new(CEI_RUNSTATE.OUTRUNOUT, 1, CEI_OUTSTATE.OUTRUNOUT, IsNoBall: true, AtBowlerEnd: true), Single, Four,
        ]);
        // Dequeue throws on an empty queue, so the innings cannot take more than the sixteen
        // deliveries listed.
        var match = ScriptedMatch.Open(FirstInnings(overs: 2), balls.Dequeue);
        // The login comes before play because the last assertion asks the game service for an
        // achievement earned during the match.
        GameSocialAdapter.Instance.Login(false, false);
        var card = match.Play().mScoreCard;

        Assert.Equal(
            [
                "25/5 2.0 INNING_COMPLETE", "Batter 1 lbw b Fielder 1 0 (3)", "Batter 2 not out 17 (5)", "Batter 3 st Fielder 4 b Fielder 2 0 (3)",
                "Batter 4 b Fielder 2 0 (1)", "Batter 5 c Fielder 4 b Fielder 2 0 (1)", "Batter 6 run out (Fielder 4) 0 (0)", "Batter 7 not out 4 (1)",
            ],
            Lines(match)[..8]);
        // The run-out is not among the second bowler's three wickets, though it is the fifth of
        // the innings.
        Assert.Equal([(1, 0, 1), (0, 25, 3)], card.Bowled.Select(bowler => (bowler.mMadenOver, bowler.mRun, bowler.mWicket)));
        // The wide was bowled as a free hit too, but the mark is expected on the six that follows
        // it.
        Assert.Equal([eBoosterType.NONE, eBoosterType.NONE, eBoosterType.FREE_HIT], card.mScore.mOverDataList[1]._ListBoosterBall[..3]);
        Assert.True(Game.Services.GPGSAdapter.IsUnlocked(Achievement.Duck));
    }

    [Fact]
    public void A_first_innings_ends_with_its_balls_and_is_heard()
    {
        var overs = new List<int>();
        var events = new List<GamePlayEventBroadcasting.Event>();
        // Eighteen fours make the 72 runs, and each ball must be announced once as the bowler's
        // run-up and once as a four.
        var match = ScriptedMatch.Open(FirstInnings(overs: 3), () => Four);
        GamePlayBase.RegisterFirstBallOfOverTriggerCallBack(overs.Add);
        GamePlayEventBroadcasting.RegisterGamePlayEventCallback(events.Add);
        match.Play();

        Assert.Equal((GameResult.INNING_COMPLETE, 72, "3.0"), (match.mGameResult, match.mScoreCard.mScore.mRun, match.mScoreCard.mScore.Overs));
        // Overs are numbered from 0, and the listeners hear of the second and third only.
        Assert.Equal([1, 2], overs);
        Assert.Equal(18, events.Count(happened => happened == GamePlayEventBroadcasting.Event.POST_FOUR));
        Assert.Equal(18, events.Count(happened => happened == GamePlayEventBroadcasting.Event.BOWLER_RUNNING));
        Assert.Equal(3, match.mBowlingLineup._ListBowler.Sum(bowler => bowler.GetTotalOver(out _)));
    }

    [Fact]
    public void The_match_scene_brings_the_mode_that_was_chosen_and_its_stadium()
    {
        var world = OpenMatchScene();
        var root = world.Scenes.FindFirst<GameManager>()!;
        Assert.Equal(GameManagerStates.RUNNING, root.pCurrGameManagerState);
        Assert.IsType<ScriptedMatch>(root.mGamePlay);
        Assert.NotNull(world.Scenes.Find(StadiumScene.Names.First()));
        // The loading scene must be gone by now, which shows that the change of scene has finished
        // and not merely begun.
        Assert.Null(world.Scenes.Find(SceneNames.Loading));

        // In an event the bowler of the next over walks in first, with his card, and then the ball can be bowled.
        var match = root.mGamePlay;
        // The scene was opened as a tournament; only the mode is changed here. Six dot balls put
        // straight on the card complete an over, so that a new bowler is due.
        match.mGameMode = GameMode.EVENT;
        for (var ball = 0; ball < 6; ball++)
            match.mScoreCard.UpdateScore(BallResultParameterStruct.FromScorebook());
        match.ChangeState(GamePlayState.STATE_GET_BOWLER_BATSMAN_READY);
        // Two seconds in, the entry is still running and its card is up. After four more the card
        // is gone and the match waits for input.
        world.Tick(2 * World.TicksPerSecond);
        Assert.Equal(("NEXT OVER", true), (root._UICutScene!.dropdownDisplay?._Header.Text, match._IsCutScenePlaying));
        world.Tick(4 * World.TicksPerSecond);
        Assert.Equal((null, false, GamePlayState.STATE_WAIT_FOR_USER_INPUT), (root._UICutScene.dropdownDisplay, match._IsCutScenePlaying, match.pCurrGamePlayState));

        // Nor does the ball wait for an entry that is skipped.
        TimeLineManager.SkipTimeline = true;
        match.ChangeState(GamePlayState.STATE_GET_BOWLER_BATSMAN_READY);
        // Two ticks are far fewer than the entry needs, so reaching this state shows that it was
        // passed over.
        world.Tick(2);
        Assert.Equal(GamePlayState.STATE_WAIT_FOR_USER_INPUT, match.pCurrGamePlayState);
    }

    /// <summary>
    /// Both rows are the same runless run-out, and only the engine's figure differs. With -1 it is
    /// the partner who goes, just as in the scorebook row where nobody says who; with 0 it is the
    /// striker.
    /// </summary>
    [Theory]
    [InlineData(-1, "Batter 2")]
    [InlineData(0, "Batter 1")]
    public void Who_was_sent_back_is_out_when_the_running_tells(int figure, string name)
    {
        var runOut = new Outcome(CEI_RUNSTATE.NORUN, Out: CEI_OUTSTATE.OUTRUNOUT, RunOutPlayer: figure);
        var match = ScriptedMatch.Open(FirstInnings(overs: 2), () => runOut).Play(1);
        Assert.Equal(name, match.mBattingLineup._ListBatsMan.Single(batsman => batsman.mIsOut).mAssignedCricketer._Name);
    }

    [Fact]
    public void A_listener_that_fails_does_not_stop_the_score()
    {
        var heard = 0;
        var innings = new Scorer();
        // The failing listener is registered first, so the count in the second one shows that the
        // call goes on past an exception.
        ScoreCard.RegisterScoreUpdateCallBack(_ => throw new InvalidOperationException("no display"));
        ScoreCard.RegisterScoreUpdateCallBack(_ => heard++);
        // Replaces the world's report, which would otherwise receive the listener's exception. It
        // is set after the Scorer has been made and before the ball is entered.
        World.Current.Report = static (_, _) => { };
        innings.Enter(BallResultParameterStruct.FromScorebook(bat: 1));
        Assert.Equal((1, 1), (innings.Score.mRun, heard));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(8)]
    [InlineData(12)]
    [InlineData(31)]
    public void A_match_left_in_the_middle_goes_on_where_it_stopped(int balls)
    {
        // The yardstick: the same deliveries played through without a break.
        var whole = ScriptedMatch.Open(FirstInnings(overs: 10), Script()).Play();

        var script = Script();
        var left = ScriptedMatch.Open(FirstInnings(overs: 10), script).Play(balls);
        // The left match is unloaded before the next is opened, so the innings can go on only from
        // what was saved.
        World.Current.Scenes.Unload(left.Object.Scene);
        // Takes the same script object, not a new one, so the first new delivery is the one after
        // the last saved ball. The folder passed in is the one the left match saved to.
        var resumed = ScriptedMatch.Open(FirstInnings(overs: 10), script, DataFolder.Root);
        Assert.Equal(balls, resumed.mScoreCard.mSavedBallList.Count);

        resumed.Play();
        Assert.Equal(Lines(whole), Lines(resumed));
    }

    [Fact]
    public void A_revive_takes_the_last_ball_out_of_the_partnership_that_was_stored()
    {
        // Four, a wide and a run-out with one run completed: the striker has 5 off 2 balls and the
        // total is 6 for 1.
        var balls = new Queue<Outcome>([Four, Wide, new(CEI_RUNSTATE.OUTRUNOUT, 1, CEI_OUTSTATE.OUTRUNOUT)]);
        var match = ScriptedMatch.Open(FirstInnings(overs: 2), balls.Dequeue).Play(3);
        // Going through a file gives the test its own copy, with the figures a saved partnership
        // would really have.
        FileOperations.SaveObjectToBinary("pairs", match.mScoreCard.mSavedPartnerShipListFirstInning);
        var stored = FileOperations.ReadObjectFromBinary<List<ScoreCard.PartnerShipData>>("pairs")!;
        Assert.Equal((5, 2, "0.2", "6 - 1"), Figures(stored[0]));

        // The old line-ups already contain the last ball. New ones are needed because the replay
        // adds all figures up from zero.
        match.mBattingLineup = new BattingLineup(match, match.mBattingTeam);
        match.mBowlingLineup = new BowlingLineup(match, match.mBowlingTeam, Scorer.FirstBowler);
        var card = new ScoreCard(match);
        // Replays all but the last ball. Only then is the stored partnership, which still includes
        // that ball, put back and corrected.
        card.ResumeSavedMatch(match.mScoreCard.mSavedBallList[..^1]);
        card.ResumePartnerShipDataFirstInning(stored);
        card.SetScoreFirstInning(card.UpdatePartnershipReviveFirstInning());
        // The run-out, its run and its ball are gone, while the four and the wide remain: 5
        // without loss after one legal ball. Single also makes sure that no second partnership was
        // opened.
        Assert.Equal((4, 1, "0.1", "5 - 0"), Figures(card.Partnerships.Single()));

        static (int, int, string, string) Figures(ScoreCard.PartnerShipData pair) => (pair.firstBatsmanRun, pair.firstBatsmanBall, pair.over, pair.run);
    }

    [Theory]
    [InlineData("no", SceneNames.Match)]
    [InlineData("yes", SceneNames.Home)]
    public void Whose_saved_match_is_damaged_starts_anew_or_goes_home(string button, string scene)
    {
        // The empty save is written before the scene opens, so the match finds it while starting
        // and has to ask the player.
        var world = OpenMatchScene(before: static () => FileOperations.SaveDataInBinary("KEY_LAST_SAVED_SCRIPTED_MATCH", []));
        ReturningPlayer.Arrive();
        Assert.True(UiScreenManager.pInstance!.GetDialog());

        // Raises the button's click directly, and the ticks that follow leave time for the change
        // of scene.
        world.Scenes.FindFirst<UiDialog>()!.Object.FindChild(button)!.GetComponent<Button>()!.Clicked!.Raise();
        world.Tick(240);
        Assert.NotNull(world.Scenes.Find(scene));
        // At home he hears where the old file lies.
        Assert.Equal(scene == SceneNames.Home, UiScreenManager.pInstance.GetDialog());
    }

    [Fact]
    public void A_match_saved_before_there_were_seals_goes_on_as_well()
    {
        const int balls = 40;
        var left = ScriptedMatch.Open(FirstInnings(overs: 10), Script()).Play(balls);
        // The numbers for who came in stand at the end of the array, one for each ball. The
        // clearing spares the first of these forty, which belongs to the last ball.
        var numbers = ScoreCard.BallResultData.GetDataForBinaryWritter(left.mScoreCard.mSavedBallList);

        // Nor did such files tell who had come in, but for the last ball.
        Array.Clear(numbers, numbers.Length - balls + 1, balls - 1);
        // Stores the bare numbers under the key of this match, in place of a save with a seal.
        FileOperations.SaveDataInBinary("KEY_LAST_SAVED_SCRIPTED_MATCH", numbers);

        var resumed = ScriptedMatch.Open(FirstInnings(overs: 10), Script(), DataFolder.Root);
        Assert.Equal(balls, resumed.mScoreCard.mSavedBallList.Count);
        // Both stopped after forty balls, so equal lines mean that the missing newcomers were
        // worked out correctly from the balls.
        Assert.Equal(Lines(left), Lines(resumed));
    }

    [Fact]
    public void A_damaged_or_foreign_save_is_set_aside_and_the_match_starts_anew()
    {
        // Four kinds of damage: a single flipped bit, a file cut to its first 336 bytes, one short
        // by three bytes, and bytes that were no save to begin with.
        Damage(bytes =>
        {
            bytes[100] ^= 1;
            return bytes;
        });
        Damage(bytes => bytes[..(48 * 7)]);
        Damage(bytes => bytes[..^3]);
        Damage(_ => "not a match"u8.ToArray());

        // Here the file is intact but belongs to a match against another team, so its balls must
        // not be taken over.
        var folder = Save();
        var other = FirstInnings(overs: 10);
        other._OpponentTeamId = 5;
        Assert.Empty(ScriptedMatch.Open(other, Script(), folder).mScoreCard.mSavedBallList);

        static void Damage(Func<byte[], byte[]> change)
        {
            var folder = Save();
            // The path is worked out and the file changed before a match is opened again, so the
            // damage is in place when the save is read.
            var path = DataFolder.PathOf("KEY_LAST_SAVED_SCRIPTED_MATCH.bin");
            File.WriteAllBytes(path, change(File.ReadAllBytes(path)));
            Assert.Empty(ScriptedMatch.Open(FirstInnings(overs: 10), Script(), folder).mScoreCard.mSavedBallList);
            // The file is kept under another name rather than deleted.
            Assert.True(File.Exists(path + ".damaged"));
        }

        static string Save()
        {
            ScriptedMatch.Open(FirstInnings(overs: 10), Script()).Play(20);
            // Ends the world before the file is touched, so that the match is no longer running
            // when its save is changed.
            World.Current.End();
            // Proves that a readable save exists. Without it, the empty ball list expected later
            // could simply mean that nothing had been saved.
            Assert.NotNull(GamePlayBase.ReadDataFromBinary("KEY_LAST_SAVED_SCRIPTED_MATCH"));
            return DataFolder.Root;
        }
    }

    /// <summary>
    /// The profile tells the scene which mode and match to build, so it is filled before the
    /// switch. The before callback runs between the two, when a save can still be planted for the
    /// match to find.
    /// </summary>
    private static World OpenMatchScene(Action? before = null)
    {
        var world = Startup.CreateWorld(seed: 1);
        LastingObjects.Create();
        ProfileManager.Instance.mCurrGameMode = GameMode.TOURNAMENTS;
        ProfileManager.Instance.mCurrPlayingMatchData = FirstInnings(overs: 2);
        ProfileManager.Instance.mCurrPlayingMatchData._StadiumSceneName = StadiumScene.Names.First();
        // Swaps the factory of this mode, so the real scene builds a ScriptedMatch in place of its
        // usual match.
        MatchSetup.Of(GameMode.TOURNAMENTS).MakeGamePlay = static () => new ScriptedMatch();
        before?.Invoke();

        // A fault that the world would only report is thrown instead and fails the test; the first
        // exception is kept inside the new one.
        world.Report = static (where, fault) => throw new InvalidOperationException(where, fault);
        MainContoller.pInstance.SwitchScene(SceneNames.Match);
        world.Tick(120);
        return world;
    }

    /// <summary>
    /// No target is given: a first innings ends by its balls or wickets, with INNING_COMPLETE as
    /// the result.
    /// </summary>
    private static QMTModeMatchData FirstInnings(int overs) =>
        new() { _BallsToPlay = overs * 6, _gamePlayMode = GamePlayMode.BOTH, _matchInning = Inning.FIRST };

    /// <summary>Sixty balls of everything that the engine can report, always the same.</summary>
    private static Func<Outcome> Script()
    {
        // Each call makes a new generator with the same seed, so two scripts give identical
        // deliveries. One script keeps its position, which lets a resumed match carry on in the
        // middle.
        var chance = new RandomSource(5);
        // Twenty equally likely draws: seven are dots (0 to 5 and 19), four are singles, and the
        // rest bring in every other kind. Changing the order or the number of draws changes the
        // innings in all tests that use it.
        return () => chance.Range(0, 20) switch
        {
            < 6 => Dot,
            < 10 => Single,
            < 12 => new(CEI_RUNSTATE.TWORUNS, 2),
            12 => new(CEI_RUNSTATE.THREERUNS, 3),
            13 => Four,
            14 => Six,
            15 => Wide,
            16 => new(CEI_RUNSTATE.ONERUN, 1, IsNoBall: true),
            17 => new(CEI_RUNSTATE.OUTCATCH, Out: CEI_OUTSTATE.OUTCATCH, Crossed: true),
            18 => new(CEI_RUNSTATE.ONERUN, 1, CEI_OUTSTATE.OUTRUNOUT, AtBowlerEnd: true),
            _ => Dot,
        };
    }

    /// <summary>
    /// One line for the total and result, then one for each batsman in batting order, then one for
    /// each partnership. The test of engine reports takes the first eight, so it relies on this
    /// order.
    /// </summary>
    private static string[] Lines(ScriptedMatch match) =>
    [
        $"{match.mScoreCard.mScore.mRun}/{match.mScoreCard.mScore.mWicket} {match.mScoreCard.mScore.Overs} {match.mGameResult}",
        .. match.mBattingLineup._ListBatsMan.Select(batsman => $"{batsman.mAssignedCricketer._Name} {batsman.mOutStatus} {batsman.mRun} ({batsman.mBall})"),
        .. match.mScoreCard.Partnerships.Select(pair => $"{pair.firstBatsmanRun} {pair.secondBatsmanRun} {pair.extra} {pair.run}"),
    ];
}
