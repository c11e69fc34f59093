/*
 * Carries what season and quick matches share: screens numbered by the match, the wagon wheel
 * pair, the revive offer and the end of the match. A subclass supplies its ScreenMode and
 * ReviveMode and calls Add and AddWagonWheel from MakeScreens, which the base root runs once the
 * game has loaded and the match is known.
 */
using Game.Match;
using Game.Modes;
using Game.Presentation.Sound;

namespace Game.MatchScreens;

/// <summary>The root of a match between two elevens: the match itself says which screen comes when.</summary>
public abstract class FullMatchRoot : MatchScreenRoot
{
    private int mWagonWheelCrickterId;

    protected abstract ScreenMode Mode { get; }

    protected abstract ReviveMode Revives { get; }

    protected override int HudScreen => Mode.HudScreen;

    protected GamePlayFullMatch Match => (GamePlayFullMatch)_RefGamePlayAdapter!;

    // Otherwise the last screen before the first ball brings it.
    protected override bool OpensWithHud => _RefGamePlayAdapter is not GamePlayFullMatch { pCurrMatchData: TwoInningsMatchData { OpensAtFirstBall: false } };

    /// <summary>Whose shots the wagon wheel shows; 0 for the whole side.</summary>
    public void SetCricketerIdForWagonWheel(int aCrickterId) => mWagonWheelCrickterId = aCrickterId;

    public int GetCricketerIdForWagonWheel() => mWagonWheelCrickterId;

    protected override void Enabled() => GamePlayBase.RegisterRevivePopupTriggerCallback(OnReviveTriggered);

    protected override void Disabled()
    {
        // The base drops the game manager's callbacks here, so an override that leaves this call
        // out would keep them registered.
        base.Disabled();
        GamePlayBase.UnRegisterRevivePopupTriggerCallback(OnReviveTriggered);
    }

    protected void Add<T>(MatchScreen screen)
        where T : MatchChildScreen
    {
        // The number comes from the match, so a later ShowChildScreen(Match.IdOf(screen)) finds
        // the same screen. For another kind of match nothing is made.
        if (_RefGamePlayAdapter is GamePlayFullMatch match)
            Add<T>(screen, Mode, match.IdOf(screen));
    }

    protected void AddWagonWheel<TSelection, TView>(int selectionId, int viewId)
        where TSelection : WagonWheelSelectionScreen
        where TView : WagonWheelScreen
    {
        if (_RefGamePlayAdapter is not GamePlayFullMatch match)
            return;
        new SceneObject("Wagon wheel", scene: Object.Scene).AddComponent(new WagonWheelController(match));
        var (selection, view) = (Make<TSelection>("InGameUI/Screens/MatchWagonWheelSelection"), Make<TView>("InGameUI/Screens/MatchWagonWheel"));
        // Each of the two joins under its own number and is told the other's, so that they can
        // lead to one another.
        selection.Join(Mode, view.SelectionScreen = selectionId);
        view.Join(Mode, selection.ViewScreen = viewId);
    }

    protected override void MatchIsOver()
    {
        SoundManager.Instance?.StopSFXSound();
        // Results such as INNING_COMPLETE stop here, after the sound effects are silenced but
        // before the result sound and the scoreboard.
        if (Match.pResult is not (GameResult.WON or GameResult.LOST or GameResult.TIE))
            return;
        SoundManager.Instance?.PlayResult(Match.pResult);
        ShowChildScreen(Match.IdOf(MatchScreen.ScoreBoard));
    }

    private void OnReviveTriggered() => ReviveOffer.Make(this, Revives);
}
