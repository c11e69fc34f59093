using Game.Match;

namespace Game.Engine;

/// <summary>How early or late a shot may be played, by difficulty and by the batsman's power.</summary>
public sealed partial class TimingDataHolder
{
    internal const float UsualMaxTime = 0.7f;

    public List<BattingTimingData> _ListBattingTimingData = [];

    /// <summary>Seconds from the middle of the meter to its end.</summary>
    public float GetMaxTimeValue(GameDifficulty difficulty) => Find(difficulty)?._MaxTimeDiff ?? UsualMaxTime;

    public List<BattingTimingDataPerTimeStatus>? GetTimePercentValue(GameDifficulty difficulty, string zonePower) =>
        Find(difficulty)?.ForPower(zonePower)._ListTargetTimeStatus;

    public static CoustomVector? GetPercentageValue(List<BattingTimingDataPerTimeStatus>? rows, TimingStatus status) =>
        rows?.Find(status, static (row, wanted) => row._TargetTimeStatus == wanted)?._PercentageTime;

    private BattingTimingData? Find(GameDifficulty difficulty) =>
        _ListBattingTimingData.Find(difficulty, static (row, wanted) => row._TargetDifficulty == wanted);

    public sealed class BattingTimingData
    {
        public GameDifficulty _TargetDifficulty;
        public float _MaxTimeDiff = UsualMaxTime;
        public BattingTimingDataPerRarity _Legend = new();
        public BattingTimingDataPerRarity _Rare = new();
        public BattingTimingDataPerRarity _Uncommon = new();
        public BattingTimingDataPerRarity _Common = new();
        public BattingTimingDataPerRarity _Bowler = new();

        public BattingTimingDataPerRarity ForPower(string zonePower) => zonePower switch
        {
            "Rare" => _Rare,
            "Uncommon" => _Uncommon,
            "Common" => _Common,
            "Bowler" => _Bowler,
            _ => _Legend,
        };
    }

    /// <summary>The windows of one difficulty; each list rises by run rate.</summary>
    public sealed class TimingMeterPatch
    {
        public GameDifficulty _TargetDifficulty;
        public List<BattingTimingDataPerRarity> _Legend = [];
        public List<BattingTimingDataPerRarity> _Rare = [];
        public List<BattingTimingDataPerRarity> _Uncommon = [];
        public List<BattingTimingDataPerRarity> _Common = [];
        public List<BattingTimingDataPerRarity> _Bowler = [];

        public List<BattingTimingDataPerRarity> ForPower(string zonePower) => zonePower switch
        {
            "Rare" => _Rare,
            "Uncommon" => _Uncommon,
            "Common" => _Common,
            "Bowler" => _Bowler,
            _ => _Legend,
        };
    }

    public sealed class BattingTimingDataPerRarity
    {
        /// <summary>The row counts up to this run rate.</summary>
        public int _RunRate;

        /// <summary>Perfect, early, late, in this order.</summary>
        public List<BattingTimingDataPerTimeStatus> _ListTargetTimeStatus = [];
    }

    /// <summary>One window: x its early end and y its late end, in percent of the meter's half.</summary>
    public sealed class BattingTimingDataPerTimeStatus
    {
        public TimingStatus _TargetTimeStatus;
        public CoustomVector _PercentageTime;
    }
}
