/*
 * Holds the signals for two achievement requests, the full list and a player's own, each with a
 * success and a failure signal ending in the tag.
 */
using Game.Backend.Achievements;
using Achievement = Game.Backend.Achievements.Achievement;

namespace Game.Backend.Events;

public static class Achievements
{
    public static readonly Signal<List<Achievement>, string?> OnAllAchievementsRetrieved = new();
    public static readonly Signal<GWException, string?> OnAllAchievementsFailed = new();
    public static readonly Signal<List<UserAchievement>, string?> OnUserAchievementsRetrieved = new();
    public static readonly Signal<GWException, string?> OnUserAchievementsFailed = new();
}
