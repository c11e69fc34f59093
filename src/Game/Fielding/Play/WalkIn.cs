using System.Numerics;

namespace Game.Fielding;

/// <summary>While the bowler runs in, the close catchers crouch and the others walk in with him.</summary>
internal sealed class WalkIn(FieldingSide side)
{
    private const float Pace = 1.8f;
    private const float Way = 2.4f;

    /// <summary>How much of his run-up the bowler has behind him when they set off.</summary>
    private const float SetsOffAt = 0.45f;

    /// <summary>Nearer to the bat than this nobody walks in, wherever he stands.</summary>
    private const float CloseIn = 12;

    private readonly Vector3[] targets = new Vector3[FieldingSide.Eleven];

    public void Begin()
    {
        foreach (var man in side.Outfielders)
        {
            targets[man.Id] = IsClose(man) ? man.Place : Turf.MoveTowards(man.Place, Turf.Striker, Way);
            // Whoever was clapping stops, so that the same ball always finds the same field.
            man.Act(IsClose(man) ? "alertSlip" : "idleinbowling", man.Id * 0.37f % 1);
        }
    }

    /// <param name="runUpDone">From 0 to 1.</param>
    public void Tick(float runUpDone, float seconds)
    {
        foreach (var man in side.Outfielders)
            if (runUpDone < SetsOffAt || !man.GoTo(targets[man.Id], Pace, seconds))
                man.Stand(Turf.Striker, seconds, IsClose(man) ? "alertSlip" : runUpDone < SetsOffAt ? "idleinbowling" : Fielder.Ready);
    }

    /// <summary>The ball is bowled: everybody is on his toes.</summary>
    public void Settle(float seconds)
    {
        foreach (var man in side.Outfielders)
            man.Stand(Turf.Striker, seconds, IsClose(man) ? "alertSlip" : Fielder.Ready);
    }

    private static bool IsClose(Fielder man) => Turf.IsInCordon(man.Place) || Turf.Between(man.Place, Turf.Striker) < CloseIn;
}
