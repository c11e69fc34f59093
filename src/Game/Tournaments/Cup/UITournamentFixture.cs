/*
 * Shows the tournament's fixtures by tab: the tables come first and the knockouts last.
 * UpdateFixtures labels the tabs and picks the opening one, which leads to OnToggleClick, and that
 * fills either the list or the brackets.
 */
using Framework.Ui;

namespace Game.Tournaments;

/// <summary>The fixtures, stage by stage: a list for each table, a bracket for the knockouts.</summary>
public sealed class UITournamentFixture : StagePanel
{
    public SceneObject _ListPanel = null!;
    public Rows _FixtureScrollContent = null!;
    public SceneObject _KnockOutPanel = null!;
    public BracketView[] _KnockOutPatterns = [];

    /// <summary>
    /// With two groups and a super series TableCount is 3: tabs 0 to 2 are tables and tab 3 is the
    /// knockouts.
    /// </summary>
    public void UpdateFixtures() => InitializeToggleGroup(
        Enumerable.Range(0, TableCount).Select(static group => CupWords.Stage(Cup.data, group)).Append(I2Utility.Format("KEY_CUP_KNOCKOUT")),
        Cup.HasReached(TournamentStage.KnockOut) ? TableCount : CurrentTable);

    public override void OnToggleClick(int tab)
    {
        (_ListPanel.IsActive, _KnockOutPanel.IsActive) = (tab < TableCount, tab == TableCount);
        if (tab < TableCount)
            InitializeFixtureList(Cup.GetFixturesOfGroup(tab));
        else
            Array.ForEach(_KnockOutPatterns, static bracket => bracket.Show(Cup));
    }

    private void InitializeFixtureList(List<Fixture> fixtures)
    {
        // The player's own next match wins; in a table where he has none, it is the first
        // undecided one. Null means that all are decided.
        var next = fixtures.Find(static match => match == Cup.GetMatchDataToPlay()) ?? fixtures.Find(static match => !match.IsDecided);
        _FixtureScrollContent.Show(fixtures.Index(), (FixtureWidget row, (int Index, Fixture Match) one) =>
            row.SetFixtureWidgetData(Cup.data, one.Match, one.Index + 1, isNext: one.Match == next && next.HasTeams));
        // Scrolls only while the page is active, to the next match or, with all decided, to the
        // last row.
        if (IsActive && fixtures.Count > 0)
            _FixtureScrollContent.ScrollTo(next == null ? fixtures.Count - 1 : fixtures.IndexOf(next));
    }
}
