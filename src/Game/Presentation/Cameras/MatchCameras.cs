using System.Numerics;
using Framework.Graphics;
using Framework.Ui;

namespace Game.Presentation.Cameras;

/// <summary>Sets up the cameras of a match scene: the main one, unless it is there already, the running camera, the director and his banner.</summary>
public static class MatchCameras
{
    public static CoreCameraScript Build()
    {
        if (CMainCamera.pInstance == null)
        {
            var main = new SceneObject("MainCamera");
            main.AddComponent<Camera>();
            main.AddComponent<CameraDrift>();
            main.AddComponent<CMainCamera>();
        }

        // Both batsmen from the side, in a small picture over the large one.
        var running = new SceneObject("RunCamera");
        running.Transform.Place(new Vector3(44, 11, 0), Transform.Turn(12.8f, 270, 0));
        running.AddComponent(new Camera { FieldOfView = 10, Order = 10 });
        running.AddComponent<RunningInset>();
        running.IsActive = false;

        var lent = new SceneObject("UserControlCamera");
        lent.AddComponent(new Camera { Order = 1 });
        lent.IsActive = false;

        var director = new SceneObject("CoreCameraObj").AddComponent<CoreCameraScript>();
        director.runCam = running.GetComponent<Camera>();
        director.userControlCamera = lent.GetComponent<Camera>();
        director.replayTxt = World.Current.Ui.Templates.Get("InGameUI/ReplayBanner").Create<Label>();
        director.replayTxt.Transform.Parent!.Object.IsActive = false;
        return director;
    }
}
