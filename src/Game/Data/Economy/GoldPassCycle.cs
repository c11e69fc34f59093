namespace Game.Data;

/// <summary>At the end of each period enough fan points become a gold pass, and too few are cut back.</summary>
public static class GoldPassCycle
{
    /// <summary>How far the popup has shown the player's fan points.</summary>
    public const string AchievedKey = "KEY_ACHIEVED_FAN_POINTS";

    private const string PendingEndKey = "_RewardForGoldPassTimerkey_Timer";

    /// <summary>The date in the table, or without one the end of the server's month.</summary>
    public static DateTime PeriodEnd => UtcText.Read(Rules._FanPointResetTimer) ?? new DateTime(Now.Year, Now.Month, 1, 0, 0, 0, DateTimeKind.Utc).AddMonths(1);

    private static GlobalData Rules => StaticGameData.Instance.pGlobalDataInstance;

    private static DateTime Now => GlobalTimer.Instance.GetCurrentDateTime();

    /// <summary>Settles each period when it ends, and at once the one that ended while the game was closed.</summary>
    public static IEnumerator<Wait> Follow()
    {
        CheckTimerStatus();
        while (PeriodEnd is var end && IsAhead(end))
        {
            yield return Wait.For(() => !IsAhead(end));
            CheckTimerStatus();
        }
    }

    /// <summary>Settles the period that has ended since the last look, and notes the end of the one that runs.</summary>
    public static void CheckTimerStatus()
    {
        if (UtcText.Read(PlayerPrefsPlus.GetString(PendingEndKey)) is { } pendingEnd)
        {
            if (IsAhead(pendingEnd) && pendingEnd <= PeriodEnd)
                return;

            // Marked, so that a second machine of this player doesn't settle it again. An end beyond the next was noted by a clock that has been set back since.
            if (!IsAhead(pendingEnd))
            {
                ProfileManager.Instance.PayOnce($"gold-pass-{UtcText.Write(pendingEnd)}", CheckForGoldPass);
                PlayerPrefsPlus.SetInt(AchievedKey, ProfileManager.Instance.GetCurrUserFanPoints());
            }
        }
        PlayerPrefsPlus.DeleteKey(PendingEndKey);
        if (IsAhead(PeriodEnd))
            PlayerPrefsPlus.SetString(PendingEndKey, UtcText.Write(PeriodEnd));
    }

    private static bool IsAhead(DateTime moment) => (moment - Now).TotalSeconds >= 1;

    private static void CheckForGoldPass()
    {
        var player = ProfileManager.Instance;
        var points = player.GetCurrUserFanPoints();
        var isWon = points >= Rules._TargetFanPoints;
        var taken = isWon ? points : points - Rules._DefinedResetFanPoint;
        if (taken > 0)
            player.ResetFanPoints(taken, aTag: SyncPoint.TAG_PROFILE_SCORE);
        if (isWon)
            player.AddGoldPass(1, aTag: SyncPoint.TAG_PROFILE_SCORE);
    }
}
