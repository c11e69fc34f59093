using Game.Match;

namespace Game.Tournaments;

/// <summary>How the screens of tournaments and the league put things.</summary>
internal static class CupWords
{
    /// <summary>None for a place that is still open.</summary>
    public static TeamDataContainer? Team(int id) => id < 0 ? null : StaticGameData.Instance.GetTeamInfo(id, GameMode.TOURNAMENTS);

    public static string ShortName(int id) => id < 0 ? I2Utility.Format("KEY_CUP_TBC") : Team(id)?._CountryShortName ?? "";

    public static string Name(TeamDataContainer? team) => team == null ? "" : I2Utility.GetTermValue(team._DisplayName);

    public static string? Badge(int id) => Team(id) is { } team ? FileManager.Instance.GetTeamLogoTexturesLocalResources(team._FlagId) : null;

    /// <summary>The name of a group of the league, or of the super series after them.</summary>
    public static string Stage(TournamentPrefs cup, int group, string superKey = "KEY_CUP_SUPER_FIXTURES") =>
        group < cup.totalGroups ? cup.totalGroups == 1 ? I2Utility.Format("KEY_CUP_LEAGUE") : I2Utility.Format("KEY_CUP_POOL", group + 1)
        : cup.carriesPoints ? I2Utility.Format("KEY_CUP_SUPER_LEAGUE")
        : I2Utility.Format(superKey, cup.standingsSuperSeries.Count);

    /// <summary>What has come of the player's tied match. Of a knockout somebody goes on in any case.</summary>
    public static string Tie(TournamentPrefs cup) =>
        cup.fixtures.FindLast(match => match.IsDecided && match.Has(cup.userTeam)) is { StageType: TournamentStage.KnockOut } tied
            ? I2Utility.Format(tied == cup.fixtures[^1] ? "KEY_TIE_FINAL" : "KEY_TIE_KNOCKOUT", Name(Team(tied.WinningSide)))
            : I2Utility.GetTermValue("KEY_TIE_INFO");

    /// <summary>Which match of the tournament it is.</summary>
    public static string Occasion(TournamentPrefs cup, Fixture match)
    {
        if (match.StageType != TournamentStage.KnockOut)
            return I2Utility.Format("KEY_CUP_MATCH_OF_STAGE", Stage(cup, match.Group), cup.fixtures.FindAll(other => other.Group == match.Group).IndexOf(match) + 1);
        var matchesAfter = cup.fixtures.Count - 1 - cup.fixtures.IndexOf(match);
        return I2Utility.Format((cup.knockoutType, matchesAfter) switch
        {
            (_, 0) => "KEY_CUP_FINAL",
            (KnockoutType.Qualifier, 1) => "KEY_CUP_QUALIFIER_2",
            (KnockoutType.Qualifier, 3) => "KEY_CUP_QUALIFIER_1",
            (KnockoutType.Eliminator, <= 2) or (KnockoutType.BTTQualifier, 1) => "KEY_CUP_SEMI_FINAL",
            (KnockoutType.Eliminator, _) => "KEY_CUP_QUARTER_FINAL",
            _ => "KEY_CUP_ELIMINATOR",
        });
    }
}
