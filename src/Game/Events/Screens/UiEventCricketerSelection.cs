/*
 * Lets the player choose his team for events, on top of the general line-up screen, which calls
 * the overrides here to find, order, save and draw the cards. Fill sets up the screen, and Changed
 * brings the recharge cost up to date with the side. Both also carry the team lesson of the
 * tutorial: Fill opens it while places are empty, and Changed points to the continue button once
 * the side is full. Continue and back both go out through Leave, to the event's own screen.
 */
using System.Globalization;
using Framework.Ui;
using Game.App.Screens;
using Game.Services;
using Game.VersusUi;

namespace Game.Events;

/// <summary>The team for events: any eleven of the player's cards, as long as they have stamina.</summary>
public sealed class UiEventCricketerSelection : LineUpScreen
{
    public Countdown _TextTime = null!;
    public Button _Recharge = null!;
    public Label _RechargeCost = null!;

    protected override int Id => UiScreenID.SCREEN_EVENTCRICKETER_SELECTION;

    protected override int[] Saved => Player.mUserData.pEventModeUserTeam;

    private static ProfileManager Player => ProfileManager.Instance;

    public override void OnContinue()
    {
        // A side that isn't fit keeps him here, and the tutorial step stays unfinished.
        if (!EventTeam.IsFit(Side.Cards))
        {
            AnalyticsEvent.EventModeContinueButtonEvent("Roster", "Not_Enough_Energy");
            Dialogs.Tell("KEY_TEAM_NOTREADY_POPUP_TITLE", "KEY_TEAM_NOTREADY_POPUP_INFO", button: "KEY_EDIT_TEAM");
            return;
        }
        EventTutorial.FinishTeam();
        Leave();
    }

    public override void OnBack()
    {
        // During the team lesson there is no way back; only continuing with a fit side ends it.
        if (EventTutorial.IsTeamDue)
            Notices.RefuseBackKey();
        else
            Leave();
    }

    /// <summary>Without the gems it may lead to the store, and the team is still there when he comes back.</summary>
    public void OnRechargeAll()
    {
        // Saved before the offer, since that may take him off this screen.
        Player.SetEventModeUserTeam(Side.Ids);
        TeamStamina.Offer(Side, Refresh);
    }

    // Whoever is tired plays only when there is nobody else.
    protected override IReadOnlyList<CricketerCard> FindCards() => [.. Player.GetOwnedCricketerCards().OrderBy(static card => card.pCurrentStamina == 0)];

    protected override IReadOnlyCollection<CricketerCard> InOrderOfWorth(IReadOnlyCollection<CricketerCard> from) => EventTeam.Pick(from);

    protected override void Fill()
    {
        base.Fill();
        AnalyticsEvent.FBScreenEvents("LiveEvent_TeamSelectionScreen", "EVENTMODE");
        // Without an event being played the time is left as it is.
        if (EventFrameworkManager.Instance.mPlayingEvent is { } playing)
            EventTimes.Show(_TextTime, playing);
        // A side that is already full needs no welcome; the hint in Changed is the one for it.
        if (!EventTutorial.IsTeamDue || Side.IsFull)
            return;
        AnalyticsEvent.FTUEEventMode("Start_Tutorial");
        Teach((_Places, I2Utility.GetTermValue("KEY_FTUE_SELECTION_WELCOME")));
    }

    protected override void Changed()
    {
        base.Changed();
        var cost = TeamStamina.CostOf(Side);
        _RechargeCost.Text = cost.ToString(CultureInfo.InvariantCulture);
        _Recharge.IsInteractable = cost > 0;
        // The spotlight is not opened over one that is already shown, as this runs again with
        // further changes to the side.
        if (!EventTutorial.IsTeamDue || !Side.IsFull || Spotlight.IsShown)
            return;
        AnalyticsEvent.FTUEEventMode("Team_Ready_To_Continue");
        Spotlight.Show(_Continue, I2Utility.GetTermValue("KEY_FTUE_SELECTION_CONTINUE"), OnContinue);
    }

    protected override void Keep() => Player.SetEventModeUserTeam(Side.Ids);

    private void Leave()
    {
        // An empty place is sent as an empty name, so the list keeps one entry for each place.
        AnalyticsEvent.EventModeMatchTeam(Side.Places.Select(static card => card?.pCricketer?._Name ?? ""));
        mUiHome.OnClickEventLeaderBoard();
    }
}
