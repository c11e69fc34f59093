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
        set
        {
            PlayerPrefsPlus.SetInt("isEnter" + EventId, value ? 1 : 0);
            if (!value)
                Fee = 0;
        }
    }

    /// <summary>So much of the event's currency has been paid; nothing for a video.</summary>
    public int Fee
    {
        get => PlayerPrefsPlus.GetInt("KEY_LIVE_FEE" + EventId);
        set => PlayerPrefsPlus.SetInt("KEY_LIVE_FEE" + EventId, value);
    }
}
