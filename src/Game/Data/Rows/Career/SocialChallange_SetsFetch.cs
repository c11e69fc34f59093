namespace Game.Data;

/// <summary>A set of challenges between friends, ready to be played.</summary>
public sealed class SocialChallange_SetsFetch
{
    public int Set_ID;
    public List<SocialChallange_ChallangesFetch> Challanges = [];
}
