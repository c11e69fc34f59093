using Game.Match;
using Wire;

namespace Game.Lobby;

/// <summary>A ball as the match knows it, and as it goes through the room.</summary>
internal static class BallRecords
{
    public static ScoredBall ToWire(RealtimeScoreData ball) => new(
        ball.ballAction, (int)ball.boosterUse, (int)ball.outType, ball.totalRun, ball.totalBall, ball.totalWicket, ball.overStart, ball.overEnd);

    public static RealtimeScoreData FromWire(ScoredBall ball) => new(
        ball.BallAction, (eBoosterType)ball.BoosterUse, (BatsMan.OutResult)ball.OutType, ball.TotalRun, ball.TotalBall, ball.TotalWicket, ball.OverStart, ball.OverEnd);
}
