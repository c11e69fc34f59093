namespace Game.Data;

/// <summary>What the challenges of a season and those between friends share: the figures they are held against, and the choice of a set.</summary>
public abstract class UserSocialChallenge
{
    private readonly List<SocialChallange_ConditionsV> mCurrentMatchStats = [];

    /// <summary>What the key of the chosen set begins with.</summary>
    public abstract string pChallengeSetIndex { get; }

    /// <summary>What the key of the sets that have had their turn begins with.</summary>
    public abstract string pChallengeSetInfoList { get; }

    /// <summary>The id under which the challenges are stored.</summary>
    public string pSeasonId { get; set; } = "";

    public abstract List<SocialChallange_ChallangesFetch> GetChallengesFromServer();

    public abstract void UpdateChallengesData(List<SocialChallange_ChallangesFetch> challenges, int points, bool updateOnServer);

    public abstract void InitializeNewChallengeData(List<SocialChallange_ChallangesFetch>? challenges);

    /// <summary>Holds the challenges against the figures that are set. The list is replaced by a copy with the outcome.</summary>
    public abstract void EvaluateChallengeConditions(ref List<SocialChallange_ChallangesFetch> challenges);

    public void SetStatsData(ConditionsEnum condition, int value)
    {
        if (mCurrentMatchStats.Entry(condition) is { } known)
            known.Value = value;
        else
            mCurrentMatchStats.Add(new SocialChallange_ConditionsV { condition = condition, Value = value });
    }

    public List<SocialChallange_ConditionsV> GetStatsData() => mCurrentMatchStats;

    public void ResetStats() => mCurrentMatchStats.Clear();

    public string GetFormattedPrefOfItemList(int index) => pChallengeSetInfoList + index;

    public string GetFormattedPrefOfItem(int index) => pChallengeSetIndex + index;

    /// <summary>Any of so many sets, but each once before one comes again; -1 when there are none.</summary>
    public int GetNextSetOfChallangeIndex(int item, int count)
    {
        if (count <= 0)
        {
            Log.Warning("There is no set of challenges to choose from.");
            return -1;
        }
        var used = PlayerPrefsPlus.GetJson<JsonHelper.Wrapper<int>>(GetFormattedPrefOfItemList(item))?.Items ?? [];
        if (!Enumerable.Range(0, count).Except(used).Any())
            used = [];
        var pick = RandomSource.Play.Pick(Enumerable.Range(0, count).Except(used).ToArray());
        PlayerPrefsPlus.SetString(GetFormattedPrefOfItemList(item), JsonHelper.ToJson<int>([.. used, pick]));
        PlayerPrefsPlus.SetInt(GetFormattedPrefOfItem(item), pick);
        return pick;
    }
}
