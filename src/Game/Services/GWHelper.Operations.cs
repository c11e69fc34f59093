/*
 * Reads and changes the account's attributes, scores, app state and wallet through the GWUser who
 * is signed in. Two helpers carry much of the class: Save sets an attribute and sends the profile,
 * and For finds the player for requests that may name another user.
 */
using System.Globalization;
using Game.Backend;

namespace Game.Services;

/// <summary>Asks for the signed-in player; the answers come as the backend's events. Offline nothing is asked.</summary>
public sealed partial class GWHelper
{
    private const string DailyRewardAttribute = "KEY_DAILYREWARD_SAVE";

    /// <summary>
    /// _CurrUser is set as soon as a sign-in begins, so _IsLoggedIn has to be checked as well;
    /// otherwise requests would go out before it has succeeded.
    /// </summary>
    private GWUser? Player => _IsLoggedIn ? _CurrUser : null;

    public void AddOrUpdateAttribs(string name, string value) => Player?.SetAttribute(name, value);

    public void SyncAttribs(string? tag) => Player?.UpdateProfile(tag);

    public void SetDisplayName(string name, string? tag) => Save("displayname", name, tag);

    /// <summary>The side that others meet when they play against him.</summary>
    public void SetPvpTeamData(int teamID, string teamLineup, string? tag)
    {
        // Set without a sync of its own: the Save that follows updates the profile once for both
        // attributes.
        AddOrUpdateAttribs("GHOST_TEAM_ID", teamID.ToString(CultureInfo.InvariantCulture));
        Save("GHOST_TEAM_LINE_UP", teamLineup, tag);
    }

    public void SetDailyRewardData(string data, string? tag) => Save(DailyRewardAttribute, data, tag);

    /// <summary>
    /// Empty both when nobody is signed in and when the attribute was never set; a caller can't
    /// tell the two apart.
    /// </summary>
    public string GetDailyRewardData() => Player?.attribs.GetValueOrDefault(DailyRewardAttribute) ?? "";

    public void SaveLeague(string data) => Save("league_data", data, null);

    public void ReFetchProfile(string? tag) => Player?.RefreshProfile(tag);

    public void AddOrUpdateProfileScores(IReadOnlyDictionary<string, string> data, string? league_id, string? tag) =>
        Player?.profile_scores.UpdateScores(data, league_id, tag);

    public void CheckAndFetchAppState(string version, string? tag) => Player?.FetchAppState(version, null, tag);

    public void SyncAppState(IReadOnlyDictionary<string, string> states, string version, string? tag) => Player?.UpdateAppState(states, version, tag);

    public void ListAllAppStateKeys(string version, string? tag) => Player?.ListAppStateKeys(version, tag);

    public void CreditOrDebitWallet(IReadOnlyDictionary<string, double> currencies, string? tag) => Player?.wallet.Update(currencies, tag);

    public void RefetchWallet(string? tag) => Player?.wallet.Refresh(tag);

    /// <summary>Asks for the signed-in player when no other is given.</summary>
    private void For(GWUser? user, Action<GWUser> ask)
    {
        // A given user is used even when nobody is signed in.
        if ((user ?? Player) is { } player)
            ask(player);
    }

    private void Save(string attribute, string value, string? tag)
    {
        // The attribute has to be set before the update, or the profile would go out without it.
        AddOrUpdateAttribs(attribute, value);
        SyncAttribs(tag);
    }
}
