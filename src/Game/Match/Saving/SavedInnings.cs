using static Game.Match.ScoreCard;

namespace Game.Match;

/// <summary>Tells whether saved balls can have followed one another.</summary>
internal static class SavedInnings
{
    private const int NumbersOfABall = 12;
    private const int RunStates = 13;
    private const int MostRuns = 12;

    // A match could be left while the batsmen were on their way back from a run that they had cancelled.
    private const int CancelledRun = -1;

    // A file cut off after so many balls has the ids of the next ball's batsmen where none belong.
    private const int BallsThatShowACut = 8;

    public static bool IsWhole(int[] numbers)
    {
        if (numbers.Length == 0 || numbers.Length % NumbersOfABall != 0)
            return false;
        var balls = BallResultData.CreateList(numbers);
        return !MayBeCutOff(balls) && balls.TrueForAll(IsPossible) && balls.Zip(balls.Skip(1)).All(static pair => Follows(pair.First, pair.Second));
    }

    // Who came in after the last ball stands where a further ball would have its run state.
    private static bool MayBeCutOff(List<BallResultData> balls) =>
        balls.Count < BallsThatShowACut && balls[^1]._NextLoadedBatsmanCricketerID is >= 0 and < RunStates;

    private static bool IsPossible(BallResultData ball) =>
        ball._RunState is >= 0 and < RunStates
        && ball._run is >= CancelledRun and <= MostRuns
        && Enum.IsDefined((BatsMan.OutResult)ball._OutState)
        && ball._BatsmanId != ball._NonStrikerId
        && (ball._NextLoadedBatsmanCricketerID == BallResultData.NobodyCame || ball.ToBall()._Isout);

    // After a wicket one stays and another comes; else the same two go on.
    private static bool Follows(in BallResultData before, in BallResultData ball)
    {
        int[] pair = [before._BatsmanId, before._NonStrikerId];
        var strikerStays = pair.Contains(ball._BatsmanId);
        var partnerStays = pair.Contains(ball._NonStrikerId);
        if (!before.ToBall()._Isout)
            return strikerStays && partnerStays;
        var cameIn = strikerStays ? ball._NonStrikerId : ball._BatsmanId;
        return strikerStays != partnerStays && (before._NextLoadedBatsmanCricketerID is BallResultData.NobodyCame || before._NextLoadedBatsmanCricketerID == cameIn);
    }
}
