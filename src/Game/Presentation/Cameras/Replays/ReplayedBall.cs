using System.Numerics;
using Game.Engine;
using Game.Fielding;
using static Game.Engine.CoreEngineInterfaceScript;

namespace Game.Presentation.Cameras;

/// <summary>What became of a ball. The cameras of its replay know that before it is bowled again.</summary>
internal readonly record struct BallStory(CEI_OUTSTATE Out, CEI_RUNSTATE Runs)
{
    public bool IsEdged { get; init; }

    public bool IsLefty { get; init; }

    public bool IsCaughtByBowler { get; init; }

    public bool KeeperStandsBack { get; init; }

    /// <summary>0 and 1 behind the striker, 2 to 5 his leg side, 6 back past the bowler, 7 to 10 his off side.</summary>
    public int Region { get; init; }

    /// <summary>1 and 2 behind the striker, towards +x and −x; 3 and 4 in front of him, towards −x and +x.</summary>
    public int Quadrant { get; init; }

    public bool IsBoundary => Runs is CEI_RUNSTATE.FOURRUNS or CEI_RUNSTATE.SIXRUNS;
}

/// <summary>The ground during a replay, as its cameramen see it.</summary>
internal sealed class ReplayedBall(CoreEngineInterfaceScript engine)
{
    /// <summary>Beyond this a ball is in the deep.</summary>
    public const float Ring = 40.5f;

    // The room that a figure takes up, with its arms and its bat.
    private const float FigureRadius = 1.1f;
    private const float FigureHeight = 3.3f;
    private const float KeeperIsBackFrom = -20;

    /// <summary>Between the striker and his stumps.</summary>
    public static Vector3 Crease => new(0, 1.1f, Pitch.OutcomeZ);

    public BallStory Story { get; private set; }

    /// <summary>The catcher is in the deep, where the spider camera doesn't follow.</summary>
    public bool IsSkied => Field.ballCanBeCaught && MathUtils.GetDistanceExcludingYAxis(Field.ballEndPos, default) > Ring;

    public Transform Ball => engine.GetBallPos();

    public Vector3 Place => Ball.Position;

    public Transform? Bowler => Field.fielders.ElementAtOrDefault(engine.bowlerId)?.GetComponent<GetFielderHandBone>()?.GetSpineBonePositionObject()?.Transform;

    public Transform? Striker => engine.mCoreBattingScript.GetStrikerBatsman().GetComponent<GetBatsmanBoneObj>()?._spineBonePostion?.Transform;

    /// <summary>On its way to the batsman, or in the field. Once it has done its work the players matter more.</summary>
    public bool IsInPlay => Path.mIsActualBallStart || engine.currGameState is >= CEI_GAMESTATE.INFIELDING and <= CEI_GAMESTATE.BALLWITHWK;

    /// <summary>What one looks at who follows the ball: a little ahead of it, and at last the man who takes it.</summary>
    public Vector3 Focus => Field.fieldingOn ? new FieldFraming(Field, Place).Focus
        : engine.currGameState == CEI_GAMESTATE.BOWLERRUN || Path.mIsActualBallStart ? Place
        : Crease;

    private CoreFieldingScript Field => engine.coreFieldingScriptRef;

    private BallPathController Path => engine.ballPhysicsScriptRef.mBallPathController;

    /// <summary>The bowler sets off again.</summary>
    public void Recall()
    {
        var hit = engine.ballPhysicsScriptRef.prevVelocity;
        Story = new BallStory(engine.currOutState, engine.currRunState)
        {
            IsEdged = Path.IsEdge != Edge.None,
            IsLefty = engine.isBatsmanLefty,
            IsCaughtByBowler = engine.fielderId == engine.bowlerId,
            KeeperStandsBack = WicketKeeperScript.DepthFor(engine.bowlerIdType) < KeeperIsBackFrom,
            Region = ShotChoice.RegionOf(new Vector2(-hit.X, -hit.Z), engine.isBatsmanLefty),
            Quadrant = hit.Z < 0 ? hit.X >= 0 ? 1 : 2 : hit.X < 0 ? 3 : 4,
        };
    }

    /// <summary>A camera makes way for whoever comes too near.</summary>
    public Vector3 ClearOfFigures(Vector3 place)
    {
        if (place.Y > FigureHeight)
            return place;
        foreach (var fielder in Field.fielders)
            place = ClearOf(fielder, place);
        place = ClearOf(engine.mCoreBattingScript.GetStrikerBatsman(), ClearOf(engine.mCoreBattingScript.GetNonStrikerBatsman(), place));
        return ClearOf(engine.umpireScriptRef.umpireObj, ClearOf(engine.umpireScriptRef.legUmpireObj, place));
    }

    private static Vector3 ClearOf(SceneObject? figure, Vector3 place)
    {
        if (figure == null || figure.Transform.Position.Y > FigureHeight)
            return place;
        var away = (place - figure.Transform.Position) with { Y = 0 };
        var distance = away.Length();
        return distance >= FigureRadius ? place : place + (distance > 0 ? away / distance : Vector3.UnitX) * (FigureRadius - distance);
    }
}
