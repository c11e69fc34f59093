using Desktop.Drawing;
using Desktop.Screens;
using Framework;
using Game.App.Scenes;
using Game.Match;

namespace Desktop.Memory;

/// <summary>
/// When the first ball of a match is due, everybody stands on the field in his kit, and whatever loading, the screens and
/// the matches before have left in memory goes. The pictures of the menus go earlier, as a ground takes most while it is
/// built. On the way home all that the match has left goes, and they are read again.
/// </summary>
internal sealed class MatchMemory(SceneRenderer scene, ScreenSurface screens, PictureStore pictures)
{
    /// <summary>The driver frees a texture once the pictures that used it are drawn.</summary>
    private static readonly TimeSpan UntilFreed = TimeSpan.FromSeconds(1);

    /// <summary>By then the home screen stands and has read its pictures.</summary>
    private static readonly TimeSpan UntilAtHome = TimeSpan.FromSeconds(6);

    private bool isTidy;
    private bool arePicturesGone;

    public static void Watch(World world, SceneRenderer scene, ScreenSurface screens, PictureStore pictures)
    {
        var memory = new MatchMemory(scene, screens, pictures);
        world.Scenes.SceneLoaded.Add(memory.SceneIsLoaded);
        GamePlayBase.RegisterStateChangeCallBack(memory.MatchGoesOn);
    }

    private void MatchGoesOn(GamePlayState state)
    {
        if (isTidy || state != GamePlayState.STATE_WAIT_FOR_USER_INPUT)
            return;
        isTidy = true;
        scene.ForgetUnworn();
        ForgetScreens();
    }

    private void ForgetScreens()
    {
        arePicturesGone = true;
        screens.ForgetEarlierScreens();
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        _ = Task.Delay(UntilFreed).ContinueWith(static _ => NativeHeap.Trim(), TaskScheduler.Default);
    }

    private void SceneIsLoaded(Scene loaded)
    {
        if (loaded.Name != SceneNames.Loading)
            return;
        isTidy = false;
        var next = MainContoller.pInstance.pNextSceneName;
        if (next == SceneNames.Match)
        {
            ForgetScreens();
        }
        else if (next == SceneNames.Home && arePicturesGone)
        {
            scene.ForgetFigures();
            ForgetScreens();
            arePicturesGone = false;
            ReadAhead.ForHome(pictures);
            _ = Task.Delay(UntilAtHome).ContinueWith(static _ =>
            {
                GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false);
                NativeHeap.Trim();
            }, TaskScheduler.Default);
        }
    }
}
