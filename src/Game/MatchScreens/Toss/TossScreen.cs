/*
 * Lets the player call the coin and passes the outcome to the match. SetInfo draws the face,
 * Choose keeps the call, and GoOn compares the two after the buttons have slid away, storing the
 * result before TossSelectionOver moves the match on.
 */
using Game.Match;
using static Game.Engine.CoreEngineInterfaceScript.TriggerCommentaryType;

namespace Game.MatchScreens;

/// <summary>Heads or tails. The coin has come down, unseen, before the player calls.</summary>
public class TossScreen : TossChoice
{
    public TeamHeading _Home = null!;
    public TeamHeading _Visitors = null!;

    private TossFace TOSS_INDEX;
    private TossFace Index;

    protected override void SetInfo()
    {
        TOSS_INDEX = (TossFace)RandomSource.Play.Range(0, 2);
        _Home.Show(GamePlay.mBattingTeam);
        _Visitors.Show(GamePlay.mBowlingTeam);
        MoveButton();
        SetReady(true);
        World.Current.Ui.SetFocus(_Choices[0]);
    }

    protected override void Choose(int index)
    {
        Index = (TossFace)index;
        Engine.AskForCommentary(Index == TossFace.HEAD ? TOSS_CALL_HEADS : TOSS_CALL_TAILS);
    }

    protected override void GoOn()
    {
        var hasWon = TOSS_INDEX == Index;
        StaticGameData.Instance.pUserTossWon = hasWon;
        StaticGameData.Instance.pTossFace = TOSS_INDEX;
        // The computer decides only when the player has lost; BatOrBowlScreen reads this value to
        // announce and apply it.
        FullMatch.Slot.ComputersToss = hasWon ? TossDecision.NONE : (TossDecision)RandomSource.Play.Range(0, 2);
        Hide();
        FullMatch.TossSelectionOver();
    }
}
