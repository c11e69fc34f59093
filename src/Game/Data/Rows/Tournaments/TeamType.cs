namespace Game.Data;

/// <summary>The pools from which quick matches and tournaments take their teams.</summary>
public enum TeamType
{
    None = -1,
    International = 0,
    AussieT20,
    Masters,
    Under19,
    PremierLeague,
    NorthLeague,
    DeltaLeague,
    EnglishT20,
    WomensLeague,
    Max,
}
