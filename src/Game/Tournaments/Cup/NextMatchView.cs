/*
 * Fills the panel for the player's next fixture, or his last one when none is left to play, with
 * the opponent, the occasion and the tournament's settings.
 */
using Framework.Ui;

namespace Game.Tournaments;

/// <summary>Whom the player meets next; when it is all over, how far he came.</summary>
public sealed class NextMatchView : Component
{
    private static readonly string[] Difficulties = ["KEY_EASY", "KEY_MEDIUM", "KEY_HARD"];

    public Label _Heading = null!;
    public Label _Occasion = null!;
    public UITeamDataWidget _Opponent = null!;
    public Label _Settings = null!;

    public void Show(TournamentScheduler scheduler)
    {
        var cup = scheduler.data;
        // The fallback relies on the player's team having at least one fixture.
        var match = scheduler.GetMatchDataToPlay() ?? cup.fixtures.FindLast(match => match.Has(cup.userTeam))!;
        // A decided match is tested first, so a leftover active flag can't label it unfinished.
        _Heading.Term = match.IsDecided ? "KEY_CUP_LAST_MATCH" : cup.isMatchActive ? "KEY_QM_UNFINISHED" : "KEY_CUP_NEXT_MATCH";
        _Occasion.Text = CupWords.Occasion(cup, match);
        _Opponent.Show(CupWords.Team(match.OpponentOf(cup.userTeam))!);
        _Settings.Text = I2Utility.Format("KEY_CUP_SETTINGS", cup.tournamentSettings.Overs, I2Utility.Format(Difficulties[cup.tournamentSettings.Difficulty]));
    }
}
