namespace Game.Presentation.Cameras;

/// <summary>The cameras that follow the ball into the field.</summary>
public sealed partial class CoreCameraScript
{
    /// <summary>The ball has left the bat: follow it from here.</summary>
    public void triggerfollowCamStatus(float ballPos_x, float ballPos_y, float ballPos_z)
    {
        if (!_ForceFullyStopFollowingCamAfterBallBatHit)
            followCamStatus = true;
    }

    /// <summary>The throw is about to arrive: cut to the stumps it is aimed at.</summary>
    public void SetKeeperCameraOn()
    {
    }
}
