using Framework.Ui;
using Game.Presentation.Cards;

namespace Game.Home;

/// <summary>One reward as a picture and a few words.</summary>
public sealed class InboxRewardItem : Component
{
    public Picture _ImageIcon = null!;
    public Label _TextValue = null!;

    /// <summary>In place of the icon, where there is room for a whole card.</summary>
    public UiCricketerCard? _Card;

    public RewardBlock Reward { get; private set; }

    /// <summary>Where it stands, for its flight.</summary>
    public SceneObject Place => _ImageIcon.Object.IsActive ? _ImageIcon.Object : _Card!.Object;

    public void SetInfo(RewardBlock reward)
    {
        Reward = reward;
        _ImageIcon.Source = reward._Type == RewardTypeEnum.ePhysicalReward ? "pictures/Event/" + reward._PhysicalRewUrl : SpriteManager.GetSprite(reward._Type);
        CricketerCard? card = null;
        if (reward._Type == RewardTypeEnum.eCricketerCard && ProfileManager.Instance.TryGetCrickterCardInfoBasedOnStoreId(reward._Value, out card))
            card.SetCricketerImage(_ImageIcon);
        // A whole card bears his name itself.
        _ImageIcon.Object.IsActive = _TextValue.Object.IsActive = card == null || _Card == null;
        _Card?.Object.Parent!.IsActive = card != null;
        if (card != null)
            _Card?.SetInfo(card);
        _TextValue.Text = card?.pCricketer?._Name.ToUpperInvariant() ?? string.Format(NumberWords.Provider, Terms.Find("KEY_GIFT_" + reward._Type) ?? "{0}", reward._Value);
    }
}
