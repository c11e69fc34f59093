using System.Text.Json.Nodes;

namespace Game.Backend.Achievements;

/// <summary>What a goal gives; the game doesn't look into it.</summary>
public sealed record Reward(JsonObject? data);

/// <summary>Compares one of the player's scores with a value.</summary>
public sealed record GoalRequirement(string? op, string? field, string? value);

/// <summary>One step of an achievement.</summary>
public sealed record Goal(string? description, Reward reward, GoalRequirement requirement)
{
    public static Goal Create(JsonNode goal)
    {
        var requirement = goal.Need("requirements");
        return new(
            goal.NeedTextOrNull("description"), new(goal.NeedOrNull("reward")?.AsObject()),
            new(requirement.NeedTextOrNull("operator"), requirement.NeedTextOrNull("field"), requirement.NeedTextOrNull("value")));
    }
}

/// <summary>An achievement that the server knows. Those that the game shows are another list.</summary>
public record Achievement(string? id, string? name, string? description, bool incremental, bool repeatable, int total_goals, List<Goal> goals)
{
    internal static Achievement Read(JsonNode entry) => Read(entry, "goals");

    protected static Achievement Read(JsonNode entry, string goals) => new(
        entry.NeedTextOrNull("id"), entry.NeedTextOrNull("name"), entry.NeedTextOrNull("descr"), entry.Need("incremental").Flag(), entry.Need("repeatable").Flag(),
        (int)entry.Need("total_goals").Whole(), [.. entry.Need(goals).Elements().Select(Goal.Create)]);
}

/// <summary>How far a user has come with one.</summary>
public sealed record UserAchievement : Achievement
{
    private UserAchievement(Achievement achievement)
        : base(achievement)
    {
    }

    public required GWUser owner { get; init; }

    public float completion_percentage { get; private init; }

    public List<Goal> completed_goals => goals;

    /// <summary>None when all are reached.</summary>
    public Goal? next_goal { get; private init; }

    internal static UserAchievement Read(JsonNode entry, GWUser owner) => new(Read(entry, "completed_goals"))
    {
        owner = owner,
        completion_percentage = (float)entry.Need("completion").Number(),
        next_goal = entry.NeedOrNull("next_goal") is { } next ? Goal.Create(next) : null,
    };
}
