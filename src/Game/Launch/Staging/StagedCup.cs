/*
 * Brings a tournament to a chosen point by feeding invented results through the scheduler, then
 * opens its screens. Enter goes by way of HomeVisit, which loads the home screen and calls Show
 * once that is ready. Show picks the tournament, lets Play record a match for each letter of
 * Results, and may turn to a Page.
 */
using Game.App.Screens;
using Game.Home;
using Game.Match;
using Game.Modes;
using Game.Tournaments;

namespace Game.Launch;

/// <summary>A tournament in which the player has played some matches already, for looking at its screens.</summary>
/// <param name="Results">A letter a match: W won, L lost, T tied.</param>
public sealed record StagedCup(TournamentType Type, string Results, UITournamentMainMenuScreen.Page? Page = null) : IWayIn
{
    private const int Overs = 5;
    private const int Balls = Overs * CurrentOver.BallsInOver;

    /// <summary>As in "WORLD_CUP/WWL/Standings"; all but the type may be left out.</summary>
    public static StagedCup Parse(string text) => text.Split('/') is var words && Enum.Parse<TournamentType>(words[0]) is var type && TournamentFamilies.All.Contains(type)
        ? new(type, words.ElementAtOrDefault(1) ?? "", words.Length > 2 ? Enum.Parse<UITournamentMainMenuScreen.Page>(words[2]) : null)
        : throw new ArgumentException("there is no such tournament.");

    public void Enter() => new HomeVisit(Show).Enter();

    /// <summary>Without any results it stops at the choice of a team.</summary>
    public void Show(UiHome home)
    {
        home.OnClickTournament();
        // Where no veteran may be made, only the tournament screen opens and the scheduler is left
        // alone.
        if (!Veteran.MayBeMade)
            return;
        var scheduler = TournamentScheduler.Instance;
        scheduler.SetTournamentType(Type);
        // Page is ignored in this case, since the method returns before reading it.
        if (Results.Length == 0)
        {
            home.ShowChildScreen(UiScreenID.SCREEN_TOURNAMENT_TEAMSELECTION_SCREEN);
            return;
        }
        // A tournament that is already under way is kept as it is, and Results are not added to
        // it.
        if (!scheduler.HasTournamentStarted())
            Play(scheduler);
        home.ShowChildScreen(UiScreenID.SCREEN_TOURNAMENT_MAINMENU_SCREEN);
        if (Page is { } page)
            home.StartTask(TurnTo(page, (UITournamentMainMenuScreen)home.GetScren(UiScreenID.SCREEN_TOURNAMENT_MAINMENU_SCREEN)));
    }

    private static IEnumerator<Wait> TurnTo(UITournamentMainMenuScreen.Page page, UITournamentMainMenuScreen menu)
    {
        // The page is turned only after the menu's loading bar has gone.
        yield return Wait.For(() => !menu._LoadingBar.IsActive);
        menu._Pages.Chosen = (int)page;
    }

    private void Play(TournamentScheduler scheduler)
    {
        var cup = scheduler.data;
        (cup.userTeam, cup.tournamentSettings) = (cup.teamsInTournament[0], new() { Overs = Overs, Difficulty = (int)GameDifficulty.MEDIUM });
        scheduler.StartTournament();
        foreach (var result in Results)
        {
            // Letters beyond the last match on offer are dropped.
            if (scheduler.GetMatchDataToPlay() is not { } match)
                return;
            var (runs, margin) = (RandomSource.Play.Range(45, 70), RandomSource.Play.Range(1, 15));
            // With 50 runs and a margin of 10 the opponent gets 40 for W, 51 for L and 50 for T or
            // any other letter.
            var reply = result switch { 'W' => runs - margin, 'L' => runs + 1, _ => runs };
            cup.isMatchActive = true;
            QMTStateApplyGameRule.OnTournamentMatchDecided.Raise(new(new(cup.userTeam, runs, Balls, 3), new(match.OpponentOf(cup.userTeam), reply, Balls, 5)));
            // Called after each result, before the next match is asked for.
            scheduler.StartTournament();
        }
    }
}
