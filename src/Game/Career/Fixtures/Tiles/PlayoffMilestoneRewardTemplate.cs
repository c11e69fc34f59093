using Framework.Ui;

namespace Game.Career;

/// <summary>One reward of a milestone over its stretch of the bar of challenge points.</summary>
public sealed class PlayoffMilestoneRewardTemplate : Component
{
    public PfSeasonRewardBlock reward = null!;
    public Label txtChallengePts = null!;
    public ProgressBar currentValue = null!;

    /// <summary>As wide as the bar is full; the marker stands at its end.</summary>
    public Widget currCPObject = null!;
    public Label _CurrentPoints = null!;
    public SceneObject _Bar = null!;
    public SceneObject _Reached = null!;

    /// <summary>Darkens a reward that isn't among those to collect.</summary>
    public SceneObject _Faded = null!;

    public int lowCP { get; private set; }

    public int highCP { get; private set; }

    /// <summary>Fan points come with the milestone itself.</summary>
    public bool HasBar => _Bar.IsActive;

    public void SetData(PvpSingleReward shown, int low, int high)
    {
        (lowCP, highCP) = (low, high);
        reward.SetData(shown);
        _Bar.IsActive = shown.iRewardType is not (RewardTypeEnum.eFanPoint or RewardTypeEnum.None);
        txtChallengePts.Text = I2Utility.Format("KEY_FIXTURE_CP_POINTS", high);
    }

    /// <param name="most">The points that can be had before the milestone.</param>
    public void ShowReach(int most)
    {
        _Faded.IsActive = HasBar && highCP > most;
        if (_Faded.IsActive)
            txtChallengePts.Text = I2Utility.Format("KEY_FIXTURE_OUT_OF_REACH", highCP);
    }

    public void ShowPoints(float points)
    {
        var part = points >= highCP ? 1 : Math.Max(0, points - lowCP) / Math.Max(1, highCP - lowCP);
        currentValue.Amount = part;
        currCPObject.Width = new Length(LengthKind.Part, part);
        currCPObject.Object.IsActive = points > lowCP && points <= highCP;
        _CurrentPoints.Text = $"{(int)points}";
        _Reached.IsActive = HasBar && points >= highCP;
    }
}
