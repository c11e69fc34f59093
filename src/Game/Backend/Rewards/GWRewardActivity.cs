namespace Game.Backend;

/// <summary>What a player reports to be rewarded for.</summary>
public sealed record GWRewardActivity(
    GWUser user, string activity_name, string activity_field, string activity_field_value, IReadOnlyDictionary<string, string>? activity_extra_data = null);
