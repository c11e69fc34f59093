/*
 * Adds a lesson and the star's offer to the picking of the player's own side. ShowEleven decides
 * each time between the lesson, the offer and neither; the lesson comes first and lasts until
 * OnPlayerTap is raised. GoOn hands the eleven to the coming match and opens the opponent's
 * screen.
 */
using Game.App.Screens;

namespace Game.Tournaments;

/// <summary>The player's own eleven. The first time it shows him how to change it; some teams are offered the star.</summary>
public sealed class UIPlayingXIManagementScreen : PlayingXIScreen
{
    private const string TaughtKey = "KEY_FTUE_QMTM_PLAYER_CHANGE";

    public SceneObject _AddRavloBtn = null!;

    private bool isTeaching;

    protected override int Id => UiScreenID.SCREEN_QMT_PLAYING_XI_MANAGEMENT;

    protected override bool IsOwn => true;

    public override void OnBack()
    {
        if (isTeaching)
            Notices.RefuseBackKey();
        else if (IsReady)
            mUiHome.ShowChildScreen(Coming.OpenedFrom);
    }

    public void ShowRavlosPopUp()
    {
        // Kept before he joins: afterwards Saved names another key and ShowEleven replaces the
        // column, so unsaved changes would be lost.
        Keep();
        // ShowEleven runs again once he has joined; with him in the squad IsOpen is false, so the
        // offer doesn't come back.
        StarOffer.Ask(this, Coming.Team(IsOwn), ShowEleven);
    }

    protected override void GoOn()
    {
        Coming.Keep(IsOwn, _xiPlayersView.Eleven);
        mUiHome.ShowChildScreen(UiScreenID.SCREEN_QMT_OPPONENT_PLAYING_XI_MANAGEMENT);
    }

    protected override void Created()
    {
        base.Created();
        _xiPlayersView.OnPlayerTap.Add(FinishTutorial);
    }

    protected override void ShowEleven()
    {
        var team = Coming.Team(IsOwn);
        // He must be in the squad before the eleven is loaded: a stored one with him would match
        // only 10 of its 11 ids and be overwritten by the default.
        if (StarOffer.HasJoined(team))
            StarOffer.Join();
        base.ShowEleven();

        isTeaching = !PlayerPrefsPlus.GetBool(TaughtKey);
        _AddRavloBtn.IsActive = !isTeaching && StarOffer.IsOpen(team, Squad);
        if (isTeaching)
            Teach();
        else if (_AddRavloBtn.IsActive)
            ShowRavlosPopUp();
    }

    // It ends with a press on a row of the eleven, and the star's takes none.
    private void Teach() =>
        Spotlight.Show(null, I2Utility.GetTermValue("KEY_XI_LESSON"), () =>
            Spotlight.Show(_Squad.Parent, I2Utility.GetTermValue("KEY_XI_LESSON_SQUAD"), () =>
                Spotlight.Show(_xiPlayersView._widgets.Children[_xiPlayersView.Eleven.TakeWhile(static player => player._CricketerId == Cricketer.StarId).Count()], I2Utility.GetTermValue("KEY_XI_LESSON_ELEVEN"))));

    private void FinishTutorial()
    {
        // Later taps come here too, but only the one that ends the lesson is stored.
        if (isTeaching)
            PlayerPrefsPlus.SetBool(TaughtKey, true);
        isTeaching = false;
    }
}
