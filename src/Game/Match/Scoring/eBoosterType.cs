namespace Game.Match;

/// <summary>The booster under which a ball was bowled.</summary>
public enum eBoosterType
{
    NONE,
    FREE_HIT,
    BONUS_BALL,
    DOUBLE_SCORE,
}
