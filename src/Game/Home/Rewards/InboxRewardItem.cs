using Framework.Ui;

namespace Game.Home;

/// <summary>One reward as a picture and a few words.</summary>
public sealed class InboxRewardItem : Component
{
    public Picture _ImageIcon = null!;
    public Label _TextValue = null!;

    public RewardBlock Reward { get; private set; }

    public void SetInfo(RewardBlock reward)
    {
        Reward = reward;
        _ImageIcon.Source = reward._Type == RewardTypeEnum.ePhysicalReward ? "pictures/Event/" + reward._PhysicalRewUrl : SpriteManager.GetSprite(reward._Type);
        if (reward._Type == RewardTypeEnum.eCricketerCard && ProfileManager.Instance.TryGetCrickterCardInfoBasedOnStoreId(reward._Value, out var card))
            card.SetCricketerImage(_ImageIcon);
        _TextValue.Text = string.Format(Terms.Find("KEY_GIFT_" + reward._Type) ?? "{0}", reward._Value);
    }
}
