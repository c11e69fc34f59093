/*
 * Turns a cricketer's hand, bowling type, rarity and mode into integers by static lookups that
 * read nothing of the innings.
 */
namespace Game.Match;

/// <summary>The numbers by which the conditions of challenges call a kind of cricketer; -1 for kinds they don't know.</summary>
public sealed partial class MatchStats
{
    public static int GetBatsManHand(Cricketer.HAND hand) => hand switch
    {
        Cricketer.HAND.LEFT => 1,
        Cricketer.HAND.RIGHT => 2,
        _ => -1,
    };

    /// <summary>
    /// The number is the enum's own value plus one, so renumbering BOWLING_TYPE changes it: 2 gives
    /// 3.
    /// </summary>
    public static int GetBowlerType(Cricketer.BOWLING_TYPE type) => Enum.IsDefined(type) ? (int)type + 1 : -1;

    public static int GetCricketerRarity(Cricketer.Rarity rarity) => rarity switch
    {
        Cricketer.Rarity.LEGENDARY => 1,
        Cricketer.Rarity.RARE => 2,
        Cricketer.Rarity.UNCOMMON => 3,
        Cricketer.Rarity.COMMON => 4,
        _ => -1,
    };

    /// <summary>
    /// Starts at 5, so no mode shares a number with a rarity (1 to 4).
    /// </summary>
    public static int GetCricketerMode(Cricketer.Mode mode) => mode switch
    {
        Cricketer.Mode.BATSMAN => 5,
        Cricketer.Mode.BOWLER => 6,
        Cricketer.Mode.ALL_ROUNDER => 7,
        Cricketer.Mode.WICKET_KEEPER => 8,
        _ => -1,
    };
}
