using Game.App.Screens;

namespace Game.Data.Stores;

/// <summary>Device-wide values, whoever is signed in. What belongs to a player goes through <see cref="PlayerPrefsPlus"/>.</summary>
public static class Preferences
{
    public const string FileName = "preferences";

    private const float SecondsBetweenTries = 5;

    /// <summary>A program that makes a backup reads the file for no longer.</summary>
    private const float SecondsOfPatience = 1;

    private static Keyring? keys;

    public static PreferenceStore Store
    {
        get => field ??= new(Place);
        private set;
    }

    private static string Place => DataFolder.PathOf(FileName);

    /// <summary>Reads the values of the data folder that is in use now, and from then on stores every change of a tick together.</summary>
    public static void Open()
    {
        var isEmptied = File.Exists(Place) && new FileInfo(Place).Length == 0;
        Store = new PreferenceStore(Place);
        keys = new(Store);
        if (keys.Restore() && isEmptied)
            SafeFile.CopyAside(Place);
        World.Current.Tasks.Start(StoreEachTick());
    }

    /// <summary>False when the disk refuses it: then it waits for the next tick.</summary>
    public static bool Flush()
    {
        if (!Store.Flush())
            return false;
        keys?.Keep();
        return true;
    }

    private static IEnumerator<Wait> StoreEachTick()
    {
        while (true)
        {
            yield return Wait.EndOfTick;
            if (Flush())
                continue;
            yield return Wait.Seconds(SecondsOfPatience, Clocks.Screen);
            if (Flush())
                continue;
            ShowToast.Instance.ShowToastOnUiThread(I2Utility.GetTermValue("KEY_NOTHING_IS_SAVED"));
            do
                yield return Wait.Seconds(SecondsBetweenTries, Clocks.Screen);
            while (!Flush());
        }
    }
}
