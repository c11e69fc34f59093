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

    public void SetTitleText(LocalizationKey aKey) => _TextTitle?.Text = $"{aKey}";

    public void SetBodyText(LocalizationKey aKey) => _TextBody?.Text = $"{aKey}";

    public void SetButtonText(int aIndex, LocalizationKey aKey) => ButtonLabel(aIndex)?.Text = $"{aKey}";

    /// <summary>The text of a key with something right behind it, such as a price.</summary>
    public void SetAdditionButtonText(int aIndex, LocalizationKey aKey, string alocalText) => SetButtonText(aIndex, aKey + alocalText);

    /// <summary>Lays a hard shadow so many points away behind the text of a button: x right, y up.</summary>
    public void SetButtonTextBorder(int aIndex, float size_x, float size_y)
    {
        if (ButtonLabel(aIndex) is { } label)
            label.Style = label.Style with { Shadow = new Shadow(new Vector2(size_x, -size_y), Blur: 0, World.Current.Ui.Theme.Colour("black 50%")) };
    }

    private Label? ButtonLabel(int index) => index < _TextButton.Length ? _TextButton[index] : null;
}
