namespace Game.Engine;

/// <summary>One place in a preset: off which foot, with what kind of stroke, into which region of the field.</summary>
public readonly record struct ShotSlot(FootType Foot, ShotType Action, int Region)
{
    public const int Regions = 11;

    public static IEnumerable<ShotSlot> All =>
        from foot in new[] { FootType.FRONT, FootType.BACK }
        from action in new[] { ShotType.PUSH, ShotType.STROKE, ShotType.LOFT }
        from region in Enumerable.Range(0, Regions)
        select new ShotSlot(foot, action, region);

    /// <summary>The shots that the player may put there.</summary>
    public List<ShotInformation.ShotData> Choices()
    {
        var shots = StaticGameData.Instance.GetShotInformation((int)Action, Region);
        return Foot == FootType.BACK ? shots.BackFootShotInfo : shots.FrontFootShotInfo;
    }

    public ShotInformation.ShotData? Find(int shotIndex) => Choices().Find(shot => shot.ShotIndex == shotIndex);
}
