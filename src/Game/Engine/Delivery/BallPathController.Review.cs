namespace Game.Engine;

// The review of a delivery, and what it has found.
public sealed partial class BallPathController
{
    public eDrsState currDrsState;
    public eDrsPitchingState currPitchingState;
    public eDrsStumpHittingState currStumpHittingState;

    /// <summary>Shows where the balls of the player's over went.</summary>
    public void TriggerHawkEye(Action done)
    {
        Unbuilt.Here();
        done();
    }

    /// <summary>Shows the delivery again for the third umpire. Whoever waits for the verdict is answered at once.</summary>
    public void CheckForDRSReview()
    {
        OnDrsStarted.Raise();
        currDrsState = eDrsState.DrsStateFinished;
        OnDrsDone.Raise();
    }
}
