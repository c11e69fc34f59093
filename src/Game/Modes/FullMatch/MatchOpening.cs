/*
 * Runs the opening of a match as a chain of steps, each of which starts a screen or a cut-scene
 * and is given Next as its callback. Update settles whether the innings is over, new or under way
 * and then builds the chain. Next pulls one step at a time until none is left, and StartPlay sets
 * up the ground and hands over to the state that readies bowler and batsman. Steps is lazy, so
 * each part of it sees what was decided in the steps before.
 */
using Game.Match;
using static Game.Presentation.CutScenes.TimelineType;
using Scenes = Game.Presentation.CutScenes.TimelineType;

namespace Game.Modes;

/// <summary>
/// From the loaded ground to the first ball: the toss and the elevens of a new match, the card of a resumed one, the
/// choice of openers or bowler, and everybody walking out.
/// </summary>
public abstract class MatchOpening(int aStateId, GamePlayFullMatch aGamePlay) : StateEmpty(aStateId)
{
    private const int TickToBegin = 1;

    private readonly CutScenes cutScenes = new(aGamePlay);

    /// <summary>Each begins something and calls back when it is over. What follows is asked for only then.</summary>
    private IEnumerator<Action<Action>>? steps;
    /// <summary>
    /// Counts the updates while the clock runs and isn't set back, so on a later entry it is above
    /// zero and Entry skips the opening.
    /// </summary>
    private int mCnt;

    private TwoInningsMatchData Data => (TwoInningsMatchData)aGamePlay.pCurrMatchData;

    private bool PlayerBowls => Data._currentGamePlayMode == GamePlayMode.BOWLING;

    private bool HasBegun => aGamePlay.mScoreCard.mSavedBallList.Count > 0;

    // After a revive the machine starts over, but the match doesn't.
    public override void Entry()
    {
        if (mCnt > 0)
            aGamePlay.ChangeState(GamePlayState.STATE_GET_BOWLER_BATSMAN_READY);
    }

    /// <summary>
    /// The held clock is tested first, so the count stands still meanwhile. It passes at 1, on the
    /// second free update; later ones find 2 or more and return.
    /// </summary>
    public override void Update()
    {
        // The advert of the innings break outlasts the change of scene.
        if (Clocks.Match.IsHeld || mCnt++ != TickToBegin)
            return;
        if (aGamePlay.Rules.IsCardComplete)
        {
            aGamePlay.ChangeState(GamePlayState.STATE_APPLY_GAME_RULE);
            return;
        }
        if (aGamePlay.CheckTossDecisionRequired())
            MatchIsNew();
        else if (Data._gamePlayMode == GamePlayMode.BOTH || HasBegun)
            aGamePlay.SaveMatch();
        StaticGameData.Instance.mIsFreshMatchStart = !HasBegun && Data._matchInning != Inning.SECOND;
        steps = Data.OpensAtFirstBall ? null : Steps().GetEnumerator();
        Next();
    }

    public override void Exit()
    {
        cutScenes.Forget();
        steps = null;
    }

    protected virtual void MatchIsNew()
    {
    }

    /// <summary>
    /// Without a chain, or at its end, play starts, but only while this state is the current one. A
    /// callback that arrives after Exit therefore finds no steps and starts nothing.
    /// </summary>
    private void Next()
    {
        if (steps?.MoveNext() == true)
            steps.Current(Next);
        else if (aGamePlay.pCurrGamePlayStateInstance == this)
            StartPlay();
    }

    private IEnumerable<Action<Action>> Steps()
    {
        // Read once before the coin is thrown, because the steps below settle the toss and the
        // later conditions still need the earlier answer.
        var needsToss = aGamePlay.CheckTossDecisionRequired();
        var isFirstOfTwo = Data is { _gamePlayMode: GamePlayMode.BOTH, _matchInning: not Inning.SECOND };
        // A first innings of two whose toss is settled counts as resumed even if no ball has been
        // bowled.
        var isResumed = HasBegun || (isFirstOfTwo && !needsToss);
        yield return Play(Stadium_Intro);
        // A toss that has already fallen isn't thrown again: only its winner is restored, and the
        // choice to bat or bowl still follows.
        if (needsToss && aGamePlay.Slot.ComputersToss is { } fallen)
        {
            StaticGameData.Instance.pUserTossWon = fallen == TossDecision.NONE;
        }
        else if (needsToss)
        {
            yield return aGamePlay.TriggerTossCutScenceOne;
            yield return aGamePlay.TriggerTossSelection;
            yield return aGamePlay.TriggerTossCutScenceTwo;
        }
        if (needsToss)
            yield return aGamePlay.TriggerMatchActionSelection;
        // Only a second innings of two without a ball bowled goes past the elevens.
        if (isResumed || isFirstOfTwo || Data._gamePlayMode != GamePlayMode.BOTH)
        {
            yield return aGamePlay.TriggerTeamInfoScreen;
            if (!isResumed)
                yield return Play(Fielder_Entry);
        }
        foreach (var step in PlayerBowls ? StepsOfBowling(isResumed) : StepsOfBatting())
            yield return step;
    }

    private Action<Action>[] StepsOfBatting() => HasBegun
        ? [aGamePlay.TriggerBattingScoreBoard]
        : [aGamePlay.TriggerBatsmanSelection, Play(Two_Batsman_Entry_Without_Fielder, Scenes.BowlerEntry)];

    /// <summary>
    /// A new innings brings the batsmen in before the bowler is chosen. A resumed one needs a
    /// bowler if no ball was bowled or the over is finished; after, say, three balls of an over he
    /// is known, and his card is enough.
    /// </summary>
    private Action<Action>[] StepsOfBowling(bool isResumed)
    {
        Action<Action>[] newOver = [aGamePlay.TriggerBowlingSelection, Play(Static_Cam_Anim, Scenes.BowlerEntry)];
        if (!isResumed)
            return [Play(Static_Cam_Anim, Two_Batsman_Entry_Without_Fielder), .. newOver];
        if (!HasBegun || aGamePlay.Slot.IsOverFinished)
            return newOver;
        StaticGameData.Instance.OfPlayer.pIsRedirectFormFixture = false;
        return [aGamePlay.TriggerBowlingScoreCard];
    }

    private Action<Action> Play(params Scenes[] scenes) => next => cutScenes.Play(scenes, next);

    private void StartPlay()
    {
        if (PlayerBowls)
            aGamePlay.LoadNextBowlerByPlayer(aGamePlay._SelectedBowlerIndex);
        aGamePlay.SetAllCharcterPosOnGround();
        aGamePlay.pGameManagerRef.mCoreEngineRef.ResetGame(false);
        aGamePlay.pScoreCardData.UpdateHud();
        aGamePlay.ChangeState(GamePlayState.STATE_GET_BOWLER_BATSMAN_READY);
    }
}
