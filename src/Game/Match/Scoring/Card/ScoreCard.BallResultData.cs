/*
 * Turns a scored ball into plain values that can be stored, and back again. Of splits it into the
 * engine's run, out and no-ball states, the unmultiplied runs and a number of notes; ToBall feeds
 * those states through UpdateResult and lays the rest over the outcome. The two must stay in step:
 * a detail that neither the states nor the notes carry is gone when a match is resumed.
 */
using static Game.Engine.CoreEngineInterfaceScript;

namespace Game.Match;

public partial class ScoreCard
{
    /// <summary>A ball as it is kept with a saved match: what the engine said of it, and who was there.</summary>
    [StoredRecord]
    public partial record struct BallResultData
    {
        /// <summary>
        /// Must stay -1: for every ball but the last the file writes this id plus 1, so nobody
        /// becomes 0.
        /// </summary>
        public const int NobodyCame = -1;

        public int _RunState;
        public int _OutState;
        /// <summary>
        /// The file packs this into the lowest bit of a number with _Notes above it, so only 0 and
        /// 1 survive there.
        /// </summary>
        public int _ExtraRunState;

        /// <summary>Runs completed between the wickets and boundary allowances.</summary>
        public int _run;
        public bool _IsPowerShot;
        public bool _IsMissed;
        public int _BowlerId;
        public int _BatsmanId;
        public int _NonStrikerId;
        public int _AssociateFielderId;
        public bool _CEI_IsPlayerRunOutBowlerEnd;

        /// <summary>Who came in after this ball.</summary>
        public int _NextLoadedBatsmanCricketerID;

        /// <summary>What the engine's states can't say; 0 for most balls.</summary>
        public int _Notes;

        /// <summary>
        /// Bowler, striker and partner stay 0 here, since the ball does not know them; whoever
        /// keeps the record has to set them.
        /// </summary>
        public static BallResultData Of(in BallResultParameterStruct ball) => new()
        {
            _RunState = (int)RunStateOf(ball),
            _OutState = (int)OutStateOf(ball._Outresult),
            _ExtraRunState = (int)(ball._IsNoBall ? CEI_NOBALL_STATUS.NO_BALL : CEI_NOBALL_STATUS.NONE),
            _run = ball._ThisBallRun,
            _IsPowerShot = ball._IsPowerShot,
            _IsMissed = ball._IsMissed,
            _AssociateFielderId = ball._FielderId,
            _CEI_IsPlayerRunOutBowlerEnd = ball._IsOutAtBowlerEnd,
            _NextLoadedBatsmanCricketerID = NobodyCame,
            _Notes = BallNotes.Of(ball),
        };

        public readonly BallResultParameterStruct ToBall()
        {
            // _run was taken before any multiplying, hence the boost of 1.
            var ball = default(BallResultParameterStruct);
            ball.UpdateResult(
                _run,
                (CEI_RUNSTATE)_RunState,
                (CEI_OUTSTATE)_OutState,
                _IsPowerShot,
                _IsMissed,
                (CEI_NOBALL_STATUS)_ExtraRunState,
                aMultiplierBoost: 1,
                aIsBonusBall: false,
                IsFreeHit: false);
            ball._FielderId = _AssociateFielderId;
            ball._IsOutAtBowlerEnd = _CEI_IsPlayerRunOutBowlerEnd;
            // Comes last, because the notes are added to a ball that the states have already
            // filled.
            BallNotes.Add(_Notes, ref ball);
            return ball;
        }

        /// <summary>
        /// The order of the arms decides. A wide is WIDE whatever was run, and only _run keeps the
        /// count. With _IsFour set, 4 is FOURRUNS; without it, FOURRUNSRUNNING. Counting by
        /// _ThisBallRun keeps a doubled two as TWORUNS.
        /// </summary>
        internal static CEI_RUNSTATE RunStateOf(in BallResultParameterStruct ball) => ball switch
        {
            { _IsWide: true } => CEI_RUNSTATE.RUNSTATE_WIDE,
            { _IsFour: true } => CEI_RUNSTATE.FOURRUNS,
            { _IsSix: true } => CEI_RUNSTATE.SIXRUNS,
            { _Run: 0 } => CEI_RUNSTATE.NORUN,
            { _ThisBallRun: 1 } => CEI_RUNSTATE.ONERUN,
            { _ThisBallRun: 2 } => CEI_RUNSTATE.TWORUNS,
            { _ThisBallRun: 3 } => CEI_RUNSTATE.THREERUNS,
            { _ThisBallRun: 4 } => CEI_RUNSTATE.FOURRUNSRUNNING,
            { _ThisBallRun: 5 } => CEI_RUNSTATE.FIVERUNSRUNNING,
            _ => CEI_RUNSTATE.NORUN,
        };

        // The engine knows five kinds of dismissal; the others keep their own numbers, which are higher.
        private static CEI_OUTSTATE OutStateOf(BatsMan.OutResult kind) => kind switch
        {
            BatsMan.OutResult.CATCH => CEI_OUTSTATE.OUTCATCH,
            BatsMan.OutResult.BOWLED => CEI_OUTSTATE.OUTBOWLED,
            _ => (CEI_OUTSTATE)kind,
        };
    }
}
