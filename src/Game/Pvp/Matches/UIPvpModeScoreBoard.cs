using Game.App.Screens;
using Game.Match;
using Game.MatchScreens;
using Game.Services;
using Game.VersusUi;

namespace Game.Pvp;

/// <summary>In the season. It tells who was away why he has lost, and after the last match of a season leads home.</summary>
public sealed class UIPvpModeScoreBoard : VersusScoreBoard
{
    private readonly ServerWait server = new("KEY_RACE_RESULT_IS_KEPT");

    protected override void SetInfo()
    {
        base.SetInfo();
        EndFirstLesson();
    }

    // He knows how it ends: the result follows at once.
    protected override void GiveUp()
    {
        base.GiveUp();
        if (IsOver)
            GoOn();
    }

    protected override void RaceIsOver()
    {
        base.RaceIsOver();
        if (Match.loseReason == GamePlayBase.LOSE_REASON_INACTIVITY)
            Dialogs.Tell("KEY_PVP_INACTIVE_LOST_REASON_TITLE", "KEY_PVP_INACTIVE_LOST_REASON", button: "KEY_CONTINUE");
    }

    protected override void GoOn() => server.Await(_ => Leave());

    private static void EndFirstLesson()
    {
        if (PvpTutorial.IsTeamDue || !PvpTutorial.IsMatchDue)
            return;
        PvpTutorial.FinishMatch();
        ProfileManager.Instance.SetPvpModeMatchPlay(true);
    }

    private void Leave()
    {
        if (!PvpTutorial.IsOver)
            AnalyticsEvent.PVP_FTUE_event($"{Match.pResult}", "FTUE_Soft_End");
        if (PvpSeasonFrameworkManager.Instance.LastResult is not { Season.IsOutdated: true })
        {
            base.GoOn();
            return;
        }
        SetReady(false);
        UiPvpRewardPopup.TellSeasonEndThen(ServerWait.GoHome);
    }
}

/// <summary>Nobody is asked in a race, so nothing opens it.</summary>
public sealed class UIPvpModeBatsmanSelection : BatsmanSelectionScreen;
