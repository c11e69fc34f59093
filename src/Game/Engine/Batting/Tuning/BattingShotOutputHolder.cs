using System.Numerics;
using Game.Match;

namespace Game.Engine;

/// <summary>Everything that can be tuned about batting, the player's and the computer's.</summary>
public sealed partial class BattingShotOutputHolder
{
    /// <summary>For tuning: with a timing class set, every input plays this row with that class.</summary>
    public int _TargetShotIndex;
    public TimingStatus _TargetTimeingStatus;

    /// <summary>How the ball leaves the bat, a row for each row of the shot tables.</summary>
    public List<BattingForceDataHolder> _ListBattingForceDataHolder = [];

    /// <summary>The shot for each action and direction to balls pitched up, and to short ones.</summary>
    public List<ForTestingJoystickShots> _JoystickShotsAboveGoodLength = [];
    public List<ForTestingJoystickShots> _JoystickShotsBelowGoodLength = [];
    public List<ForTestingJoystickShots> _JoystickShotsAboveGoodLengthRavlo = [];
    public List<ForTestingJoystickShots> _JoystickShotsBelowGoodLengthRavlo = [];

    public List<BatForceDataForAIBatting> _ListAIBattingForceDataHolder = [];
    public AIBatFirstInningTargetScore _AIBatFirstInningTargetScore = new();
    public AIBatScecondInningTargetScore _AIBatSecondInningTargetScore = new();
    public AIBowlingZoneData _AIBowlingZoneData = new();
    public List<LegendTimingMeterDB> _LegendTimingMeterDB = [];

    public TimingDataHolder.TimingMeterPatch _TimingMeterPatchEasy = new();
    public TimingDataHolder.TimingMeterPatch _TimingMeterPatchMedium = new();
    public TimingDataHolder.TimingMeterPatch _TimingMeterPatchHard = new();

    public CatchRelatedPatch _CatchRelatedPatchDetails = new();
    public AIWicketRelatedPatch _AIWicketRelatedPatch = new();
    public BatColliderSizeDetails _BatColliderSizeDetails = new();
    public AIWicketLostDistribution _AIWicketLostDistribution = new();

    /// <summary>Seconds that the computer's batsmen take to decide.</summary>
    public float _AIFirstRunDelay = 0.5f;
    public float _AISecondRunDelay = 0.2f;
    public float _AICancelRunDelay;
    public float _AIDiveDelay = 0.2f;

    /// <summary>The windows of the timing meter; they narrow as the side scores faster.</summary>
    public List<TimingDataHolder.BattingTimingDataPerTimeStatus>? GetTimingMeterValues(GameDifficulty difficulty, string zonePower, int runRate)
    {
        var rows = difficulty switch
        {
            GameDifficulty.EASY => _TimingMeterPatchEasy,
            GameDifficulty.MEDIUM => _TimingMeterPatchMedium,
            GameDifficulty.HARD => _TimingMeterPatchHard,
            _ => null,
        };
        return (rows?.ForPower(zonePower).Find(runRate, static (row, rate) => row._RunRate >= rate) ?? rows?.ForPower(zonePower).LastOrDefault())?._ListTargetTimeStatus;
    }

    /// <summary>How the ball leaves the bat in one shot, by how well it was met.</summary>
    public sealed class BattingForceDataHolder
    {
        public string _ShotName = "";
        public int _ShotIndex;
        public ShotType _ShotType;
        public BattingForceData _TooEarly = new();
        public BattingForceData _Early = new();
        public BattingForceData _Perfact = new();
        public BattingForceData _Late = new();
        public BattingForceData _TooLate = new();
        public BattingForceData _InSideEdge = new();
        public BattingForceData _OutSideEdge = new();

        public BattingForceData For(BatContact contact) => contact switch
        {
            BatContact.eTooEarly => _TooEarly,
            BatContact.eEarly => _Early,
            BatContact.ePerfact => _Perfact,
            BatContact.eLate => _Late,
            BatContact.eInsideEdge => _InSideEdge,
            BatContact.eOutsideEdge => _OutSideEdge,
            _ => _TooLate,
        };
    }

    /// <summary>Ranges of direction (degrees on the ground, 0 towards +x, 90 towards the bowler) and of speed.</summary>
    public sealed class BattingForceData
    {
        public CoustomVector _DirectionAngleRangeForLefty;
        public CoustomVector _DirectionAngleRangeForRighty;
        public CoustomVector _ForceYValueRange;
        public CoustomVector _BatForceValueRange;
        public CoustomVector _BatForceValueRangeWithLoft;
        public CoustomVector _ForceYValueRangeWithLoft;

        public CoustomVector AnglesFor(bool isLefty) => isLefty ? _DirectionAngleRangeForLefty : _DirectionAngleRangeForRighty;

        /// <summary>The velocity of one such hit. Direction, height and speed are drawn in this order.</summary>
        public Vector3 Draw(bool isLefty, bool isLofted)
        {
            var angles = AnglesFor(isLefty);
            var direction = BattingAIDataHolder.GetDirectionWithoutGapForTesting(angles.x, angles.y);
            var up = Within(isLofted ? _ForceYValueRangeWithLoft : _ForceYValueRange);
            return direction * Within(isLofted ? _BatForceValueRangeWithLoft : _BatForceValueRange) + Vector3.UnitY * up;

            static float Within(CoustomVector range) => RandomSource.Play.Range(range.x, range.y + 1);
        }
    }

    /// <summary>The shot row for each of the eleven directions of one action.</summary>
    public sealed class ForTestingJoystickShots
    {
        public string _Action = "";
        public List<int> _ShotIndexes = [];
    }

    /// <summary>When a hit is weakened so that a fielder can reach it, and from how far catches are taken.</summary>
    public sealed class CatchRelatedPatch
    {
        public float _YReducePercentage;
        public float _YReducePercentageForLoft;
        public float _LoftCatchRequiredDistance;
        public float minDistanceToCatch;
        public float maxDistanceToCatch;
        public float minDistanceToCatchForInnerCircle;
    }

    /// <summary>
    /// Per difficulty: by how much the computer must score faster than it needs to before it may lose a wicket
    /// (x), and the chance in percent that it then does (y).
    /// </summary>
    public sealed class AIWicketRelatedPatch
    {
        public List<CoustomVector> WicketPatchDetails = [];
    }
}
