/*
 * Asks for confirmation before the player exits or forfeits, and carries out his choice. Both ways
 * go through one helper, which silences the sound and ends the pause before the confirmed action
 * runs. A forfeit is written into the match as a defeat and ends it through the game-over state,
 * while an exit outside an event only changes the scene.
 */
using Game.App.Screens;
using Game.Match;
using Game.Modes;
using Game.Presentation.Sound;
using Game.Services;

namespace Game.Hud;

/// <summary>The two ways out of a match that isn't over. The player is asked before either.</summary>
internal sealed class LeavingTheMatch(MatchHud hud)
{
    private GamePlayBase Match => hud.GamePlay;

    /// <summary>What the mode has saved stays for another day; only a match of an event can't be taken up again.</summary>
    public void AskToExit()
    {
        if (Match is GamePlayEventMode ofEvent)
            Ask("KEY_EXITEVENT_POPUP_TITLE", "KEY_EXITEVENT_POPUP_INFO", yes: ofEvent.GiveUp);
        else
            Ask("KEY_EXIT_POPUP_TITLE", "KEY_EXIT_POPUP_INFO", yes: static () => MainContoller.pInstance.SwitchScene(SceneNames.Home));
    }

    public void AskToForfeit()
    {
        // The side that the player isn't on wins: if he bats, that is the bowling team.
        var winner = I2Utility.GetTermValue((hud.UserBats ? Match.pBowlingTeam : Match.pBattingTeam)._DisplayName);
        Ask("KEY_FORFEIT_POPUP_TITLE", new("KEY_LEAGUE_FORFEIT_BODY", winner), yes: Forfeit, no: () => CallAnalytics("Continue"));
    }

    private void Ask(LocalizationKey title, LocalizationKey body, Action yes, Action? no = null) => Dialogs.Confirm(title, body, () =>
    {
        // The sounds are stopped first because Resume also calls ResumeAllAudio.
        SoundManager.Instance?.StopAllAudio();
        hud.Pause.Resume();
        yes();
    }, no);

    private void Forfeit()
    {
        if (Match.pGameMode == GameMode.OFFLINE)
            CallAnalytics("Forfeit");
        // Reason and result are set before the state changes, so they are already there when the
        // game-over state begins.
        Match.loseReason = GamePlayBase.LOSE_REASON_FORFEITED;
        Match.mGameResult = GameResult.LOST;
        Match.DeleteSavedMatch();
        Match.ChangeState(GamePlayState.STATE_GAME_OVER);
    }

    /// <summary>
    /// The match index is sent plus one, so index 0 is reported as 1.
    /// </summary>
    private void CallAnalytics(string choice)
    {
        var data = Match.pCurrMatchData;
        if (data is SeasonModeMatchData season)
            AnalyticsEvent.TournamentForefitMatchPopUpEvent(choice, season._MatchIndexInFixture + 1, data._TargetScore, data._BallsToPlay);
        else if (Match.pGameMode == GameMode.OFFLINE)
            AnalyticsEvent.OfflineLeagueForefitMatch_PopUp(
                choice, OfflineModeProfileData.Instance.GetCurrentPlayingMatchIndex(OfflineModeProfileData.ProfileDataFor.eForOfflineMode, "TAG") + 1, data._TargetScore, data._BallsToPlay);
    }
}
