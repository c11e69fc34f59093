/*
 * Pairs a condition with its number, as SocialChallange_ChallangesFetch.AddCondition stores them.
 */
namespace Game.Data;

[StoredRecord]
public sealed class SocialChallange_ConditionsV
{
    public ConditionsEnum condition;
    public int Value;
}
