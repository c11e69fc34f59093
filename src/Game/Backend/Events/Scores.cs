/*
 * Announces the outcome of updating and of fetching a player's scores; both successes carry the
 * player and the scores, so one handler fits both.
 */
namespace Game.Backend.Events;

public static class Scores
{
    public static readonly Signal<GWUser, GWProfileScores, string?> OnProfileScoresUpdated = new();
    public static readonly Signal<GWException, string?> OnProfileScoreUpdateFailed = new();
    public static readonly Signal<GWUser, GWProfileScores, string?> OnProfileScoresRetrieved = new();
    public static readonly Signal<GWException, string?> OnProfileScoresRetrievalFailed = new();
}
