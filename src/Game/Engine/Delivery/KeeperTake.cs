using System.Numerics;
using Framework.Animation;
using Framework.Tweens;

namespace Game.Engine;

/// <summary>The keeper moves across in time and takes the ball where his gloves can be.</summary>
internal sealed class KeeperTake
{
    /// <summary>From here on he walks; anything less he shuffles.</summary>
    private const float WalksFrom = 1;
    private const float There = 0.1f;

    /// <summary>He is behind the line of the ball so many seconds before it comes.</summary>
    private const float InLineBefore = 0.1f;

    private readonly WKDataHolder _WKDataHolder = BattingTuning.NewKeeperTable();
    private SceneObject? currentWK;
    private BowlerPace pace;
    private float mWkMoveValueX;
    private Vector3 mFinalWkPosAfterMove;

    /// <summary>Where the ball is when he starts his take.</summary>
    private float AnimStartZPosForWk;
    private float secondsToTake;
    private bool isWalking;
    private bool isWaiting;

    /// <summary>With no keeper behind the stumps the ball goes as if one stood there.</summary>
    public Vector3 Place => currentWK?.Transform.Position ?? new Vector3(0, 0, pace switch
    {
        BowlerPace.Spin => -16.5f,
        BowlerPace.Medium => -19.1f,
        _ => -22.3f,
    });

    public float TakesAtZ { get; private set; }

    public SceneObject? Gloves => currentWK?.FindChild("RightHandBallPos") ?? currentWK;

    private Animator? Figure => currentWK?.GetComponent<Animator>();

    public void Appoint(SceneObject? keeper, BowlerPace bowler) => (currentWK, pace) = (keeper is { IsActiveInScene: true } ? keeper : null, bowler);

    /// <summary>Of the takes for such a length picks the one that moves him least, and bends the path into his gloves.</summary>
    public void Choose(DeliveryPath path, float length)
    {
        _WKDataHolder.SetPossibleWKCatchList(length);
        mWkMoveValueX = float.MaxValue;
        foreach (var row in _WKDataHolder.mPossibleWKCatchIndexList)
        {
            var reach = Place + _WKDataHolder.GetPerfectBallAttachPos(row);
            var move = path.Nearest(reach.Z).X - reach.X;
            if (MathF.Abs(move) >= MathF.Abs(mWkMoveValueX))
                continue;
            mWkMoveValueX = move;
            _WKDataHolder.SetFinalWKAnimData(row);
        }
        var gloves = Place + _WKDataHolder.GetPerfectBallAttachPos();
        mFinalWkPosAfterMove = Place + new Vector3(mWkMoveValueX, 0, 0);
        TakesAtZ = gloves.Z;
        path.BendTo(gloves);
    }

    public void Time(DeliveryFlight flight)
    {
        secondsToTake = flight.ArrivalAtZ(TakesAtZ);
        AnimStartZPosForWk = flight.PlaceAt(MathF.Max(0, secondsToTake - _WKDataHolder.GetPerfectBallCatchTime())).Z;
    }

    /// <summary>The ball has left the hand.</summary>
    public void SetOff()
    {
        (isWaiting, isWalking) = (true, MathF.Abs(mWkMoveValueX) >= WalksFrom);
        currentWK?.Transform.MoveTo(mFinalWkPosAfterMove, secondsToTake - InLineBefore, Clocks.Match);
        Figure?.SetBool("WkMoveDone", false);
        if (isWalking)
            Figure?.Play(mWkMoveValueX > 0 ? "MoveWKLeft" : "MoveWKRight");
    }

    public void Watch(float ballZ)
    {
        if (!isWaiting || currentWK == null)
            return;
        if (ballZ <= AnimStartZPosForWk)
        {
            isWaiting = false;
            Figure?.Play(_WKDataHolder.GetPerfectWKAnimName());
        }
        else if (isWalking && MathF.Abs(mFinalWkPosAfterMove.X - Place.X) <= There)
        {
            isWalking = false;
            Figure?.SetBool("WkMoveDone", true);
        }
    }
}
