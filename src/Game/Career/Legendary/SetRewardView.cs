/*
 * Fills the picture of a reward once, from SetRewardCard.Fill. The icon and its amount are set in
 * any case, and a reward with a card then hides them behind a cricketer's card.
 */
using Framework.Ui;
using Game.Presentation.Cards;

namespace Game.Career;

/// <summary>A set's reward before its rays: a picture with its amount, or a cricketer's card.</summary>
public sealed class SetRewardView : Component
{
    public SceneObject _Rays = null!;
    public Panel _Prize = null!;
    public SceneObject _Goods = null!;
    public Picture _Icon = null!;
    public Label _Amount = null!;
    public Panel _CardPlace = null!;
    public UiTemplate _PfCricketerCard = null!;

    public void Show(SetReward reward)
    {
        var name = I2Utility.GetTermValue(reward.What.Name);
        (_Icon.Source, _Amount.Text) = (reward.What.Picture, reward.What.Type == SetRewardType.ENERGY ? name : $"{reward.Value.InFigures()} {name}");
        // Each call with a card creates another one, and _Goods is not switched on again, so call
        // Show once per view.
        if (reward.Card is not { } card)
            return;
        _Goods.IsActive = false;
        var view = _PfCricketerCard.Create<UiCricketerCard>(_CardPlace.Object);
        view.SetInfo(card);
        view._ButtonPurchase.Object.IsActive = false;
    }
}
