using static Game.Engine.MatchSituation;

namespace Game.Engine;

/// <summary>Which row of the shot table the player gets for what he asks: by the presets of the man on strike, where a match has any.</summary>
internal sealed class ShotPicker(MatchSituation match, BowledBall bowled, BattingAIDataHolder table)
{
    public PresetShelf Presets { get; } = new();

    public bool UsesStarsPresets => match.Rules.StarHasOwnPresets && IsStarOnStrike;

    public BattingPresets.ShotsData? Preset => match.Rules.HasPresets ? Presets.Shots(UsesStarsPresets) : null;

    private bool IsStarOnStrike => match.Rules.StarAlwaysBats || match.OnStrike?.mAssignedCricketer._CricketerId == Cricketer.StarId;

    public int RowFor(ShotWish wish)
    {
        var choice = new ShotChoice(table, bowled.Path, bowled.mPitchLengthPercentage);
        return Preset is { } preset ? choice.FromPreset(wish, preset) : choice.FromTuning(wish, Tuning, IsStarOnStrike);
    }

    /// <summary>Seconds until that shot would be timed best, when the ball has been so long on its way.</summary>
    public float SecondsToBestMoment(ShotWish wish, float flown)
    {
        var shot = table._List_Batting_AI_Shot_Data[RowFor(wish)];
        return bowled.Flight.ArrivalAtZ(shot.PerfectShotPos.Z) - flown - shot.PerfectShotTime;
    }

    /// <summary>In degrees, when it is timed well.</summary>
    public float DirectionOf(ShotWish wish)
    {
        var angles = Tuning._ListBattingForceDataHolder[RowFor(wish)]._Perfact._DirectionAngleRangeForRighty;
        var way = HitDirection.Of((angles.x + angles.y) / 2);
        return float.RadiansToDegrees(MathF.Atan2(way.X, way.Z));
    }
}
