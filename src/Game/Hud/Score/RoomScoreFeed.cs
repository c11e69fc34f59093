using Game.Match;
using static Game.Match.CurrentOver;

namespace Game.Hud;

/// <summary>The balls of an innings in a room, as the list that goes to the other player after each of them.</summary>
public sealed class RoomScoreFeed
{
    private const int KeptOfLastOver = 2;

    /// <summary>Is told the whole list after every ball; the room listens.</summary>
    public readonly Signal<IReadOnlyList<RealtimeScoreData>> Published = new();

    /// <summary>Otherwise the list is cut short when an over begins.</summary>
    public bool SEND_FULL_LIST;

    private readonly List<RealtimeScoreData> pScoreData = [];
    private int LAST_INDEX;

    public void Add(CurrentOver over, ScoreCard card)
    {
        if (over._ListBall.Count == 0 || !Published.HasListeners)
            return;
        var score = card.mScore;
        var booster = over._ListBoosterBall[^1];

        // A bonus ball doesn't count: after the sixth ball of an over it is the first of the next.
        var (isBonus, inOver) = (booster == eBoosterType.BONUS_BALL, score.mBall % BallsInOver);
        var starts = score.mBall >= BallsInOver && (inOver == 1 || (inOver == 0 && isBonus)) && CheckIndex();
        var ends = score.mBall > 0 && inOver == 0 && !isBonus;
        if (starts && !SEND_FULL_LIST && pScoreData is [.., { overEnd: true }])
            pScoreData.RemoveRange(0, Math.Max(0, pScoreData.Count - KeptOfLastOver));
        pScoreData.Add(new RealtimeScoreData(
            UICurrentOverInfo.TextOf(over, over._ListBall.Count - 1), booster, HowOut(over, card.mBattingLineup), score.mRun, score.mBall, score.mWicket, starts, ends));
        Published.Raise(pScoreData);
    }

    private static BatsMan.OutResult HowOut(CurrentOver over, BattingLineup side) =>
        !over._ListBall.Contains(BallResultType.WICKET) ? BatsMan.OutResult.NOT_OUT
        : side._BatsManOnStrike.mIsOut ? side._BatsManOnStrike.mOutresult
        : side._BatsManNonStrike.mOutresult;

    private bool CheckIndex()
    {
        if (!SEND_FULL_LIST)
            return true;
        if (pScoreData.Count - LAST_INDEX < BallsInOver)
            return false;
        LAST_INDEX = pScoreData.Count;
        return true;
    }
}
