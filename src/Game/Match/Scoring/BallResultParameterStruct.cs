namespace Game.Match;

/// <summary>
/// One finished ball as the scorer sees it. The match fills it from the delivery engine (<see cref="UpdateResult"/>);
/// a match played elsewhere is entered with <see cref="FromScorebook"/>. docs/scoring.md shows both.
/// </summary>
public partial record struct BallResultParameterStruct
{
    /// <summary>Counts as one of the over; a wide or a no-ball does not.</summary>
    public bool _IsValidBall;

    /// <summary>Runs of this ball beside the one for a wide or no-ball and beside penalties.</summary>
    public int _Run;

    public bool _Isout;
    public BatsMan.OutResult _Outresult;
    public bool _IsNoBall;
    public bool _IsWide;

    /// <summary>The runs came off neither bat nor body.</summary>
    public bool _IsByesRun;

    /// <summary>The runs came off the body.</summary>
    public bool _IsLegByeRun;

    /// <summary>
    /// No-balls beyond the one for the ball itself: some competitions give two for it, and until 2017 byes off a
    /// no-ball were scored so.
    /// </summary>
    public int _NoBallRun;

    /// <summary>Bowled beyond the over: it counts for the striker only.</summary>
    public bool _IsBonusBall;
    public bool _IsFreeHit;
    public bool _IsDoubleScore;
    public bool _IsSix;
    public bool _IsFour;

    /// <summary>Runs completed between the wickets and boundary allowances, never multiplied: an odd number changes the strike.</summary>
    public int _ThisBallRun;

    /// <summary>Runs awarded to the batting side, usually five.</summary>
    public int _PenaltyRun;

    public bool _IsPowerShot;
    public bool _IsMissed;

    /// <summary>Who was dismissed; when nobody says, the runs completed before a run-out tell.</summary>
    public DismissedBatsman _Dismissed;

    /// <summary>A run-out happened at the bowler's end.</summary>
    public bool _IsOutAtBowlerEnd;

    /// <summary>The batsmen had crossed before the catch was taken.</summary>
    public bool _IsBatsmanCrossed;

    /// <summary>Place in his team of the catcher, thrower or keeper; -1 for nobody or a substitute.</summary>
    public int _FielderId;

    /// <summary>Who broke the wicket with the other's throw; -1 for nobody.</summary>
    public int _SecondFielderId;

    /// <summary>With every ball of an over that the umpire miscounted, how long he made it. 0 stands for six.</summary>
    public int _BallsInOver;
}
