namespace Game.Modes;

/// <summary>Where a fixture is played: at home or at the opponent's. It is drawn for its page, and stays until the match is over.</summary>
public static class FixtureGround
{
    public static bool IsAtHome(SeasonModeData season, int fixtureIndex)
    {
        var key = KeyOf(season, fixtureIndex);
        if (!PlayerPrefsPlus.HasKey(key))
            PlayerPrefsPlus.SetBool(key, RandomSource.Play.Range(0, 2) == 0);
        return PlayerPrefsPlus.GetBool(key);
    }

    internal static void Forget(SeasonModeData season, int fixtureIndex) => PlayerPrefsPlus.DeleteKey(KeyOf(season, fixtureIndex));

    private static string KeyOf(SeasonModeData season, int fixtureIndex) => $"KEY_SEASON_MODE_IS_HOME_GROUND{season.SeasonId}_{fixtureIndex}";
}
