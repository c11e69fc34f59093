using Framework.Ui;

namespace Game.Lobby;

/// <summary>What a team in the list costs for one match.</summary>
public sealed class HirePrice : Component
{
    public SceneObject _Price = null!;
    public Label _PriceText = null!;

    public void Show(Cost cost) => (_Price.IsActive, _PriceText.Text) = (cost.Amount > 0, cost.Figure);
}
