using System.Numerics;
using Framework.Graphics;

namespace Game.Presentation.Cameras;

/// <summary>The one camera that lives through every scene: the match moves it, some menus drift it along.</summary>
public sealed class CMainCamera : Component
{
    private static CMainCamera? mInstance;

    private Camera? mCameraComponent;
    private CameraDrift? mAnimator;
    private (Vector3 Position, Quaternion Rotation, float FieldOfView)? savedPose;

    /// <summary>The instance in charge, or none.</summary>
    public static CMainCamera? pInstance =>
        mInstance is { IsAlive: true } instance && instance.Object.Scene == World.Current.Scenes.Persistent ? instance : null;

    public static Camera? Cam => pInstance?.mCameraComponent;

    public bool IsDrifting => mAnimator?.IsEnabled == true;

    /// <summary>A menu opens or closes over the match: the camera drifts meanwhile and is put back afterwards.</summary>
    public void SetUIAnimatorActive(bool isActive)
    {
        if (mAnimator == null || mCameraComponent == null)
            return;
        if (isActive)
            savedPose ??= (Transform.Position, Transform.Rotation, mCameraComponent.FieldOfView);
        else if (savedPose is { } pose)
        {
            Transform.Place(pose.Position, pose.Rotation);
            mCameraComponent.FieldOfView = pose.FieldOfView;
            savedPose = null;
        }
        mAnimator.IsEnabled = isActive;
    }

    protected override void Created()
    {
        if (pInstance != null)
        {
            Log.Error("There can't be two CMainCamera");
            // Left on, it would draw the whole scene a second time.
            if (GetComponent<Camera>() is { } second)
                second.IsEnabled = false;
            return;
        }
        mCameraComponent = GetComponent<Camera>();
        mAnimator = GetComponent<CameraDrift>();
        if (mAnimator != null)
            mAnimator.IsEnabled = false;
        World.Current.Scenes.KeepAcrossScenes(Object);
        mInstance = this;
    }
}
