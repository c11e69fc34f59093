using Game.Economy;

namespace Game.Career;

/// <summary>What differs between the places that hand out a season's rewards.</summary>
/// <param name="Redraw">Is called whenever the player's progress has changed behind a popup.</param>
public sealed record RewardHost(GoldPassVisit GoldPass, Action? Redraw = null)
{
    public static readonly RewardHost LiveTile = new(GoldPassVisit.LiveTileReward);
}
