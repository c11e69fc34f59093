/*
 * Settles a tournament's matches with invented scores. The constructor picks team and overs where
 * none are given, draws the fixtures and has the matches without the player decided. Play then
 * settles his next match and lets the others follow, which can fill the teams of later fixtures;
 * PlayOut repeats this until Next finds nothing.
 */
using Framework;
using Game.Data;
using Game.Modes;
using Game.Tournaments;
using Fixture = Game.Tournaments.TournamentScheduler.Match;

namespace Game.Tests.Tournaments;

/// <summary>A tournament played through without a match scene or a file. The player wins, loses, ties or forfeits as chance has it.</summary>
internal sealed class CupRun
{
    private readonly TournamentResults results;

    public CupRun(TournamentConfig row, int? team = null, int? overs = null)
    {
        Cup = TournamentPrefs.Of(row);
        Cup.userTeam = team ?? RandomSource.Play.Pick(row.TeamIDs);
        Cup.tournamentSettings.Overs = overs ?? RandomSource.Play.Pick(QuickMatchEntry.kOvers);
        FixtureDraw.Make(Cup);
        results = new(Cup);
        results.DecideNonUserWinner();
    }

    public enum Outcome
    {
        Win,
        Loss,
        Tie,
        Forfeit,
    }

    public TournamentPrefs Cup { get; }

    /// <summary>
    /// Null means that he has no open match with both teams known, be it that he is out or that the
    /// cup is over.
    /// </summary>
    public Fixture? Next => Cup.fixtures.Find(match => match is { HasTeams: true, IsDecided: false } && match.Has(Cup.userTeam));

    public TournamentPrefs PlayOut(Outcome? always = null)
    {
        while (Next != null)
            Play(always);
        return Cup;
    }

    /// <summary>
    /// Needs a fixture in Next.
    /// </summary>
    public void Play(Outcome? outcome = null)
    {
        var (chance, match, balls) = (RandomSource.Play, Next!, Cup.tournamentSettings.Overs * 6);
        outcome ??= chance.Pick(Enum.GetValues<Outcome>());
        // A tie is also booked with the player's team as winner; a loss or a forfeit goes to the
        // opponent.
        var winner = outcome is Outcome.Win or Outcome.Tie ? Cup.userTeam : match.OpponentOf(Cup.userTeam);
        var setter = new PlayedMatch.Side(match.OpponentOf(winner), chance.Range(1, 2 * balls), balls, chance.Range(0, 10));
        // The side batting first always loses, so the chaser gets at least one run more. The
        // switch below then overrides this: a forfeit empties both scores, a tie copies the
        // setter's, and otherwise the setter is sometimes all out one ball early.
        var chaser = new PlayedMatch.Side(winner, setter.Runs + chance.Range(1, 7), chance.Range(1, balls + 1), chance.Range(0, 10));
        (chaser, setter) = outcome switch
        {
            Outcome.Forfeit => (new(winner, 0, 0, 0), new(setter.TeamId, 0, 0, 0)),
            Outcome.Tie => (setter with { TeamId = winner }, setter),
            _ => (chaser, chance.Range(0, 3) == 0 ? setter with { Wickets = 10, Balls = balls - 1 } : setter),
        };
        results.SetMatchWinner(match, chaser, setter, outcome == Outcome.Tie, battedFirst: setter.TeamId);
        results.DecideNonUserWinner();
    }
}
