using System.Numerics;
using Framework.Ui;

namespace Game.App.Screens;

/// <content>Its texts.</content>
public partial class UiDialog
{
    public Label? _TextTitle;
    public Label? _TextBody;

    /// <summary>The labels of its buttons by number; the button of a label is the object that the label lies in.</summary>
    public Label[] _TextButton = [];

    // A strip with the player's gems, for popups that sell something.
    public SceneObject? _GemAvailablePanel;
    public Label? _LTextAvailable;
    public Label? _TextUserGemCount;

    public void SetTitleText(LocalizationKey aKey) => SetTitleText(aKey.ToString(), aLocalizeFlag: true);

    public void SetTitleText(string aText, bool aLocalizeFlag = false) => SetText(_TextTitle, aText, aLocalizeFlag);

    public void SetBodyText(LocalizationKey aKey) => SetBodyText(aKey.ToString(), aLocalizeFlag: true);

    public void SetBodyText(string aText, bool aLocalizeFlag = false) => SetText(_TextBody, aText, aLocalizeFlag);

    public void SetButtonText(int aIndex, LocalizationKey aKey) => SetText(ButtonLabel(aIndex), aKey.ToString(), isTerm: true);

    public void SetButtonText(int aIndex, string aText) => SetText(ButtonLabel(aIndex), aText, isTerm: false);

    /// <summary>The text of a key with something right behind it, such as a price.</summary>
    public void SetAdditionButtonText(int aIndex, LocalizationKey aKey, string alocalText) =>
        SetButtonText(aIndex, I2Utility.GetTermValue(aKey) + alocalText);

    /// <summary>Lays a hard shadow so many points away behind the text of a button: x right, y up.</summary>
    public void SetButtonTextBorder(int aIndex, float size_x, float size_y)
    {
        if (ButtonLabel(aIndex) is { } label)
            label.Style = label.Style with { Shadow = new Shadow(new Vector2(size_x, -size_y), Blur: 0, World.Current.Ui.Theme.Colour("black 50%")) };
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

    private Label? ButtonLabel(int index) => index < _TextButton.Length ? _TextButton[index] : null;
}
