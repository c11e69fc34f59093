/*
 * Presents the champion or a drawn series, and beside it the teams that came close.
 * UpdateTournamentResult fills the panels from the scheduler's data and lets Others choose the
 * heading and teams. The first time it runs for a tournament it also reports the win or loss,
 * guarded by a saved flag.
 */
using Framework.Graphics;
using Framework.Ui;
using Game.Services;
using static Game.Tournaments.TournamentScheduler;

namespace Game.Tournaments;

/// <summary>Who has won the tournament, and who fell just short.</summary>
public sealed class UITournamentResultScreen : Component
{
    public Picture m_TrophyImage = null!;
    public Label m_TournamentStatus = null!;
    public FixtureSide m_WinnerPanel = null!;
    public Rgba _WonColour;

    /// <summary>Beside the champion: the last match but one, its loser, or the two of a drawn series.</summary>
    public SceneObject _Others = null!;
    public Label _OthersHeading = null!;
    public FixtureSide[] _OtherSides = [];

    public void UpdateTournamentResult()
    {
        var scheduler = TournamentScheduler.Instance;
        var cup = scheduler.data;
        var isDrawn = cup.tournamentWinner == MATCH_TIE;
        m_TrophyImage.Source = scheduler.GetTrophyTexturePath();
        // Hidden when the player has won; the menu's result stage is given the trophy in that
        // case.
        m_TrophyImage.Object.IsActive = cup.tournamentWinner != cup.userTeam;
        m_TournamentStatus.Term = isDrawn ? "KEY_CUP_SERIES_DRAWN" : "KEY_CUP_CHAMPIONS";
        m_TournamentStatus.Colour = cup.tournamentWinner == cup.userTeam ? _WonColour : Rgba.White;
        m_WinnerPanel.Object.IsActive = !isDrawn;
        m_WinnerPanel.Show(cup.tournamentWinner, cup.userTeam);

        // A drawn series has no champion, so all its teams stand here without a heading.
        var (heading, teams) = isDrawn ? ("", [.. cup.teamsInTournament]) : Others(cup);
        _Others.IsActive = scheduler.tournamentType != TournamentType.TRI_SERIES;
        _OthersHeading.Text = heading;
        // Sides beyond the number of teams are switched off: one team leaves only the first on.
        foreach (var (index, side) in _OtherSides.Index())
            if (side.Object.IsActive = index < teams.Length)
                side.Show(teams[index], cup.userTeam);
        if (!cup.isEndReported)
            Report(scheduler);
    }

    private static void Report(TournamentScheduler scheduler)
    {
        // Marked and saved before the report goes out, so opening the result again doesn't report
        // it twice. A drawn series is reported as lost.
        scheduler.data.isEndReported = true;
        scheduler.SaveData();
        if (scheduler.data.tournamentWinner == scheduler.data.userTeam)
            GameSocialAdapter.Instance.OnTournamentWin(scheduler.tournamentType);
        else
            GameSocialAdapter.Instance.OnTournamentLost(scheduler.tournamentType);
    }

    private static (string Heading, int[] Teams) Others(TournamentPrefs cup)
    {
        // Of 15 fixtures this is index 13. With a single fixture the maximum keeps the index at 0,
        // so that match itself is taken; an empty list would throw.
        var beforeLast = cup.fixtures[Math.Max(0, cup.fixtures.Count - 2)];
        var cameFar = cup.userTeam == cup.tournamentWinner || cup.userTeam == cup.tournamentRunnerUp || beforeLast.Has(cup.userTeam);
        // If that match isn't a knockout, only the final was one at most, and the runner-up is
        // shown. Otherwise a player who was in the final or in this match sees both its teams, and
        // one who went out earlier sees just its loser.
        return beforeLast.StageType != TournamentStage.KnockOut ? (I2Utility.Format("KEY_CUP_RUNNERS_UP"), [cup.tournamentRunnerUp])
            : cameFar ? (CupWords.Occasion(cup, beforeLast), [beforeLast.Team1, beforeLast.Team2])
            : (I2Utility.Format("KEY_CUP_KNOCKED_OUT", CupWords.Occasion(cup, beforeLast)), [beforeLast.LosingSide]);
    }
}
