using Game.App.Screens;

namespace Game.Data.Stores;

/// <summary>Device-wide values, whoever is signed in. What belongs to a player goes through <see cref="PlayerPrefsPlus"/>.</summary>
public static class Preferences
{
    private const float SecondsBetweenTries = 5;

    public static PreferenceStore Store { get; private set; } = new(DataFolder.PathOf("preferences"));

    /// <summary>Reads the values of the data folder that is in use now, and from then on stores every change of a tick together.</summary>
    public static void Open()
    {
        Store = new PreferenceStore(DataFolder.PathOf("preferences"));
        World.Current.Tasks.Start(StoreEachTick());
    }

    private static IEnumerator<Wait> StoreEachTick()
    {
        while (true)
        {
            yield return Wait.EndOfTick;
            if (Store.Flush())
                continue;
            ShowToast.Instance.ShowToastOnUiThread(I2Utility.GetTermValue("KEY_NOTHING_IS_SAVED"));
            do
                yield return Wait.Seconds(SecondsBetweenTries, Clocks.Screen);
            while (!Store.Flush());
        }
    }
}
