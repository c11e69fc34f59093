global using Fixture = Game.Tournaments.TournamentScheduler.Match;
using Game.Modes;

namespace Game.Tournaments;

public sealed partial class TournamentScheduler
{
    /// <summary>No team yet, or no winner yet.</summary>
    public const int NOT_DECIDED = -1;

    public const int MATCH_TIE = -2;

    /// <summary>One fixture. What wasn't recorded is −1: the wickets and innings of a match that nobody played.</summary>
    [StoredRecord]
    public sealed class Match
    {
        public int Team1;
        public int Team2;
        public TournamentStage StageType;

        /// <summary>The league's groups come first, then the super series, then each round of the knockouts.</summary>
        public int Group;
        public int Winner = NOT_DECIDED;

        /// <summary>Whose innings the winner's figures are. In a tied knockout it is the side that went through.</summary>
        public int WinningSide = NOT_DECIDED;
        public int WinnerRuns = -1;
        public int WinnerWickets = -1;
        public int WinnerBallsPlayed = -1;
        public int LoserRuns = -1;
        public int LoserWickets = -1;
        public int LoserBallsPlayed = -1;

        /// <summary>0 for the side that batted first.</summary>
        public int WinnerInnings = -1;
        public int LoserInnings = -1;

        /// <summary>It is no longer offered to the player.</summary>
        public bool IsOutOfGamePlay;

        public bool IsDecided => Winner != NOT_DECIDED;

        public bool HasTeams => Team1 != NOT_DECIDED && Team2 != NOT_DECIDED;

        public int LosingSide => OpponentOf(WinningSide);

        public bool Has(int team) => Team1 == team || Team2 == team;

        public int OpponentOf(int team) => Team1 == team ? Team2 : Team1;

        public PlayedMatch.Side InningsOf(int team) =>
            team == WinningSide ? new(team, WinnerRuns, WinnerBallsPlayed, WinnerWickets) : new(team, LoserRuns, LoserBallsPlayed, LoserWickets);
    }

    /// <summary>One row of a table.</summary>
    [StoredRecord]
    public sealed class TeamPerformance
    {
        public int Team;
        public int matchesPlayed;
        public int wins;
        public int loses;
        public int tie;
        public int points;
        public int ballsPlayed;
        public int runsScored;
        public float NetRunRate;
        public int group;
    }

    [StoredRecord]
    public sealed class TournamentSettings
    {
        public int Overs;

        /// <summary>A <see cref="Game.Match.GameDifficulty"/>.</summary>
        public int Difficulty;
        public int StadiumId;
        public int StadiumMode;
    }
}
