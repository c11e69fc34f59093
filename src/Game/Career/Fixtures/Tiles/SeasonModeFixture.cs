/*
 * Fills the page of one fixture from the season's table and the state of the run. ShowData is the
 * way in: it places the fixture behind, at or ahead of the run's next one, and the private methods
 * turn that place into texts, pictures and visible parts. Season and _fixtureIndex must be set
 * before it is called. ShowMatch has to run before the tab is filled, because the tab takes its
 * logo from the second side's widget.
 */
using Framework.Ui;
using Game.Match;
using Game.Modes;
using Game.Tournaments;
using static Game.Career.PlayoffChallengeStatusTemplate;
using static Game.Career.SeasonFixtureTopTab;

namespace Game.Career;

/// <summary>The page of one match: the sides, what it asks and pays, and the button that starts it.</summary>
public sealed class SeasonModeFixture : SeasonFixtureBaseTile
{
    /// <summary>The player's side, then the other.</summary>
    public UITeamDataWidget[] _Sides = [];
    public Picture _Ground = null!;
    public Label _Number = null!;
    public Label _Story = null!;
    public Label _Overs = null!;
    public Label _PlayMode = null!;
    public SceneObject _Bats = null!;
    public SceneObject _Bowls = null!;

    public Widget _ChallengePanel = null!;
    public Rows _Challenges = null!;

    /// <summary>What he misses in a match that he wins stays missed, so he is told before.</summary>
    public SceneObject _OpenUntilWon = null!;
    public SceneObject _RewardSection = null!;
    public Rows _Rewards = null!;

    public SceneObject _EntryCost = null!;
    public SceneObject _Fee = null!;
    public Picture _FeeIcon = null!;
    public Label _FeeCount = null!;
    public SceneObject _ChangeTeam = null!;
    public Button _Play = null!;

    public SceneObject _Won = null!;
    public SceneObject _Locked = null!;
    public SceneObject _Dimmed = null!;
    public SceneObject _CurrentEdge = null!;
    public SceneObject _NextTag = null!;
    public SceneObject _UnderWayTag = null!;

    public override void ShowData(SeasonRun run, SeasonFixtureTopTab tab)
    {
        var fixture = Season.FixtureDetails[_fixtureIndex];
        // With NextFixture at 3, page 2 is past, page 3 is current and page 4 is future.
        var place = _fixtureIndex < run.NextFixture ? Place.Past : _fixtureIndex > run.NextFixture ? Place.Future : Place.Current;
        var isUnderWay = place == Place.Current && run.IsUnderWay;
        var opponent = Club(run.OpponentOf(_fixtureIndex));
        ShowMatch(fixture, Club(run.Record._CurrentUserTeamID), opponent);
        ShowPlace(place, isUnderWay);
        // A past match shows all its challenges as met, the current one those completed so far, a
        // future one none.
        Show(_Challenges, MatchChallenges.Of(Season, _fixtureIndex), place switch { Place.Past => Marks.All, Place.Current => Marks.Completed, _ => Marks.None });
        ShowMatchReward(fixture);
        // A default cost has amount 0 and so hides the fee: nothing more is due for a match that
        // is past or under way. A future match does show its fee.
        ShowEntryCost(place == Place.Past || isUnderWay ? default : run.FeeOf(_fixtureIndex), place == Place.Current && run.MayChangeTeam);
        tab.SetData(_Sides[1]._TeamLogo.Source, opponent?._CountryShortName ?? "", place);
    }

    private static TeamDataContainer? Club(int id) => StaticGameData.Instance.GetTeamInfo(id, GameMode.SEASON);

    private void ShowMatch(FixtureDetails fixture, TeamDataContainer? own, TeamDataContainer? opponent)
    {
        // If either team isn't found, both sides and the ground keep what they showed before.
        if (own != null && opponent != null)
        {
            _Sides[0].Show(own);
            _Sides[1].Show(opponent);
            // The picture is named by the part of the scene name before its first underscore, so
            // "Oval_Night" gives "Oval". The ground is that of whichever side is at home.
            _Ground.Source = "pictures/grounds/" + (FixtureGround.IsAtHome(Season, _fixtureIndex) ? own : opponent)._StadiumScene.Split('_')[0];
        }
        var mode = fixture.GetMatchGamePlayMode();
        // The index counts from 0 and the label from 1.
        _Number.Text = I2Utility.Format("KEY_FIXTURE_NUMBER", _fixtureIndex + 1, Season.FixtureDetails.Count);
        (_Story.Text, _Overs.Text) = (fixture.TextID_MatchDetail, I2Utility.Format("KEY_FIXTURE_OVERS", fixture.OverCount));
        (_Bats.IsActive, _Bowls.IsActive) = (mode != GamePlayMode.BOWLING, mode != GamePlayMode.BATTING);
        // A mode that is neither batting nor bowling counts as both, and the line above then shows
        // both icons.
        _PlayMode.Term = mode switch { GamePlayMode.BATTING => "KEY_FIXTURE_BATTING", GamePlayMode.BOWLING => "KEY_FIXTURE_BOWLING", _ => "KEY_FIXTURE_BOTH" };
    }

    private void ShowPlace(Place place, bool isUnderWay)
    {
        (_Won.IsActive, _RewardSection.IsActive, _OpenUntilWon.IsActive) = (place == Place.Past, place != Place.Past, place != Place.Past);
        _Locked.IsActive = _Dimmed.IsActive = place == Place.Future;
        _Play.Object.IsActive = _CurrentEdge.IsActive = place == Place.Current;
        (_NextTag.IsActive, _UnderWayTag.IsActive) = (place == Place.Current && !isUnderWay, isUnderWay);
        _Play.Label!.Term = isUnderWay ? "KEY_CONTINUE" : "KEY_PLAY";
    }

    private void ShowMatchReward(FixtureDetails fixture) => _Rewards.Show(
        PvpSingleWinstreakReward.From(fixture.RewardStoreItemIds, fixture.RewardItemCount)?.lstPvpRewards ?? [],
        static (PfSeasonRewardBlock block, PvpSingleReward reward) => block.SetData(reward));

    /// <summary>
    /// The section stays visible while either the fee or the change of team has something to show,
    /// so a free match can still offer the change.
    /// </summary>
    private void ShowEntryCost(Cost fee, bool mayChangeTeam)
    {
        (_Fee.IsActive, _ChangeTeam.IsActive, _EntryCost.IsActive) = (fee.Amount > 0, mayChangeTeam, fee.Amount > 0 || mayChangeTeam);
        (_FeeIcon.Source, _FeeCount.Text) = (fee.Icon, fee.Figure);
    }
}
