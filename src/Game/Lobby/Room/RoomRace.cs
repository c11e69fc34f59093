using Game.Hud;
using Game.Match;
using Game.Modes;
using Game.Services;
using Wire;
using static Game.Match.GamePlayEventBroadcasting;

namespace Game.Lobby;

/// <summary>
/// A race whose rival sits in the room. What is played here goes out, what he plays comes in. The match ends as the room
/// says, never by what this game has worked out for itself.
/// </summary>
internal sealed class RoomRace(GamePlayVersusMode match, ScoredBall[] ballsSoFar) : Component
{
    private const float SecondsBeforePowerPlay = 2;

    private readonly RivalInnings rival = match.Race.Rival;
    private readonly RoomScoreFeed feed = new();
    private readonly Subscriptions listening = new();
    private int deliveries;
    private ScoredBall? lastHeard;
    private readonly string name = $"{Guid.NewGuid():N}";
    private (int Gems, int Tickets) paid;

    private static RealtimeLauncher Rooms => RealtimeLauncher.instance;

    private static bool IsBetweenFriends => ProfileManager.Instance.mCurrGameMode == GameMode.LOBBY;

    protected override void Created()
    {
        paid = RoomFee.Charge();
        Object.AddComponent(new RoomAbsence(match, name, paid));
        if (IsBetweenFriends)
            FriendlyPvpChallenges.MatchBegins();
        TakeBalls(ballsSoFar);
        Rooms.NameMatch(name);
    }

    protected override void Enabled()
    {
        listening.To(feed.Published, Publish);
        RegisterGamePlayEventCallback(TellOfPowerPlay);
        ScoreCard.RegisterScoreUpdateCallBack(Tell);
        listening.To(Rooms.HandleCall, Hear);
        listening.To(Rooms.HandleRoomChange, LookForVerdict);
        listening.To(Rooms.HandlePlayerLeftRoom, OpponentLeft);
        listening.To(Rooms.HandleOpponentJoinRoom, OpponentCame);
        listening.To(VersusRules.OnRivalAwaited, Await);
        listening.To(VersusRules.OnRaceDecided, Finish);
    }

    protected override void Disabled()
    {
        listening.End();
        UnRegisterGamePlayEventCallback(TellOfPowerPlay);
        ScoreCard.UnRegisterScoreUpdateCallBack(Tell);
    }

    private static string Describe(BatsMan batsman) => $"{batsman.mAssignedCricketer._Name} {batsman.mRun} ({batsman.mBall})";

    // The card also tells of changes that are no ball.
    private void Tell(ScoreCard card)
    {
        var bowled = card.mScore.mOverDataList.Sum(static over => over._ListBall.Count);
        if (bowled == deliveries)
            return;
        deliveries = bowled;

        // Before the ball that may decide the match: with the verdict both know whom the winner names.
        if (card.Batted.MaxBy(static batsman => batsman.mRun) is { mRun: > 0 } best)
            Rooms.SetManOfTheMatchInRoom(Describe(best));
        Rooms.SetScoreInRoom(card.mScore.mRun, card.mScore.mBall, card.mScore.mWicket);
        feed.Add(card.mScore.mOverDataList[^1], card);
    }

    private void Publish(IReadOnlyList<RealtimeScoreData> balls) => Rooms.Call(new(RoomCall.SendScore, Balls: [.. balls.Select(BallRecords.ToWire)]));

    // Where the overs are fixed both have the same, and nothing is said.
    private void TellOfPowerPlay(Event happened)
    {
        if (happened != Event.POWER_PLAY_ON)
            return;
        if (match.Race.CallsPowerPlay)
            Rooms.Call(new(RoomCall.PowerPlayState, State: true));
        else
            StartTask(TellOfFixedPowerPlay());
    }

    // By then the panel has said all else that an over begins with.
    private IEnumerator<Wait> TellOfFixedPowerPlay()
    {
        yield return Wait.Seconds(SecondsBeforePowerPlay, Clocks.Screen);
        rival.News.Raise(eOpponentBroadCastState.PowerPlayUsed);
    }

    private void Hear(RoomCall call, bool isOwn)
    {
        if (isOwn)
            return;
        if (call.Balls != null)
            TakeBalls(call.Balls);
        else if (call.State == true)
            rival.News.Raise(eOpponentBroadCastState.PowerPlayUsed);
    }

    // Each list repeats what came before. After a gap the totals of its first ball are where the innings goes on.
    private void TakeBalls(ScoredBall[] balls)
    {
        var known = Array.LastIndexOf(balls, lastHeard);
        if (known < 0 && lastHeard != null && balls is [var first, ..])
            rival.CatchUp(first.TotalRun, first.TotalBall, first.TotalWicket);
        foreach (var ball in balls[(known + 1)..])
            rival.Add(BallRecords.FromWire(ball));
        lastHeard = balls is [.., var last] ? last : lastHeard;
    }

    // Where somebody has gone, the player is told before it counts.
    private void LookForVerdict()
    {
        if (Rooms.Room is not { Result: { } result, Verdict.Result: not Outcome.Lost } || match.IsDecided)
            return;

        // Who comes back hears of the verdict before the last balls.
        var score = Rooms.CheckRoomScore();
        rival.CatchUp(score.GetRuns(), score.GetBalls(), score.GetWickets());
        match.Decide(result);
    }

    private void Await(GamePlayVersusMode awaiting) => AwaitedResults.Instance.Await(awaiting, name, paid);

    private void Finish(GamePlayVersusMode decided)
    {
        AwaitedResults.Instance.Forget(decided);
        if (IsBetweenFriends)
            FriendlyPvpChallenges.MatchEnds(decided);
        if (decided.mGameResult == GameResult.LOST && Rooms.Room is { Verdict: null })
            Rooms.Call(new(RoomCall.ForceResult));
        Rooms.SetResultInRoom(decided.mGameResult);
        RealtimeData.OPPONENT_GAME_FINISH = true;
        Rooms.StopTimer();
    }

    private void OpponentLeft() => rival.News.Raise(eOpponentBroadCastState.LeftRoom);

    private void OpponentCame() => rival.News.Raise(eOpponentBroadCastState.JoinedRoom);
}
