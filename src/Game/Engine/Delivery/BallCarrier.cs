using Game.Presentation.Sound;

namespace Game.Engine;

/// <summary>Carries the ball along its path, from the hand until somebody or something takes it off it.</summary>
internal sealed class BallCarrier(MatchSituation match, BowledBall bowled, PitchMarker marker, PitchMarks marks)
{
    public bool IsOnPath { get; private set; }

    /// <summary>Since the release.</summary>
    public float Seconds { get; private set; }

    /// <summary>The ball is past the batsman, and still on its path.</summary>
    public bool mIsBallAwayFromBody { get; private set; }

    public void Reset() => (IsOnPath, mIsBallAwayFromBody, Seconds) = (false, false, 0);

    public void Start() => (IsOnPath, Seconds) = (true, 0);

    public void FlyOn()
    {
        if (!IsOnPath || match.Engine.isPaused)
            return;
        var (flight, before) = (bowled.Flight, Seconds);
        Seconds += Clocks.Match.Delta;
        match.Ball.Carry(flight.PlaceAt(Seconds), flight.VelocityAt(Seconds));
        var pitches = flight.ArrivalAt(DeliveryPath.SEGMENT_COUNT - 1);
        if (before < pitches && Seconds >= pitches)
            Pitched();
    }

    public void PassBody() => mIsBallAwayFromBody = true;

    /// <summary>The ball is free, with the speed that it has.</summary>
    public void LetGo()
    {
        mIsBallAwayFromBody = IsOnPath = false;
        match.Ball.LetGo(bowled.Flight.VelocityAt(Seconds));
        marker.IsShown = marks.Strip.Object.IsActive = false;
    }

    /// <summary>The ball stays where it is.</summary>
    public void Stop() => marker.IsShown = IsOnPath = false;

    private void Pitched()
    {
        marker.IsShown = false;
        BallSounds.Play(SoundManager.SFX.BAT_HIT_PITCH);
        match.Engine.ballHitPos = bowled.PitchesAt;
        if (!match.Engine.isReplayOn)
            marks.Scuff(bowled.PitchesAt);
    }
}
