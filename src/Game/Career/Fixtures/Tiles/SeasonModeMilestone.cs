using Framework.Ui;
using static Game.Career.SeasonFixtureTopTab.Place;

namespace Game.Career;

/// <summary>The page of a milestone: its rewards, and how far the player's challenge points reach.</summary>
public sealed class SeasonModeMilestone : SeasonFixtureBaseTile
{
    public Picture _Emblem = null!;
    public Label _Message = null!;
    public Label _Points = null!;
    public MilestoneTrack _Track = null!;

    public override void ShowData(SeasonRun run, SeasonFixtureTopTab tab)
    {
        var milestone = Season.MilestoneDetails[_fixtureIndex];
        var banked = Season.GetSeasonMilestonePoints(_fixtureIndex);
        var userCP = banked + Season.GetSeasonEarnedMilestonePoints(_fixtureIndex);
        _Emblem.Source = milestone.LastMatchIndex == Season.FixtureDetails.Count - 1 ? "pictures/trophies/" + Season.Trophy : "pictures/trophies/star_gold";
        var isPassed = milestone.LastMatchIndex < run.NextFixture;
        // Also after a change of team what has been paid isn't paid again.
        var message = isPassed ? "KEY_FIXTURE_MILESTONE_PASSED" : banked > 0 ? "KEY_FIXTURE_MILESTONE_AGAIN" : "KEY_FIXTURE_MILESTONE_MESSAGE";
        _Message.Text = I2Utility.Format(message, milestone.LastMatchIndex + 1);
        _Points.Text = $"{userCP}";
        _Track.Show(milestone.Rewards(), userCP, Season.PointsLeft(_fixtureIndex, run.NextFixture));
        tab.SetData(_Emblem.Source, I2Utility.Format("KEY_REWARDS"), isPassed ? Past : Future);
    }
}
