/*
 * Fills one tile in the preview of a country and keeps its card, so that a tap can open it in the
 * store front.
 */
using Framework.Ui;

namespace Game.Pvp;

/// <summary>One cricketer of the country that is looked at: how good he is, and whether he is the player's own.</summary>
public sealed class UiPvpTeamSelectionCricketerCard : Component
{
    public Panel _ImageCardBg = null!;
    public Picture _ImageCardAvtar = null!;
    public Label _TextName = null!;
    public Label _TextBattingPower = null!;
    public Label _TextBollingPower = null!;
    public Label _textStatus = null!;

    private CricketerCard _card = null!;

    public void SetInfo(CricketerCard card)
    {
        _card = card;
        var (man, theme, isOwn) = (card.pCricketer!, World.Current.Ui.Theme, card.IsOwnedByUser());
        card.SetCricketerImage(_ImageCardAvtar);
        // The box is named after the rarity in lower case; the invariant form keeps that name the
        // same under every system language.
        _ImageCardBg.Box = theme.Box($"cards-{$"{card.GetRarity()}".ToLowerInvariant()}");
        _TextName.Text = man._Name;
        (_TextBattingPower.Text, _TextBollingPower.Text) = (man._BaseBattingPower.InFigures(), man._BaseBowlingPower.InFigures());
        (_textStatus.Term, _textStatus.Colour) = (isOwn ? "KEY_PVP_CRICKETER_OWNED" : "KEY_CRICKETER_NOT_OWNED", theme.Colour(isOwn ? "green" : "quiet"));
    }

    public void BtnClickOnCard()
    {
        // During the lesson a tap does nothing, so no card opens over the hint.
        if (!PvpTutorial.IsTeamDue)
            StoreFront.Current?.ShowCard(_card, isForRace: true);
    }
}
