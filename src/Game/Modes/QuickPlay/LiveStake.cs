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

    /// <summary>The day is over: the match brings nothing any more.</summary>
    public bool IsOver => GlobalTimer.Instance.GetCurrentDateTime() >= End;

    private static ProfileManager Player => ProfileManager.Instance;

    public static LiveStake? Load() => ObjectPrefsManager.Instance.Load<LiveStake>();

    public void Save() => ObjectPrefsManager.Instance.Save(this);

    /// <summary>Sends the points to the club, and counts the match.</summary>
    /// <returns>The points.</returns>
    public int Settle(bool isWon)
    {
        ObjectPrefsManager.Instance.Delete<LiveStake>();
        if (Player.GetParticipatedEventInfo(EventId) is { } progress)
            Player.SaveEventProgression(progress with { _noOfMatchPlayed = progress._noOfMatchPlayed + 1 }, updateOnServer: true);
        var points = IsOver ? 0 : isWon ? WinPoints : LosePoints;
        if (points > 0 && Player.mUserProfile is { pUser: var user })
            GWManager.LiveTournament_SubmittScoreForMatch(EventId, user, Side, points, null);
        return points;
    }
}
