using Game.Engine;
using Game.Fielding;
using static Game.Engine.CoreEngineInterfaceScript;

namespace Game.Match;

/// <summary>
/// Turns what happens in a match into events for everything that reacts without taking part: sound, commentary,
/// crowd, effects, HUDs. It watches the delivery engine tick by tick and hears the engine, the keeper and the
/// scorecard.
/// </summary>
public sealed partial class GamePlayEventBroadcasting : Component
{
    // The ball is past the striker.
    private const float BehindStrikerZ = -14;

    private static readonly Signal<Event> mGamePlayEventCallback = new();

    /// <summary>What has been told of the current ball already.</summary>
    private readonly HashSet<Moment> told = new(Enum.GetValues<Moment>().Length);

    private GamePlayBase match = null!;

    private enum Moment
    {
        HighInAir,
        BatOrMiss,
        ThirdUmpire,
        Ready,
        Running,
        Release,
        PartnershipOfFifty,
        PartnershipOfHundred,
    }

    private CoreEngineInterfaceScript Engine => match.mGameManagerRef.mCoreEngineRef;

    public static void RegisterGamePlayEventCallback(Action<Event> aCallbackReceiver) => mGamePlayEventCallback.Add(aCallbackReceiver);

    public static void UnRegisterGamePlayEventCallback(Action<Event> aCallbackReceiver) => mGamePlayEventCallback.Remove(aCallbackReceiver);

    public void BroadCastEvent(Event aEvent) =>
        mGamePlayEventCallback.Raise(aEvent);

    /// <summary>A new ball: everything may be told again.</summary>
    public void Reset() => told.Clear();

    /// <summary>Looks at the delivery engine; the match calls it every tick in which it runs.</summary>
    public void GamePlayEventUpdate()
    {
        if (Engine.highInAir && told.Add(Moment.HighInAir) && !Engine.isNoBall)
            BroadCastEvent(Event.BALL_HIGH_IN_AIR);
        if (Engine.batHitBall)
            Tell(Moment.BatOrMiss, Event.BAT_HIT_BALL);
        else if (Engine.currGameState != CEI_GAMESTATE.BOWLERRUN && Engine.GetBallPos().Position.Z < BehindStrikerZ)
            Tell(Moment.BatOrMiss, Event.BATSMAN_MISS);
        if (Engine.umpireInternalState == CEI_UMPIRE_GAMESTATES.UMPIRE_THIRD_UMPIRE)
            Tell(Moment.ThirdUmpire, Event.THIRD_UMPIRE_SIGNAL);
        if (Engine.currGameState == CEI_GAMESTATE.WAITFORSTARTBOWLING && match.pCurrGamePlayState == GamePlayState.STATE_WAIT_FOR_USER_INPUT)
            Tell(Moment.Ready, Event.BOWLER_READYTO_BOWL);
        if (Engine.currGameState == CEI_GAMESTATE.BOWLERRUN)
            Tell(Moment.Running, Event.BOWLER_RUNNING);
        if (Engine.currGameState == CEI_GAMESTATE.BALLRELEASE)
            Tell(Moment.Release, Event.BOWLER_RELEASE_BALL);
    }

    protected override void Created() => match = GetComponent<GamePlayBase>()!;

    protected override void Enabled()
    {
        if (match != null)
            Engine.myCommentaryDelegate.Add(CoreEngineComentryEventReceiver);
        WicketKeeperScript.RegisterBallHitSoundCallBack(BallHitStumpsEventReceiver);
        ScoreCard.RegisterScoreEventCallBack(cbScoreEvent);
    }

    protected override void Disabled()
    {
        if (match != null)
            Engine.myCommentaryDelegate.Remove(CoreEngineComentryEventReceiver);
        WicketKeeperScript.UnRegisterBallHitSoundCallBack(BallHitStumpsEventReceiver);
        ScoreCard.UnRegisterScoreEventCallBack(cbScoreEvent);
    }

    private void Tell(Moment moment, Event news)
    {
        if (told.Add(moment))
            BroadCastEvent(news);
    }

    private void BallHitStumpsEventReceiver()
    {
        if (!Engine.isReplayOn && Engine.currGameState != CEI_GAMESTATE.THIRD_UMPIRE_STATE)
            BroadCastEvent(Event.BALL_HIT_STUMPS);
    }

    private void cbScoreEvent(ScoreCard.ScoreEvent aScorEvent, int aVal1, int aVal2)
    {
        if (ScoreNews(aScorEvent, aVal1) is { } news)
            BroadCastEvent(news);
    }
}
