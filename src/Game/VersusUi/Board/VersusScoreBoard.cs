using Game.Match;
using Game.MatchScreens;
using Game.Modes;

namespace Game.VersusUi;

/// <summary>
/// Where the player waits once his innings is over, and then reads the result. While the rival can still win there is
/// nothing to press; only who is all out may give up.
/// </summary>
public abstract class VersusScoreBoard : ScoreBoardScreen
{
    protected override bool MayForfeit => !IsOver && Match.IsAllOut;

    protected override bool MayGoOn => IsOver;

    protected override LocalizationKey ForfeitInfo => "KEY_PVP_FORFEITING_BODY";

    private GamePlayVersusMode Match => (GamePlayVersusMode)GamePlay;

    private Action Redraw => field ??= ReSet;

    protected override string Standing()
    {
        var (race, ahead) = (Match.Race, Score.mRun - Match.Race.Rival.Runs);
        return I2Utility.Format("KEY_RACE_RIVAL_NEEDS", race._RivalName, ahead + 1, race.LastBall - race.Rival.Balls);
    }

    protected override void GiveUp() => Match.Decide(GameResult.LOST, GamePlayBase.LOSE_REASON_FORFEITED);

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

    private void MatchHasChanged(GameManagerStates state)
    {
        if (state != GameManagerStates.OVER)
            return;
        ReSet();
        SetReady(true);
    }
}

public sealed class UIPvpModeScoreBoard : VersusScoreBoard;

public sealed class UILobbyModeScoreBoard : VersusScoreBoard;
