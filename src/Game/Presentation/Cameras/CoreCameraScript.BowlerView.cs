using System.Numerics;

namespace Game.Presentation.Cameras;

/// <summary>The view down the pitch from behind the bowler, before and during his run-up.</summary>
public sealed partial class CoreCameraScript
{
    private float bowlerCamSpeed;
    private Vector3 bowlerCamPos;
    public bool mCamAtBowlerView = true;

    /// <summary>Takes the bowler view for the current bowler, side and play mode.</summary>
    public void CameraVals()
    {
    }

    /// <summary>The bowler has been placed at the start of his run-up.</summary>
    public void setCamVals(float speed, float x, float y, float z, int holdCamVal)
    {
        bowlerCamSpeed = speed;
        bowlerCamPos = new Vector3(x, y, z);
        CameraVals();
    }

    /// <summary>Cuts to the bowler view.</summary>
    public void SetCamCounter()
    {
    }

    /// <summary>Rises to a view in which the user can judge the path of his own ball.</summary>
    public void MoveCamForTrajectoryView() => mCamAtBowlerView = false;

    public void MoveCamToBowlerView() => mCamAtBowlerView = true;
}
