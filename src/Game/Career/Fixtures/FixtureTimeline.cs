/*
 * Lays a season out as a row of pages, one for each fixture and one for each milestone behind the
 * fixture that closes it. Build creates and binds the pages and must come before Show, which fills
 * them from the run, makes a tab for each and jumps to the next match. Page and tab share one
 * index, so OnTabClick and OnPageChanged can pass it on as it is.
 */
using Framework.Ui;

namespace Game.Career;

/// <summary>The pages of a season, matches and milestones in their order, under a tab for each.</summary>
public sealed class FixtureTimeline : Component
{
    public Pager ScrollSnap = null!;
    public SceneObject _FixtureTimelineContainer = null!;
    public UiTemplate _SeasonFixturePrefab = null!;
    public UiTemplate _SeasonRewardPrefab = null!;
    public Choices _TabStrip = null!;
    public Rows _FixtureTimelineTopTabContainer = null!;

    private readonly List<SeasonFixtureBaseTile> pages = [];

    public IReadOnlyList<SeasonFixtureBaseTile> Pages => pages;

    /// <summary>The page of the match to play next.</summary>
    public int mCurrentFocusedIndex { get; private set; }

    /// <summary>
    /// Null when the page in focus is a milestone, or when there are no pages.
    /// </summary>
    public SeasonModeFixture? Current => pages.ElementAtOrDefault(mCurrentFocusedIndex) as SeasonModeFixture;

    public void Build(SeasonModeData season)
    {
        Clear();
        for (var fixture = 0; fixture < season.FixtureDetails.Count; fixture++)
        {
            Add(_SeasonFixturePrefab, season, fixture);
            // Milestones that close at fixtures 2 and 5 of six give eight pages, with fixture 3 on
            // page 4: a page's index isn't its fixture's.
            if (season.MilestoneDetails.FindIndex(milestone => milestone.LastMatchIndex == fixture) is >= 0 and var closed)
                Add(_SeasonRewardPrefab, season, closed);
        }
    }

    /// <summary>Turns to the match to play next, or after the last to the end.</summary>
    public void Show(SeasonRun run)
    {
        var tabs = _FixtureTimelineTopTabContainer.Show<SeasonFixtureTopTab>(pages.Count);
        foreach (var (index, page) in pages.Index())
        {
            page.ShowData(run, tabs[index]);
            tabs[index]._Rail.Object.IsActive = index > 0;
        }
        var next = pages.FindIndex(page => page is SeasonModeFixture && page._fixtureIndex == run.NextFixture);
        // Past the last fixture no page matches and the last one is taken; without pages this is
        // −1.
        mCurrentFocusedIndex = next >= 0 ? next : pages.Count - 1;
        ScrollSnap.JumpTo(mCurrentFocusedIndex);
        OnPageChanged(mCurrentFocusedIndex);
    }

    public void OnTabClick(int page) => ScrollSnap.GoTo(page);

    public void OnPageChanged(int page)
    {
        _TabStrip.SetWithoutTelling(page);
        _FixtureTimelineTopTabContainer.ScrollTo(page);
        foreach (var (index, tile) in pages.Index())
            tile._Aside.IsActive = index != page;
    }

    private void Clear()
    {
        // The objects go first, as the list is what leads to them.
        pages.ForEach(static page => page.Object.Destroy());
        pages.Clear();
    }

    private void Add(UiTemplate template, SeasonModeData season, int index)
    {
        pages.Add(template.Create<SeasonFixtureBaseTile>(_FixtureTimelineContainer));
        pages[^1].Bind(season, index);
    }
}
