/*
 * Asks PvpPackOffers on every tick which product lies in its place, and redraws only when that
 * differs from the product drawn last. A press closes the inbox popup, opens the store popup at
 * the category of that place and reports which of the two was pressed.
 */
using Framework.Ui;
using Game.App.Screens;
using Game.Economy;
using Game.Services;

namespace Game.Home;

/// <summary>One of the two packs of cards on offer for a day, with the time it still has. Without a pack there is no button.</summary>
public sealed class CardPackButton : Component
{
    private const int None = -1;

    public PVPPackTimerStatusFor _Place;
    public SceneObject _Button = null!;
    public Picture _Icon = null!;
    public Label _Name = null!;
    public Countdown _TimeLeft = null!;

    private int shown = None;

    public void OnOpen()
    {
        var isFirst = _Place == PVPPackTimerStatusFor.eFirstPlace;
        Object.GetComponentInParents<UiTopBar>()!.HideInboxPopup();
        UiTopBar.ShowPvpStorePopUp(isFirst ? StoreCategory.FirstCardPack : StoreCategory.SecondCardPack);
        AnalyticsEvent.PVP_Menu_NavEvent(isFirst ? "Pack1" : "Pack2");
    }

    protected override void Enabled() => Tick();

    protected override void Tick()
    {
        var product = PvpPackOffers.Slots?.ProductIn(_Place) ?? None;
        if (product == shown)
            return;
        // Remembered before the pack is looked up, so a product without a pack hides the button
        // once and is not looked up again on the next tick.
        shown = product;
        var pack = PvpPackOffers.GetProductFromActivePack(_Place);
        _Button.IsActive = pack != null;
        if (pack == null)
            return;
        (_Icon.Source, _Name.Text) = (pack.Picture, pack.Title);
        // The delegate reads the slots afresh at each call and gives zero when there are none.
        _TimeLeft.Follow(() => PvpPackOffers.Slots?.TimeLeft(_Place) ?? TimeSpan.Zero);
    }
}
