/*
 * Connects the match's states with the screens and toss scenes they wait for. A state hands its
 * receiver to a Trigger method, and Hooks shows the screen by the number that IdOf gives; the
 * matching Over method closes it under the same MatchScreen value. The coin and umpire scenes go
 * to TossScenes instead and need no Over call. The choice to bat or bowl closes late, through
 * LoadAfterToss, because the sides are loaded in between.
 */
using static Game.Modes.MatchScreen;
using static Game.Presentation.CutScenes.TimelineType;

namespace Game.Modes;

// The states ask for a screen with Trigger…; the screen says with …Over that it is closed.
public abstract partial class GamePlayFullMatch : IAwaitsScreens
{
    /// <summary>The screen that the match waits for, if any.</summary>
    public MatchScreen? AwaitedScreen => Hooks.Awaited;

    /// <summary>
    /// Made on first use. The lambda reads mUIGame each time a screen is asked for, so the hooks
    /// can exist before the UI does; without a UI no screen is shown.
    /// </summary>
    private ScreenHooks Hooks => field ??= new ScreenHooks(screen => mUIGame?.ShowChildScreen(IdOf(screen)));

    private TossScenes TossScenes => field ??= new TossScenes(Engine);

    /// <summary>The number by which the mode's root knows a screen.</summary>
    public abstract int IdOf(MatchScreen screen);

    public override void TriggerTossCutScenceOne(Action aTossCutSceneOverReceiver) => TossScenes.ThrowCoin(aTossCutSceneOverReceiver);

    public override void TriggerTossCutScenceTwo(Action aTossCutSceneOverReceiver) => TossScenes.ShowCoin(aTossCutSceneOverReceiver);

    /// <summary>
    /// The umpires' entry is framed by a transition on either side, and the receiver belongs to the
    /// whole sequence.
    /// </summary>
    public void TriggerUmpairWalk(Action receiver) => TossScenes.Play([eTransition, eUmpireEntry, eTransition], receiver);

    public override void TriggerTossSelection(Action aTossSelectionOverReceiver) => Hooks.Open(Toss, aTossSelectionOverReceiver);

    /// <summary>
    /// Its receiver waits for more than the screen: MatchActionScreenOver starts the loading, and
    /// only the end of that closes BatOrBowl.
    /// </summary>
    public override void TriggerMatchActionSelection(Action aMatchActionViewOverReceiver) => Hooks.Open(BatOrBowl, aMatchActionViewOverReceiver);

    public override void TriggerTeamInfoScreen(Action aTeamInfoOverReceiver) => Hooks.Open(Elevens, aTeamInfoOverReceiver);

    public override void TriggerBatsmanSelection(Action aSelectionOverReceiver) => Hooks.Open(BatsmanSelection, aSelectionOverReceiver);

    public override void TriggerBowlingSelection(Action aSelectionOverReceiver) => Hooks.Open(BowlerSelection, aSelectionOverReceiver);

    public override void TriggerScoreBoard(Action aScoreBoardViewOverReceiver) => Hooks.Open(ScoreBoard, aScoreBoardViewOverReceiver);

    public override void TriggerBattingScoreBoard(Action aScoreBoardViewOverReceiver) => Hooks.Open(BattingCard, aScoreBoardViewOverReceiver);

    public override void TriggerBowlingScoreCard(Action aSelectionOverReceiver) => Hooks.Open(BowlingCard, aSelectionOverReceiver);

    public override void TriggerPartnerShipScreen(Action aSelectionOverReceiver) => Hooks.Open(Partnerships, aSelectionOverReceiver);

    public override void TriggerManhattanScreen(Action aSelectionOverReceiver) => Hooks.Open(Manhattan, aSelectionOverReceiver);

    public override void TriggerInningCompleteScreen(Action aSelectionOverReceiver) => Hooks.Open(InningsComplete, aSelectionOverReceiver);

    /// <summary>
    /// Takes back what TriggerBatsmanSelection was given. Pass the same method as there, since the
    /// receiver is handed on along with the screen.
    /// </summary>
    public override void UnregisgerBatsmanSelectionOver(Action aSelectionOverReceiver) => Hooks.Withdraw(BatsmanSelection, aSelectionOverReceiver);

    public void UnregisgerBowlerSelectionOver(Action aSelectionOverReceiver) => Hooks.Withdraw(BowlerSelection, aSelectionOverReceiver);

    /// <summary>
    /// An Over method has to name the value its Trigger method opened; with another one, the state
    /// that waits for the screen would not be served.
    /// </summary>
    public void TossSelectionOver() => Hooks.Close(Toss);

    /// <summary>It is settled who bats: the sides come out, and only then does the match go on.</summary>
    public void MatchActionScreenOver() => StartTask(LoadAfterToss());

    public void TeamInfoScreenOver() => Hooks.Close(Elevens);

    public void BatsmanSelectionOver() => Hooks.Close(BatsmanSelection);

    public void BowlingSelectionOver() => Hooks.Close(BowlerSelection);

    public void ScoreBoardViewOver() => Hooks.Close(ScoreBoard);

    /// <summary>
    /// BattingCard and ScoreBoard are separate screens, each with its own pair of methods, though
    /// their receivers share a parameter name.
    /// </summary>
    public void BattingScoreCardScreenOver() => Hooks.Close(BattingCard);

    public void BowlingScoreCardScreenOver() => Hooks.Close(BowlingCard);

    public void PartnerShipScreenOver() => Hooks.Close(Partnerships);

    public void ManhattanScreenOver() => Hooks.Close(Manhattan);

    public void InningCompleteScreenOver() => Hooks.Close(InningsComplete);

    private IEnumerator<Wait> LoadAfterToss()
    {
        // LoadGame sets up the elevens anew, which is needed because the player's side stood as
        // the batting one until the toss was decided.
        yield return Wait.For(StartTask(LoadGame(new MatchLoader(this))));
        // Closing comes last. Done before the wait, it would let the match go on while the sides
        // are still being loaded.
        Hooks.Close(BatOrBowl);
    }
}
