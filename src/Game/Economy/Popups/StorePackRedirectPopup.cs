using Game.App.Screens;

namespace Game.Economy;

/// <summary>Points to the starter pack. Whoever opened it turns to the store when it reports 1.</summary>
public sealed class StorePackRedirectPopup : StoreDialog
{
    public Countdown txtPackTimer = null!;

    public void SetPredefinedText()
    {
        var tables = StaticGameData.Instance;
        if (tables.FindProduct(tables.pGlobalDataInstance._StoreItemIdForStarterPack) is not { } pack)
        {
            Log.Warning(":: Startup product doesn't exist.");
            return;
        }
        SetTitleText(pack.Title);
        var timer = pack.mSpecificCricketerPack ? null : pack.pExpiryTimer;
        txtPackTimer.Object.IsActive = timer != null;
        if (timer != null)
            txtPackTimer.Follow(timer.GetTimeSpan);
    }
}
