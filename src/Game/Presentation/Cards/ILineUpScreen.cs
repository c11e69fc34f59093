namespace Game.Presentation.Cards;

/// <summary>A screen on which cards are put into a batting order. Cards and blocks tell it what the player does with them.</summary>
public interface ILineUpScreen
{
    bool IsAllowUserInput { get; }

    void OnSelectCard(UiCricketerCard card);

    void UpdateBlockStamina(int cricketerId, int stamina);

    void OnSelectCricketer(UiCricketerBlock block);

    void OnDragCricketer(UiCricketerBlock block);

    void OnPointerExit(UiCricketerBlock block);
}
