namespace Game.Engine;

/// <summary>
/// Where things are on the ground, in world units: 1.35 to a real metre. The origin is the middle of the pitch
/// and the ball is bowled towards −z.
/// </summary>
public static class Pitch
{
    /// <summary>The batsman's stumps stand at −13.6, the bowler's at 13.6.</summary>
    public const float StumpsZ = 13.6f;
    public const float StumpsHalfWidth = 0.154f;
    public const float StumpsHeight = 0.96f;

    /// <summary>Where the striker takes guard; a shot must be asked for before the ball is there.</summary>
    public const float StrikerZ = -12.1f;

    /// <summary>From here on it shows what becomes of a ball that the bat didn't touch.</summary>
    public const float OutcomeZ = -13.1f;

    public const float Rope = 81;

    /// <summary>The advertising boards behind the rope, and how high they are.</summary>
    public const float Boards = 85;
    public const float BoardsHeight = 1.3f;
}
