using System.Numerics;
using Game.Match;

namespace Game.Fielding;

/// <summary>
/// One batsman between the wickets. He is told only how many runs are called, and does what gets him there: he sets
/// off, turns, slides his bat in or dives. A run is his when his bat or his body has touched the ground beyond the line.
/// </summary>
internal sealed class Runner
{
    // How far from the middle of the pitch he does what.
    private const float DivesFrom = 7;
    private const float SlidesFrom = 7.9f;
    private const float TurnsFrom = 9.2f;
    private const float DivesUpTo = 9.4f;
    private const float StepsBackFrom = 11.3f;
    private const float StandsAt = 12.65f;

    /// <summary>Slower than this he has no swing to turn with, and starts anew.</summary>
    private const float TurnsAbove = 4;
    private const float StepsAt = 3.5f;
    private const float WalksAt = 1.6f;

    private const float LooksAhead = 8;
    private const float Berth = 1.3f;

    /// <summary>A foot or the toe of the bat is on the ground when its marker is this low.</summary>
    private const float Grounded = 0.2f;

    private static readonly string[] CanBeGrounded = ["bottom", "LFoot_J", "RFoot_J"];

    private readonly RunnerLegs legs = new();
    private readonly Footwork footwork = new();
    private readonly Transform?[] markers = new Transform?[CanBeGrounded.Length];
    private Gait gait;
    private int home;
    private int heading;
    private float farthest;

    private enum Gait
    {
        Standing,
        Stepping,
        SettingOff,
        Running,
        Sliding,
        Turning,
        Diving,
        PullingUp,
    }

    public SceneObject Figure { get; private set; } = null!;

    /// <summary>The runs that he has completed.</summary>
    public int Made { get; private set; }

    /// <summary>He is in the ground that he reached last.</summary>
    public bool IsHome { get; private set; }

    public bool HasDived { get; private set; }

    /// <summary>He throws himself at the line as soon as he can reach it.</summary>
    public bool WantsToDive { get; set; }

    /// <summary>The side of the pitch on which he runs.</summary>
    public float Lane { get; set; }

    /// <summary>The end that he makes for or stands at: 1 the bowler's, −1 the keeper's.</summary>
    public int End { get; private set; }

    /// <summary>How far he is past the middle of the pitch, towards that end.</summary>
    public float Along => Figure.Transform.Position.Z * End;

    public bool IsTurning => gait == Gait.Turning;

    /// <summary>A new ball: he stands at that end.</summary>
    public void TakeGuard(SceneObject figure, int end)
    {
        if (figure != Figure)
        {
            Figure = figure;
            for (var index = 0; index < markers.Length; index++)
                markers[index] = figure.FindChild(CanBeGrounded[index])?.Transform;
            legs.Carry(figure);
        }
        (gait, home, heading, End, Made, farthest) = (Gait.Standing, end, end, end, 0, 0);
        (IsHome, HasDived, WantsToDive) = (true, false, false);
    }

    /// <summary>How far from the middle of the pitch he has touched the ground towards that end, with body or bat.</summary>
    public float ReachTowards(int end)
    {
        var reach = Figure.Transform.Position.Z * end;
        foreach (var marker in markers)
            if (marker?.Position is { Y: < Grounded } place)
                reach = MathF.Max(reach, place.Z * end);
        return end == heading ? MathF.Max(reach, farthest) : reach;
    }

    /// <summary>Out of the way of whoever comes to the stumps, and back into his ground.</summary>
    public void MakeRoom()
    {
        if (gait == Gait.Standing)
            StepIn();
    }

    /// <summary>There is nothing left to run for.</summary>
    public void PullUp()
    {
        if (gait is Gait.Running or Gait.SettingOff)
            Begin(Gait.PullingUp, "pull_up");
    }

    /// <summary>He changes his lane for a fielder who is in it.</summary>
    public void GoRound(Vector3 fielder)
    {
        var place = Figure.Transform.Position;
        var ahead = (fielder.Z - place.Z) * heading;
        var isInLane = fielder.X > MathF.Min(place.X, Lane) - Berth && fielder.X < MathF.Max(place.X, Lane) + Berth;
        if (gait is Gait.Running or Gait.SettingOff && ahead is > 0 and < LooksAhead && isInLane)
            Lane = fielder.X + MathF.CopySign(Berth, place.X - fielder.X);
    }

    public void Tick(int called, float seconds)
    {
        if (gait != Gait.PullingUp)
            Choose(called);
        if (gait == Gait.Stepping)
            Step(seconds);
        else if (gait != Gait.Standing)
            legs.Move(heading, Lane, seconds);
        if (gait is not (Gait.Standing or Gait.PullingUp))
            MindTheLine();
    }

    private void Choose(int called)
    {
        End = Made < called ? -home : home;
        var comesBack = End != heading || Made + 1 < called;
        switch (gait)
        {
            case Gait.Standing or Gait.Stepping when End != heading:
                SetOff();
                break;
            case Gait.SettingOff or Gait.Running when End != heading:
                TurnBack();
                break;
            case Gait.Running or Gait.Sliding when WantsToDive && Along is >= DivesFrom and < DivesUpTo:
                HasDived = true;
                Begin(Gait.Diving, "dive");
                break;
            case Gait.Running when Along >= SlidesFrom:
                Begin(Gait.Sliding, "reached", lateBy: Along - SlidesFrom);
                break;
            case Gait.Sliding when comesBack && Figure.Transform.Position.Z * heading >= TurnsFrom:
                TurnForAnother();
                break;
            case Gait.Turning when IsHome && End == heading:
                StepIn();
                break;
            case Gait.SettingOff or Gait.Turning or Gait.Sliding or Gait.Diving when legs.HasEnded:
                GoOn();
                break;
        }
    }

    private void GoOn()
    {
        if (gait is Gait.Sliding or Gait.Diving)
        {
            StepIn();
            return;
        }
        if (gait == Gait.Turning)
            HeadFor(-heading);
        Begin(Gait.Running, "run");
    }

    private void SetOff()
    {
        HeadFor(End);
        Begin(Gait.SettingOff, "set_off");
    }

    private void TurnBack()
    {
        if (Along < StepsBackFrom)
        {
            Begin(Gait.Turning, "cancelrun");
            return;
        }
        HeadFor(End);
        StepIn();
    }

    private void TurnForAnother()
    {
        if (legs.Speed > TurnsAbove)
            Begin(Gait.Turning, "nextrun");
        else if (End != heading)
            SetOff();
    }

    private void HeadFor(int end) => (heading, farthest) = (end, 0);

    private void Begin(Gait next, string clip, float lateBy = 0)
    {
        gait = next;
        legs.Begin(clip, lateBy);
    }

    private void StepIn()
    {
        footwork.Speed = 0;
        Begin(Gait.Stepping, "reached_part2");
    }

    /// <summary>First over the line by the shortest way, then clear of the stumps.</summary>
    private void Step(float seconds)
    {
        var body = Figure.Transform;
        var place = body.Position;
        var rest = new Vector3(IsHome ? Lane : place.X, place.Y, heading * MathF.Max(StandsAt, place.Z * heading));
        var isThere = footwork.Go(body, rest, rest, IsHome ? WalksAt : StepsAt, seconds);
        if (Footwork.Face(body, Footwork.YawOf(-body.Position), seconds / 2) < 1 && isThere)
            gait = Gait.Standing;
    }

    private void MindTheLine()
    {
        var ground = GamePlayData.Instance._GamePlayParams;
        var line = heading > 0 ? ground._NonStrikerEndSafeZ : -ground._WicketKeeperEndSafeZ;
        var along = Figure.Transform.Position.Z * heading;
        if (along < DivesFrom)
        {
            IsHome &= -along > line;
            return;
        }
        if (farthest < StandsAt)
            farthest = ReachTowards(heading);
        IsHome = farthest > line && !(IsTurning && legs.IsLeaving);
        if (!IsHome || home == heading)
            return;
        home = heading;
        Made++;
    }
}
