using Framework.Ui;

namespace Game.App.Screens;

/// <summary>A button that says what it costs.</summary>
public sealed class PriceButton : Component
{
    public Picture _PriceIcon = null!;
    public Label _PriceText = null!;

    public Button Button => GetComponent<Button>()!;

    /// <param name="icon">The picture of the currency; none for a price in words.</param>
    /// <param name="price">As it stands.</param>
    public void Show(string? icon, string price)
    {
        _PriceIcon.Object.IsActive = icon != null;
        _PriceIcon.Source = icon;
        _PriceText.Text = price;
    }

    public void Show(string icon, long amount) => Show(icon, amount.InFigures());
}
