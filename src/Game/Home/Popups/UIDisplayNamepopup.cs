/*
 * Takes a typed name through local checks and the bad-word list, then sends it to the backend and
 * waits for a profile event to tell the outcome. CheckAndCreatedDisplayName starts that path, and
 * Refuse or DisplayNameUpdated ends it, both by way of Answer. The field sent marks an attempt
 * under way, isNamed one that succeeded. After success the popup stands for two seconds more, and
 * OnExit then lets the waiting caller go on.
 */
using Framework.Ui;
using Game.App.Screens;
using Game.Backend;
using Game.Services;
using Wire;

namespace Game.Home;

/// <summary>Takes the name by which others know the player.</summary>
public sealed class UIDisplayNamepopup : UiDialog
{
    private const string _DisplayNameRequest = "displayNameRequest";
    private const int _MinNameLength = PlainLetters.LeastOfName;
    private const float SecondsUntilClosed = 2;

    public readonly Signal _DisplayNameCreationCompleted = new();

    public InputField _DisplayNameInput = null!;
    public Label errorText = null!;
    public Button _Submit = null!;

    private readonly Subscriptions listening = new();
    /// <summary>
    /// Set from the moment a name passes the local checks until Answer clears it. Meanwhile a
    /// second submit does nothing, and a failure event is taken as meant for this name.
    /// </summary>
    private string? sent;
    private bool isNamed;

    /// <param name="named">Is called when a name is stored and the popup has gone.</param>
    public static void Ask(Action named) =>
        UiDialog.Open<UIDisplayNamepopup>("PfDisplayNamePopup", aCanDissmissFromOutSide: true)._DisplayNameCreationCompleted.Add(named);

    /// <summary>Goes on at once for a player who has a name.</summary>
    public static void Gate(Action goOn)
    {
        if (string.IsNullOrEmpty(ProfileManager.Instance.GetDisplayName()))
            Ask(goOn);
        else
            goOn();
    }

    public void CheckAndCreatedDisplayName()
    {
        // Once the name is stored, the submit button only closes the popup, sooner than the timer
        // would.
        if (isNamed)
            Hide();
        if (isNamed || sent != null)
            return;
        if (ProfileManager.Instance.isGameOffline || !InternetReachabilityVerifier.IsVerified)
        {
            Refuse("KEY_NAME_NO_SERVER");
            return;
        }
        var name = _DisplayNameInput.Text = _DisplayNameInput.Text.Trim();
        if (name.Length == 0)
        {
            Refuse("KEY_NAME_MISSING");
            return;
        }
        AnalyticsEvent.EventModeLogin(name);
        if (!IsValid(name))
        {
            // If the plain form of a refused name would pass, it is put into the field, but not
            // sent: the player sees what it became and has to submit it himself.
            var isPlainValid = IsValid(PlainLetters.Of(name));
            if (isPlainValid)
                _DisplayNameInput.Text = PlainLetters.Of(name);
            Refuse(isPlainValid ? "KEY_NAME_IN_PLAIN_LETTERS" : "KEY_NAME_INVALID");
            return;
        }
        // Must be set before the word list is asked for, as the answer may come later and another
        // press in between would send twice.
        sent = name;
        ShowLoadingAnimation();
        StaticGameData.Instance.GetBadwordsData(words =>
        {
            if (words.AreIn(name))
                Refuse("KEY_NAME_BAD_WORD");
            else
                GWHelper.Instance.SetDisplayName(name, _DisplayNameRequest);
        });
    }

    /// <summary>What was wrong with the name before isn't said of the one that he types now.</summary>
    public void OnEdit() => errorText.Text = "";

    public void OnEditEnded()
    {
        // Leaving the field in any other way than with Enter sends nothing.
        if (World.Current.Input.WentDown(Framework.Input.Key.Enter))
            CheckAndCreatedDisplayName();
    }

    protected override void Started()
    {
        base.Started();
        _DisplayNameInput.Text = ProfileManager.Instance.GetDisplayName() ?? "";
        LetHimType();
    }

    protected override void Enabled()
    {
        base.Enabled();
        listening.To(Backend.Events.UserProfile.OnProfileUpdated, DisplayNameUpdated);
        foreach (var failure in new[] { Backend.Events.UserProfile.OnProfileUpdateFailed, Backend.Events.GWManager.OnNetworkError, Backend.Events.GWManager.OnServerError })
            listening.To(failure, DisplayNameUpdateFailed);
    }

    protected override void Disabled() => listening.End();

    /// <summary>
    /// Both ends of the range are allowed, and the letters must be ASCII, so a space or an accent
    /// inside the name fails.
    /// </summary>
    private static bool IsValid(string name) => name.Length is >= _MinNameLength and <= PlainLetters.MostOfName && name.All(char.IsAsciiLetterOrDigit);

    private void DisplayNameUpdated(GWUser user, string? tag)
    {
        // Other code may update the profile too; the tag picks out the answer to this request.
        if (tag != _DisplayNameRequest)
            return;
        // The event alone isn't taken as success: the name in the returned profile must equal the
        // one in the field.
        if (user.attribs.GetValueOrDefault("displayname") != _DisplayNameInput.Text)
        {
            Refuse("KEY_NAME_WENT_WRONG");
            return;
        }
        Answer("KEY_NAME_UPDATED", "green");
        (isNamed, _DisplayNameInput.IsInteractable) = (true, false);
        ProfileManager.Instance.UserNameCompleted();
        StartTask(HideDisplayNamePopup());
    }

    private void DisplayNameUpdateFailed(GWException failure, string? tag)
    {
        if (sent != null)
            Refuse("KEY_NAME_NO_SERVER");
    }

    private IEnumerator<Wait> HideDisplayNamePopup()
    {
        yield return Wait.Seconds(SecondsUntilClosed, Clocks.Screen);
        Hide();
    }

    // Also when he closes it himself, in the moment for which the good news stands.
    public override void OnExit()
    {
        // Closed without a stored name, the popup raises nothing, and the action given to Ask
        // doesn't run.
        if (isNamed)
            _DisplayNameCreationCompleted.RaiseAndClear();
    }

    private void LetHimType()
    {
        World.Current.Ui.SetFocus(_DisplayNameInput);
        _DisplayNameInput.Submit();
    }

    private void Refuse(string key)
    {
        Answer(key, "red");
        LetHimType();
    }

    private void Answer(string key, string colour)
    {
        // Good and bad answers both pass here, so either way the loading animation ends and
        // submitting is possible again.
        sent = null;
        HideLoadingAnim();
        errorText.Text = I2Utility.Format(key, _DisplayNameInput.Text);
        errorText.Colour = World.Current.Ui.Theme.Colour(colour);
    }
}
