namespace Game.App.Content;

/// <summary>One reward.</summary>
/// <param name="_Value">How much; of a card, its product id.</param>
/// <param name="_PhysicalRewUrl">The picture of a real prize, in the folder "Event".</param>
[StoredRecord]
public readonly record struct RewardBlock(RewardTypeEnum _Type, int _Value, string? _PhysicalRewUrl = null, string? _PhysicalRewName = null);
