using System.Numerics;

namespace Game.Fielding;

/// <summary>The two batsmen while a hit ball is live: what they call, what they may still call, and what they have run.</summary>
internal sealed class RunningPair
{
    // How far the striker is past the middle of the pitch when he may do what.
    private const float NoReturnFrom = -0.3f;
    private const float DiveCalledFrom = 3;
    private const float DiveCalledUpTo = 8;
    private const float NextRunFrom = 7.3f;

    private int called;
    private bool isSentBack;
    private bool isStopped;

    public Runner Striker { get; } = new();

    public Runner NonStriker { get; } = new();

    public bool HasSetOff { get; private set; }

    public bool HasCalledDive => Striker.WantsToDive;

    public int Completed => Math.Min(Striker.Made, NonStriker.Made);

    public bool AreHome => Striker.IsHome && NonStriker.IsHome && Completed == called;

    public bool MayRun => !isStopped && !HasCalledDive && IsOnLastRun && (!HasSetOff || Striker.Along > NextRunFrom && !Striker.IsTurning);

    public bool MayCancel => !isStopped && !HasCalledDive && !isSentBack && Striker.Made + 1 == called && !Striker.IsTurning && Striker.Along < NoReturnFrom;

    public bool MayDive => HasSetOff && !HasCalledDive && !Striker.IsTurning && Striker.Along is > DiveCalledFrom and < DiveCalledUpTo;

    /// <summary>No further run is called than the one they are on.</summary>
    private bool IsOnLastRun => Striker.Made + 1 >= called;

    public void TakeGuard(SceneObject striker, SceneObject nonStriker)
    {
        Striker.TakeGuard(striker, end: -1);
        NonStriker.TakeGuard(nonStriker, end: 1);
        (called, isSentBack, isStopped, HasSetOff) = (0, false, false, false);
    }

    /// <summary>Each keeps to his own side of the pitch, and wide of a ball that ends in his lane.</summary>
    /// <param name="side">1 when the non-striker stands at the smaller x, else −1.</param>
    public void ChooseLanes(Vector3 ballEnds, int side)
    {
        var across = ballEnds.X * side;
        Striker.Lane = side * (across is > 1.5f and < 4 ? 5 : 2.8f);
        NonStriker.Lane = side * (across is > -3 and < -1 ? -4 : -2.26f);
    }

    /// <summary>A batsman's ground is the one he is nearer to than his partner, whichever way they face.</summary>
    public Runner NearestTo(int end) =>
        (Striker.Figure.Transform.Position.Z - NonStriker.Figure.Transform.Position.Z) * end > 0 ? Striker : NonStriker;

    public void Run()
    {
        called++;
        (HasSetOff, isSentBack) = (true, false);
    }

    public void Cancel()
    {
        called--;
        isSentBack = true;
    }

    public void Dive(bool both)
    {
        called = Math.Min(called, Striker.Made + 1);
        Striker.WantsToDive = true;
        NonStriker.WantsToDive = both;
    }

    /// <summary>Nobody leaves his ground any more; who is on his way finishes that run.</summary>
    public void Stop()
    {
        isStopped = true;
        called = Math.Min(called, Math.Min(LastOf(Striker), LastOf(NonStriker)));

        static int LastOf(Runner runner) => runner.IsHome ? runner.Made : runner.Made + 1;
    }

    public void PullUp()
    {
        Stop();
        Striker.PullUp();
        NonStriker.PullUp();
    }

    public void GoRound(Vector3 fielder)
    {
        Striker.GoRound(fielder);
        NonStriker.GoRound(fielder);
    }

    public void Tick(float seconds)
    {
        Striker.Tick(called, seconds);
        NonStriker.Tick(called, seconds);
    }
}
