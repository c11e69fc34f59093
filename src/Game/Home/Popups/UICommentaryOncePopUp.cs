/*
 * Puts the commentary question to the player and keeps in his preferences that he has closed it.
 * Ask doesn't look at IsDue itself, so that check is the caller's.
 */
using Framework.Ui;
using Game.App.Screens;
using Game.Presentation.Sound;

namespace Game.Home;

/// <summary>Asks a new player, once, whose commentary he wants. His choice holds at once.</summary>
public sealed class UICommentaryOncePopUp : UiDialog
{
    private const string ChosenKey = "KEY_COMMENTARY_ONCE_POPUP_SHOWN";

    public Choices _Voices = null!;

    public static bool IsDue => PlayerPrefsPlus.GetInt(ChosenKey) == 0;

    public static void Ask()
    {
        UICommentaryOncePopUp question = null!;
        // The variable is declared first so that the callback can close its own popup. The flag is
        // written only there: a question that was opened but not closed through it stays due.
        question = Open<UICommentaryOncePopUp>("PfCommentarySelectionOnlyOnce", _ =>
        {
            PlayerPrefsPlus.SetInt(ChosenKey, 1);
            question.HideImmediately();
        });
    }

    public void SetInfo() => _Voices.SetWithoutTelling((int)Commentator.ChosenLanguage);

    public void OnCommentaryChanged(int language) => Commentator.Choose((CommentaryLanguage)language, isFirstLogin: true);

    protected override void Started()
    {
        base.Started();
        SetInfo();
    }
}
