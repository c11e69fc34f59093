/*
 * Takes the fielding side through each ball by following the engine's game state. SetFielderModels
 * must come first: it builds the Team, without which Tick and the reaction calls do nothing. On a
 * change of state Tick calls Enter for the one-time work, then does that state's own work each
 * frame. While the ball is in play that is Field, which leaves the men to WalkIn until
 * proceedToField sets fieldingOn, then counts the time since the hit and drives Play. resetVals
 * clears what the ball and the fielders share between deliveries.
 */
using Game.Engine;
using Game.Match;
using static Game.Engine.CoreEngineInterfaceScript;

namespace Game.Fielding;

/// <summary>
/// The fielding side: who stands where, who runs for the ball, who catches and throws. What becomes of a hit is settled
/// at once by <see cref="FieldPlanner"/> and then played out by <see cref="FieldPlay"/>. The bowler and the keeper are
/// moved from here only when they field the ball themselves.
/// </summary>
public sealed partial class CoreFieldingScript : Component
{
    /// <summary>The eleven figures; the place in this list is a player's fielder id.</summary>
    public SceneObject[] fielders = [];

    public SceneObject? mTossFirstPlayer;
    public SceneObject? mTossSecondPlayer;

    /// <summary>
    /// Null until figures are set, and in practice mode, hence the null checks throughout.
    /// </summary>
    private Team? team;
    private CEI_GAMESTATE phase;
    /// <summary>
    /// Armed at each run-up and spent on the first UMPIRE_STATE, so the men react to one verdict
    /// per ball even if that state is entered again.
    /// </summary>
    private bool doOnceUmpireState;

    private CoreEngineInterfaceScript Engine => field ??= World.Current.Scenes.Need<CoreEngineInterfaceScript>();

    public void SetFielderModels(SceneObject[] _objs)
    {
        // The same figures keep their Team, and with it whatever its parts remember.
        if (team != null && _objs.SequenceEqual(fielders))
            return;
        // Must be stored before the Team is built, since its constructor reads this array.
        fielders = [.. _objs.Take(FieldingSide.Eleven)];
        team = ProfileManager.Instance.mCurrGameMode == GameMode.PRACTICE ? null : new Team(this, Engine);
    }

    /// <summary>The ball is over: everybody is back in his place.</summary>
    public void InitFielderPositions()
    {
        resetVals();
        SetFielderPositions();
    }

    /// <summary>Sets the field that was loaded last.</summary>
    public void SetFielderPositions() => team?.Side.SetField(GamePlayData.Instance._GamePlayParams._FieldPresets._FielderPositions);

    public void PlayCelebrateAnimAllFielders(int _skipFielderId) => team?.Reactions.Celebrate(_skipFielderId);

    public void PlayLBWAppealAnim() => team?.Reactions.AppealForLbw();

    public void PlayRunOutAppealAnim() => team?.Reactions.AppealForRunOut(team.Play.Throw.Thrower);

    public void FieldersReactionWhenThrowOn() => team?.Reactions.ApplaudThrow(team.Play.Throw.Thrower, team.Play.Support.Backer);

    /// <summary>The ball is over the rope.</summary>
    public void setFielderGiveUpAnim() => team?.Play.Boundary.IsGivenUp = true;

    protected override void Tick()
    {
        var seconds = Clocks.Match.Delta;
        // A change of state during a pause is not lost: phase stays as it was, so Enter runs on
        // the first frame that moves again.
        if (team == null || Engine.initialWait || Engine.isPaused || seconds <= 0)
            return;
        if (phase != Engine.currGameState)
            Enter(team, phase = Engine.currGameState);
        switch (phase)
        {
            case CEI_GAMESTATE.USER_CONTROL_ON:
                break;
            case CEI_GAMESTATE.WAITFORSTARTBOWLING:
                AwaitBall(team, seconds);
                break;
            case CEI_GAMESTATE.BOWLERRUN:
                team.WalkIn.Tick(Engine.mCoreBowlingScript.RunUpDone, seconds);
                break;
            case CEI_GAMESTATE.UMPIRE_STATE or CEI_GAMESTATE.THIRD_UMPIRE_STATE:
                team.Side.Sense();
                team.Play.Support.Watch(chosen: null, default, seconds);
                break;
            default:
                // Every state not named above lands here, so a new engine state counts as ball in
                // play unless it gets its own case.
                Field(team, seconds);
                break;
        }
    }

    private void Enter(Team men, CEI_GAMESTATE next)
    {
        switch (next)
        {
            case CEI_GAMESTATE.USER_CONTROL_ON:
                men.Side.Rest();
                break;
            case CEI_GAMESTATE.WAITFORSTARTBOWLING:
                resetVals();
                break;
            case CEI_GAMESTATE.BOWLERRUN:
                StartRunUp(men);
                break;
            case CEI_GAMESTATE.UMPIRE_STATE when doOnceUmpireState:
                doOnceUmpireState = false;
                men.Side.Watch(null);
                men.Reactions.HearVerdict(Engine.umpireInternalState);
                break;
        }
    }

    private void AwaitBall(Team men, float seconds)
    {
        if (Engine._TimeLineManager._IsInGameCinematic)
            return;
        if (men.Side.HasChanged)
            SetFielderPositions();
        men.Reactions.KeepSpiritsUp(seconds);
        men.Play.Support.Watch(chosen: null, Turf.Striker, seconds);
    }

    private void StartRunUp(Team men)
    {
        resetVals();
        // resetVals leaves these four alone, so the last ball's outcome stays readable until the
        // next run-up.
        isFourOn = isSixOn = ballFielded = disappearRunCancelButton = false;
        doOnceUmpireState = true;
        // Cleared for a new ball, but kept as it stands during a replay.
        Engine.sideChange &= Engine.isReplayOn;
        men.Side.TakePlaces();
        men.WalkIn.Begin();
    }

    private void Field(Team men, float seconds)
    {
        men.Side.Sense();
        if (!fieldingOn)
        {
            men.WalkIn.Settle(seconds);
            return;
        }
        fieldingTimeCounter += seconds;
        var ball = Engine.GetBallPos().Position;
        // Uncaught, ungathered and past the rope: the plan is changed before Play.Tick, so the new
        // one is acted on in this same frame.
        if (fielderId >= 0 && !ballCanBeCaught && !stopMovingBall && Turf.FromCentre(ball) > Pitch.Rope)
            men.Planner.ChaseFour();
        men.Play.Tick(seconds, ball);
        // Only ever sets the flag: on a catch, a striker at z = 0.5 sets it, while one at z = -3
        // leaves it unchanged.
        if (Engine.currOutState == CEI_OUTSTATE.OUTCATCH && Engine.mCoreBattingScript.GetStrikerBatsman()?.Transform.Position.Z >= 0)
            Engine.sideChange = true;
    }

    /// <summary>All that works with one set of figures.</summary>
    private sealed class Team
    {
        public Team(CoreFieldingScript front, CoreEngineInterfaceScript engine)
        {
            // The order matters: Play needs Side, and Planner needs both.
            Side = new FieldingSide(front.fielders, engine);
            Play = new FieldPlay(front, Side, engine);
            Planner = new FieldPlanner(front, Side, Play, engine);
            Reactions = new FieldReactions(Side);
            WalkIn = new WalkIn(Side);
        }

        public FieldingSide Side { get; }

        public FieldPlanner Planner { get; }

        public FieldPlay Play { get; }

        public FieldReactions Reactions { get; }

        public WalkIn WalkIn { get; }
    }
}
