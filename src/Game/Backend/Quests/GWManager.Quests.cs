/*
 * Fetches quests and a user's progress, and sends changes of status or progress to the server.
 * Each method takes its endpoint from QuestRows, fills it by Ask and raises an event of Hub from
 * the reply. The endpoints carry their failure events, so Execute gets only the handler for
 * success. A status change brings listeners a new record, whereas a progress change updates the
 * caller's.
 */
using Game.Backend.Quests;
using static Game.Backend.Endpoint;
using Hub = Game.Backend.Events.Quests;

namespace Game.Backend;

/// <content>Quests, and how far a user has come with them.</content>
public sealed partial class GWManager
{
    /// <param name="deleted">Only those that are deleted, or only those that aren't.</param>
    public static void FetchAllQuests(bool? deleted = null, string? TAG = null) =>
        QuestRows.All.Ask(TAG).AddIfGiven("deleted", deleted is { } isDeleted ? isDeleted ? 1 : 0 : null).Execute(data =>
            Hub.OnQuestsListRetrieved.Raise([.. data.Need("quests").Elements().Select(static entry => new GWQuest(entry))], TAG));

    /// <summary>
    /// Without a quest_status the filter isn't sent. The owner is put into each record, which later
    /// updates take him from.
    /// </summary>
    public static void FetchUserQuests(GWUser owner, string? quest_status = null, string? TAG = null) =>
        QuestRows.OfUser.Ask(TAG, owner).AddIfFilled("status", quest_status).Execute(data =>
            Hub.OnUserQuestsListRetrieved.Raise([.. data.Need("user_quests").Elements().Select(entry => new GWUserQuestProgress(owner, entry))], TAG));

    /// <summary>
    /// The record must have its quest, since the id for the path comes from it.
    /// </summary>
    public static void UpdateUserQuestStatus(GWUserQuestProgress map, string new_status, string? TAG = null) =>
        UpdateUserQuestStatus(map.owner, map.quest!, new_status, TAG);

    /// <summary>The event brings a new record; the caller's stays as it is.</summary>
    public static void UpdateUserQuestStatus(GWUser owner, GWQuest quest, string new_status, string? TAG = null) =>
        QuestRows.Status.Ask(TAG, quest.id.ToString(GUID_FORMAT_STRING), owner).AddField("status", new_status).Execute(data =>
            Hub.OnUserQuestStatusUpdated.Raise(new(owner, data.Need("user_quest")), TAG));

    /// <summary>
    /// Null or empty progress throws before anything is sent. The record must have its quest here
    /// too.
    /// </summary>
    public static void UpdateUserQuestProgress(GWUserQuestProgress map, IReadOnlyDictionary<string, double>? new_progress, string? TAG = null)
    {
        if (new_progress is not { Count: > 0 })
            throw new ArgumentException($"new progress map is {(new_progress == null ? "null" : "empty")}");
        var request = QuestRows.Progress.Ask(TAG, map.quest!.id.ToString(GUID_FORMAT_STRING), map.owner);
        foreach (var (name, value) in new_progress)
            request.AddField(name, ModuleRequest.Digits(value));
        request.Execute(data =>
        {
            // The caller's record changes only when the reply arrives, and before the event, so
            // listeners see the new progress in the same object.
            map.update(data.Need("user_quest"));
            Hub.OnUserQuestProgressUpdated.Raise(map, TAG);
        });
    }

    /// <summary>
    /// In the paths with three placeholders the quest's id and its owner fill them together; the
    /// owner alone accounts for two.
    /// </summary>
    private static class QuestRows
    {
        public static readonly Endpoint All = Get("quests", Hub.OnQuestsListFailed);
        public static readonly Endpoint OfUser = Get("quests/{0}/{1}", Hub.OnUserQuestsListFailed);
        public static readonly Endpoint Status = Post("quests/{0}/{1}/{2}", Hub.OnUserQuestStatusUpdateFailed);
        public static readonly Endpoint Progress = Post("quests/{0}/{1}/{2}/progress", Hub.OnUserQuestProgressUpdateFailed);
    }
}
