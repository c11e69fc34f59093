/*
 * Lists the criteria that earn milestone points, one row each with its caption and points. The
 * filter and the row text both rely on MilestonePoints.Caption, so a criterion that a match
 * doesn't count gets no row.
 */
using Framework.Ui;
using Game.App.Screens;

namespace Game.Events;

/// <summary>What earns milestone points, and how many.</summary>
public sealed class MilestoneInfoPopup : UiDialog
{
    public Rows entryParent = null!;

    public static void Open(MileStoneRewardsData milestones) => OpenToRead<MilestoneInfoPopup>("MilestoneInfoPopup").entryParent.Show(
        milestones.MilestoneRewardsCriterias.Where(static criterion => MilestonePoints.Caption(criterion.milestoneVariable) != null),
        static (MilestonesInfoPopupEntry entry, MilestoneRewardsCriteria criterion) => entry.SetInfo(criterion));
}

public sealed class MilestonesInfoPopupEntry : Component
{
    public Label criteriaTitle = null!;
    public Label criteriaValue = null!;

    /// <summary>
    /// The caption can't be null here because Open has dropped such criteria; another caller must
    /// filter likewise.
    /// </summary>
    public void SetInfo(MilestoneRewardsCriteria criterion) =>
        (criteriaTitle.Text, criteriaValue.Text) = (MilestonePoints.Caption(criterion.milestoneVariable)!, I2Utility.Format("KEY_MILESTONE_PTS", criterion.points));
}
