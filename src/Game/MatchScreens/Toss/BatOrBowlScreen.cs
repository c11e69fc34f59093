/*
 * Settles who bats first after the toss and tells the match. A winner picks one of two buttons; a
 * loser sees the computer's choice, drawn earlier by TossScreen, and can only accept it.
 * TossChoice calls Choose first and GoOn once the buttons have slid out.
 */
using Framework.Ui;
using Game.Match;
using static Game.Engine.CoreEngineInterfaceScript.TriggerCommentaryType;

namespace Game.MatchScreens;

/// <summary>Who won the toss chooses: the player by a button, the computer has done so when the coin came down.</summary>
public class BatOrBowlScreen : TossChoice
{
    private const int Accept = 2;

    public TeamHeading _Winner = null!;
    public Label _textToss = null!;
    public SceneObject _OwnChoice = null!;
    public Button _BtnAccept = null!;

    private static bool HasWon => StaticGameData.Instance.pUserTossWon;

    private TossDecision AI_TOSS => FullMatch.Slot.ComputersToss ?? TossDecision.NONE;

    protected override void SetInfo()
    {
        // Before BowlFirst is called the player's side is the batting team, so a lost toss names
        // the bowling team as winner.
        _Winner.Show(HasWon ? GamePlay.mBattingTeam : GamePlay.mBowlingTeam);
        _textToss.Text = HasWon ? I2Utility.GetTermValue("KEY_YOU_WON_TOSS_MSG") : I2Utility.Format("KEY_YOU_LOSS_TOSS_MSG", $"{AI_TOSS}".ToLowerInvariant());
        (_OwnChoice.IsActive, _BtnAccept.Object.IsActive) = (HasWon, !HasWon);
        MoveButton();
        SetReady(true);
        World.Current.Ui.SetFocus(HasWon ? _Choices[0] : _BtnAccept);
    }

    protected override void Choose(int index)
    {
        // Indexes 0 and 1 are cast straight to TossDecision, so the buttons must follow its order.
        // Accept takes the computer's choice and gives the player the opposite: if the computer
        // bats, the player gets BOWL.
        var winners = index >= Accept ? AI_TOSS : (TossDecision)index;
        var players = index < Accept ? winners : winners == TossDecision.BAT ? TossDecision.BOWL : TossDecision.BAT;
        FullMatch.Slot.Toss = StaticGameData.Instance.pIsTossDecision = players;
        // While the player's team is still the first of the two.
        Mode.Events.Toss((TwoInningsMatchData)MatchData, HasWon, players);
        if (players == TossDecision.BOWL)
            ((TwoInningsMatchData)MatchData).BowlFirst();
        Engine.AskForCommentary(winners == TossDecision.BOWL ? TOSS_SELECT_BOWL : TOSS_SELECT_BAT);
    }

    protected override void GoOn()
    {
        Hide();
        FullMatch.MatchActionScreenOver();
    }
}
