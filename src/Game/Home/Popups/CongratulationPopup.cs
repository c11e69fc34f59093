/*
 * Fills a result stage with a win once it starts: the side is made from the star's card and
 * dressed as his country.
 */
using Game.App.Screens;
using Game.Match;
using Game.MatchScreens;

namespace Game.Home;

/// <summary>The last great match of the star's story is won.</summary>
public sealed class CongratulationPopup : UiDialog
{
    private const string Trophy = "pictures/trophies/star_gold";

    public ResultStageView _Stage = null!;

    protected override void Started()
    {
        base.Started();
        var tables = StaticGameData.Instance;
        // The teams are filled in before one of them is looked up.
        tables.FillGlobalTeamsData();
        var country = tables.GetTeamInfo(StaticGameData.StarsCountry, GameMode.QUICK_MATCH)!;
        // Jersey and number colour are copied over from the country. Neither lookup is checked for
        // null, so the tables must hold both.
        var star = TeamDataContainer.Of("", tables.GetRavloCard(GameMode.QUICK_MATCH)!);
        (star._JersyId, star._JerseyNumberColor) = (country._JersyId, country._JerseyNumberColor);
        _Stage.Show(GameResult.WON, star, null, Trophy);
    }
}
