using Framework.Ui;

namespace Game.App.Screens;

/// <content>Its texts.</content>
public partial class UiDialog
{
    public Label? _TextTitle;
    public Label? _TextBody;

    /// <summary>The labels of its buttons by number; the button of a label is the object that the label lies in.</summary>
    public Label[] _TextButton = [];

    public void SetTitleText(string aText, bool aLocalizeFlag = false) => SetText(_TextTitle, aText, aLocalizeFlag);

    public void SetBodyText(string aText, bool aLocalizeFlag = false) => SetText(_TextBody, aText, aLocalizeFlag);

    public void SetButtonText(int aIndex, string aText)
    {
        if (aIndex < _TextButton.Length)
            _TextButton[aIndex].Text = aText;
    }

    private static void SetText(Label? label, string text, bool isTerm)
    {
        if (label == null)
            return;
        if (isTerm)
            label.Term = text;
        else
            label.Text = text;
    }
}
