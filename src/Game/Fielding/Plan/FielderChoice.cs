using System.Numerics;
using Game.Engine;

namespace Game.Fielding;

/// <summary>A fielder and the place on the ball's way that he would run to.</summary>
/// <param name="Id">−1 for nobody.</param>
/// <param name="BallTime">Seconds from the hit until the ball is there.</param>
/// <param name="FielderTime">Seconds that he needs to get there.</param>
internal readonly record struct Candidate(int Id, Vector3 Place, float BallTime, float FielderTime);

/// <summary>Who gets to a place on the ball's way: before the ball, or else first of all.</summary>
internal sealed class FielderChoice(FieldingSide side)
{
    /// <summary>Nobody picks up a ball that is higher.</summary>
    public const float HighestPickUp = 1;

    // Hits this fast, in units a second, are past him before he has moved.
    private const float TooFastForBowler = 33;
    private const float TooFastForKeeper = 23;

    /// <summary>Seconds; the keeper isn't out of his crouch any sooner.</summary>
    private const float KeeperNeeds = 0.3f;
    private const float Never = 1000;

    /// <summary>Is there before the ball.</summary>
    public Candidate PickUp { get; private set; }

    /// <summary>Comes after the ball, which matters where it stops.</summary>
    public Candidate Stop { get; private set; }

    public int Consider(Vector3 place, float ballTime, float fromCentre, bool hasBounced, float hitSpeed)
    {
        PickUp = Stop = new Candidate(-1, place, 0, Never);
        if (place.Y > HighestPickUp || fromCentre >= Pitch.Rope)
            return -1;
        foreach (var man in side.All)
        {
            var time = Turf.Between(man.Place, place) / Fielder.Sprint;
            if (time < ballTime)
            {
                if (time < PickUp.FielderTime && !IsTooFast(man, hitSpeed, ballTime))
                    PickUp = new Candidate(man.Id, place, ballTime, time);
            }
            else if (hasBounced && time < Stop.FielderTime)
            {
                Stop = new Candidate(man.Id, place, ballTime, time);
            }
        }
        return PickUp.Id;
    }

    /// <summary>A ball that lies still is too fast for nobody.</summary>
    public int ConsiderRestingPlace(Vector3 place, float ballTime) => Consider(place, ballTime, place.Length(), hasBounced: true, hitSpeed: 0);

    private bool IsTooFast(Fielder man, float hitSpeed, float ballTime) =>
        (man == side.Bowler && hitSpeed >= TooFastForBowler) || (man == side.Keeper && (hitSpeed >= TooFastForKeeper || (hitSpeed > 0 && ballTime < KeeperNeeds)));
}
