using System.Globalization;
using Game.Backend;
using Hub = Game.Backend.Events;

namespace Game.Data;

/// <summary>What the server keeps of the signed-in player by name: scores, which are numbers, and attributes, which are texts.</summary>
public sealed class ProfileData
{
    private const string Packs = "packs";
    private const string OnePack = "pack_";

    public readonly Signal<CallBacktype, string?> _ScoreSubmissionSuccessFull = new();
    public readonly Signal<string, string?> _ScoreSubmissionFailed = new();
    public readonly Signal<CallBacktype, string?> _AttribSubmissionSuccessFull = new();
    public readonly Signal<string, string?> _AttribSubmissionFailed = new();

    private readonly GWUser user;

    public ProfileData(GWUser user, Subscriptions listening)
    {
        this.user = user;
        listening.To(Hub.Scores.OnProfileScoresUpdated, (_, _, tag) => _ScoreSubmissionSuccessFull.Raise(CallBacktype.SERVER, tag));
        listening.To(Hub.Scores.OnProfileScoreUpdateFailed, (error, tag) => _ScoreSubmissionFailed.Raise(error.err_msg, tag));
        listening.To(Hub.UserProfile.OnProfileUpdated, (_, tag) => _AttribSubmissionSuccessFull.Raise(CallBacktype.SERVER, tag));
        listening.To(Hub.UserProfile.OnProfileUpdateFailed, (error, tag) => _AttribSubmissionFailed.Raise(error.err_msg, tag));
    }

    public enum FTUEMode
    {
        EVENT,
        LEGENDARY,
        PVP,
        PVP_REWARD,
        LOBBY_REWARD,
    }

    /// <summary>With every change made so far; 0 when the player has none of that name.</summary>
    public double GetScore(string propertyName) => user.profile_scores.WithPending(propertyName);

    /// <summary>A number with a sign in front changes the score by so much; a bare one takes its place.</summary>
    public void UpdateScore(string fieldName, string scoreVal, string? currLeagueId = null, bool saveToServer = false, string? TAG = null) =>
        user.profile_scores.UpdateScores([new(fieldName, scoreVal)], currLeagueId, TAG, saveToServer);

    public void UpdateScore(IReadOnlyDictionary<string, string> currScore, string? currLeague = null, bool saveToServer = false, string? TAG = null) =>
        user.profile_scores.UpdateScores(currScore, currLeague, TAG, saveToServer);

    /// <summary>Shows what the server has added by itself, until it next tells the scores.</summary>
    public void UpdateScoreLocally(string fieldName, string scoreVal)
    {
        if (double.TryParse(scoreVal, CultureInfo.InvariantCulture, out var change))
            user.profile_scores.scores[fieldName] = user.profile_scores.scores.GetValueOrDefault(fieldName) + change;
    }

    /// <summary>Sends all that is waiting; the tag comes back when it is booked.</summary>
    public void SaveScores(string? currLeague, string? TAG) => user.profile_scores.UpdateScores([], currLeague, TAG);

    public void Save(string? leagueID)
    {
        SaveAttribs(null);
        SaveScores(leagueID, null);
    }

    public void syncProfile() => RefreshProfile("FPR");

    public void RefreshProfile(string? TAG = null) => user.RefreshProfile(TAG ?? "REFRESH");

    /// <summary>Nothing when the player has no such attribute.</summary>
    public string? GetAttrib(string attribName) => user.attribs.GetValueOrDefault(attribName);

    /// <summary>Changes an attribute; it travels with the next save, or at once when asked to.</summary>
    public void UpdateUserAttribs(string attribName, string attribValue, bool syncForcibly = false, string? TAG = null)
    {
        user.SetAttribute(attribName, attribValue);
        if (syncForcibly)
            SaveAttribs(TAG);
    }

    public void UpdateUserAttribs(IReadOnlyDictionary<string, string> attribs, bool syncForcibly = false, string? TAG = null)
    {
        foreach (var (name, value) in attribs)
            user.SetAttribute(name, value);
        if (syncForcibly)
            SaveAttribs(TAG);
    }

    public void SaveAttribs(string? TAG) => user.UpdateProfile(TAG);

    /// <summary>Notes that a tutorial is done or its reward given. That of head-to-head matches travels with the next save.</summary>
    public void SaveFTUE(FTUEMode mode, string? TAG)
    {
        if (mode != FTUEMode.PVP)
            UpdateUserAttribs($"FTUE_{mode}", "true", syncForcibly: mode != FTUEMode.PVP_REWARD, TAG);
    }

    public void ResetLobbyReward() => UpdateUserAttribs("FTUE_LOBBY_REWARD", "false");

    public void ResetPvpReward() => UpdateUserAttribs("FTUE_PVP_REWARD", "false");

    public void SaveOfflineLeagueTrophyStatus(bool aStatus, string? TAG) => UpdateUserAttribs("OFFLINE_LEAGUE_TROPHY_STATUS", aStatus.ToString(), true, TAG);

    public void SaveGameDiffculty(int gDiffculty) =>
        UpdateUserAttribs("KEY_GAME_DIFFICULTY", gDiffculty.ToString(CultureInfo.InvariantCulture), true, SyncPoint.TAG_USER_ATTRIB);

    /// <summary>Also under a name of its own: the list of another machine that doesn't know of it may take this one's place.</summary>
    public void SavePack(int packID)
    {
        UpdateUserAttribs(OnePack + packID.ToString(CultureInfo.InvariantCulture), "true");
        UpdateUserAttribs(Packs, $"[{string.Join(',', UserOwnPackList())}]", true, SyncPoint.TAG_USER_ATTRIB);
    }

    /// <summary>Every pack that he has ever bought.</summary>
    public List<int> UserOwnPackList()
    {
        var packs = new List<int>();
        var alone = user.attribs.Keys.Where(static name => name.StartsWith(OnePack, StringComparison.Ordinal)).Select(static name => name[OnePack.Length..]);
        foreach (var text in (GetAttrib(Packs) ?? "").Split(['[', ',', ']', '"', ' ']).Concat(alone))
            if (int.TryParse(text, CultureInfo.InvariantCulture, out var pack) && !packs.Contains(pack))
                packs.Add(pack);
        return packs;
    }
}
