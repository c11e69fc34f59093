using System.Globalization;
using static Game.Data.UserProfileDataContainer;

namespace Game.Data;

/// <summary>How far the player is in each event: a record under the event's id, kept with his account.</summary>
public sealed partial class ProfileManager
{
    private const string BestRankScore = "KEY_EVENT_HIGHEST_SCORE";

    /// <summary>Milestone points before the last match: the event's ladder fills from there. None when he has seen it since.</summary>
    public ulong? mPrevMileStonePoints;

    /// <returns>False when he is in it already, and offline.</returns>
    public bool EnterToEvent(string eventId)
    {
        if (mUserProfile == null || GetParticipatedEventInfo(eventId) != null)
            return false;
        SaveEventProgression(new EventProgressionData { _Id = eventId }, updateOnServer: true);
        return true;
    }

    public void SaveEventProgression(EventProgressionData progress, bool updateOnServer) => AccountRecords.Write(progress._Id, progress, updateOnServer);

    /// <summary>None for an event that he hasn't entered, and offline.</summary>
    public EventProgressionData? GetParticipatedEventInfo(string eventId) => AccountRecords.Read<EventProgressionData>(eventId);

    /// <summary>Keeps the best place that he ever had on the board of an event.</summary>
    public void SetHeighestLBRank(ulong rank)
    {
        if (rank > 0 && mUserProfile?._ProfilData is { } profile && (profile.GetScore(BestRankScore) is var best && (best <= 0 || rank < best)))
            profile.UpdateScore(BestRankScore, rank.ToString(CultureInfo.InvariantCulture), saveToServer: true, TAG: "Rank Updated");
    }
}
