namespace Game.Data;

/// <summary>How far the player is in the play-off challenges of one season.</summary>
[StoredRecord]
public sealed class SeasonModeChallengesGWData
{
    public int mTotalChallengePts;
    public List<SocialChallange_ChallangesFetch> mPlayOffChallanges = [];
}
