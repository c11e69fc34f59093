/*
 * Fills a row for each challenge. Show numbers the challenges in their order and hands each to
 * SetData, which writes text and points and sets the marks by the given Marks value.
 */
using Framework.Ui;

namespace Game.Career;

/// <summary>One challenge: what it asks, its points, and whether it is done.</summary>
public sealed class PlayoffChallengeStatusTemplate : Component
{
    public Label txtChallengeInfo = null!;
    public Label txtChallengeRewardPts = null!;
    public SceneObject _Stripe = null!;
    public SceneObject _Completed = null!;
    public SceneObject _NotCompleted = null!;

    public enum Marks
    {
        None,
        Completed,

        /// <summary>The match is won: what isn't done has been missed.</summary>
        All,
    }

    /// <summary>
    /// Counting starts at 0, so the first row has the stripe and the second doesn't.
    /// </summary>
    public static void Show(Rows rows, IEnumerable<SocialChallange_ChallangesFetch> challenges, Marks marks) =>
        rows.Show(challenges.Index(), (PlayoffChallengeStatusTemplate row, (int Index, SocialChallange_ChallangesFetch Item) each) =>
            row.SetData(each.Item, marks, isEven: each.Index % 2 == 0));

    private void SetData(SocialChallange_ChallangesFetch challenge, Marks marks, bool isEven)
    {
        txtChallengeInfo.Text = I2Utility.GetTermValue(challenge.TextID);
        txtChallengeRewardPts.Text = I2Utility.Format("KEY_FIXTURE_CP_POINTS", challenge.reward.playoffChallangeRewards.ChallengePoints);
        _Stripe.IsActive = isEven;
        // A completed challenge is marked under Completed and All, an open one only under All.
        // Under Completed, as after a lost match, an open one therefore shows neither mark.
        _Completed.IsActive = marks != Marks.None && challenge.isChallangeComplete;
        _NotCompleted.IsActive = marks == Marks.All && !challenge.isChallangeComplete;
    }
}
