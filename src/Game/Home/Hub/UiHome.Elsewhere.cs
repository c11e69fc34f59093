using Game.App.Screens;
using Game.Backend;
using Game.Services;

namespace Game.Home;

/// <summary>The player may leave this game open and go on at another computer.</summary>
public sealed partial class UiHome
{
    private const float SecondsAway = 60;

    private static bool IsInRoom => RealtimeLauncher.IsIntanceCreated() && RealtimeLauncher.Instance.IsConnected();

    // When he is back, his old records are worth nothing, so the game begins anew with the new ones.
    private static IEnumerator<Wait> WatchForPlayElsewhere()
    {
        var touched = Clocks.Screen.Now;
        while (GWManager.User is not { storage.IsOutdated: true } || IsInRoom)
        {
            yield return Wait.NextTick;
            if (!World.Current.Input.IsInUse)
                continue;
            if (Clocks.Screen.Now > touched + SecondsAway)
                Player.mUserProfile?._UserData.FetchUserData();
            touched = Clocks.Screen.Now;
        }

        // What was kept here for later is as old. Sent only by the next start, it would have the game begin anew once more.
        Player.mUserProfile?.SaveAll();
        while (IsInRoom || GWManager.User?.Writes is { IsBusy: true, IsStuck: false })
            yield return Wait.NextTick;
        Log.Warning("Another machine has written since this game was opened. It begins anew.");
        ShowToast.Instance.ShowToastOnUiThread(I2Utility.GetTermValue("KEY_PLAYED_ELSEWHERE"));
        OnRestartAsked.Raise();
    }
}
