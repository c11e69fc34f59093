namespace Game.App.Content;

/// <summary>One reward of a fly-in.</summary>
/// <param name="goAnimationSource">Where its icons start; none is the middle of the screen.</param>
/// <param name="iRewardValue">How much; of a card, its id.</param>
public readonly record struct SingleRewardAnimationDataHolder(SetRewardType eRewardType, SceneObject? goAnimationSource, int iRewardValue);
