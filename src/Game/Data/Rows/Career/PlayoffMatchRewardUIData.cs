namespace Game.Data;

/// <summary>What a season match has brought, kept until the player has seen it.</summary>
public sealed class PlayoffMatchRewardUIData
{
    /// <summary>Empty after a defeat, and once they are paid.</summary>
    public List<PvpSingleReward> lstMatchRewards = [];
    public PlayoffMilestoneRewardUIData milestoneRewardUIData = new();
    public List<SocialChallange_ChallangesFetch> matchChallenges = [];
    public bool isMatchWon;
    public bool isAnyNewChallengeCompleted;
    public int matchIndex;

    /// <summary>Which of all his wins it was: each is paid once, wherever he collects it.</summary>
    public int winCount;
}
