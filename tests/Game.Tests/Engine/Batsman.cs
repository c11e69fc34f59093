using System.Numerics;
using Framework;
using Framework.Stores;
using Game.Data;
using Game.Engine;
using static Game.Engine.CoreEngineInterfaceScript;

namespace Game.Tests.Engine;

/// <summary>Plays each ball with the shot, the direction and the timing that he is told, with nobody in the field.</summary>
internal sealed class Batsman
{
    private readonly BowlingNet net;

    public Batsman(Cricketer.BOWLING_DELIVERY_TYPE ball, Cricketer.BOWLING_TYPE bowler, ulong seed = 7)
    {
        net = new BowlingNet(seed);
        var deliveries = JsonHelper.FromJson<BowlerDeliveryData>(File.ReadAllText(ContentFolder.PathOf("tables/DeliveriesData.json")))!;
        net.Teach(deliveries.First(delivery => delivery._DeliveryID % 10 == (int)bowler + 1 && delivery._DeliveryName.EndsWith(ball.ToString(), StringComparison.Ordinal)));
    }

    public BallPathController Path => net.Path;

    public CoreEngineInterfaceScript Engine => net.Engine;

    public bool IsLefty
    {
        set => Engine.CEI_GetGamePlayBase()!.mBattingLineup._BatsManOnStrike.mAssignedCricketer._BattingHand = value ? Cricketer.HAND.LEFT : Cricketer.HAND.RIGHT;
    }

    /// <param name="action">The kind of shot.</param>
    /// <param name="region">Its direction: 6 back past the bowler, 7 to 10 a right-hander's off side, 2 to 5 his leg side.</param>
    /// <param name="early">Seconds by which he is too early; below 0 he is late.</param>
    public Hit Play(ShotType action, int region, float early)
    {
        Hit hit = default;
        var isSentToHand = false;
        net.Bowl(() =>
        {
            if (Path.mCurrentBattingStats == BattingStats.eWaitingForInput && !Path.mInputTackenSuccess && Path.SecondsToBestMoment(action, region) <= early)
                Path.TakeShot(action, region);
            isSentToHand |= Path.mCurrentBallResult == BallResult.eHit && Path.mCurrentOutThroughResult == OutThroughResult.eOutThroughCatch;
            if (Engine.currGameState != CEI_GAMESTATE.INFIELDING)
                return;
            hit = Hit.Follow(net.Ball.Transform.Position, Path.mFinalForceValue);
            Engine.IsGameRestartAgain = true;
            net.Ball.resetBallToWait();
        });
        return hit with { Timing = Path.mCurrentTimingStatus, Edge = Path.IsEdge, IsSentToHand = isSentToHand, IsWide = Path.GetLastBallWideStatus() };
    }

    /// <summary>Plays so many balls and leaves out those that he missed.</summary>
    public Hit[] Play(int balls, ShotType action, int region, float early) =>
        [.. Enumerable.Range(0, balls).Select(_ => Play(action, region, early)).Where(hit => hit.Result != BatResult.Miss)];

    public void LetGo(Action whileFlying, Action? beforeRelease = null) => net.Bowl(whileFlying, beforeRelease);
}

/// <summary>What became of a ball at the bat.</summary>
/// <param name="Result">A miss, or where it went.</param>
/// <param name="Distance">How far it got from the bat, at most over the rope.</param>
/// <param name="Direction">Degrees: 0 back past the bowler, 90 square on a right-hander's off side.</param>
internal readonly record struct Hit(BatResult Result, float Distance, float Direction)
{
    public TimingStatus Timing { get; init; }

    public Edge Edge { get; init; }

    public bool IsSentToHand { get; init; }

    public bool IsWide { get; init; }

    /// <summary>Lets the ball go as far as it will.</summary>
    public static Hit Follow(Vector3 from, Vector3 force)
    {
        var ball = new BallMotion(from, force, damping: 4);
        var hasBounced = false;
        var direction = MathF.Atan2(force.X, force.Z) * 180 / MathF.PI;
        for (var tick = 0; tick < 15 * World.TicksPerSecond; tick++)
        {
            ball.Step(World.TickSeconds, BallMotion.Gravity);
            hasBounced |= ball.TouchesGround;
            if (MathF.Sqrt(ball.Position.X * ball.Position.X + ball.Position.Z * ball.Position.Z) > Pitch.Rope)
                return new Hit(hasBounced ? BatResult.Four : BatResult.Six, Vector3.Distance(from, ball.Position), direction);
        }
        return new Hit(BatResult.InField, Vector3.Distance(from, ball.Position), direction);
    }
}

internal enum BatResult
{
    Miss,
    InField,
    Four,
    Six,
}
