/*
 * Decides between going on with a stored match and beginning another. Fill loads the prefs and
 * looks up both teams, and keeps the prefs for Resume, which hands them to QuickMatchEntry.
 * StartAnew clears what was stored for the mode and leads to its team selection; Fill takes that
 * path by itself when the stored match can't be shown.
 */
using Framework.Ui;
using Game.App.Screens;
using Game.Match;
using Game.Modes;

namespace Game.Tournaments;

/// <summary>Offers to go on with the quick match, or the live tournament's match, that was left unfinished.</summary>
public sealed class UIQuickMatchResumeScreen : ResumeScreen
{
    public Label _ScreenTitle = null!;

    private QuickMatchPrefs m_QuickMatchPrefs = null!;

    protected override int Id => UiScreenID.SCREEN_QUICKMATCH_RESUME;

    protected override (LocalizationKey Title, LocalizationKey Body) Question => ("KEY_QM_START_NEW_MATCH", "KEY_QM_START_NEW_MATCH_BODY");

    private static GameMode Mode => ProfileManager.Instance.mCurrGameMode;

    public override void OnBack() => mUiHome.OnClickHome();

    protected override void Fill()
    {
        _ScreenTitle.Term = Mode == GameMode.LIVETOURNAMENT_EVENT ? "KEY_LIVE_TITLE" : "KEY_QM_TITLE";
        var tables = StaticGameData.Instance;
        tables.FetchTournamentQMRelatedData();
        var teams = tables.GetAllTeamsInfo(Mode)!;
        // Missing prefs, or a team id that isn't in the mode's table, leaves nothing to show, so a
        // new match is begun without asking.
        if (QuickMatchPrefs.Load(Mode) is not { } prefs || !teams.TryGetValue(prefs.UserTeamId, out var own) || !teams.TryGetValue(prefs.OpponentTeamId, out var opponent))
        {
            StartAnew();
            return;
        }
        m_QuickMatchPrefs = prefs;
        ShowSides(own, opponent, I2Utility.Format("KEY_QM_OVERS_COUNT", prefs.Overs));
    }

    protected override void Resume()
    {
        // Only a loaded stake that is over brings up the question. A fee above 0 selects the paid
        // wording, and Cancel has no action, so this screen stays.
        if (Mode == GameMode.LIVETOURNAMENT_EVENT && LiveStake.Load() is { IsOver: true } stake)
            Dialogs.Ask("KEY_LIVE_LATE", stake.Fee > 0 ? "KEY_LIVE_LATE_PAID_INFO" : "KEY_LIVE_LATE_INFO", ("KEY_QM_RESUME", GoOn), ("KEY_CANCEL", null));
        else
            GoOn();

        void GoOn() => QuickMatchEntry.Resume(m_QuickMatchPrefs, Mode);
    }

    protected override void StartAnew()
    {
        QuickMatchPrefs.Delete(Mode);
        if (Mode == GameMode.QUICK_MATCH)
            GameEntryConfig.ForgetStar();
        else
            LiveStake.GiveUp();
        mUiHome.ShowChildScreen(QuickMatchEntry.TeamSelectionOf(Mode));
    }
}
