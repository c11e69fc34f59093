using Framework.Ui;

namespace Game.Tournaments;

/// <summary>The teams of a pool, a page each, from which one side of a match is chosen.</summary>
public sealed class UITeamSelectionContentSection : Component
{
    public Pager ScrollView = null!;
    public Rows _Tiles = null!;

    private IReadOnlyList<TeamDataContainer> teams = [];

    public TeamDataContainer Chosen => teams[ScrollView.Page];

    public void Show(IReadOnlyList<TeamDataContainer> pool, int page)
    {
        teams = pool;
        _Tiles.ShowAround(page, pool, static (UITeamDataWidget tile, TeamDataContainer team) => tile.Show(team));
        ScrollView.JumpTo(page);
    }
}
