using Framework.Ui;
using Game.Match;
using Game.MatchScreens;
using Game.Modes;

namespace Game.VersusUi;

/// <summary>
/// Where the player waits once his innings is over, and then reads the result. While the rival can still win only who is all out
/// is offered to give up; the back key asks everybody.
/// </summary>
public abstract class VersusScoreBoard : ScoreBoardScreen
{
    /// <summary>From one line of the chart to the next; three sixes and a few more fill it.</summary>
    private const int RunsOfLine = 6;

    public Bars _Chart = null!;

    protected override bool MayForfeit => !IsOver && Match.IsAllOut;

    protected override bool MayGoOn => IsOver;

    protected override LocalizationKey ForfeitInfo => "KEY_PVP_FORFEITING_BODY";

    protected GamePlayVersusMode Match => (GamePlayVersusMode)GamePlay;

    private Action Redraw => field ??= DrawAnew;

    /// <summary>Who must go needn't wait for the rival.</summary>
    public override void OnBack()
    {
        if (IsOver)
            base.OnBack();
        else
            OnForfiet();
    }

    protected override void SetInfo()
    {
        base.SetInfo();
        DrawChart();
        if (IsOver)
            RaceIsOver();
    }

    /// <summary>The result stands on the board.</summary>
    protected virtual void RaceIsOver() => Object.GetComponentInChildren<UIBroadcastSystem>()!.Tell(eOpponentBroadCastState.MatchCompleted);

    protected override string Standing()
    {
        var (race, ahead) = (Match.Race, Score.mRun - Match.Race.Rival.Runs);
        return I2Utility.Format("KEY_RACE_RIVAL_NEEDS", race._RivalName, ahead + 1, race.LastBall - race.Rival.Balls);
    }

    protected override void GiveUp() => Match.GiveUp();

    protected override void Enabled()
    {
        base.Enabled();
        Match.Race.Rival.Changed.Add(Redraw);
        GameManager.RegisterGameManagerStateChangeCallBack(MatchHasChanged);
    }

    protected override void Disabled()
    {
        base.Disabled();
        Match.Race.Rival.Changed.Remove(Redraw);
        GameManager.UnRegisterGameManagerStateChangeCallBack(MatchHasChanged);
    }

    private void DrawAnew()
    {
        ReSet();
        DrawChart();
    }

    /// <summary>The runs of both sides, over for over.</summary>
    private void DrawChart()
    {
        var race = Match.Race;
        _Chart.Show([.. Enumerable.Range(0, Match.mTotalOvers).Select(over => new[] { BarOf(race.Pace, over, isOwn: true), BarOf(race.Rival.Pace, over, isOwn: false) })], RunsOfLine, 4 * RunsOfLine);
    }

    private static Bar BarOf(Pace innings, int over, bool isOwn)
    {
        var first = over * CurrentOver.BallsInOver;
        return new(innings.Balls > first ? innings.RunsAfter(first + CurrentOver.BallsInOver) - innings.RunsAfter(first) : null, $"{over + 1}", StandsOut: isOwn);
    }

    private void MatchHasChanged(GameManagerStates state)
    {
        if (state != GameManagerStates.OVER)
            return;
        ReSet();
        SetReady(true);
        RaceIsOver();
    }
}

public sealed class UILobbyModeScoreBoard : VersusScoreBoard;
