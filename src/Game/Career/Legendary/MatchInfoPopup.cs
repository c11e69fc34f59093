using Framework.Ui;
using Game.App.Screens;

namespace Game.Career;

/// <summary>A page of the story: what is told of a match, or a whole note.</summary>
public sealed class MatchInfoPopup : UiDialog
{
    public Picture _Photo = null!;
    public Label _Caption = null!;

    /// <param name="caption">Stands over the text; the date when there is none.</param>
    public static void Open(LegendaryDetails cell, string title, string textTerm, string? caption = null)
    {
        var popup = UiDialog.Open<MatchInfoPopup>("PfMatchInfoPopup", aCanDissmissFromOutSide: true);
        (popup._Photo.Source, popup._Caption.Text) = (cell.Picture, caption ?? cell.Date);
        popup.SetTitleText(title);
        popup.SetBodyText(textTerm);
    }
}
