using System.Numerics;
using Framework.Input;
using Game.Engine;
using Game.Match;
using static Game.Engine.CoreEngineInterfaceScript;

namespace Game.Modes;

/// <summary>The model player's batting: he means a kind of shot as the bowler runs in, and picks his gap when he sees the line.</summary>
internal sealed class ModelBatting(ModelPlayer player, GamePlayBase match, RandomSource chance)
{
    private const int Straight = 6;
    private const float DegreesOfRegion = 36;
    private const float SwipeLength = 140;
    private const int TicksToSettle = 10;

    /// <summary>A ball further than this from his stumps' line is played on its own side of the wicket only.</summary>
    private const float WideOfBody = 0.35f;

    /// <summary>Degrees by which he misjudges a gap.</summary>
    private const float GapError = 10;

    /// <summary>What he lets go of now is seen by the game a tick later, and ticks come only so often.</summary>
    private const float InputTakes = 1.5f * World.TickSeconds;

    // What he reckons that each kind of shot brings him, in runs, and costs him, in wickets.
    private const float PushBrings = 0.5f;
    private const float StrokeBrings = 0.9f;
    private const float LoftBrings = 3;
    private const float StrokeCosts = 0.025f;
    private const float LoftCosts = 0.17f;

    /// <summary>Of his side's ten; the others don't bat so well.</summary>
    private const float WicketsToRisk = 8;

    /// <summary>So many of them he keeps for the slog.</summary>
    private const float WicketsForTheEnd = 2;

    // Nobody lofts every ball, and nobody only blocks.
    private const float MostLofts = 0.7f;
    private const float FewestStrokes = 0.3f;
    private const float UsualStrokes = 0.85f;

    /// <summary>Fielders nearer than this are no danger to a lofted ball.</summary>
    private const float Infield = 42;

    private static readonly Vector2 SwipeFrom = new(960, 620);
    private static readonly Key[] ShotKeys = [Key.Digit1, Key.Digit2, Key.Digit3];

    private Step step;
    private ShotType shot;
    private int region;
    private float early;
    private int ticksOfRunUp;

    private enum Step
    {
        Waiting,
        Ready,
        Watching,
        Played,
    }

    private CoreEngineInterfaceScript Engine => match.pGameManagerRef.mCoreEngineRef;

    private BallPathController Path => match.pGameManagerRef._RefBallPathController!;

    /// <summary>1 where x rises towards the striker's off side.</summary>
    private int OffSide => Engine.isBatsmanLefty ? -1 : 1;

    public void Tick()
    {
        switch (step, Engine.currGameState)
        {
            case (Step.Waiting, CEI_GAMESTATE.BOWLERRUN) when ++ticksOfRunUp > TicksToSettle:
                (shot, early, step) = (ChooseShot(), chance.Normal(player.TimingError), Step.Ready);
                Hands.Tap(ShotKeys[(int)shot]);
                Hands.Drag(SwipeFrom, isHeld: true);
                break;
            case (Step.Ready, CEI_GAMESTATE.BALLRELEASE) when Path.mCurrentBattingStats == BattingStats.eWaitingForInput:
                (region, step) = (ChooseRegion(), Step.Watching);
                break;
            case (Step.Watching, CEI_GAMESTATE.BALLRELEASE) when Path.SecondsToBestMoment(shot, region) <= early + InputTakes:
                Swipe();
                break;
            case (not Step.Waiting, CEI_GAMESTATE.WAITFORSTARTBOWLING):
                Hands.Hold(Key.MouseLeft, isHeld: false);
                (step, ticksOfRunUp) = (Step.Waiting, 0);
                break;
        }
    }

    private ShotType ChooseShot()
    {
        var (lofts, strokes) = player.LoftShare is { } share ? (share, (1 - share) * UsualStrokes) : Pace();
        var draw = chance.Range(0f, 1);
        return draw < lofts ? ShotType.LOFT : draw < lofts + strokes ? ShotType.STROKE : ShotType.PUSH;
    }

    /// <summary>
    /// How much of his batting is lofts and strokes; the rest he pushes into the gaps. Batting first he risks so much that his
    /// wickets last as long as his balls; in a chase he goes at the rate that it takes.
    /// </summary>
    private (float Lofts, float Strokes) Pace()
    {
        if (Engine.freeHitOn)
            return (1, 0);
        var (score, data) = (match.mScoreCard.mScore, match.pCurrMatchData);
        float ballsLeft = Math.Max(1, data.LastBall - score.mBall);
        var isChase = data._matchInning == Inning.SECOND || data is LegendaryModeMatchData;
        var (wanted, push, stroke, loft) = isChase
            ? ((data.WinningTotal - score.mRun) / ballsLeft, PushBrings, StrokeBrings, LoftBrings)
            : ((WicketsToRisk - score.mWicket - (WicketsForTheEnd * ballsLeft / data.LastBall)) / ballsLeft, 0, StrokeCosts, LoftCosts);
        var lofts = Math.Clamp((wanted - stroke) / (loft - stroke), 0, MostLofts);
        return (lofts, Math.Clamp((wanted - push) / (stroke - push), FewestStrokes, 1) * (1 - lofts));
    }

    private int ChooseRegion()
    {
        var line = Path.Flight.PlaceAt(Path.Flight.ArrivalAtZ(Pitch.StrikerZ)).X * OffSide;
        var (first, last) = line > WideOfBody ? (Straight, Straight + 3) : line < -WideOfBody ? (Straight - 3, Straight) : (Straight - 2, Straight + 2);
        if (!player.FindsGaps)
            return chance.Range(first, last + 1);
        var (best, widest) = (Straight, float.MinValue);
        for (var candidate = first; candidate <= last; candidate++)
            if (GapAt(Path.DirectionOf(shot, candidate)) + chance.Range(-GapError, GapError) is var gap && gap > widest)
                (best, widest) = (candidate, gap);
        return best;
    }

    /// <summary>Degrees from that direction to the nearest fielder who could stop such a shot.</summary>
    private float GapAt(float direction)
    {
        var nearest = DegreesOfRegion;
        var fielders = Engine.coreFieldingScriptRef.fielders;
        for (var index = 0; index < fielders.Length; index++)
        {
            var way = fielders[index].Transform.Position - new Vector3(0, 0, Pitch.StrikerZ);
            if (index != Engine.wicketKeeperId && (shot != ShotType.LOFT || way.Length() > Infield))
                nearest = MathF.Min(nearest, MathF.Abs(float.RadiansToDegrees(MathF.Atan2(way.X * OffSide, way.Z)) - direction));
        }
        return nearest;
    }

    // The screen looks down the pitch from the bowler: straight is down, and a right-hander's off side on the left.
    private void Swipe()
    {
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians((region - Straight) * DegreesOfRegion));
        Hands.Drag(SwipeFrom - (new Vector2(sin * OffSide, cos) * SwipeLength), isHeld: false);
        step = Step.Played;
    }
}
