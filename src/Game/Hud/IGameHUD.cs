/*
 * Lists the calls by which a match passes button presses, scores and events to its HUD, so that
 * callers needn't depend on one mode's class.
 */
using Game.Fielding;
using Game.Match;

namespace Game.Hud;

/// <summary>What a match asks of the HUD of any mode.</summary>
public interface IGameHUD
{
    void OnPause(bool isButtonTapped);

    void OnReplySkip();

    void OnRun();

    void OnCancel();

    void OnDive();

    void OnLoft(bool on);

    void ScoreUpdateReceiver(ScoreCard scoreCard);

    void RunButtonState(RunScript.RunButtonType type, bool shown);

    void GamePlayEventReceiver(GamePlayEventBroadcasting.Event happened);

    void MakeInteractive(bool interactive);

    void HideUI(bool hide);
}
