namespace Game.Data;

/// <summary>The entry to the next match of a live tournament: paid in currency or by a video, and used up when the match begins.</summary>
public sealed record PaidEntry(string EventId)
{
    private static readonly PerWorld<PaidEntry?> OfOpened = new();

    /// <summary>That of the tournament which the player has opened last.</summary>
    public static ref PaidEntry? Opened => ref OfOpened.Value;

    public bool IsPaid
    {
        get => PlayerPrefsPlus.GetInt("isEnter" + EventId) == 1;
        set => PlayerPrefsPlus.SetInt("isEnter" + EventId, value ? 1 : 0);
    }
}
