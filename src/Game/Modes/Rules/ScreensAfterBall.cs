/*
 * Lines up the screens that follow a ball and opens them one at a time. Show drops whatever was
 * left, fills the queue by the screen set and the verdict, and starts Next. Each queued step is
 * handed Next as its callback, so closing one screen opens the following one, and when the queue
 * is empty the caller's callback runs once. After Forget both are gone, so a screen that closes
 * late leads nowhere until Show is called again.
 */
using Game.Match;

namespace Game.Modes;

/// <summary>Which screens follow a ball. They are shown one after the other, each when the one before is closed.</summary>
internal sealed class ScreensAfterBall(GamePlayBase match, RuleSwitches.ScreenSet set, Action overEnds)
{
    /// <summary>Each opens something and calls back when it is closed.</summary>
    private readonly Queue<Action<Action>> waiting = new();
    private Action? then;

    private MatchDataBase Data => match.pCurrMatchData;

    private bool PlayerBats => Data._currentGamePlayMode != GamePlayMode.BOWLING;

    private bool HasTwoInnings => Data._gamePlayMode == GamePlayMode.BOTH;

    private Action<Action> Card => PlayerBats ? match.TriggerBattingScoreBoard : match.TriggerBowlingScoreCard;

    public void Show(in BallVerdict verdict, Action afterwards)
    {
        Forget();
        then = afterwards;
        if (set == RuleSwitches.ScreenSet.Scorecards)
            LineUpScorecards(verdict);
        else if (set == RuleSwitches.ScreenSet.Scoreboard)
            LineUpScoreboard(verdict);
        Next();
    }

    public void Forget()
    {
        waiting.Clear();
        then = null;
    }

    private void Next()
    {
        if (waiting.TryDequeue(out var open))
        {
            open(Next);
            return;
        }
        // Taken out before the call: the callback may lead to another Show, and clearing the field
        // afterwards would erase that one's callback.
        var afterwards = then;
        then = null;
        afterwards?.Invoke();
    }

    private void LineUpScoreboard(in BallVerdict verdict)
    {
        if (verdict.NeedsBatsman)
            waiting.Enqueue(match.TriggerBatsmanSelection);
        if (verdict.NeedsBowler)
            waiting.Enqueue(match.TriggerScoreBoard);
    }

    private void LineUpScorecards(in BallVerdict verdict)
    {
        if (!verdict.GoesOn)
        {
            LineUpEndOfInnings();
        }
        else if (PlayerBats && verdict.NeedsBatsman)
        {
            // A wicket on the last ball of an over comes this way while the player bats, so
            // neither the partnership and Manhattan screens nor overEnds follow.
            if (verdict.NeedsBowler)
                waiting.Enqueue(Card);
            waiting.Enqueue(match.TriggerBatsmanSelection);
        }
        else if (verdict.NeedsBowler)
        {
            LineUpEndOfOver(verdict.IsFormality);
        }
    }

    private void LineUpEndOfOver(bool isFormality)
    {
        var (overs, limit) = (match.pScoreCardData.GetCurrentOverNo(), Data._BallsToPlay / CurrentOver.BallsInOver);
        if (!PlayerBats && isFormality)
            ForgetBallsOfOver();
        else if (!PlayerBats)
            waiting.Enqueue(ShowBallsOfOver);
        // Opens no screen. It moves the queue on first, so overEnds runs once the next step has
        // been started, without waiting for it to be closed.
        waiting.Enqueue(next =>
        {
            next();
            overEnds();
        });
        if (StaticGameData.Instance.IsSeasonModePartnerShipScreen(overs, limit))
            waiting.Enqueue(match.TriggerPartnerShipScreen);
        if (HasTwoInnings && StaticGameData.Instance.IsSeasonModeManhattanScreen(overs, limit))
            waiting.Enqueue(match.TriggerManhattanScreen);
        waiting.Enqueue(Card);
        if (!PlayerBats)
            waiting.Enqueue(match.TriggerBowlingSelection);
    }

    private void LineUpEndOfInnings()
    {
        // The innings may end in mid-over; the balls gathered so far are dropped without being
        // shown.
        if (!PlayerBats)
            ForgetBallsOfOver();
        waiting.Enqueue(Card);
        if (!HasTwoInnings)
            return;
        waiting.Enqueue(match.TriggerManhattanScreen);
        waiting.Enqueue(match.TriggerInningCompleteScreen);
    }

    /// <summary>
    /// The balls are kept until their display is closed, and dropped before the queue moves on.
    /// </summary>
    private void ShowBallsOfOver(Action next) => match.pGameManagerRef._RefBallPathController!.TriggerHawkEye(() =>
    {
        ForgetBallsOfOver();
        next();
    });

    private static void ForgetBallsOfOver() => StaticGameData.Instance.SaveHawkeyeDataHolder(null);
}
