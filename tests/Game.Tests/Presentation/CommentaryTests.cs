/*
 * Checks which recorded line the commentator speaks at a moment of the match, when he speaks it
 * and in which wording. Most tests bring a match to some state, by dictated balls or by a model
 * player, set a Box beside it, raise an event or ask for a line, let time pass with Listen and
 * read Heard. Box puts a new Commentator in place of the world's own and notes clips that have
 * really started, not requests. It takes over overs, target and score card when it is made, so the
 * balls are entered first.
 */
using Framework;
using Framework.Audio;
using Framework.Stores;
using Game.Data;
using Game.Data.Stores;
using Game.Engine;
using Game.Home;
using Game.Launch;
using Game.Match;
using Game.Modes;
using Game.Presentation.CutScenes;
using Game.Presentation.Sound;
using Game.Tests.Modes;
using static Game.Match.GamePlayEventBroadcasting;
using static Game.Presentation.Sound.CommentaryData;
using static Game.Presentation.Sound.CommentaryData.COMMENTARY_EVENT;

namespace Game.Tests.Presentation;

public sealed class CommentaryTests
{
    private const int Second = World.TicksPerSecond;

    [Theory]
    [InlineData(CommentaryLanguage.English1)]
    [InlineData(CommentaryLanguage.English2)]
    [InlineData(CommentaryLanguage.Hindi)]
    public void Every_line_that_the_rules_name_is_recorded(CommentaryLanguage language)
    {
        var data = Read(language);
        // The rules are read as source text, so a line is checked even if no event in these tests
        // ever leads to it.
        var rules = ((string[])["LineRules", "CommentaryCues"])
            .Select(static name => File.ReadAllText(ContentFolder.PathOf($"../src/Game/Presentation/Sound/Commentary/{name}.cs")));
        // Takes words of five or more capitals and underscores. The look-behind passes over a name
        // that follows a dot, so "Event.RUN_SIX" isn't taken for a line. Intersect keeps what is a
        // member of the enum and drops repeats.
        var named = System.Text.RegularExpressions.Regex.Matches(string.Concat(rules), @"(?<![.\w])[A-Z_]{5,}\b")
            .Select(static word => word.Value).Intersect(Enum.GetNames<COMMENTARY_EVENT>()).Select(Enum.Parse<COMMENTARY_EVENT>).ToList();
        // Without this an empty list, from a pattern that no longer matches, would let the next
        // check pass.
        Assert.True(named.Count > 60);
        // A negative index means that the language has no such line, and is tested first because
        // it can't be used to look into the list.
        Assert.DoesNotContain(named, line => data.Get(line) < 0 || data._CommentaryList[data.Get(line)]._Clips.Length == 0);
        Assert.All(data._CommentaryList.SelectMany(static line => line._Clips), static clip =>
        {
            Assert.True(File.Exists(ContentFolder.PathOf($"sounds/{clip.Name}.qoa")), clip.Name);
            Assert.InRange(clip.Seconds, 0.3f, 4);
        });
    }

    /// <summary>
    /// The event counts as one ball more than those entered. After "1 6 6" the six is the third in
    /// a row, while in "6 6 ." the dot ball has ended the run; wides don't end it. Eleven dots and
    /// a four fill two overs of three, so the next four falls in the last over.
    /// </summary>
    [Theory]
    [InlineData("1", Event.RUN_SIX, "boundary_six")]
    [InlineData("1 6 6", Event.RUN_SIX, "sixes_three")]
    [InlineData("wide 6 wide 6", Event.RUN_SIX, "sixes_three")]
    [InlineData(". . . . . 6", Event.RUN_SIX, "boundary_six")]
    [InlineData("6 6 .", Event.RUN_SIX, "boundary_six")]
    [InlineData("W W", Event.BOWLED_OUT, "bwoler_hattrick")]
    [InlineData("W . W", Event.BOWLED_OUT, "out_bowled")]
    [InlineData(". . . . . . . . . . . 4", Event.RUN_FOUR, "bowler_death_bowling")]
    [InlineData(". . . . . . . . . . . . 1 wide . . . .", Event.RUN_FOUR, "bowler_death_bowling")] // Nobody wins in the first innings.
    public void The_over_so_far_chooses_the_line(string balls, Event happened, string line)
    {
        using var match = new DictatedMatch(new Friendly { Overs = 3 });
        match.Enter(balls);
        var box = new Box(match.Game);
        // Box has taken the commentator off the match's broadcast, so the event is handed to him
        // directly.
        box.Commentator.GameEventReciever(happened);
        box.Listen(3);
        // Clip names go on after the name of the line, hence the comparison of the beginning.
        // Single also fails if he says anything more.
        Assert.StartsWith(line, Assert.Single(box.Heard));
    }

    /// <summary>
    /// The four is hit after the balls entered. "1 1 . . . ." sets a target of 3, which it passes;
    /// "4 . . . . ." sets 5, so it falls one short unless the no-ball adds a run. With a target of
    /// 6 even that isn't enough. After ". ." a four that falls short leaves balls to come, so
    /// nothing is lost yet and the ordinary line for the last over is due.
    /// </summary>
    [Theory]
    [InlineData("1 1 . . . .", ". . . . .", false, "last_ball_boundary_win")]
    [InlineData("4 . . . . .", ". . . . .", false, "last_ball_boundary_loss")]
    [InlineData("4 . . . . .", ". . . . .", true, "last_ball_boundary_win")]
    [InlineData("4 1 . . . .", ". . . . .", true, "last_ball_boundary_loss")]
    [InlineData("1 1 . . . .", ". .", false, "last_ball_boundary_win")]
    [InlineData("4 . . . . .", ". .", false, "bowler_death_bowling")]
    [InlineData("1 1 . . . . . . . . . .", ". . . . . .", false, "last_ball_boundary_win")]
    public void A_boundary_in_the_last_over_of_a_chase_wins_it_or_falls_short(string firstInnings, string chase, bool isNoBall, string line)
    {
        // The rows hold fair balls alone, so the words divided by the balls of an over give the
        // overs, and the chase begins just where the first row ends.
        using var match = new DictatedMatch(new Friendly { Overs = firstInnings.Split(' ').Length / CurrentOver.BallsInOver });
        match.Enter($"{firstInnings} {chase}");
        match.Game.Engine.isNoBall = isNoBall;
        var box = new Box(match.Game);
        box.Commentator.GameEventReciever(Event.RUN_FOUR);
        box.Listen(3);
        Assert.StartsWith(line, Assert.Single(box.Heard));
    }

    [Fact]
    public void An_edged_four_is_not_praised()
    {
        using var match = new DictatedMatch(new Friendly { Overs = 2 });
        match.Enter("1");
        var box = new Box(match.Game);
        // The event is the same as for a clean four; the edge alone changes the line.
        box.Commentator.Engine.ballPhysicsScriptRef.mBallPathController.IsEdge = Edge.OutSide;
        box.Commentator.GameEventReciever(Event.RUN_FOUR);
        box.Listen(3);
        Assert.StartsWith("boundary_four_outsideedge", Assert.Single(box.Heard));
    }

    [Fact]
    public void A_match_is_welcomed_in_its_first_innings_alone()
    {
        using var match = new ModelMatch(new Friendly { Overs = 1 });
        match.AwaitBall();
        // The flag is what is checked here; no clip is listened for.
        Assert.True(StaticGameData.Instance.mIsFreshMatchStart);
        // The whole innings is one over, so the ball played after it belongs to the second
        // innings.
        match.PlayInnings();
        match.PlayBall();
        Assert.False(StaticGameData.Instance.mIsFreshMatchStart);
    }

    [Fact]
    public void The_toss_is_called_before_there_is_a_score_card()
    {
        using var match = new ModelMatch();
        var box = new Box(match);
        // Undoes what Box has handed over: no overs, no target and no card. A toss line that
        // looked at the card would fail here.
        box.Commentator.Init(0, 0, null!);
        box.Commentator.GameEventReciever(Event.TOSS_CALL_HEADS);
        box.Listen(3);
        Assert.StartsWith("toss", Assert.Single(box.Heard));
    }

    [Fact]
    public void Wordings_come_in_turn_and_a_waiting_line_is_lost_to_a_newer()
    {
        using var match = new ModelMatch();
        var box = new Box(match);
        // Three requests are expected as wordings 0, 1 and 0, so the third comes round to the
        // first again.
        for (var turn = 0; turn < 3; turn++)
        {
            box.Commentator.Speak(THIRD_UMPIRE_OUT);
            box.Listen(3);
        }
        // The six hasn't begun after a second, and the newer line then takes its place. Each
        // Listen before it is long enough for the wording to be started.
        box.Commentator.Speak(BOUNDARY_SIX);
        box.Listen(1);
        box.Commentator.Speak(REPLAY_LBW);
        box.Listen(1.1f);
        Assert.Equal([box.Wording(THIRD_UMPIRE_OUT, 0), box.Wording(THIRD_UMPIRE_OUT, 1), box.Wording(THIRD_UMPIRE_OUT, 0), box.Wording(REPLAY_LBW, 0)], box.Heard);
    }

    [Fact]
    public void While_he_speaks_a_fifty_waits_a_dropped_catch_cuts_in_and_the_rest_is_lost()
    {
        using var match = new ModelMatch();
        var box = new Box(match);
        box.Commentator.Speak(INTRO_NIGHT);
        // Long enough for the introduction to begin and short enough for it to be still running
        // when the three requests come in the same moment.
        box.Listen(0.1f);
        box.Commentator.Speak(OUT_BOWLED);
        box.Commentator.Speak(BATSMAN_FIFTY);
        box.Commentator.Speak(DROP_CATCH_IDLE);
        box.Listen(1.1f);
        Assert.Equal([box.Wording(INTRO_NIGHT, 0), box.Wording(DROP_CATCH_IDLE, 0)], box.Heard);
        // Leaves time for the cutting line to end, as clips last four seconds at most, and for the
        // waiting fifty to follow.
        box.Listen(5);
        Assert.Equal([box.Wording(INTRO_NIGHT, 0), box.Wording(DROP_CATCH_IDLE, 0), box.Wording(BATSMAN_FIFTY, 0)], box.Heard);
    }

    [Fact]
    public void The_popup_opens_on_the_stored_voice_and_a_choice_reaches_the_running_match()
    {
        using var match = new ModelMatch();
        var box = new Box(match);
        // The choice is stored before the popup is made, which has to open on it: 2 is Hindi.
        Commentator.Choose(CommentaryLanguage.Hindi, isFirstLogin: false);
        var popup = match.World.Ui.Templates.Find("PfCommentarySelectionOnlyOnce")!.Create<UICommentaryOncePopUp>();
        match.World.Tick();
        Assert.Equal((2, 2), (popup._Voices.Chosen, PlayerPrefsPlus.GetInt("KEY_COMMENTARY_LANGUAGE")));

        // Setting the choice is enough, without any button, to change the voice of the commentator
        // who is already at work.
        popup._Voices.Chosen = 1;
        box.Commentator.Speak(OUT_BOWLED);
        box.Listen(0.1f);
        // Heard keeps the bare file name, so the clip itself is asked for the folder that tells
        // the language.
        Assert.StartsWith("commentary/English2/out_bowled_", box.Voices.Single(static voice => voice.IsPlaying).Clip!.Name);
    }

    [Fact]
    public void A_missing_line_is_silence()
    {
        using var match = new ModelMatch();
        var box = new Box(match);
        box.Commentator.Speak(PITCH_GREENTOP);
        box.Listen(1);
        Assert.Empty(box.Heard);
    }

    [Fact]
    public void A_match_is_called_from_ball_to_ball_and_ends_as_it_does_in_silence()
    {
        var (score, heard) = Play(isSpoken: true);
        // Both matches have the same seeds, so a commentator who disturbed the play in any way
        // would show in the score.
        Assert.Equal(Play(isSpoken: false).Score, score);
        Assert.True(heard.Count >= 12, string.Join(' ', heard));

        // Builds a new match on each call, so that the two runs differ in nothing but IsEnabled.
        static ((int, int) Score, List<string> Heard) Play(bool isSpoken)
        {
            using var match = new ModelMatch(new Friendly { Overs = 5 }, seed: 3, new ModelPlayer { Seed = 3, IsInAHurry = false });
            var box = new Box(match, isPlaying: true);
            box.Commentator.IsEnabled = isSpoken;
            var score = match.PlayInnings().mScore;
            return ((score.mRun, score.mWicket), box.Heard);
        }
    }

    [Fact]
    public void After_a_quiet_fair_ball_he_tells_how_it_was_bowled_and_later_who_is_running_in()
    {
        // Without lofted shots and without a search for gaps there are more balls on which little
        // happens, which is when he talks about the bowling.
        using var match = new ModelMatch(new Friendly { Overs = 20 }, seed: 3, new ModelPlayer { Seed = 3, IsInAHurry = false, LoftShare = 0, FindsGaps = false });
        var box = new Box(match, isPlaying: true);
        match.PlayInnings();
        Assert.Contains(box.Heard, static line => System.Text.RegularExpressions.Regex.IsMatch(line, "^(spin|in_swing|out_swing)_(good|short|full|yorker)"));
        Assert.Contains(box.Heard, static line => line.StartsWith("bowler_readyto_bowl", StringComparison.Ordinal));
    }

    [Theory]
    [InlineData("bat")]
    [InlineData("bowl")]
    [InlineData("race")]
    public void However_soon_the_next_ball_is_called_he_speaks_of_what_has_been_seen(string mode)
    {
        using var match = mode == "race"
            ? new ModelMatch(new StagedRace { Overs = 5 }, seed: 7)
            : new ModelMatch(new Friendly { Overs = 10, First = mode == "bat" ? TossDecision.BAT : TossDecision.BOWL }, seed: 4);
        var box = new Box(match, isPlaying: true);
        // "swing" is empty until the first ball is released, and any line starts with an empty
        // text. "heard" counts the lines already checked, and "hear" is Box's own listener, which
        // the new Watch has to go on calling.
        var (swing, heard, hear) = ("", 0, match.Watch!);
        RegisterGamePlayEventCallback(happened =>
        {
            var delivery = match.Playing.pGameManagerRef._RefBallPathController!.pBowlingUIController!.pCurrentSelectedBallType;
            // The side is turned round for a left-hander. IN_SWING to a right-hander compares true
            // with false and gives "in_swing"; to a left-hander it compares true with true and
            // gives "out_swing".
            if (happened == Event.BOWLER_RELEASE_BALL)
                swing = (delivery == Cricketer.BOWLING_DELIVERY_TYPE.IN_SWING) == match.Engine.isBatsmanLefty ? "out_swing" : "in_swing";
        });
        match.Watch = () =>
        {
            // Comes first, so that a line is judged against the state of the match in which it
            // began.
            hear();
            foreach (var line in box.Heard.Skip(heard))
            {
                // Nothing may begin while the bowler runs in, except in a replay.
                Assert.False(match.Engine is { currGameState: CoreEngineInterfaceScript.CEI_GAMESTATE.BOWLERRUN, isReplayOn: false }, line);
                Assert.True(match.Engine.isReplayOn || !line.StartsWith("replay_boundary", StringComparison.Ordinal), line);
                if (line.Contains("_swing_", StringComparison.Ordinal))
                    Assert.StartsWith(swing, line);
            }
            heard = box.Heard.Count;
        };
        match.PlayInnings();
        // Shows that the checks inside Watch had lines to look at.
        Assert.True(heard > 20);
    }

    [Fact]
    public void In_the_middle_of_an_over_nobody_says_that_it_begins()
    {
        using var match = new DictatedMatch(new Friendly { Overs = 5 });
        // Twelve fair balls end the second over. The wide has opened the third without a fair ball
        // in it, so a count of fair balls alone would take the over for one that is about to
        // begin.
        match.Enter(". . . . . . . . . . . . wide");
        var box = new Box(match.Game);
        box.Commentator.GameEventReciever(Event.POWER_PLAY_OFF);
        box.Listen(1);
        Assert.Empty(box.Heard);
    }

    [Theory]
    [InlineData(0, 2, true)]
    [InlineData(3, 2, false)]
    public void The_star_gets_off_the_mark_only_where_he_has_no_runs_yet(int set, int item, bool isTold)
    {
        using var match = new DictatedMatch(new ModelMatch(new LegendaryPlace(set, item)));
        var told = false;
        // Keeps an event once it has come, whatever follows it.
        RegisterGamePlayEventCallback(happened => told |= happened == Event.RUN_FIRST_SINGLE);
        match.Enter("1");
        Assert.Equal(isTold, told);
    }

    /// <summary>Hears what is said in a match, and fails on two lines at once.</summary>
    private sealed class Box
    {
        private readonly World world;
        /// <summary>
        /// How often each voice had started when last looked at; another number means a new clip.
        /// </summary>
        private readonly Dictionary<Voice, int> starts = [];

        public Box(ModelMatch match, bool isPlaying = false)
        {
            world = match.World;
            ProfileManager.Instance.SaveFtue(ProfileData.FTUEMode.LEGENDARY, "");
            Voices = [.. world.Audio.Voices.Where(static voice => voice.Group.Name == "commentary")];
            SoundManager.Instance!.StopCommentary();
            // Counted after the commentary is stopped, so that nothing said before the Box was
            // made is heard.
            Voices.ForEach(voice => starts[voice] = voice.Starts);

            // One who has said nothing yet, beside a match that stands still unless it is to be played.
            var before = world.Scenes.FindFirst<Commentator>()!;
            before.Destroy();
            Commentator = before.Object.AddComponent<Commentator>();
            Commentator.Init(match.Playing.mTotalOvers, match.Playing.pCurrMatchData is { HasTarget: true } chase ? chase._TargetScore : 0, match.Card);
            // Lets Box hear a match that plays by itself, without Listen.
            match.Watch = Hear;
            if (isPlaying)
                return;
            match.Player.IsEnabled = match.Engine.isReplayOn = false;
            // From here on he speaks only when a test asks him to, and no scene that starts gives
            // him a cue.
            UnRegisterGamePlayEventCallback(Commentator.GameEventReciever);
            TimeLineManager.OnSingleTimelineStartedEvent.Clear();
        }

        public Commentator Commentator { get; }

        public List<Voice> Voices { get; }

        public List<string> Heard { get; } = [];

        /// <summary>How a line is worded when it comes for that time; each match has an order of its own.</summary>
        public string Wording(COMMENTARY_EVENT line, int turn) =>
            Path.GetFileName(Commentator._Data._CommentaryList[Commentator._Data.Get(line)]._Clips[turn].Name);

        /// <summary>
        /// Looks after each tick, so that a short clip isn't missed. A part of a tick is rounded up
        /// to a whole one.
        /// </summary>
        public void Listen(float seconds)
        {
            for (var tick = 0; tick < seconds * Second; tick++)
            {
                world.Tick();
                Hear();
            }
        }

        /// <summary>
        /// May be called again in the same tick, since a start is noted as soon as it is heard. It
        /// compares counts and not clips, so the same clip started again is heard again.
        /// </summary>
        private void Hear()
        {
            Assert.InRange(Voices.Count(static voice => voice.IsPlaying), 0, 1);
            foreach (var voice in Voices.Where(voice => starts[voice] != voice.Starts))
            {
                starts[voice] = voice.Starts;
                Heard.Add(Path.GetFileName(voice.Clip!.Name));
            }
        }
    }
}
