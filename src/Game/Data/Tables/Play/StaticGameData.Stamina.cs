using static Game.Data.Cricketer;

namespace Game.Data;

/// <summary>How a tired cricketer gets a point of stamina back: by waiting, or for a gem.</summary>
public sealed partial class StaticGameData
{
    private const int GemsForStamina = 1;

    public int GetCostToIncrementStamina(Rarity rarity) => Enum.IsDefined(rarity) ? GemsForStamina : 0;

    public int GetTimeInSecondsToIncrementStamina(Rarity rarity) => rarity switch
    {
        Rarity.COMMON => 1800,
        Rarity.UNCOMMON => 1500,
        Rarity.RARE => 1200,
        Rarity.LEGENDARY => 900,
        Rarity.BATSMAN => 1900,
        _ => 0,
    };
}
