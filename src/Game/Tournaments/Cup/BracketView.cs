using Framework.Ui;

namespace Game.Tournaments;

/// <summary>The knockouts of one shape, drawn from the left to the trophy.</summary>
public sealed class BracketView : Component
{
    /// <summary>In playing order.</summary>
    public FixtureWidget[] _Ties = [];
    public bool _IsLadder;
    public FixtureSide winner = null!;
    public Picture trophy = null!;

    /// <summary>Shows itself only when the tournament's knockouts have its shape.</summary>
    public void Show(TournamentScheduler scheduler)
    {
        var (cup, fixtures) = (scheduler.data, scheduler.GetFixturesOfKnockoutStage());
        Object.IsActive = fixtures.Count == _Ties.Length && _IsLadder == (cup.knockoutType == KnockoutType.BTTQualifier && fixtures.Count > 1);
        if (!Object.IsActive)
            return;
        foreach (var (index, match) in fixtures.Index())
            _Ties[index].SetFixtureWidgetData(cup, match, index + 1, isNext: match == scheduler.GetMatchDataToPlay());
        winner.Show(cup.tournamentWinner, cup.userTeam);
        trophy.Source = scheduler.GetTrophyTexturePath();
    }
}
