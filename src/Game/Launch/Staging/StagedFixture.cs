using Game.Match;
using Game.Modes;

namespace Game.Launch;

/// <summary>A veteran at the first fixture of that kind in a series, without the screens that lead there: for looking at it, tests and measurements.</summary>
public sealed record StagedFixture(GamePlayMode Kind, string Series = SeasonModeData.FirstSeriesId) : IWayIn
{
    /// <summary>May change the fixture before its match is set up.</summary>
    public Action<FixtureDetails>? Change { get; init; }

    /// <summary>He is taught as if it were his first.</summary>
    public bool WithLessons { get; init; }

    /// <summary>It goes on from where it was left.</summary>
    public bool IsResumed { get; init; }

    public void Enter()
    {
        Choose();
        MatchScene.LoadAtOnce();
    }

    /// <summary>Makes it the match that is played next.</summary>
    public void Choose()
    {
        Veteran.Make(hasHadLessons: !WithLessons);
        var tables = StaticGameData.Instance;
        tables.FetchBeforeAnyModeClickRelatedData();
        tables.FetchBeforeClickSeasonEventTileRelatedData();
        tables.FetchSeasonRelatedData();
        (tables.OfPlayer.CurrentSeasonId, tables.OfPlayer.mCurrSeasonGameMode) = (Series, GameSeasonMode.CLASSIC_SEASON);

        var season = tables.mSeasonModeData.First(season => season.SeasonId == Series);
        var (index, teams) = (season.FixtureDetails.FindIndex(fixture => fixture.GamePlayType == (int)Kind), season.GetTeamIds());
        Change?.Invoke(season.FixtureDetails[index]);
        var record = season.GetSeasonModeGwData();
        (record._CurrentSeasonID, record._CurrentUserTeamID, record._LastUnlockMacthIndex) = (Series, teams[0], index);
        season.SaveSeasonModeGwData(record, updateOnServer: false);
        SeasonMatchEntry.SetUp(index, teams[0], teams[1 + (index % (teams.Length - 1))], !IsResumed);
    }
}
