using System.Numerics;

namespace Game.Engine;

/// <summary>What the player asks of his batsman.</summary>
/// <param name="Action">The kind of stroke.</param>
/// <param name="Region">0 and 1 behind the wicket, 6 back past the bowler; 2 to 5 the leg side, 7 to 10 the off side.</param>
/// <param name="Foot">None leaves it to the length of the ball.</param>
/// <param name="Charges">He goes down the pitch, unless he is on the back foot.</param>
public readonly record struct ShotWish(ShotType Action, int Region, FootType Foot = FootType.NONE, bool Charges = false);

public enum FootType
{
    NONE = -1,
    FRONT,
    BACK,
}

/// <summary>The player's input becomes a shot: its direction a region of the field, his wish a row of the shot table.</summary>
/// <param name="Shots">The batsman's shot table.</param>
/// <param name="Path">The way of the ball.</param>
/// <param name="Length">How full it is pitched.</param>
public readonly record struct ShotChoice(BattingAIDataHolder Shots, DeliveryPath Path, float Length)
{
    public const int Straight = 6;

    /// <summary>Shorter balls are played off the back foot unless the player says otherwise.</summary>
    private const float BackFootBelow = 40;

    /// <summary>A charge down the pitch for each region.</summary>
    private static readonly int[] ChargeShots = [2, 2, 30, 30, 30, 23, 2, 10, 24, 24, 24];

    /// <summary>Counted from straight up on a screen that looks down the pitch from the bowler.</summary>
    public static int RegionOf(Vector2 direction, bool isLefty)
    {
        const float half = 18;
        const float whole = 36;
        var fromUp = MathF.Atan2(MathF.Abs(direction.X), direction.Y) * 180 / MathF.PI;
        if (fromUp < half)
            return fromUp == 0 ? 0 : 1;
        if (fromUp >= 180 - half)
            return Straight;
        var step = (int)((fromUp - half) / whole);
        var isOffSide = direction.X < 0 != isLefty;
        return isOffSide ? 10 - step : 2 + step;
    }

    public int FromPreset(ShotWish wish, BattingPresets.ShotsData preset) =>
        Charge(wish) ?? RowIn(IsBackFoot(wish) ? preset.backFootShotsData : preset.frontFootShotsData, wish);

    /// <summary>Without presets both feet are tried, and the shot whose bat is nearer the ball's way is played.</summary>
    public int FromTuning(ShotWish wish, BattingShotOutputHolder tuning, bool isStar)
    {
        var full = RowIn(isStar ? tuning._JoystickShotsAboveGoodLengthRavlo : tuning._JoystickShotsAboveGoodLength, wish);
        var brief = RowIn(isStar ? tuning._JoystickShotsBelowGoodLengthRavlo : tuning._JoystickShotsBelowGoodLength, wish);
        return Charge(wish) ?? (DistanceToPath(full) < DistanceToPath(brief) ? full : brief);
    }

    private static int RowIn(List<BattingShotOutputHolder.ForTestingJoystickShots> map, ShotWish wish) => map[(int)wish.Action]._ShotIndexes[wish.Region];

    private int? Charge(ShotWish wish) => wish.Charges && !IsBackFoot(wish) ? ChargeShots[wish.Region] : null;

    private bool IsBackFoot(ShotWish wish) => wish.Foot == FootType.BACK || (wish.Foot == FootType.NONE && Length < BackFootBelow);

    private float DistanceToPath(int row)
    {
        var contact = Shots.GetPerfectShotPos(row);
        return Vector3.Distance(contact, Path.Nearest(contact.Z));
    }
}
