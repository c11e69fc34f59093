using Game.Engine;
using Game.Match;
using Game.Modes;
using Game.Presentation.CutScenes;
using static Game.Engine.CoreEngineInterfaceScript;

namespace Game.Tests.Modes;

/// <summary>A real match whose balls are not bowled but dictated, as a scorer writes them: ". 1 4 6 W lbw runout wide noball dead".</summary>
internal sealed class DictatedMatch : IDisposable
{
    private MatchScreen? lastScreen;
    private bool wasTracking;

    public DictatedMatch(Friendly friendly)
        : this(new ModelMatch(friendly))
    {
    }

    public DictatedMatch(ModelMatch game)
    {
        Game = game;
        Game.Watch = Look;
        TimeLineManager.OnSingleTimelineStartedEvent.Add(scene => Shown.Add($"{scene}"));
        GamePlayEventBroadcasting.RegisterGamePlayEventCallback(happened =>
        {
            if (happened == GamePlayEventBroadcasting.Event.GAME_IN_ACTION_REPLAY)
                Shown.Add("replay");
        });
    }

    public ModelMatch Game { get; }

    /// <summary>Cut-scenes, replays, trackings and screens since the last ball.</summary>
    public List<string> Shown { get; } = [];

    private MatchScreen? Awaited => (Game.Playing as IAwaitsScreens)?.AwaitedScreen;

    public void Dispose() => Game.Dispose();

    /// <summary>Enters the balls, and stops right after the last.</summary>
    public void Enter(string balls)
    {
        foreach (var ball in balls.Split(' '))
        {
            Game.AwaitBall();
            Shown.Clear();
            Dictate(Game.Engine, ball);
            Game.Playing.ChangeState(GamePlayState.STATE_APPLY_GAME_RULE);
            Look();
        }
    }

    /// <summary>What is shown from the last ball until the next is awaited, or the innings is closed.</summary>
    public string Follow()
    {
        var innings = Game.Playing;
        Game.Until(() => !innings.IsAlive || innings.mCurrGamePlayState is GamePlayState.STATE_WAIT_FOR_USER_INPUT or GamePlayState.STATE_GAME_OVER);
        return string.Join(' ', Shown);
    }

    /// <summary>Leaves the engine as that ball would.</summary>
    public static void Dictate(CoreEngineInterfaceScript engine, string ball)
    {
        (engine.currRunState, engine.currOutState) = ball switch
        {
            "1" => (CEI_RUNSTATE.ONERUN, CEI_OUTSTATE.NOTOUT),
            "4" => (CEI_RUNSTATE.FOURRUNS, CEI_OUTSTATE.NOTOUT),
            "6" => (CEI_RUNSTATE.SIXRUNS, CEI_OUTSTATE.NOTOUT),
            "wide" => (CEI_RUNSTATE.RUNSTATE_WIDE, CEI_OUTSTATE.NOTOUT),
            "W" => (CEI_RUNSTATE.NORUN, CEI_OUTSTATE.OUTBOWLED),
            "lbw" => (CEI_RUNSTATE.NORUN, CEI_OUTSTATE.LBWOUT),
            "runout" => (CEI_RUNSTATE.OUTRUNOUT, CEI_OUTSTATE.OUTRUNOUT),
            _ => (CEI_RUNSTATE.NORUN, CEI_OUTSTATE.NOTOUT),
        };
        engine.setThisBallRuns(ball is "1" or "runout" ? 1 : 0);
        engine.playerOutBowlerEnd = ball == "runout";
        if (ball == "noball")
            engine.CEI_setNoBallStatus(true);
        engine.isDeadBall = ball == "dead";
        engine.isReplayOn = ball is "4" or "6" || engine.currOutState != CEI_OUTSTATE.NOTOUT;
    }

    // There is no ball to show again, so each replay is skipped as it begins.
    private void Look()
    {
        if (Game.Playing == null)
            return;
        if (Awaited is { } screen && screen != lastScreen)
            Shown.Add($"{screen}");
        lastScreen = Awaited;
        var isTracking = Game.Playing.pGameManagerRef._RefBallPathController!.IsTracking;
        if (isTracking && !wasTracking)
            Shown.Add("tracking");
        wasTracking = isTracking;
        if (Game.Engine is { isReplayOn: true, currGameState: CEI_GAMESTATE.BOWLERRUN })
            Game.Engine.CEI_handleReplaySkip();
    }
}
