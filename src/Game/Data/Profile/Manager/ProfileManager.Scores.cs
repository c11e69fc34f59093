/*
 * Reads and changes the profile's numbers by name, through Score and ChangeScore. Changes travel
 * as signed text, "+5" or "-3", while a plain number such as "0" carries the new value itself.
 * Without a profile the reads give 0 and the changes are skipped; only the level has a copy in
 * PlayerPrefs to fall back on.
 */
using System.Globalization;

namespace Game.Data;

/// <summary>Experience, reputation, fan points, gold passes and the level. Offline they read 0, and nothing changes them.</summary>
public sealed partial class ProfileManager
{
    private const string XpScore = "XP";
    private const string ReputationScore = "RP";
    private const string FanPointScore = "FP";
    private const string GoldPassScore = "GP";
    private const string LevelScore = "LEVEL";
    private const string LevelKey = "KEY_USER_LEVEL_LOCAL";

    public int GetCurrUserXP() => Score(XpScore);

    public int GetCurrUserRP() => Score(ReputationScore);

    public int GetCurrUserFanPoints() => Score(FanPointScore);

    public int GetCurrUserGoldPass() => Score(GoldPassScore);

    /// <summary>1 for a new player; offline the one that he last had here.</summary>
    public int GetUserLevel()
    {
        // Copies the profile's level to the device only when the two differ, which spares a write
        // at every read. Offline the score is 0, so the copy stays as it was.
        if (Score(LevelScore) is > 0 and var level && level != PlayerPrefsPlus.GetInt(LevelKey, 1))
            PlayerPrefsPlus.SetInt(LevelKey, level);
        // A profile with no level yet scores 0, which is raised to 1.
        return mUserProfile == null ? PlayerPrefsPlus.GetInt(LevelKey, 1) : Math.Max(1, Score(LevelScore));
    }

    public void AddXp(int aXP, string? leagueId = null, bool aSaveToServer = true, string? aTag = null) =>
        ChangeScore(XpScore, aXP, leagueId, aSaveToServer, aTag);

    public void AddFanPoints(int aFanPoints, string? leagueId = null, bool aSaveToServer = true, string? aTag = null) =>
        ChangeScore(FanPointScore, aFanPoints, leagueId, aSaveToServer, aTag);

    /// <summary>Takes so many away.</summary>
    public void ResetFanPoints(int aResetValue, string? leagueId = null, bool aSaveToServer = true, string? aTag = null) =>
        ChangeScore(FanPointScore, -aResetValue, leagueId, aSaveToServer, aTag);

    public void AddGoldPass(int aGoldPass, string? leagueId = null, bool aSaveToServer = true, string? aTag = null) =>
        ChangeScore(GoldPassScore, aGoldPass, leagueId, aSaveToServer, aTag);

    /// <summary>
    /// Takes away just what he holds: 3 passes become a change of -3.
    /// </summary>
    public void ResetGoldPass() => AddGoldPass(-GetCurrUserGoldPass(), null, true, SyncPoint.TAG_PROFILE_SCORE);

    /// <summary>Reputation may be lost, but never more than he has.</summary>
    public void AddReputationPoint(int aRP, string? leagueId = null, bool aSaveToServer = true, string? aTag = null)
    {
        // Added up as long, so that a large sum can't wrap round to a negative and wipe the
        // reputation. With 30 points, a change of -50 would give -20, so "0" is written; -30 goes
        // on as an ordinary change.
        if (GetCurrUserRP() + (long)aRP < 0)
            mUserProfile?._ProfilData.UpdateScore(ReputationScore, "0", leagueId, aSaveToServer, aTag);
        else
            ChangeScore(ReputationScore, aRP, leagueId, aSaveToServer, aTag);
    }

    /// <summary>
    /// Takes the same signed text as ChangeScore, but through UpdateScoreLocally, with no league,
    /// server flag or tag.
    /// </summary>
    public void AddXpLocally(int aXP) => mUserProfile?._ProfilData.UpdateScoreLocally(XpScore, Signed(aXP));

    public void AddFanPointsLocally(int aFanPoints) => mUserProfile?._ProfilData.UpdateScoreLocally(FanPointScore, Signed(aFanPoints));

    public void AddGoldPassLocally(int aGoldPass) => mUserProfile?._ProfilData.UpdateScoreLocally(GoldPassScore, Signed(aGoldPass));

    /// <summary>
    /// The sign is part of the message. Zero uses the first format and gives "+0".
    /// </summary>
    private static string Signed(int change) => change.ToString("+0;-0", CultureInfo.InvariantCulture);

    private int Score(string name) => (int)(mUserProfile?._ProfilData.GetScore(name) ?? 0);

    private void ChangeScore(string name, int change, string? leagueId, bool send, string? tag) =>
        mUserProfile?._ProfilData.UpdateScore(name, Signed(change), leagueId, send, tag);
}
