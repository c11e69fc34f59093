using Game.Presentation.Cards;

namespace Game.Presentation.CutScenes;

/// <summary>A cricketer's card beside him, as he walks in or out.</summary>
public sealed class CricketerEntryCard : Component
{
    private const string FullStamina = "10";

    public UiCricketerCard _Card = null!;

    /// <summary>Room for what hangs under the card.</summary>
    public SceneObject _Below = null!;

    /// <param name="card">Whose it is.</param>
    /// <param name="isFresh">He begins an over, and has all his stamina for it.</param>
    public void SetInfo(CricketerCard card, bool isFresh)
    {
        _Card.SetInfo(card);
        _Card._ImageInTeamTag.IsActive = _Card._ImageLowStaminaTag.IsActive = false;
        if (isFresh)
            _Card._TextCurrentStamina.Text = FullStamina;
    }
}
