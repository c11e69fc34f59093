using Framework.Ui;
using Game.Home;

namespace Game.Career;

/// <summary>One reward as an icon with its count; a card shows its rarity and its cricketer.</summary>
public sealed class PfSeasonRewardBlock : Component
{
    public Picture _RewardImg = null!;
    public Label _RewardCount = null!;
    public Label? _RewardName;

    public PvpSingleReward Reward { get; private set; } = null!;

    /// <summary>Its way from here into the top bar.</summary>
    public SingleRewardAnimationDataHolder Flight => RewardFlight.Of(Reward.iRewardType, _RewardImg.Object, Gifts.Describe(Reward)._Value);

    public void SetData(PvpSingleReward reward)
    {
        Reward = reward;
        var kind = reward.iRewardType;
        _RewardName?.Text = StoreItems.Name(kind, reward.iRewardCnt);
        (_RewardImg.Source, _RewardCount.Text) = kind switch
        {
            RewardTypeEnum.eCricketerCard when ProfileManager.Instance.TryGetCrickterCardInfoBasedOnStoreId(reward.iRewardId, out var card) =>
                (SpriteManager.GetSprite(card.GetRarity()), card.pCricketer!._Name),
            RewardTypeEnum.eFanPoint => (SpriteManager.GetSprite(kind), reward.iRewardCnt.WithSign()),
            _ => (SpriteManager.GetSprite(kind), reward.iRewardCnt.InShort()),
        };
    }
}
