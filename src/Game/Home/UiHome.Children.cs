using Game.App.Screens;

namespace Game.Home;

/// <content>The screens of the modes. One at a time lies over the home screen; each is made when it is first asked for.</content>
public sealed partial class UiHome
{
    private static readonly Dictionary<int, string> ChildTemplates = new()
    {
        [UiScreenID.SCREEN_QUICKMATCH_TEAMSELECTION_SCREEN] = "QuickMatch/TeamSelection",
        [UiScreenID.SCREEN_QUICKMATCH_RESUME] = "QuickMatch/Resume",
        [UiScreenID.SCREEN_QMT_PLAYING_XI_MANAGEMENT] = "QuickMatch/OwnEleven",
        [UiScreenID.SCREEN_QMT_OPPONENT_PLAYING_XI_MANAGEMENT] = "QuickMatch/OpponentEleven",
    };

    /// <summary>All that is seen while no child is.</summary>
    public SceneObject _Middle = null!;

    private UiScreen? shownChild;

    public override bool DeActivateOnBack() => false;

    public override void ShowChildScreen(int SCREEN_ID)
    {
        HideChildScreen();
        _Middle.IsActive = false;
        shownChild = mChildScreens?.Find(child => child.pID == SCREEN_ID)
            ?? World.Current.Ui.Templates.Get(ChildTemplates[SCREEN_ID]).Create<UiScreen>(Object);
        shownChild.Show();
    }

    public void HideChildScreen()
    {
        shownChild?.Hide();
        shownChild = null;
    }
}
