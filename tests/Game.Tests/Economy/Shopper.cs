using Framework;
using Framework.Input;
using Game.App.Screens;
using Game.Backend;
using Game.Data;
using Game.Economy;
using Game.Home;
using Game.Services;
using Game.Tests.Account;

namespace Game.Tests.Economy;

/// <summary>A new player at home, with 500 coins, 20 gems and 5.00 of play money, on a server of his own.</summary>
internal sealed class Shopper : AnyPlayer, IDisposable
{
    public Shopper() => Start();

    public OwnServer Server { get; } = new();

    public ProfileManager Player => ProfileManager.Instance;

    public (int Coins, int Gems) Has => (Player.GetCurrGrindCurrencyCnt(), Player.GetCurrPremiumCurrencyCnt());

    public (int Coins, int Gems) Booked => Server.Profile()["wallet"] is var wallet ? ((int)wallet!["GRIND"]!, (int)wallet["PREMIUM"]!) : default;

    public decimal Purse => (decimal)Server.Ask("GET", "v2/play/1/till", null, ("Authorization", GWManager.instance.nimbo_user_token)).Reply["data"]!["purse"]! / 100;

    public static StoreProductData Product(int id) => StaticGameData.Instance.FindProduct(id)!;

    public void Dispose() => Server.Dispose();

    /// <summary>Kills the game that runs, and starts it again.</summary>
    public void Start()
    {
        Server.Play();
        ReturningPlayer.Arrive();
        StaticGameData.Instance.FetchInitiaLaunchData();
        World.Current.Scenes.Load(Game.App.Scenes.SceneNames.Home);
        Until(() => UiHome.Current is { IsReady: true } && IAPManager.Instance.IsInitialized());
        Visitor.Pass(1);
    }

    public UiStore OpenStore(string? page)
    {
        UiHome.Current!.OnClickStore(page);
        return Await<UiStore>();
    }

    public static UIStoreMultiItemProduct Tile(UiStore store, int id) => store.Tab.pUIStoreProductList.Single(tile => tile.pAssignedProduct._ProductId == id);

    /// <summary>Says yes to the till's sheet.</summary>
    public void PayAtTheTill() => Await<TillSheet>().ButtonClick(UiDialog.BTN_OK);

    public void Subscribe(int id)
    {
        InGameStoreManager.pInstance.BuyProduct(Product(id));
        Await<SubscriptionDetailsInfoPopup>().mUIStoreSingleProduct.OnClickReceiver();
        PayAtTheTill();
        Dismiss("You are subscribed");
    }

    /// <summary>Waits for a dialog that says so, and closes it.</summary>
    public void Dismiss(string words)
    {
        Until(() => Top is UiDialog && Reads(words));
        Visitor.Pass(0.1f);
        Press(Key.Escape);
    }

    public void PassDays(double days)
    {
        ServerSwitches.MoveClock((int)TimeSpan.FromDays(days).TotalSeconds);
        Visitor.Pass(2);

        // Timers move with the next real second, which a test doesn't wait for.
        Game.App.Timers.GlobalTimer.Instance.UpdateProperties(error: false);
    }

    public void Unplug(bool isUnplugged = true)
    {
        GWManager.instance.IsUnplugged = isUnplugged;
        InternetReachabilityVerifier.Instance.forceReverification();
        Visitor.Pass(1);
    }

    public void Settle() => Until(static () => !InGameStoreManager.pInstance.IsBuying && !SyncPoint.pInstance.IsBusy());
}
