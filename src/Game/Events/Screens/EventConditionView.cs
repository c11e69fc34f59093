/*
 * Shows one condition of entry as an icon, the value asked for, and a colour for whether the
 * player meets it.
 */
using System.Globalization;
using Framework.Ui;

namespace Game.Events;

/// <summary>One condition of entry: green when the player meets it, red when he doesn't.</summary>
public sealed class EventConditionView : Component
{
    public Picture _Icon = null!;
    public Label _Value = null!;

    public void Show(EligibilityData condition)
    {
        // Types without a case of their own get the card icon.
        _Icon.Source = condition._Type switch
        {
            EligibilityTypeEnum.eLevel => "icons/levels/ROOKIE",
            EligibilityTypeEnum.eRP => "icons/rewards/eRP",
            EligibilityTypeEnum.eEventTickets => "icons/rewards/eTickets",
            EligibilityTypeEnum.ePremium => "icons/rewards/ePremium",
            EligibilityTypeEnum.eGrind => "icons/rewards/eGrind",
            _ => "icons/rewards/eCricketerCard",
        };
        _Value.Text = condition._Value.ToString(CultureInfo.InvariantCulture);
        // Checked just once, here, so the colour stays as it is until Show is called again.
        _Value.Colour = World.Current.Ui.Theme.Colour(EventData.CheckForEligibility(condition) ? "green" : "red");
    }
}
