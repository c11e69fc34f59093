/*
 * Holds quests and a user's progress on them, both filled from the server's JSON. GWQuest.update
 * writes into the same object, while GWUserQuestProgress.update keeps its own object but puts a
 * new GWQuest into it. UpdateStatus and UpdateProgress change nothing here themselves: they hand
 * this progress to GWManager.
 */
using System.Text.Json.Nodes;

namespace Game.Backend.Quests;

/// <summary>A task that the server offers. It is carried, not interpreted.</summary>
public sealed class GWQuest
{
    public GWQuest()
    {
    }

    public GWQuest(JsonNode quest_data) => update(quest_data);

    public Guid id { get; private set; }

    public string? name { get; private set; }

    public string? description { get; private set; }

    public string? image_url { get; private set; }

    public string? quest_type { get; private set; }

    public string? eligibility { get; private set; }

    public string? rewards { get; private set; }

    public DateTime start_time { get; private set; }

    public DateTime end_time { get; private set; }

    public List<Dictionary<string, string>> criteria { get; private set; } = [];

    public bool repeatable { get; private set; }

    public bool deleted { get; private set; }

    /// <summary>
    /// The id is parsed first, so one that is no Guid throws before a property has changed. The
    /// name takes whatever is read, even null.
    /// </summary>
    public void update(JsonNode quest_data)
    {
        id = Guid.Parse(quest_data.Need("id").Text());
        name = quest_data.NeedTextOrNull("name");
        // From here on a key that is absent or null keeps the old value, so a partial node can't
        // blank what is known.
        description = quest_data["description"]?.Text() ?? description;
        image_url = quest_data["image_url"]?.Text() ?? image_url;
        quest_type = quest_data["quest_type"]?.Text() ?? quest_type;
        eligibility = quest_data["eligibility"]?.Text() ?? eligibility;
        rewards = quest_data["rewards"]?.Text() ?? rewards;
        start_time = quest_data["start_time"].Date() ?? start_time;
        end_time = quest_data["end_time"].Date() ?? end_time;
        repeatable = quest_data["repeatable"]?.Flag() ?? repeatable;
        deleted = quest_data["deleted"]?.Flag() ?? deleted;
        // The list is replaced as a whole, not merged.
        criteria = quest_data["criteria"]?.Elements().Select(Json.Texts).ToList() ?? criteria;
    }
}

/// <summary>How far a user has come with a quest.</summary>
public sealed class GWUserQuestProgress(GWUser owner, GWQuest? quest)
{
    public static readonly string[] VALID_STATUS_STRS = ["complete", "active", "in_progress", "inactive"];

    public GWUserQuestProgress(GWUser owner, JsonNode quest_data)
        : this(owner, quest: null) => update(quest_data);

    public GWUser owner { get; } = owner;

    public GWQuest? quest { get; private set; } = quest;

    public string? status { get; private set; }

    public Dictionary<string, double> progress { get; } = [];

    public long completion_count { get; private set; }

    public void update(JsonNode quest_data)
    {
        status = quest_data.NeedTextOrNull("status");
        // The dictionary has no setter and is refilled in place, so whoever holds it sees the new
        // numbers. Null leaves the old ones.
        if (quest_data.NeedOrNull("progress") is { } told)
            progress.ReplaceWith(told);
        completion_count = quest_data["completion_count"]?.Whole() ?? completion_count;
        // This makes another object, so a reference taken from quest earlier keeps the old data.
        quest = new(quest_data.Need("quest"));
    }

    public void UpdateStatus(string new_status, string? TAG = null)
    {
        // The comparison is exact: "active" passes, "Active" throws, and then no request is made.
        if (!VALID_STATUS_STRS.Contains(new_status))
            throw new ArgumentException($"status string '{new_status}' not one of {string.Join(", ", VALID_STATUS_STRS)}");
        GWManager.UpdateUserQuestStatus(this, new_status, TAG);
    }

    public void UpdateProgress(IReadOnlyDictionary<string, double>? new_progress, string? TAG = null) => GWManager.UpdateUserQuestProgress(this, new_progress, TAG);
}
