namespace Game.Match;

public partial class ScoreCard
{
    /// <summary>What two batsmen made together. The survivor of a wicket keeps his column.</summary>
    [StoredRecord]
    public sealed class PartnerShipData(int firstBatsmanId, int secondBatsmanId)
    {
        public int firstBatsmanId = firstBatsmanId;
        public int secondBatsmanId = secondBatsmanId;
        public int firstBatsmanRun;
        public int secondBatsmanRun;
        public int firstBatsmanBall;
        public int secondBatsmanBall;

        /// <summary>The pair is known.</summary>
        public bool isSet;

        /// <summary>Runs that came from neither bat.</summary>
        public int extra;

        /// <summary>Who batted for the same wicket until one of them retired.</summary>
        public PartnerShipData? before;

        // The side's score at the end of it, or so far.
        private OverCount overs;
        private int runs;
        private int wickets;

        /// <summary>Two who are not known yet.</summary>
        public PartnerShipData()
            : this(0, 0)
        {
        }

        public string over => overs.ToString();

        public string run => $"{runs} - {wickets}";

        internal void Note(Matchscore score) => (overs, runs, wickets) = (score.OversBowled, score.mRun, score.mWicket);

        internal bool IsOf(int striker, int partner) =>
            (firstBatsmanId, secondBatsmanId) == (striker, partner) || (firstBatsmanId, secondBatsmanId) == (partner, striker);

        /// <summary>Gives the two at the crease their columns; who had one in the partnership before keeps it.</summary>
        internal void Pair(int striker, int partner, PartnerShipData? previous) =>
            (firstBatsmanId, secondBatsmanId) = previous?.secondBatsmanId == striker || previous?.firstBatsmanId == partner
                ? (partner, striker)
                : (striker, partner);

        internal void Add(in BallResultParameterStruct ball, int striker, int times = 1)
        {
            extra += times * ball.Extras;
            var facedBalls = ball._IsValidBall || ball._IsNoBall ? times : 0;
            if (striker == firstBatsmanId)
            {
                firstBatsmanRun += times * ball.BatRuns;
                firstBatsmanBall += facedBalls;
            }
            else
            {
                secondBatsmanRun += times * ball.BatRuns;
                secondBatsmanBall += facedBalls;
            }
        }
    }
}
