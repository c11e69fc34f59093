namespace Framework.Animation;

/// <summary>How one man's face differs from the sculpted one. Each measure runs from about −1 to 1, and 0 leaves it as it is.</summary>
public sealed record FaceShape
{
    public static readonly FaceShape Plain = new();

    /// <summary>Of the whole head, with all that he wears on it.</summary>
    public float Width { get; init; }

    public float Jaw { get; init; }

    public float Chin { get; init; }

    public float Cheeks { get; init; }

    public float NoseWidth { get; init; }

    /// <summary>A long one is hooked, a short one turned up.</summary>
    public float NoseLength { get; init; }

    public float MouthWidth { get; init; }

    public float Lips { get; init; }

    public float EyesApart { get; init; }

    public float EyesOpen { get; init; }

    /// <summary>Lifts the outer corners of the eyes.</summary>
    public float EyeSlant { get; init; }

    /// <summary>0 is dark brown, a half hazel, 1 grey-blue.</summary>
    public float Iris { get; init; }

    public float BrowHeight { get; init; }

    /// <summary>How he looks when nothing moves him: stern below 0, friendly above.</summary>
    public float Temper { get; init; }

    /// <summary>Lines in the skin, from 0 to 1.</summary>
    public float Age { get; init; }
}
