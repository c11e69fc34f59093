using Framework.Ui;

namespace Game.Presentation.Cards;

/// <summary>One place of a batting order: its number, who stands there, and how strong and how fresh he is.</summary>
public sealed class UiCricketerBlock : Component
{
    private const int Unknown = -1;

    public Panel mBlockImg = null!;
    public Label _OrderNumber = null!;
    public Label _CricketerName = null!;
    public Picture _Trade = null!;
    public Label _CricketerBattingStrength = null!;
    public Label _CricketerBowlingStrength = null!;

    /// <summary>What the mode counts of him: stamina, or the matches for which he is hired.</summary>
    public Label _CricketerStamina = null!;
    public Picture _StaminaImg = null!;

    /// <summary>Whom an empty place waits for.</summary>
    public Label _CricketerBlockType = null!;

    public CricketerCard? mCricketerCard { get; private set; }

    /// <summary>His place in the order, from 0.</summary>
    public int Place { get; private set; }

    private static Theme Theme => World.Current.Ui.Theme;

    public void SetData(int place, CricketerCard? card, string role)
    {
        (Place, mCricketerCard) = (place, card);
        _OrderNumber.Text = (place + 1).InFigures();
        mBlockImg.Box = Theme.Box(place % 2 == 0 ? "cards-block-even" : "cards-block-odd");
        _CricketerBlockType.Text = card == null ? role : "";
        _CricketerName.Text = card?.pCricketer?._Name ?? "";
        _Trade.Object.IsActive = card != null;
        _Trade.Source = $"icons/trades/{card?.pCricketer?._PlayingMode}";
        _CricketerBattingStrength.Text = card == null ? "" : card.pCricketer!._BaseBattingPower.InFigures();
        _CricketerBowlingStrength.Text = card == null ? "" : card.pCricketer!._BaseBowlingPower.InFigures();
        SetCricketerStamina(card?.pCurrentStamina ?? Unknown);
    }

    public void SetCricketerStamina(int stamina)
    {
        _StaminaImg.Object.IsActive = stamina >= 0;
        _CricketerStamina.Text = stamina < 0 ? "" : stamina.InFigures();
        _OrderNumber.Colour = _CricketerName.Colour = _CricketerStamina.Colour = Theme.Colour(stamina == 0 ? "red" : "white");
        _StaminaImg.Tint = Theme.Colour(stamina == 0 ? "red" : "saffron");
    }

    /// <summary>Shows the matches that a hire still lasts in the place of stamina.</summary>
    public void SetCricketerMatchCount(string matches)
    {
        SetCricketerStamina(Unknown);
        _CricketerStamina.Text = matches;
    }
}
