/*
 * Announces the outcome of listing quests, of listing a player's progress in them, and of updating
 * the status or the progress of one.
 */
using Game.Backend.Quests;

namespace Game.Backend.Events;

public static class Quests
{
    public static readonly Signal<List<GWQuest>, string?> OnQuestsListRetrieved = new();
    public static readonly Signal<GWException, string?> OnQuestsListFailed = new();
    public static readonly Signal<List<GWUserQuestProgress>, string?> OnUserQuestsListRetrieved = new();
    public static readonly Signal<GWException, string?> OnUserQuestsListFailed = new();
    /// <summary>
    /// Has the same arguments as the progress signal below, so a handler added to both can't tell
    /// from their types which change it was.
    /// </summary>
    public static readonly Signal<GWUserQuestProgress, string?> OnUserQuestStatusUpdated = new();
    public static readonly Signal<GWException, string?> OnUserQuestStatusUpdateFailed = new();
    public static readonly Signal<GWUserQuestProgress, string?> OnUserQuestProgressUpdated = new();
    public static readonly Signal<GWException, string?> OnUserQuestProgressUpdateFailed = new();
}
