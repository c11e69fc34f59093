using System.Numerics;
using Framework.Ui;
using static Game.Data.Cricketer.BOWLING_DELIVERY_TYPE;

namespace Game.Engine;

/// <summary>The button for one of a bowler's deliveries: its name, and an arrow for what it does.</summary>
public sealed class DeliveryInfo : Component
{
    public Button _Button = null!;
    public Label deliveryNameTxt = null!;
    public Picture deliveryTypeImg = null!;

    /// <summary>The number on the keyboard that picks it.</summary>
    public Label _Key = null!;
    public Cricketer.BOWLING_DELIVERY_TYPE mBOWLING_DELIVERY_TYPE = NONE;

    public void SetDeliveryType(Cricketer.BOWLING_DELIVERY_TYPE delivery, Cricketer.HAND aBowlerHand, Cricketer.HAND strikersHand)
    {
        mBOWLING_DELIVERY_TYPE = delivery;
        deliveryNameTxt.Text = DeliveryNames.Of(delivery, aBowlerHand, strikersHand);
        ShowIcon(deliveryTypeImg, delivery);
    }

    /// <summary>The lit one is what Space and Enter take as long as the ring is nowhere.</summary>
    internal void Light(bool isLit)
    {
        var (theme, cap) = (World.Current.Ui.Theme, isLit ? "key-cap-dark" : "key-cap");
        _Button.IsDefault = isLit;
        _Button.Look = theme.Control(isLit ? "press-small" : "quiet-small");
        deliveryNameTxt.Style = _Button.Look.Text!;
        deliveryTypeImg.Tint = theme.Colour(isLit ? "ink" : "white");
        (_Key.Style, ((Panel)_Key.Parent!).Box) = (theme.Text(cap), theme.Box(cap));
    }

    /// <summary>The arrows are drawn bending to the left, as the bowler sees it.</summary>
    internal static void ShowIcon(Picture icon, Cricketer.BOWLING_DELIVERY_TYPE delivery)
    {
        var dial = DeliveryDial.Of(delivery);
        icon.Scale = new Vector2(dial.Side, 1);
        icon.Source = delivery switch
        {
            SLOWER => "delivery-slower",
            LEG_TOP_SPIN or OFF_TOP_SPIN => "delivery-top-spin",
            _ when !dial.IsSet => "delivery-straight",
            _ => dial.Kind == DialKind.Swing ? "delivery-swing" : "delivery-turn",
        };
    }
}
