using Game.App.Screens;
using Game.Backend;
using static Game.Data.TournamentEconomyHandler;

namespace Game.Modes;

/// <summary>What a match of the live tournament is played for. It is kept beside the match, so one that is resumed tomorrow still knows it.</summary>
[StoredRecord]
public sealed class LiveStake
{
    public string EventId = "";
    public DateTime End;

    /// <summary>The club that the player has taken.</summary>
    public int Side;
    public int WinPoints;
    public int LosePoints;
    public List<MatchRewards> Rewards = [];

    /// <summary>What the player has paid for the match.</summary>
    public RewardTypeEnum FeeKind;
    public int Fee;

    /// <summary>The day is over: the match brings nothing any more.</summary>
    public bool IsOver => GlobalTimer.Instance.GetCurrentDateTime() >= End;

    private static ProfileManager Player => ProfileManager.Instance;

    public static LiveStake? Load() => ObjectPrefsManager.Instance.Load<LiveStake>();

    /// <summary>A match that has been paid for can't begin any more, because its day is over: the player has his money back.</summary>
    public static void ReturnUnused()
    {
        if (Load() is not { IsOver: true } stake || new PaidEntry(stake.EventId) is not { IsPaid: true } entry)
            return;
        Player.Together(() =>
        {
            stake.ReturnFee();
            entry.IsPaid = false;
        });
    }

    /// <summary>A match that was begun won't be played on. Who gives it up while its day lasts has had it.</summary>
    public static void GiveUp()
    {
        if (Load() is not { } stake)
            return;
        ObjectPrefsManager.Instance.Delete<LiveStake>();
        if (stake.IsOver)
            stake.ReturnFee();
    }

    public void Save() => ObjectPrefsManager.Instance.Save(this);

    /// <summary>The match counts from its beginning, so nobody has one more by leaving it.</summary>
    public void Begin()
    {
        if (Player.GetParticipatedEventInfo(EventId) is { } progress)
            Player.SaveEventProgression(progress with { _noOfMatchPlayed = progress._noOfMatchPlayed + 1 }, updateOnServer: true);
    }

    /// <summary>Sends the points to the club.</summary>
    /// <param name="isWon">None when it was given up in its first innings: that brings nothing.</param>
    /// <returns>The points.</returns>
    public int Settle(bool? isWon)
    {
        ObjectPrefsManager.Instance.Delete<LiveStake>();
        if (IsOver)
            ReturnFee();
        var points = IsOver || isWon == null ? 0 : isWon.Value ? WinPoints : LosePoints;
        if (points > 0 && Player.mUserProfile is { pUser: var user })
            GWManager.LiveTournament_SubmittScoreForMatch(EventId, user, Side, points, null);
        return points;
    }

    private void ReturnFee()
    {
        if (Fee == 0)
            return;
        Gifts.Give(StoreItems.IdOf(FeeKind), Fee);
        ShowToast.Instance.ShowToastOnUiThread(I2Utility.Format("KEY_LIVE_FEE_BACK", Fee, StoreItems.Name(FeeKind, Fee).ToLowerInvariant()));
    }
}
