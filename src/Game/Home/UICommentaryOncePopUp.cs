using Framework.Ui;
using Game.App.Screens;
using Game.Presentation.Sound;

namespace Game.Home;

/// <summary>Asks a new player, once, whose commentary he wants. His choice holds at once.</summary>
public sealed class UICommentaryOncePopUp : UiDialog
{
    public Choices _Voices = null!;

    public void SetInfo() => _Voices.SetWithoutTelling((int)Commentator.ChosenLanguage);

    public void OnCommentaryChanged(int language) => Commentator.Choose((CommentaryLanguage)language, isFirstLogin: true);

    protected override void Started()
    {
        base.Started();
        SetInfo();
    }
}
