namespace Game.Match;

public partial class ScoreCard
{
    /// <summary>
    /// The balls as the whole numbers of a saved-match file: twelve a ball. A ball begins eleven after the one before,
    /// so the number of who came in survives for the last ball only; the others' ids, plus 1, fill what is left at
    /// the end.
    /// </summary>
    public partial record struct BallResultData
    {
        private const int Numbers = 12;
        private const int Stride = Numbers - 1;

        public static int[] GetDataForBinaryWritter(List<BallResultData> balls)
        {
            var numbers = new int[balls.Count * Numbers];
            for (var ball = 0; ball < balls.Count; ball++)
            {
                balls[ball].Write(numbers.AsSpan(ball * Stride, Numbers));
                if (ball < balls.Count - 1)
                    numbers[PlaceOfIncoming(ball, balls.Count)] = balls[ball]._NextLoadedBatsmanCricketerID + 1;
            }
            return numbers;
        }

        /// <summary>The balls of such a file; numbers left over at its end are ignored.</summary>
        public static List<BallResultData> CreateList(int[] numbers)
        {
            var balls = new List<BallResultData>(numbers.Length / Numbers);
            for (var ball = 0; ball < numbers.Length / Numbers; ball++)
                balls.Add(Read(numbers.AsSpan(ball * Stride, Numbers)) with
                {
                    _NextLoadedBatsmanCricketerID = ball < balls.Capacity - 1
                        ? numbers[PlaceOfIncoming(ball, balls.Capacity)] - 1
                        : numbers[(ball * Stride) + Stride],
                });
            return balls;
        }

        private static int PlaceOfIncoming(int ball, int balls) => (balls * Stride) + 1 + ball;

        private static BallResultData Read(ReadOnlySpan<int> numbers) => new()
        {
            _RunState = numbers[0],
            _run = numbers[1],
            _OutState = numbers[2],
            _IsPowerShot = numbers[3] == 1,
            _IsMissed = numbers[4] == 1,
            _BatsmanId = numbers[5],
            _BowlerId = numbers[6],
            _NonStrikerId = numbers[7],
            _AssociateFielderId = numbers[8],
            _CEI_IsPlayerRunOutBowlerEnd = numbers[9] == 1,
            _ExtraRunState = numbers[10] & 1,
            _Notes = numbers[10] >> 1,
        };

        private readonly void Write(Span<int> numbers)
        {
            numbers[0] = _RunState;
            numbers[1] = _run;
            numbers[2] = _OutState;
            numbers[3] = _IsPowerShot ? 1 : 0;
            numbers[4] = _IsMissed ? 1 : 0;
            numbers[5] = _BatsmanId;
            numbers[6] = _BowlerId;
            numbers[7] = _NonStrikerId;
            numbers[8] = _AssociateFielderId;
            numbers[9] = _CEI_IsPlayerRunOutBowlerEnd ? 1 : 0;
            numbers[10] = _ExtraRunState | (_Notes << 1);
            numbers[11] = _NextLoadedBatsmanCricketerID;
        }
    }
}
