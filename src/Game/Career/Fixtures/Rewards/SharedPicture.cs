/*
 * Requests a snapshot through the Wanted slot of what is drawn, waits for it and reports the
 * outcome in a toast. Without a folder no snapshot is requested.
 */
using System.Globalization;
using Framework.Graphics;
using Game.App.Screens;

namespace Game.Career;

/// <summary>Keeps what the window shows in the player's folder, and tells him where.</summary>
internal static class SharedPicture
{
    private const string Folder = "Pictures";

    /// <summary>A minimised window draws nothing.</summary>
    private const float MostSeconds = 2;

    public static IEnumerator<Wait> Take(string name)
    {
        var drawn = World.Current.Drawn;
        var moment = World.Current.RealTime.GetLocalNow().ToString("yyyy-MM-dd-HHmmss", CultureInfo.InvariantCulture);
        // Only ASCII letters and digits of the name are kept, so "Cup No. 1" becomes "CupNo1"; the
        // moment keeps pictures of the same name apart by the second.
        var snapshot = new Snapshot(DataFolder.PathOf(Path.Combine(Folder, $"{string.Concat(name.Where(char.IsAsciiLetterOrDigit))}-{moment}.png")));
        if (TryMakeFolder())
        {
            var latest = Clocks.Screen.Now + MostSeconds;
            drawn.Wanted = snapshot;
            yield return Wait.For(() => drawn.Wanted == null || Clocks.Screen.Now > latest);
            // After a timeout this withdraws the request, so it isn't served later.
            drawn.Wanted = null;
        }
        // IsWritten alone decides, so a missing folder and a timeout both end in the message that
        // nothing was saved.
        ShowToast.Instance.ShowToastOnUiThread(snapshot.IsWritten ? I2Utility.Format("KEY_PICTURE_SAVED", snapshot.Path) : I2Utility.Format("KEY_PICTURE_NOT_SAVED"));
    }

    private static bool TryMakeFolder()
    {
        try
        {
            return Directory.CreateDirectory(DataFolder.PathOf(Folder)).Exists;
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"There is no folder for pictures: {fault.Message}");
            return false;
        }
    }
}
