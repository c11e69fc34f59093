namespace Game.Career;

/// <summary>A set of challenges between friends as its file gives it.</summary>
public sealed class SocialChallange_Sets
{
    public int Set_ID;
    public List<SocialChallange_Challanges> Challanges = [];
}

public sealed class SocialChallange_Challanges
{
    public int Challange_ID;
    public SocialChallange_Rewards reward = new();
    public List<SocialChallange_Conditions> conditions = [];
    public string TextID = "";
}

public sealed class SocialChallange_Conditions
{
    /// <summary>The name of a <see cref="ConditionsEnum"/>.</summary>
    public string condition = "";
    public int Value;
}
