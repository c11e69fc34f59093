/*
 * Sets up a small match around the real engine, so that tests can bowl balls without the rest of
 * the game. The constructor builds the world, the profile, the engine, a bare GamePlay and the
 * bowling controls, and wires them together. Teach picks the delivery, then Bowl or BowlAsPlayer
 * takes one ball from the call to its end. All waiting goes through Until, which ticks the world
 * until a condition holds. After a ball, LastOut keeps the result and the engine is ready for the
 * next.
 */
using System.Numerics;
using Framework;
using Game.Data;
using Game.Engine;
using Game.Launch;
using Game.Match;
using static Game.Engine.CoreEngineInterfaceScript;

namespace Game.Tests.Engine;

/// <summary>A match scene with a bowler, a batsman and the real engine. The player bats and lets every ball go.</summary>
internal sealed class BowlingNet
{
    /// <summary>
    /// In seconds of game time; a wait that lasts longer fails the test instead of hanging it.
    /// </summary>
    private const int LongestSeconds = 70;

    private readonly GamePlay match;

    public BowlingNet(ulong seed = 1, GamePlayMode playerDoes = GamePlayMode.BATTING, GameMode mode = GameMode.QUICK_MATCH)
    {
        // The world comes first, as the scene objects below are created without being told which
        // world they belong to.
        World = Startup.CreateWorld(seed);
        // A fault reported inside the world is thrown, so it fails the test that caused it.
        World.Report = static (where, fault) => throw new InvalidOperationException(where, fault);
        new SceneObject("data").AddComponent<StaticGameData>();
        new SceneObject("profile").AddComponent<ProfileManager>().mCurrGameMode = mode;
        ProfileManager.Instance.mCurrPlayingMatchData = new QMTModeMatchData { _currentGamePlayMode = playerDoes, _BallsToPlay = 120 };

        Engine = EngineObjects.Add();
        Engine.initialWait = false;
        match = new GamePlay(new GameManager { mCoreEngineRef = Engine }, Bowler, mode);
        // Engine and match need each other: the manager got the engine above, and the engine gets
        // the manager here, once the match has put itself into it.
        Engine._GameManagerRef = match.mGameManagerRef;
        // The order matters: the match gives the striker model index 0 and the non-striker 1. The
        // team must also be filled before the striker is asked for on the next line.
        Engine.mCoreBattingScript.battingTeam.AddRange([new SceneObject("striker"), new SceneObject("non-striker")]);
        Engine.mCoreBattingScript.GetStrikerBatsman()!.Transform.Position = new Vector3(-0.3f, 0, Pitch.StrikerZ);
        Controls = new SceneObject("controls").AddComponent<BowlingUIController>();
        Teach(new BowlerDeliveryData { _DeliveryID = 101, _DeliveryName = "STRAIGHT", _SPEED_TOTAL_min = 60, _SPEED_TOTAL_max = 80 });
        World.Tick();
    }

    public World World { get; }

    public CoreEngineInterfaceScript Engine { get; }

    public BowlingUIController Controls { get; }

    public Cricketer Bowler { get; } = new() { _CricketerId = 7, _Name = "Test", _PlayingMode = Cricketer.Mode.BOWLER, _BowlingRarity = Cricketer.Rarity.LEGENDARY };

    /// <summary>How the last ball got the batsman out.</summary>
    public CEI_OUTSTATE LastOut { get; private set; }

    public BallPathController Path => Ball.mBallPathController;

    public ballphysicsScript Ball => Engine.ballPhysicsScriptRef;

    /// <summary>Makes him the bowler for one delivery of the table, and that his only one.</summary>
    public void Teach(BowlerDeliveryData delivery)
    {
        // Ids end in the type of the bowler, from 1; those from 200 on are for the left arm.
        Bowler._BowlingType = (Cricketer.BOWLING_TYPE)(delivery._DeliveryID % 10 - 1);
        // Delivery 101 gives type 0 and the right arm, 206 would give type 5 and the left. The
        // last digit must be at least 1, or the type would be -1.
        Bowler._BowlingHand = delivery._DeliveryID < 200 ? Cricketer.HAND.RIGHT : Cricketer.HAND.LEFT;
        // Just the last word of the name counts, and it must be a member of the enum, or Parse
        // throws.
        Bowler.bOWLING_DELIVERY_TYPEs = [Enum.Parse<Cricketer.BOWLING_DELIVERY_TYPE>(delivery._DeliveryName.Split(' ')[^1])];
        Bowler._BowlerDeliveryDataLst = [delivery];
        // Comes last, so that the match takes on the bowler with the type, arm and delivery set
        // above.
        match.SetBowlerIdentity();
    }

    public void CallForBall()
    {
        match.ChangeState(GamePlayState.STATE_WAIT_FOR_USER_INPUT);
        Controls.BowlingTypeLogic();
    }

    /// <summary>The computer bowls one ball, and the match runs on until the next can be bowled.</summary>
    /// <param name="whileFlying">Called in every tick from the release on.</param>
    /// <param name="beforeRelease">Called once, as the run-up begins.</param>
    public void Bowl(Action? whileFlying = null, Action? beforeRelease = null)
    {
        CallForBall();
        Until(() => Engine.currGameState == CEI_GAMESTATE.BOWLERRUN);
        beforeRelease?.Invoke();
        FollowBall(whileFlying);
    }

    /// <summary>The player bowls: he leaves the marker where it is and stops each needle after so many ticks.</summary>
    public void BowlAsPlayer(int dialTicks, int speedTicks, Action? whileFlying = null)
    {
        CallForBall();
        Until(() => Controls.IsChoosingDelivery);
        Controls.OnClickBallType(0);
        Controls.OnPointerUp();
        // A delivery without spin or swing skips the dial, and dialTicks then has no effect.
        if (Controls.mCurrentUserControlState == BowlingUIController.UserControlState.eSpinOrSwing)
        {
            World.Tick(dialTicks);
            Controls.OnPointerUp();
        }
        World.Tick(speedTicks);
        Controls.OnPointerUp();
        FollowBall(whileFlying);
    }

    private void FollowBall(Action? whileFlying)
    {
        Until(() => Engine.currGameState == CEI_GAMESTATE.BALLRELEASE);
        // The callback sits inside the condition, so it first runs in the very tick of the release
        // and a last time when the ball is already over. Callers that look at a certain phase must
        // check the state themselves.
        Until(() =>
        {
            whileFlying?.Invoke();
            return Engine.currGameState is CEI_GAMESTATE.WAITFORSTARTBOWLING or CEI_GAMESTATE.UMPIRE_STATE;
        });
        // Has to be read before the state is set back to NOTOUT two lines below.
        LastOut = Engine.currOutState;
        // The ball may have ended with the umpire, so the engine is put by hand into the phase
        // from which the next can be called.
        Engine.setCEIGameState(CEI_GAMESTATE.WAITFORSTARTBOWLING);
        Engine.currOutState = CEI_OUTSTATE.NOTOUT;
        World.Tick();
    }

    public void Until(Func<bool> condition)
    {
        // The condition is tested before the first tick, so no time passes if it already holds.
        for (var tick = 0; !condition(); tick++)
        {
            if (tick > LongestSeconds * World.TicksPerSecond)
                throw new TimeoutException($"Nothing happened in the phase {Engine.currGameState}");
            World.Tick();
        }
    }

    /// <summary>
    /// The least of a match that the engine can work with: line-ups, a score card and states that
    /// do nothing. Saving, replay and revival are left empty, as a net has no use for them.
    /// </summary>
    private sealed class GamePlay : GamePlayBase
    {
        public GamePlay(GameManager root, Cricketer bowler, GameMode mode)
        {
            mGameManagerRef = root;
            root.mGamePlay = this;
            mBattingLineup = new BattingLineup(aTeam: TeamDataContainer.Of("Batsmen", Batsman(2), Batsman(3)));
            mBattingLineup._BatsManOnStrike.modelIndex = 0;
            mBattingLineup._BatsManNonStrike.modelIndex = 1;
            mBowlingLineup = new BowlingLineup(mode, TeamDataContainer.Of("Bowlers", bowler), bowler._CricketerId);
            mScoreCard = new ScoreCard(mBattingLineup, mBowlingLineup, mode);
            // Every state needs something registered, since CallForBall changes the state and the
            // match may move on to others.
            foreach (var state in Enum.GetValues<GamePlayState>())
                mStateController.RegisterState(new StateEmpty((int)state));
        }

        private static Cricketer Batsman(int id) => new() { _CricketerId = id, _BattingHand = Cricketer.HAND.RIGHT };

        public override void Replay()
        {
        }

        public override string GetDelivery() => "";

        public override void Restart()
        {
        }

        public override void Revive()
        {
        }

        public override void CancelRevive()
        {
        }

        public override string GetUniqueMatchID() => "net";

        public override void SaveMatch()
        {
        }

        public override void DeleteSavedMatch()
        {
        }

        public override void UpdateMyModel()
        {
        }
    }
}
