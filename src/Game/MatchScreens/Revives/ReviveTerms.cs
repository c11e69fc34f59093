namespace Game.MatchScreens;

/// <summary>What one revive costs.</summary>
/// <param name="Number">Which of the match it is, counted from 1.</param>
/// <param name="Text">What the popup says of it.</param>
public sealed record ReviveTerms(int Number, string Text)
{
    /// <summary>Without a price above nothing it can't be had for gems.</summary>
    public int Gems { get; init; }

    /// <summary>What a subscriber pays.</summary>
    public int Tokens { get; init; }

    /// <summary>It can be had for a video, whenever there is one.</summary>
    public (Services.AdsManager.AdsPlacementName Placement, string Event)? Video { get; init; }
}

/// <summary>What the player has made of an offer.</summary>
public enum ReviveAnswer
{
    Declined,
    Gems,
    Subscription,
    Video,

    /// <summary>The offer still stands.</summary>
    VideoBrokenOff,
}
