using Game.Fielding;
using Game.Match;

namespace Game.Engine;

/// <summary>
/// Runs one delivery after another: builds the path of the ball, sends the ball along it, and hands it over to
/// bat, pad, stumps or keeper. One sits in the match scene, beside the ball.
/// </summary>
public sealed partial class BallPathController : Component
{
    /// <summary>The match's mode.</summary>
    public GameMode mGameMode = GameMode.SEASON;
    public MatchDataBase? aMatchDataBase;

    /// <summary>The bowling controls, the player's or the computer's.</summary>
    public BowlingUIController mBowlingUIController = null!;

    public enum UserInputControlType
    {
        Swipe = -1,
        Joystick = 0,
        Swipe2 = 1,
        JoystickPro = 2,
    }

    /// <summary>How full the ball is pitched. The numbers don't follow the order along the pitch.</summary>
    public enum BallLengthEnum
    {
        eBouncer,
        eSortLength,
        eFullLength,
        eGoodLength,
        eYorker,
        eFulltos,
    }

    public ModeRules Rules => ModeRules.Of(mGameMode);

    /// <summary>The match ball.</summary>
    public ballphysicsScript ballPhysics => field ??= Engine.ballPhysicsScriptRef;

    public BowlingUIController pBowlingUIController => mBowlingUIController;

    /// <summary>The player bats; else he bowls and the computer bats.</summary>
    internal bool UserBats => aMatchDataBase?._currentGamePlayMode != GamePlayMode.BOWLING;

    private CoreEngineInterfaceScript Engine => field ??=
        World.Current.Scenes.FindFirst<CoreEngineInterfaceScript>(includeInactive: true)
        ?? throw new InvalidOperationException("The match scene has no engine");

    protected override void Created()
    {
        marker = new PitchMarker(Object);
        marks = new PitchMarks(Object);
    }

    protected override void Enabled()
    {
        mGameMode = ProfileManager.Instance.mCurrGameMode;
        if (Rules.TakesLoftRuleFromAfar && ProfileManager.Instance.mCurrPlayingMatchData is { } match)
            _LoftShotManipulationData = LoftShotManipulation.FromAfar(Difficulty, match._BallsToPlay / CurrentOver.BallsInOver);
        RunScript.OnRunButtonEvent.Add(RunButtonState);
        GamePlayEventBroadcasting.RegisterGamePlayEventCallback(GamePlayEventReceiver);
    }

    protected override void Disabled()
    {
        RunScript.OnRunButtonEvent.Remove(RunButtonState);
        GamePlayEventBroadcasting.UnRegisterGamePlayEventCallback(GamePlayEventReceiver);
    }

    /// <summary>The bowling controls report for duty, when they are made and before every ball.</summary>
    public void InitBowlingUIControllerObj(BowlingUIController controls)
    {
        mBowlingUIController = controls;
        aMatchDataBase = ProfileManager.Instance.mCurrPlayingMatchData;
    }

    private void GamePlayEventReceiver(GamePlayEventBroadcasting.Event happened)
    {
        if (happened == GamePlayEventBroadcasting.Event.BOWLER_READYTO_BOWL)
            step.Cancel();
    }
}
