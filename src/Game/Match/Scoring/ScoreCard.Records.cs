namespace Game.Match;

public partial class ScoreCard
{
    /// <summary>The side's runs and overs when a wicket fell.</summary>
    public readonly record struct FallOfWicket(int _Run, string _Over);

    /// <summary>One line of the match summary.</summary>
    public sealed record InningData(
        string batsmanName,
        string batsmanRun,
        string batsmanBall,
        string bowlerName,
        string bowlerState,
        string bowlerOver,
        string score,
        int teamBallsFaced,
        int teamRuns,
        int teamWickets);

    /// <summary>One bar of the Manhattan chart: what some overs, counted from 1, brought.</summary>
    public sealed class ManhattanData(int _Run, int _Wicket, int _MinOver, int _MaxOver)
    {
        private const float LowestBar = 0.01f;

        public int _Run = _Run;
        public int _Wicket = _Wicket;
        public int _MinOver = _MinOver;
        public int _MaxOver = _MaxOver;

        /// <summary>The height of the bar, against the run count that fills the chart.</summary>
        public float GetFillValue(float baseValue) => Math.Max(LowestBar, _Run / baseValue);
    }

    /// <summary>What two batsmen made together. The survivor of a wicket keeps his column.</summary>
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
        public int extra;
        public string over = "0.0";
        public string run = "0 - 0";
    }

    /// <summary>A ball as it is kept with a saved match.</summary>
    public struct BallResultData
    {
        public int _RunState;
        public int _OutState;
        public int _ExtraRunState;
        public int _run;
        public bool _IsPowerShot;
        public bool _IsMissed;
        public int _BowlerId;
        public int _BatsmanId;
        public int _NonStrikerId;
        public int _AssociateFielderId;
        public bool _CEI_IsPlayerRunOutBowlerEnd;

        /// <summary>Who came in after this ball; -1 for nobody.</summary>
        public int _NextLoadedBatsmanCricketerID;
    }
}
