using Desktop.Drawing;
using Desktop.Screens;
using Game.App.Content;
using Game.Data;
using Game.Match;

namespace Desktop.Memory;

/// <summary>What takes long the first time is done on other threads, before the player asks for it.</summary>
internal static class ReadAhead
{
    private static readonly string[] FirstPictures = ["home", "tiles"];
    private static readonly string[] LaterPictures = ["menu", "match", "rays", "grounds", "story", "series", "trophies", "inbox", "cards", "Store", "teams", "CricketerCards"];

    /// <summary>While the window opens.</summary>
    public static void ForFirstScreen(PictureStore pictures)
    {
        Read(FirstPictures, pictures);
        pictures.ReadAhead("icons");
        TextShaper.ReadAhead();
    }

    /// <summary>Once there is something to be seen: any earlier, it would hold that up.</summary>
    public static void ForFirstTables() => StaticGameData.ReadAhead(static group => group == FileDownloadCheckPoint.eGameLaunchCheckPoint);

    /// <summary>While the player looks at the home screen.</summary>
    public static void ForLater(PictureStore pictures, SceneRenderer scene)
    {
        scene.ReadAhead();
        StaticGameData.ReadAhead(static group => group != FileDownloadCheckPoint.eGameLaunchCheckPoint);
        MatchScene.ReadAhead();
        Read(LaterPictures, pictures);
    }

    /// <summary>On the way home from a match.</summary>
    public static void ForHome(PictureStore pictures) => Read([.. FirstPictures, .. LaterPictures], pictures);

    // One after the other: all at once, they would take the strength that the screens need.
    private static void Read(string[] folders, PictureStore pictures) => pictures.ReadAhead([.. folders.Select(static name => $"pictures/{name}")]);
}
