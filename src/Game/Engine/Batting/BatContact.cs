namespace Game.Engine;

/// <summary>How the bat meets the ball. Every shot has forces for each.</summary>
public enum BatContact
{
    eTooEarly,
    eEarly,
    ePerfact,
    eLate,
    eTooLate,
    eInsideEdge,
    eOutsideEdge,
}
