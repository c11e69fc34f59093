namespace Game.Match;

/// <summary>
/// What the engine's states can't say of a ball, packed into one number of its saved record: byes, penalties,
/// boosters and the like. A plain ball has 0.
/// </summary>
internal static class BallNotes
{
    public const int MostPenaltyRuns = 15;

    // Saved matches rely on the order and the sizes: only add at the end, and not beyond 30 bits.
    private static readonly Note[] Notes =
    [
        new(1, (in ball) => ball._IsByesRun ? 1 : 0, (ref ball, value) => ball._IsByesRun = value == 1),
        new(1, (in ball) => ball._IsLegByeRun ? 1 : 0, (ref ball, value) => ball._IsLegByeRun = value == 1),
        new(1, (in ball) => ball._IsBatsmanCrossed ? 1 : 0, (ref ball, value) => ball._IsBatsmanCrossed = value == 1),
        new(1, (in ball) => ball._IsFreeHit ? 1 : 0, (ref ball, value) => ball._IsFreeHit = value == 1),
        new(1, (in ball) => ball._IsBonusBall ? 1 : 0, (ref ball, value) => ball._IsBonusBall = value == 1),
        new(1, (in ball) => ball._IsDoubleScore ? 1 : 0, (ref ball, value) => ball._IsDoubleScore = value == 1),
        new(1, (in ball) => ball.IsDelivery ? 0 : 1, (ref ball, value) => ball._IsValidBall &= value == 0),
        new(2, (in ball) => (int)ball._Dismissed, (ref ball, value) => ball._Dismissed = (DismissedBatsman)value),
        new(4, (in ball) => ball._NoBallRun, (ref ball, value) => ball._NoBallRun = value),
        new(4, (in ball) => ball._PenaltyRun, (ref ball, value) => ball._PenaltyRun = value),
        new(4, (in ball) => ball._BallsInOver, (ref ball, value) => ball._BallsInOver = value),
        new(5, RunsStated, (ref ball, value) => ball._Run = value > 0 ? value - 1 : ball._Run),
        new(4, SecondFielder, (ref ball, value) => ball._SecondFielderId = value - 1),
    ];

    private delegate int Read(in BallResultParameterStruct ball);

    private delegate void Write(ref BallResultParameterStruct ball, int value);

    public static int Of(in BallResultParameterStruct ball)
    {
        var packed = 0;
        var place = 0;
        foreach (var note in Notes)
        {
            packed |= note.Read(ball) << place;
            place += note.Bits;
        }
        return packed;
    }

    public static void Add(int packed, ref BallResultParameterStruct ball)
    {
        foreach (var note in Notes)
        {
            note.Write(ref ball, packed & ((1 << note.Bits) - 1));
            packed >>= note.Bits;
        }
    }

    // One more than the runs, or 0 when the run state tells them.
    private static int RunsStated(in BallResultParameterStruct ball)
    {
        var told = BallResultParameterStruct.RunsOf(ScoreCard.BallResultData.RunStateOf(ball), ball._Outresult, ball._ThisBallRun);
        return ball._Run == told ? 0 : ball._Run + 1;
    }

    // One more than his place, or 0 for nobody and for places that don't fit.
    private static int SecondFielder(in BallResultParameterStruct ball) => ball._SecondFielderId < 15 ? ball._SecondFielderId + 1 : 0;

    private sealed record Note(int Bits, Read Read, Write Write);
}
