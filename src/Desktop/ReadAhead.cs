using Desktop.Drawing;
using Desktop.Screens;
using Game.App.Content;
using Game.Data;
using Game.Match;

namespace Desktop;

/// <summary>What takes long the first time is done on other threads, before the player asks for it.</summary>
internal static class ReadAhead
{
    private static readonly string[] LaterPictures = ["menu", "match", "rays", "grounds", "story", "series", "trophies", "inbox", "cards", "Store", "teams", "CricketerCards"];

    /// <summary>While the window opens.</summary>
    public static void ForFirstScreen(PictureStore pictures)
    {
        pictures.ReadAhead("pictures/home");
        pictures.ReadAhead("pictures/tiles");
        pictures.ReadAhead("icons");
        TextShaper.ReadAhead();
        StaticGameData.ReadAhead(static group => group == FileDownloadCheckPoint.eGameLaunchCheckPoint);
    }

    /// <summary>While the player looks at the home screen.</summary>
    public static void ForLater(PictureStore pictures, SceneRenderer scene)
    {
        scene.ReadAhead();
        StaticGameData.ReadAhead(static group => group != FileDownloadCheckPoint.eGameLaunchCheckPoint);
        MatchScene.ReadAhead();
        foreach (var name in LaterPictures)
            pictures.ReadAhead($"pictures/{name}");
    }
}
