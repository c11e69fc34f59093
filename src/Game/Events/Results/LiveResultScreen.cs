using Framework.Ui;
using Game.App.Screens;
using Game.Modes;
using Game.Services;
using Game.Tournaments;

namespace Game.Events;

/// <summary>Closes a match of the live tournament. Besides what the player earns it shows the points that went to his club.</summary>
public abstract class LiveResultScreen : MatchResultScreen
{
    public Label _MatchPoints = null!;

    protected override AdsManager.AdsPlacementName Doubler => AdsManager.AdsPlacementName.Event_Reward_Double;

    public override void Show()
    {
        _MatchPoints.Text = I2Utility.Format("KEY_LIVE_MATCH_POINTS", Mode.ClubPoints);
        base.Show();
        _MatchPoints.Parent!.Object.IsActive = Mode.ClubPoints > 0;
        if (Mode.ClubPoints == 0)
            _TextInfo.Term = Mode.IsLate ? "KEY_LIVE_LATE_RESULT" : "KEY_LIVE_GIVEN_UP_RESULT";
    }

    protected override void Report(Earnings earned) => AnalyticsEvent.LiveTournament_MatchEndRewardEvent(earned.Xp, earned.Tickets);
}

public sealed class UILiveTournamentModeWin : LiveResultScreen
{
    protected override int Id => UiScreenID.SCREEN_LIVE_TOURNAMENT_MATCH_WIN;

    protected override bool IsWon => true;
}

/// <summary>Also after a tie and a forfeit.</summary>
public sealed class UiLiveTournamentModeLose : LiveResultScreen
{
    protected override int Id => UiScreenID.SCREEN_LIVE_TOURNAMENT_MATCH_LOSE;

    protected override bool IsWon => false;
}
