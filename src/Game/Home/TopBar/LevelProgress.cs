namespace Game.Home;

/// <summary>How far so much XP has come within a level.</summary>
/// <param name="Needed">0 at the top level.</param>
public readonly record struct LevelProgress(int Level, int Gained, int Needed)
{
    public bool IsTop => Needed == 0;

    public float Fill => IsTop ? 1 : Math.Clamp((float)Gained / Needed, 0, 1);

    public static LevelProgress Of(int level, int xp)
    {
        var begins = RowOf(level).mUserXPRequired;
        return new(level, xp - begins, RowOf(level + 1).mUserXPRequired - begins);
    }

    /// <summary>The last row stands for every level beyond it.</summary>
    public static LevelUpData RowOf(int level) => StaticGameData.Instance.mList_LevelUpData.Take(level).LastOrDefault() ?? new();

    public static string IconOf(int level) => $"icons/levels/{RowOf(level).mLevelIcon}";
}
