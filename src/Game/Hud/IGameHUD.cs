using Game.Match;

namespace Game.Hud;

/// <summary>What a match asks of the HUD of any mode.</summary>
public interface IGameHUD
{
    void OnPause(bool isButtonTapped);

    void ScoreUpdateReceiver(ScoreCard scoreCard);

    void GamePlayEventReceiver(GamePlayEventBroadcasting.Event happened);

    void MakeInteractive(bool interactive);

    void HideUI(bool hide);
}
