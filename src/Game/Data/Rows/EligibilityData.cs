namespace Game.Data;

public enum EligibilityTypeEnum
{
    eLevel,
    eRP,
    eRarrity_Rare,
    eRarrity_Common,
    eRarrity_Legendary,
    eRarrity_Uncommon,
    eEventTickets,
    ePremium,
    eGrind,
    eXP,
    eNone,
}

/// <summary>A condition for entering an event.</summary>
public sealed class EligibilityData
{
    public EligibilityTypeEnum _Type;

    /// <summary>So much is asked for.</summary>
    public int _Value;
    public bool _IsEligible;
}
