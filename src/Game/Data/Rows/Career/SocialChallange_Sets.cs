namespace Game.Data;

/// <summary>A set of challenges between friends as its file gives it.</summary>
public sealed class SocialChallange_Sets
{
    public int Set_ID;
    public List<SocialChallange_Challanges> Challanges = [];

    /// <summary>The set as players work on it.</summary>
    public SocialChallange_SetsFetch Open() => new() { Set_ID = Set_ID, Challanges = Challanges.ConvertAll(challenge => challenge.Open()) };
}

public sealed class SocialChallange_Challanges
{
    public int Challange_ID;
    public SocialChallange_Rewards reward = new();
    public List<SocialChallange_Conditions> conditions = [];
    public string TextID = "";

    public SocialChallange_ChallangesFetch Open()
    {
        var challenge = new SocialChallange_ChallangesFetch { Challange_ID = Challange_ID, reward = reward, TextID = TextID };
        foreach (var condition in conditions)
            challenge.AddCondition(Enum.Parse<ConditionsEnum>(condition.condition), condition.Value);
        return challenge;
    }
}

public sealed class SocialChallange_Conditions
{
    /// <summary>The name of a <see cref="ConditionsEnum"/>.</summary>
    public string condition = "";
    public int Value;
}
