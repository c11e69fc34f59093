namespace Game.Career;

/// <summary>A page of the fixture screen.</summary>
public abstract class SeasonFixtureBaseTile : Component
{
    /// <summary>Darkens it while another page is in the middle.</summary>
    public SceneObject _Aside = null!;

    /// <summary>Of a milestone's page, the index of the milestone.</summary>
    public int _fixtureIndex { get; private set; }

    protected SeasonModeData Season { get; private set; } = null!;

    public void Bind(SeasonModeData season, int index) => (Season, _fixtureIndex) = (season, index);

    /// <summary>Shows itself and its tab as things stand now.</summary>
    public abstract void ShowData(SeasonRun run, SeasonFixtureTopTab tab);
}
