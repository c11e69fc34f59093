using System.Text.Json;

namespace Game.Data;

/// <summary>Records that follow the player to any machine, as JSON. While nobody is signed in there are none.</summary>
internal static class AccountRecords
{
    private static UserData? Store => ProfileManager.Instance.mUserProfile?._UserData;

    /// <summary>None when there is none, and when it can't be read.</summary>
    public static T? Read<T>(string key)
        where T : class
    {
        if (Store?.GetData(key).Trim() is not { Length: > 0 } text)
            return null;
        try
        {
            return JsonHelper.RecordFromJson<T>(text);
        }
        catch (JsonException damage)
        {
            Log.Warning($"The record {key} can't be read: {damage.Message}");
            return null;
        }
    }

    /// <param name="record">None forgets it.</param>
    /// <param name="send">Otherwise it is kept on this machine and travels with whatever is sent next.</param>
    public static void Write<T>(string key, T? record, bool send)
        where T : class
    {
        if (Store is not { } store)
            return;
        store.AddOrUpdateUserData(key, record == null ? "" : JsonHelper.RecordToJson(record));
        if (send)
            store.Save();
        else
            store.CacheServerData();
    }
}
