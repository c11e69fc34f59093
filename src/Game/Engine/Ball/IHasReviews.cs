namespace Game.Engine;

/// <summary>A match in which an umpire's decision can be challenged.</summary>
public interface IHasReviews
{
    int mDrs_Count_FieldingTeam { get; }

    int mDrs_Count_BattingTeam { get; }

    /// <summary>Gives a review back, or takes one.</summary>
    void UpdateFieldingDrsCount(bool isDrsRetained);

    void UpdateBattingDrsCount(bool isDrsRetained);
}
