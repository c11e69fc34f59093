/*
 * Lists tournaments as tiles, with one class for each list on a shared base. A subclass gives its
 * Id, which also picks the tournaments through TournamentKinds.OfList, and ScreenBefore, where
 * Back leads. Fill builds the tiles, and between Enabled and Disabled the store's callbacks
 * rebuild them through RefreshProducts. The international and premier screens also set
 * mCurrTournamentMode, which the road to the premier leagues reads to find its way back.
 */
using Framework.Ui;
using Game.Economy;
using Game.Home;
using static Game.App.Screens.UiScreenID;

namespace Game.Tournaments;

/// <summary>A list of tournaments, a tile each, kept current with what the store sells and has sold.</summary>
public abstract class UITournamentScreenBase : ModeScreen
{
    public Rows _Tiles = null!;
    public Button Back = null!;

    /// <summary>He has just left a trophy: until he comes again, Enter leads into nothing that costs tickets.</summary>
    public bool ComesFromTrophy { get; set; }

    protected abstract int ScreenBefore { get; }

    public override void OnBack()
    {
        // Home has its own way back through OnClickHome; the other screens are shown as children.
        if (ScreenBefore == SCREEN_HOME)
            mUiHome.OnClickHome();
        else
            mUiHome.ShowChildScreen(ScreenBefore);
    }

    public void SetTournamentProductProperties() =>
        _Tiles.Show(TournamentKinds.OfList(Id), static (UITournamentProduct tile, TournamentType type) => tile.SetProperties(type));

    protected override void Fill()
    {
        TournamentKinds.ListSeen = Id;
        // Goes before the tiles are drawn, because they read ActiveTournaments to choose between
        // Continue and the other states.
        ActiveTournaments.DeletePremier2020Progress();
        StaticGameData.Instance.FetchTournamentQMRelatedData();
        SetTournamentProductProperties();
        // The buttons exist only once the tiles are shown. ComesFromTrophy is read here, so it has
        // to be set before the screen fills; Back then takes the focus in place of a tile.
        foreach (var tile in _Tiles.Object.GetComponentsInChildren<UITournamentProduct>())
            tile.GetComponent<Button>()!.IsDefault = !ComesFromTrophy;
        if (ComesFromTrophy)
            World.Current.Ui.SetFocus(Back);
    }

    protected override void Enabled()
    {
        base.Enabled();
        // Each registration is undone in Disabled. Without that, the store would go on calling a
        // screen that is no longer shown. A callback added here needs its counterpart there.
        InGameStoreManager.RegisterOnIapStatusChangeCallBack(OnIapStatusChangeCallBack);
        InGameStoreManager.RegisterOnProductPurchaseSuccessfulCallBack(OnProductPurchaseSuccess);
    }

    protected override void Disabled()
    {
        base.Disabled();
        ComesFromTrophy = false;
        InGameStoreManager.UnRegisterOnIapStatusChangeCallBack(OnIapStatusChangeCallBack);
        InGameStoreManager.UnRegisterOnProductPurchaseSuccessfulCallBack(OnProductPurchaseSuccess);
    }

    private void OnIapStatusChangeCallBack(InGameStoreManager.IapStatus status) => RefreshProducts();

    private void OnProductPurchaseSuccess(StoreProductData product)
    {
        // The profile has to learn of the purchase before the tiles are drawn again from it.
        ProfileManager.Instance.UpdateRecentlyPurchasedTournaments(product);
        RefreshProducts();
    }

    private void RefreshProducts()
    {
        // The store may report before the screen is ready. Nothing is lost by skipping it, as Fill
        // draws the tiles from the state at that time.
        if (IsReady)
            SetTournamentProductProperties();
    }
}

public sealed class UITournamentInternationalScreen : UITournamentScreenBase
{
    protected override int Id => SCREEN_TOURNAMENT_INTERNATIONAL_SCREEN;

    protected override int ScreenBefore => SCREEN_TOURNAMENT_MAIN_SCREEN;

    public void OnRTWCClick() => mUiHome.ShowChildScreen(SCREEN_TOURNAMENT_RTWC_SCREEN);

    // Its tile at home leads here past the hub.
    protected override void Fill()
    {
        // Replaces a PREMIER left by the premier screen, which
        // UITournamentRoadToPremierLeaguesScreen would otherwise take as its way back.
        ProfileManager.Instance.mCurrTournamentMode = TournamentMode.NORMAL;
        base.Fill();
    }
}

public sealed class UITournamentDomesticScreen : UITournamentScreenBase
{
    protected override int Id => SCREEN_TOURNAMENT_DOMESTIC_SCREEN;

    protected override int ScreenBefore => SCREEN_TOURNAMENT_MAIN_SCREEN;

    public void OnRTPLClick() => mUiHome.ShowChildScreen(SCREEN_TOURNAMENT_RTPL_SCREEN);
}

public sealed class UITournamentRoadToWorldCupScreen : UITournamentScreenBase
{
    protected override int Id => SCREEN_TOURNAMENT_RTWC_SCREEN;

    protected override int ScreenBefore => SCREEN_TOURNAMENT_JOURNEY_SCREEN;
}

public sealed class UITournamentRoadToPremierLeaguesScreen : UITournamentScreenBase
{
    protected override int Id => SCREEN_TOURNAMENT_RTPL_SCREEN;

    /// <summary>
    /// The mode stands for the way in: PREMIER, set when the premier screen fills, leads back
    /// there, and every other mode leads to the journeys.
    /// </summary>
    protected override int ScreenBefore =>
        ProfileManager.Instance.mCurrTournamentMode == TournamentMode.PREMIER ? SCREEN_TOURNAMENT_PREMIER_SCREEN : SCREEN_TOURNAMENT_JOURNEY_SCREEN;
}

/// <summary>The latest seasons of the premier league. It has a tile of its own at home, and leads back to where he came from.</summary>
public sealed class UITournamentPremierScreen : UITournamentScreenBase
{
    protected override int Id => SCREEN_TOURNAMENT_PREMIER_SCREEN;

    protected override int ScreenBefore => mUiHome.HasComeThrough(SCREEN_TOURNAMENT_MAIN_SCREEN) ? SCREEN_TOURNAMENT_MAIN_SCREEN : SCREEN_HOME;

    public void OnButtonClick() => mUiHome.ShowChildScreen(SCREEN_TOURNAMENT_RTPL_SCREEN);

    protected override void Fill()
    {
        // Still set when OnButtonClick opens the road to the premier leagues, whose Back therefore
        // returns here.
        ProfileManager.Instance.mCurrTournamentMode = TournamentMode.PREMIER;
        base.Fill();
    }
}
