namespace Game.Presentation.Cards;

/// <summary>A screen on which cards are put into a batting order. Its cards are carried there, and don't open by themselves.</summary>
public interface ILineUpScreen
{
    void UpdateBlockStamina(int cricketerId, int stamina);
}
