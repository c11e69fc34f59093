namespace Game.Data;

public enum KnockoutType
{
    /// <summary>A seeded bracket.</summary>
    Eliminator,

    /// <summary>First against second, the loser gets another chance.</summary>
    Qualifier,

    /// <summary>A ladder from the bottom to the top.</summary>
    BTTQualifier,
}
