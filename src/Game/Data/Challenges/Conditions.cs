namespace Game.Data;

/// <summary>What a challenge asks for and the figures of a match are both lists of conditions with their values.</summary>
public static class Conditions
{
    public static SocialChallange_ConditionsV? Entry(this List<SocialChallange_ConditionsV> list, ConditionsEnum name) =>
        list.Find(name, static (entry, wanted) => entry.condition == wanted);

    public static int? ValueOf(this List<SocialChallange_ConditionsV> list, ConditionsEnum name) => list.Entry(name)?.Value;
}
