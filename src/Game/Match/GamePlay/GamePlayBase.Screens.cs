namespace Game.Match;

/// <summary>The screens between balls. A mode opens those it has and calls back once when the player is done; one that it lacks answers at once.</summary>
public abstract partial class GamePlayBase
{
    public virtual void TriggerTossCutScenceOne(Action aTossCutSceneOverReceiver) => aTossCutSceneOverReceiver();

    public virtual void TriggerTossCutScenceTwo(Action aTossCutSceneOverReceiver) => aTossCutSceneOverReceiver();

    public virtual void TriggerTossSelection(Action aTossSelectionOverReceiver) => aTossSelectionOverReceiver();

    public virtual void TriggerTeamInfoScreen(Action aTeamInfoOverReceiver) => aTeamInfoOverReceiver();

    public virtual void TriggerBatsmanSelection(Action aSelectionOverReceiver) => aSelectionOverReceiver();

    public virtual void TriggerBowlingSelection(Action aSelectionOverReceiver) => aSelectionOverReceiver();

    public virtual void TriggerScoreBoard(Action aScoreBoardViewOverReceiver) => aScoreBoardViewOverReceiver();

    public virtual void TriggerBattingScoreBoard(Action aScoreBoardViewOverReceiver) => aScoreBoardViewOverReceiver();

    public virtual void TriggerBowlingScoreCard(Action aSelectionOverReceiver) => aSelectionOverReceiver();

    public virtual void TriggerMatchActionSelection(Action aMatchActionViewOverReceiver) => aMatchActionViewOverReceiver();

    public virtual void TriggerManhattanScreen(Action aSelectionOverReceiver) => aSelectionOverReceiver();

    public virtual void TriggerPartnerShipScreen(Action aSelectionOverReceiver) => aSelectionOverReceiver();

    public virtual void TriggerInningCompleteScreen(Action aSelectionOverReceiver) => aSelectionOverReceiver();

    /// <summary>Takes back a receiver given to <see cref="TriggerBatsmanSelection"/> that has not been called yet.</summary>
    public virtual void UnregisgerBatsmanSelectionOver(Action aSelectionOverReceiver)
    {
    }

    /// <summary>The challenges that this match counts towards.</summary>
    public virtual List<SocialChallange_ChallangesFetch> GetChallengesData() => [];

    public virtual void ClearIncompleteChallengesProgression(List<SocialChallange_ChallangesFetch> aLstChallenges)
    {
    }

    /// <summary>Keeps who bowls and who bowled last, to resume with.</summary>
    public virtual void SetBowlerIndex()
    {
    }
}
