using System.Diagnostics;
using System.Globalization;
using Framework;
using Game.App.Scenes;

namespace Desktop.Start;

/// <summary>Notes how long the player waited from starting the program to the first screen that he can use: home, or for a newcomer the crease.</summary>
public sealed class StartTime
{
    public const string Note = "The first screen stood after";

    private bool isNoted;

    public bool HasJustCome(World world)
    {
        if (isNoted || world.Scenes.Active.Name is not (SceneNames.Home or SceneNames.Match) || world.Scenes.Find(SceneNames.Loading) != null || MainContoller.pInstance.IsFading)
            return false;
        isNoted = true;
        using var process = Process.GetCurrentProcess();
        var seconds = (DateTime.Now - process.StartTime).TotalSeconds;
        Log.Info(string.Create(CultureInfo.InvariantCulture, $"{Note} {seconds:0.000} s"));
        return true;
    }
}
