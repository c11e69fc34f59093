using Framework.Ui;
using Game.App.Screens;
using Game.Services;

namespace Game.Career;

/// <summary>The challenges of the match just played, and their points flowing into the milestone's bar.</summary>
public sealed class PlayoffChallengeRewardPopup : UiDialog
{
    public Rows _Challenges = null!;
    public MilestoneTrack _Track = null!;
    public Label txtEarnedPts = null!;

    /// <param name="match">What it has brought.</param>
    /// <param name="pointsLeft">What the matches before the milestone can still bring.</param>
    public void SetData(PlayoffMatchRewardUIData match, int pointsLeft)
    {
        var milestone = match.milestoneRewardUIData;
        PlayoffChallengeStatusTemplate.Show(
            _Challenges, match.matchChallenges, match.isMatchWon ? PlayoffChallengeStatusTemplate.Marks.All : PlayoffChallengeStatusTemplate.Marks.Completed);
        txtEarnedPts.Text = "+" + I2Utility.Format("KEY_FIXTURE_CP_POINTS", milestone.earnedCPPoints);
        var before = milestone.userCPPoints - milestone.earnedCPPoints;
        _Track.Show(milestone.lstMilestoneRewardUIData, before, milestone.earnedCPPoints + pointsLeft);
        _Track.Fill(before, milestone.userCPPoints);
        foreach (var challenge in match.matchChallenges)
            AnalyticsEvent.TournamentChallengeEvent(
                match.matchIndex, challenge.isChallangeComplete, $"{challenge.Challange_ID}", challenge.reward.playoffChallangeRewards.ChallengePoints, milestone.userCPPoints);
    }
}
