namespace Game.Modes;

/// <summary>The screens that a full match asks for and waits for.</summary>
public enum MatchScreen
{
    Toss,
    BatOrBowl,
    Elevens,
    BatsmanSelection,
    BowlerSelection,
    ScoreBoard,
    BattingCard,
    BowlingCard,
    Partnerships,
    Manhattan,
    InningsComplete,
}
