namespace Game.Data;

/// <summary>Fixed prices and rewards, and what is remembered of the player.</summary>
public sealed partial class StaticGameData
{
    /// <summary>What a player gets for finishing the tutorial.</summary>
    public const int _FTUEGemsReward = 10;
    public const int _FTUEXPReward = 25;
    public const int _FTUERPReward = 100;

    /// <summary>Gems for all the energy there is room for.</summary>
    public const int _PremiumCurrencyNeedToBuyFullEnergy = 15;

    /// <summary>The store product that switches adverts off.</summary>
    public const int noAdsIAPStoreId = 5282;

    /// <summary>Wins in a row after which the rewards begin again.</summary>
    public const int mPVPWinstreakModulus = 7;

    private readonly PerPlayer<PlayerRun> ofPlayer = new(static () => new());

    public PlayerRun OfPlayer => ofPlayer.Value;
}
