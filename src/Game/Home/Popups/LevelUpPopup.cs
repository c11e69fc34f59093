/*
 * Celebrate opens the popup, fills it and only then has the level raised, because the gems and the
 * newly opened modes are worked out from the old level and the earned one. When LevelUp calls
 * back, the rewards fly to the top bar, and the end of that flight unlocks the button to go on.
 * The seasons come in a task of their own, since their tables may still have to load.
 */
using Framework.Ui;
using Game.App.Screens;
using Game.Career;
using Game.Presentation.Sound;
using Game.Services;

namespace Game.Home;

/// <summary>Tells the player of his new level, and lets him go on when its gems and its energy have flown in.</summary>
public sealed class LevelUpPopup : UiDialog
{
    public Picture _LevelIcon = null!;
    public Label _TextLevelNo = null!;
    public Label _TextLevelName = null!;
    public Label _TextGems = null!;
    public Label _TextSetNo = null!;
    public SceneObject _Set = null!;
    public SceneObject _Career = null!;
    public SceneObject _Events = null!;
    public SceneObject _Seasons = null!;
    public Label _TextSeasons = null!;
    public SceneObject _GemIcon = null!;
    public SceneObject _EnergyIcon = null!;
    public Button _Continue = null!;

    /// <summary>
    /// Counted in SetInfo and kept for the flight, which starts after the level was raised, when
    /// the same difference could no longer be taken.
    /// </summary>
    private int gems;

    /// <summary>Raises the player to the level that he has earned.</summary>
    /// <param name="isSetNew">A set of legendary matches has opened with it.</param>
    /// <param name="goOn">Is called when the popup has gone.</param>
    public static void Celebrate(bool isSetNew, Action goOn)
    {
        var player = ProfileManager.Instance;
        var popup = UiDialog.Open<LevelUpPopup>("PfLevelUpPopup", static _ => Notices.RefuseBackKey(), aIsPlaySound: false);
        popup.SetInfo(player.EarnedLevel);
        popup._Set.IsActive = isSetNew;
        popup.ShowOpened(player.GetUserLevel(), player.EarnedLevel);
        popup.RegisterAnimationCompleteEvent(goOn);
        player.LevelUp(_ => popup.PlayItemAnimationForUITopBar());
        AnalyticsEvent.PlayerLevelUpEvent();
    }

    public void SetInfo(int level)
    {
        SoundManager.Instance?.PlayUISound(SoundManager.UISOUND.LEVEL_UP, false, 1);
        gems = ProfileManager.GemsBetween(ProfileManager.Instance.GetUserLevel(), level);
        _LevelIcon.Source = LevelProgress.IconOf(level);
        _TextLevelNo.Text = $"{level}";
        _TextLevelName.Text = LevelProgress.RowOf(level).mLevelName;
        _TextGems.Text = $"+{gems.InFigures()}";
        _TextSetNo.Text = $"{I2Utility.GetTermValue("KEY_SET")} {ProfileManager.Instance.pUserData.pSet}";
        // Only the end of the flight unlocks it, so as long as LevelUp hasn't called back the
        // player can't press it.
        _Continue.IsInteractable = false;
        AnalyticsEvent.FBEarnIngameCurrencyEvent("gems", gems, "level_up");
    }

    private void ShowOpened(int before, int now)
    {
        _Career.IsActive = Opens(HomeEntries.Career.Level);
        _Events.IsActive = Opens(HomeEntries.Events.Level);
        // A season is named only if it needs more than the career's own level, so up to that level
        // there is none to find and nothing is loaded.
        if (now > HomeEntries.Career.Level)
            StartTask(ShowSeasons());

        // The old level is left out and the new one counts: from 4 to 6, what needs 5 or 6 opens
        // now, and what needs 4 was open already.
        bool Opens(int level) => before < level && level <= now;

        IEnumerator<Wait> ShowSeasons()
        {
            if (StartTask(CareerScreen.LoadSeasons(this)) is { IsDone: false } loading)
                yield return Wait.For(loading);
            // Those that open with the career itself he finds there.
            var opened = StaticGameData.Instance.mSeasonModeData.FindAll(season => season.RequiredLevelForEntry > HomeEntries.Career.Level && Opens(season.RequiredLevelForEntry));
            _Seasons.IsActive = opened.Count > 0;
            _TextSeasons.Text = string.Join(", ", opened.Select(static season => season.SeasonName));
        }
    }

    private void PlayItemAnimationForUITopBar()
    {
        // The popup may have gone by the time LevelUp calls back, and then its icons can't be
        // used.
        if (!IsAlive)
            return;
        RewardFlight.Play([new(SetRewardType.ENERGY, _EnergyIcon, ProfileManager.Instance.GetMaxEnergy()), new(SetRewardType.PREMIUMCURRENCY, _GemIcon, gems)], () =>
        {
            if (IsAlive)
                _Continue.IsInteractable = true;
        });
    }
}
