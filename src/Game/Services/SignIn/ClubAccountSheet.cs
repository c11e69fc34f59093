/*
 * Asks for a club account's name and password and hands back the outcome once through Ended. Both
 * buttons end in Ask, which shows the loading bar and starts the request; its answer comes to End
 * on success or Explain on refusal. The loading bar doubles as the busy flag, so it must be up
 * before the request goes out and down before another try.
 */
using Framework.Input;
using Framework.Ui;
using Game.App.Screens;
using Game.Backend;

namespace Game.Services;

/// <summary>Name and password. A refusal is explained on the sheet, which stays for another try.</summary>
public sealed class ClubAccountSheet : UiDialog
{
    /// <summary>Comes once: with the account, or with none when the player gave up.</summary>
    public readonly Signal<ClubAccount?> Ended = new();

    public InputField _Name = null!;
    public InputField _Password = null!;
    public Label _Refusal = null!;

    private delegate void Question(string name, string password, Action<ClubAccount> done, Action<GWException> failed);

    private bool IsAsking => _LoadingBar!.IsActive;

    public void OnSignIn() => Ask(ClubAccount.SignIn);

    public void OnCreate()
    {
        // Confirmation is asked for only when an account is linked. During a request the other
        // branch is taken, where Ask returns at once, so no dialog opens.
        if (ClubAccountGWLoginManager.IsLinked && !IsAsking)
            Dialogs.Confirm("KEY_CLUB_NEW_PLAYER_TITLE", "KEY_CLUB_NEW_PLAYER_INFO", () => Ask(ClubAccount.Create));
        else
            Ask(ClubAccount.Create);
    }

    public void OnCancel()
    {
        if (!IsAsking)
            End(null);
    }

    protected override void Created()
    {
        base.Created();
        OnButtonPress.Add(_ => OnCancel());
        _Name.EditEnded.Add(_ => GoOnToPassword());
        _Password.EditEnded.Add(_ => SignInOnEnter());
    }

    protected override void Started()
    {
        base.Started();
        Edit(_Name);
    }

    private static void Edit(InputField field)
    {
        World.Current.Ui.SetFocus(field);
        field.Submit();
    }

    private void GoOnToPassword()
    {
        var input = World.Current.Input;
        if (input.WentDown(Key.Enter) || input.WentDown(Key.Tab))
            Edit(_Password);
    }

    private void SignInOnEnter()
    {
        if (World.Current.Input.WentDown(Key.Enter))
            OnSignIn();
    }

    private void Ask(Question question)
    {
        if (IsAsking)
            return;
        _Refusal.Text = "";
        ShowLoadingAnimation();
        question(_Name.Text, _Password.Text, End, Explain);
    }

    private void Explain(GWException refusal)
    {
        // The answer can arrive after the sheet is gone, and then there is nothing left to write
        // on.
        if (!IsAlive)
            return;
        HideLoadingAnim();
        // The key is built from the server's error string; one without a term gets the general
        // connection text.
        _Refusal.Text = Terms.Find($"KEY_CLUB_{refusal.err_str}") ?? I2Utility.GetTermValue("KEY_NO_INTERNETPOPUP_TITLE");
    }

    private void End(ClubAccount? account)
    {
        HideImmediately();
        Ended.RaiseAndClear(account);
    }
}
