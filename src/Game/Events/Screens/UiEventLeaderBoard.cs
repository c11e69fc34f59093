/*
 * Shows the event being played and leads from it to the next match. Fill draws the player's
 * progress and hands the event to the milestones, the board and the booster button, which then
 * keep themselves up to date. OnContinue checks the team and the connection, and Begin checks the
 * event once more before EventMatchStart takes over. When the event ends, whether noticed here or
 * while he looks at his target, TellOfEnd tells him and leads back to the list of events. The
 * second class differs only in the tab it opens on.
 */
using System.Globalization;
using Framework.Ui;
using Game.App.Screens;
using Game.Home;
using Game.Services;

namespace Game.Events;

/// <summary>An event from near: his trophies and milestones, the board, and the way to the next match.</summary>
public class UiEventLeaderBoard : ModeScreen
{
    public Label _ScreenTitle = null!;
    public Countdown _TextTime = null!;
    public Label _TextUserTropyCount = null!;
    public Label _TextWinStreakCount = null!;
    public Label _Multipliers = null!;
    public SceneObject _ImageLowStaminaTag = null!;
    public Choices _Pages = null!;
    public EventMilestones _Milestones = null!;
    public EventBoardPanel _Board = null!;
    public EventBoosterButton _Booster = null!;
    public Button _Play = null!;

    private EventMatchStart? start;

    protected override int Id => UiScreenID.SCREEN_EVENT_LEADERBOARD;

    /// <summary>The tab on which it opens: the milestones until all are collected, then the board.</summary>
    protected virtual int FirstPage => Playing!.Progress._milestoneRewardCollectedIndex < Playing.Milestones.MileStoneSegmentData.Count ? 0 : 1;

    private static EventFrameworkManager Events => EventFrameworkManager.Instance;

    private static EventData? Playing => Events.mPlayingEvent;

    public override void OnBack() => mUiHome.OnClickEvents();

    public void OnEditTeam()
    {
        AnalyticsEvent.Team_recharge_FunnelEvent("Edit_team", 0);
        mUiHome.OnClickEventCricketerSelection();
    }

    public void OnMilestoneInfoclicked() => MilestoneInfoPopup.Open(Playing!.Milestones);

    /// <summary>On to the next match, as soon as team, server and event are ready for it.</summary>
    public void OnContinue()
    {
        // Checked first, so a tired team is told of before any connection is waited for.
        if (!EventTeam.IsReady)
        {
            AnalyticsEvent.EventModeContinueButtonEvent("Main", "Not_Enough_Energy");
            Dialogs.Ask("KEY_TEAM_NOTREADY_POPUP_TITLE", "KEY_TEAM_NOTREADY_POPUP_INFO", ("KEY_EDIT_TEAM", OnEditTeam), ("KEY_CLOSE", null));
        }
        else
        {
            Dialogs.WhenConnected(Begin, static () => { }, "KEY_EXIT");
        }
    }

    /// <summary>
    /// Fill reads event data, so the tables of the event mode are asked for here.
    /// </summary>
    protected override IEnumerator<Wait> LoadOwnTables() => Need(this, FileDownloadCheckPoint.eEventModeCheckPoint).GetEnumerator();

    protected override void Fill()
    {
        AnalyticsEvent.FBScreenEvents("LiveEventLeaderboardScreen", "EVENTMODE");
        // With no event being played there is nothing to draw, so it goes straight back. The
        // members that use Playing without a check rely on this.
        if (Playing is not { } shown)
        {
            OnBack();
            return;
        }
        ProfileManager.Instance.InitEventModeSpecific();
        var (progress, multipliers) = (shown.Progress, shown.Multipliers(shown.Progress._WinStreakCnt));
        _ScreenTitle.Text = shown.mEventName;
        // The countdown calls back when the event ends, which closes the way to the match without
        // drawing the whole screen again.
        EventTimes.Show(_TextTime, shown, () => ShowWaysOn(shown));
        _TextUserTropyCount.Text = progress._TrophyCnt.InFigures();
        _TextWinStreakCount.Text = progress._WinStreakCnt.ToString(CultureInfo.InvariantCulture);
        // Multipliers are shares: 0.25 is shown as 25. The trophy share alone decides which text
        // is used.
        _Multipliers.Text = multipliers.Trophies > 0
            ? I2Utility.Format("KEY_EVENT_MULTIPLIERS", MathF.Round(100 * multipliers.Trophies), MathF.Round(100 * multipliers.Coins))
            : I2Utility.GetTermValue("KEY_EVENT_NO_MULTIPLIERS");
        _ImageLowStaminaTag.IsActive = !EventTeam.IsReady;
        _Pages.SetWithoutTelling(FirstPage);
        // The climb that this starts waits while a dialog is open, so the popups below come before
        // any reward is offered.
        _Milestones.Show(shown);
        _Board.Show(shown);
        ShowWaysOn(shown);
        if (EventDoor.IsFirstVisit(shown))
            OnMilestoneInfoclicked();
        // The level-up popup is tried first on each visit, as the call itself opens it. Only when
        // it has nothing to show does the tutorial event go on to its match by itself, once the
        // team lesson is done and the match is still due.
        if (!mUiHome.ShowLevelUpPopup() && shown.mIsFTUEEvent && !EventTutorial.IsTeamDue && EventTutorial.IsMatchDue)
            OnContinue();
    }

    private void ShowWaysOn(EventData shown)
    {
        // After the end, the play button is disabled and the multipliers are hidden together, as
        // no further match can earn them. The booster button checks the end for itself.
        _Play.IsInteractable = _Multipliers.Object.IsActive = !shown.HasEnded;
        _Booster.Show(shown);
    }

    // The event may have ended while he waited for the server.
    private void Begin()
    {
        if (Playing!.HasEnded)
            TellOfEnd();
        else
            start = EventMatchStart.Begin(this, Playing, TellOfEnd);
    }

    /// <summary>
    /// Also handed to EventMatchStart, which calls it after hiding its own popup.
    /// </summary>
    private void TellOfEnd() => Dialogs.Tell("KEY_EVENT_OVER_POPUP_TITLE", "KEY_EVENT_OVER_POPUP_INFO", OnBack);
}

/// <summary>The same, for somebody who comes for the board.</summary>
public sealed class UILiveTournamentEventDetailScreen : UiEventLeaderBoard
{
    /// <summary>
    /// Opens on the board even while milestones are left to collect.
    /// </summary>
    protected override int FirstPage => 1;
}
