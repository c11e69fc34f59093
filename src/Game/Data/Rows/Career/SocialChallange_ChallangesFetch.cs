namespace Game.Data;

/// <summary>A challenge the player works on: what it asks, how far he is, what it gives.</summary>
[StoredRecord]
public sealed class SocialChallange_ChallangesFetch
{
    public int Challange_ID;

    /// <summary>It has to be done within one match.</summary>
    public bool isInOneMatch;
    public bool isProgressive;
    public bool isChallangeComplete;
    public bool isClaimed;

    /// <summary>Fractions of the target, before and after the last match.</summary>
    public float oldProgression;
    public float progression;
    public SocialChallange_Rewards reward = new();
    public List<HasConditionComplete> hasConditionComplete = [];
    public int targetProgress;
    public List<SocialChallange_ConditionsV> conditions = [];
    public string TextID = "";
    public string progressText = "0/0";

    /// <summary>The condition whose progress is shown, −1 for none.</summary>
    public int progressionMatrixId = -1;

    /// <summary>How far the counted condition is; none when the challenge counts something that it doesn't ask for.</summary>
    internal HasConditionComplete? Progress => hasConditionComplete.FirstOrDefault();

    /// <summary>Adds a condition. The last one decides whether one match has to be enough.</summary>
    public void AddCondition(ConditionsEnum condition, int value)
    {
        conditions.Add(new SocialChallange_ConditionsV { condition = condition, Value = value });
        isInOneMatch = condition == ConditionsEnum.MATCH && value == 1;
        isProgressive = !isInOneMatch;
    }

    public void ClearUnlessComplete()
    {
        if (isChallangeComplete)
            return;
        Progress?.Set(0, 0);
        Show(0, 0);
    }

    internal void Show(int before, int now)
    {
        isChallangeComplete = Progress?.isConditionComplete == true;
        (oldProgression, progression) = targetProgress > 0 ? ((float)before / targetProgress, (float)now / targetProgress) : (0, 0);
        progressText = $"{now}/{targetProgress}";
    }
}
