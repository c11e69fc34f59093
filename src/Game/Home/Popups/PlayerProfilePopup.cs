/*
 * Created fills the whole popup at once from what is already in memory and opens the first tab.
 * LoadModes then loads the seasons and the story, and fills the chosen tab again with what has
 * come. Tabs and PlayerFigures.Pages are matched by position alone, so toggles and pages must keep
 * the same order.
 */
using Framework.Ui;
using Game.App.Screens;
using Game.Services;

namespace Game.Home;

/// <summary>Who the player is, how far he has come and what he has scored.</summary>
public sealed class PlayerProfilePopup : UiDialog
{
    public Label _TextName = null!;
    public Label _TextId = null!;
    public Picture _LevelIcon = null!;
    public Label _TextLevelNo = null!;
    public Label _TextLevelName = null!;
    public SceneObject _NextLevel = null!;
    public Picture _NextLevelIcon = null!;
    public Label _TextNextLevelNo = null!;
    public Label _TextNextLevelName = null!;
    public Label _TextNextLevelIn = null!;
    public Label _TextXp = null!;
    public ProgressBar _XpBar = null!;
    public Choices _Tabs = null!;
    public Rows _Figures = null!;
    public SceneObject _TrophyRow = null!;
    public Picture _Trophy = null!;
    public Label _TextTrophy = null!;
    public Label _TextTrophyNote = null!;
    public SceneObject _TrophyLock = null!;

    private static ProfileManager Player => ProfileManager.Instance;

    /// <summary>
    /// The tab's number is the index in Pages. A card must hold at least two labels: the first
    /// found takes the value, the second the name.
    /// </summary>
    public void OnTab(int tab) => _Figures.Show(PlayerFigures.Pages[tab].Figures(), static (Panel card, (LocalizationKey Name, string Value) figure) =>
    {
        var labels = card.Object.GetComponentsInChildren<Label>().ToArray();
        (labels[0].Text, labels[1].Text) = (figure.Value, $"{figure.Name}");
    });

    /// <summary>
    /// The label is read anew only when the rename popup calls back.
    /// </summary>
    public void OnRename() => UIDisplayNamepopup.Ask(() => _TextName.Text = Player.GetUserName());

    protected override void Created()
    {
        base.Created();
        _TextName.Text = Player.GetUserName();
        _TextId.Text = I2Utility.Format("KEY_PROFILE_ID", GWHelper.GetLoggedInModeId());
        SetLevelInfo();
        SetOfflineTrophy();
        SetTabs();
        // Started last, because it ends by reading the chosen tab, which SetTabs sets.
        StartTask(LoadModes());
    }

    // He may not have been to the story or the career since the game began.
    private IEnumerator<Wait> LoadModes()
    {
        yield return Wait.For(StartTask(Career.CareerScreen.LoadSeasons(this)));
        yield return Wait.For(StartTask(Career.UiLegendaryTimeline.LoadStory(this)));
        // Comes after the story has loaded, and is skipped if the data was set up earlier.
        if (!Player.IsLegendaryDataLoaded)
            Player.InitLegendaryDataSpecific();
        // He may have changed tabs during the loading, so the one chosen now is filled, not the
        // first.
        OnTab(_Tabs.Chosen);
    }

    private void SetTabs()
    {
        // Zip stops at the shorter list, so a toggle without a page stays as it is. A page without
        // a mode is shown in any case.
        foreach (var (tab, page) in _Tabs.Toggles.Zip(PlayerFigures.Pages))
            tab.Object.IsActive = page.Mode?.IsShown ?? true;
        // Chosen without telling, so OnTab(0) below has to fill the page.
        _Tabs.SetWithoutTelling(0);
        // When no mode is shown only the overall page is left, and there is nothing to choose.
        _Tabs.Object.IsActive = PlayerFigures.Pages.Any(static page => page.Mode is { IsShown: true });
        OnTab(0);
    }

    private void SetLevelInfo()
    {
        var progress = LevelProgress.Of(Player.GetUserLevel(), Player.GetCurrUserXP());
        _TextLevelNo.Text = $"{progress.Level}";
        _TextNextLevelNo.Text = $"{progress.Level + 1}";
        _TextLevelName.Text = LevelProgress.RowOf(progress.Level).mLevelName;
        _LevelIcon.Source = LevelProgress.IconOf(progress.Level);
        _NextLevel.IsActive = !progress.IsTop;
        _XpBar.Amount = progress.Fill;
        _TextXp.Text = $"{progress.Gained}/{progress.Needed}";
        // _NextLevel is switched off at the top level, yet its labels are still filled, so both
        // lookups are also asked for one level past the top.
        _NextLevelIcon.Source = LevelProgress.IconOf(progress.Level + 1);
        _TextNextLevelName.Text = LevelProgress.RowOf(progress.Level + 1).mLevelName;
        // Held at 0 or more: 120 of 300 leaves 180 XP, 320 of 300 leaves 0.
        _TextNextLevelIn.Text = $"{I2Utility.GetTermValue("KEY_NEXT_LEVEL_IN")} {Math.Max(0, progress.Needed - progress.Gained)} XP";
    }

    private void SetOfflineTrophy()
    {
        var isWon = OfflineModeProfileData.Instance.GetOfflineTrophyStatus();
        _TrophyRow.IsActive = HomeEntries.OfflineLeague.IsShown;
        _TrophyLock.IsActive = !isWon;
        _Trophy.Tint = World.Current.Ui.Theme.Colour(isWon ? "white" : "sky");
        _TextTrophy.Term = isWon ? "KEY_WINNER" : "KEY_UNLOCK";
        _TextTrophyNote.Term = isWon ? "KEY_PREMIER_LEAGUE" : "KEY_OFFLINE_UNLOCK_CONDITION";
    }
}
