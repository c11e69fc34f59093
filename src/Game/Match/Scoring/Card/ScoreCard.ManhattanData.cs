namespace Game.Match;

public partial class ScoreCard
{
    private const int FirstInnings = 0;

    public List<ManhattanData> mFirstInningManhattanList = [];
    public List<ManhattanData> mSecondInningManhattanList = [];

    public void ResumeManhattanDataFirstInning(List<ManhattanData>? list) => mFirstInningManhattanList = list ?? mFirstInningManhattanList;

    public void ResumeManhattanDataSecondInning(List<ManhattanData>? list) => mSecondInningManhattanList = list ?? mSecondInningManhattanList;

    /// <summary>Adds the last ball to the bar of its over; 0 is the first innings. Overs without a bar are not drawn.</summary>
    public void UpdateManhattanData(int currentInning)
    {
        var over = Math.Max(1, mScore.mOverDataList.Count);
        foreach (var bar in currentInning == FirstInnings ? mFirstInningManhattanList : mSecondInningManhattanList)
        {
            if (over < bar._MinOver || over > bar._MaxOver)
                continue;
            bar._Run += mCurrBallResultParameter.Total;
            bar._Wicket += mCurrBallResultParameter.IsWicket ? 1 : 0;
            return;
        }
    }

    /// <summary>One bar of the Manhattan chart: what some overs, counted from 1, brought.</summary>
    [StoredRecord]
    public sealed class ManhattanData(int _Run, int _Wicket, int _MinOver, int _MaxOver)
    {
        private const float LowestBar = 0.01f;

        public int _Run = _Run;
        public int _Wicket = _Wicket;
        public int _MinOver = _MinOver;
        public int _MaxOver = _MaxOver;

        private ManhattanData()
            : this(0, 0, 0, 0)
        {
        }

        /// <summary>The height of the bar, against the run count that fills the chart.</summary>
        public float GetFillValue(float baseValue) => Math.Max(LowestBar, _Run / baseValue);
    }
}
