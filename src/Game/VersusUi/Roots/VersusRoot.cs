/*
 * Ends a race on screen: sound effects stop in any case, but the result is played and the mode's
 * waiting screen opened only once the match is decided.
 */
using Game.MatchScreens;
using Game.Modes;
using Game.Presentation.Sound;

namespace Game.VersusUi;

/// <summary>Everything on the screen during a race.</summary>
public abstract class VersusRoot : MatchScreenRoot
{
    protected GamePlayVersusMode Match => (GamePlayVersusMode)_RefGamePlayAdapter!;

    protected override void MatchIsOver()
    {
        SoundManager.Instance?.StopSFXSound();
        if (!Match.IsDecided)
            return;
        SoundManager.Instance?.PlayResult(Match.pResult);
        ShowChildScreen(Match.WaitingScreen);
    }
}
