/*
 * Announces the outcome of changing and of refreshing a group's scores; an update names the group
 * beside them, a refresh hands over the scores alone.
 */
using Game.Backend.Groups;

namespace Game.Backend.Events.Groups;

public static class Scores
{
    public static readonly Signal<GWUserGroup, GWGroupProfileScores, string?> OnGroupScoreUpdated = new();
    public static readonly Signal<GWException, string?> OnGroupScoreUpdateFailed = new();
    public static readonly Signal<GWGroupProfileScores, string?> OnGroupScoresRefreshed = new();
    public static readonly Signal<GWException, string?> OnGroupScoreRefreshFailed = new();
}
