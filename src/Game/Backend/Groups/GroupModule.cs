/*
 * Carries out the requests that work alike for clans and factions, with the address and the
 * reply's key set by the constructor. Each Operation pairs a Row, which is asked, with a Done
 * signal, raised once the answer has been handled. Requests about one group hand the caller's own
 * record to the signal, while a listing makes new records.
 */
using System.Text.Json.Nodes;
using Game.Backend.ActivityFeed;
using static Game.Backend.Endpoint;
using Attributes = System.Collections.Generic.IReadOnlyDictionary<string, object?>;

namespace Game.Backend.Groups;

/// <summary>What clans and factions can both be asked.</summary>
/// <param name="path">What the addresses of this kind begin with.</param>
/// <param name="key">Under which a reply tells of a group, and with an "s" of several.</param>
internal class GroupModule<TGroup>(string path, string key)
    where TGroup : GWUserGroup, new()
{
    public readonly Operation<Signal<List<TGroup>, string?>> Listing = new(Get(path + "list"));
    public readonly Operation<Signal<TGroup, string?>> Details = new(Get(path + "{0}"));
    /// <summary>
    /// The user fills both places after the group's id, so two arguments make up three parts of the
    /// path.
    /// </summary>
    public readonly Operation<Signal<GWUser, TGroup, string?>> Leaving = new(Post(path + "{0}/user/{1}/{2}/leave"));
    public readonly Operation<Signal<TGroup, List<GWActivityRecord>, string?>> Feed = new(Get(path + "{0}/activities"));
    public readonly Operation<Signal<GWUser, TGroup, string?>> Activity = new(Post(path + "{0}/activities"));
    public readonly Operation<Signal<GWUser, TGroup, string?>> Message = new(Post(path + "{0}/msg/post"));

    public void List(string? TAG) => Listing.Row.Ask(TAG).Execute(data => Listing.Done.Raise(ReadAll(data), TAG));

    /// <param name="id">As the server wants it in this one path.</param>
    public void FetchDetails(GWUserGroup group, string id, string? TAG) => Details.Row.Ask(TAG, id).Execute(data =>
    {
        // The caller's record is filled before the signal goes out. It has to be a TGroup, since
        // the cast after it throws for another kind.
        group.update(data.Need(key));
        Details.Done.Raise((TGroup)group, TAG);
    });

    public void Leave(GWUserGroup group, GWUser user, string? TAG) => Leaving.Row.Ask(TAG, group, user).Execute(_ => Leaving.Done.Raise(user, (TGroup)group, TAG));

    /// <param name="pick">Chooses among the activities before anybody hears of them.</param>
    public void FetchActivities(
        GWUserGroup group, ulong since, uint start, uint limit, string? TAG, Func<List<GWActivityRecord>, List<GWActivityRecord>>? pick = null) =>
        Feed.Row.Ask(TAG, group).AddPage(start, limit).AddIfGiven("since", since == 0 ? null : since).Execute(data =>
        {
            // A since of 0 is left out of the request. Without pick, listeners get all the
            // activities that were read.
            var activities = GWActivityRecord.ReadAll(data);
            Feed.Done.Raise((TGroup)group, pick?.Invoke(activities) ?? activities, TAG);
        });

    /// <summary>
    /// Unlike leaving, the path names only the group here; the user goes along as fields.
    /// </summary>
    public void PostActivity(
        GWUserGroup group, GWUser user, string type, GWActivityRecord.Scopes[]? scopes, Attributes? extra, string? TAG) =>
        GWManager.AddActivity(Activity.Row.Ask(TAG, group).AddUser(user), type, scopes, extra).Execute(_ => Activity.Done.Raise(user, (TGroup)group, TAG));

    /// <summary>
    /// The user's fields carry the prefix "sender:", which keeps them apart from the message.
    /// </summary>
    public void PostMessage(GWUserGroup group, GWUser user, Attributes msg, string? TAG) =>
        Message.Row.Ask(TAG, group).AddUser(user, "sender:").AddIfGiven("msg", ModuleRequest.ObjectOf(msg))
            .Execute(_ => Message.Done.Raise(user, (TGroup)group, TAG));

    protected static TGroup Read(JsonNode told)
    {
        var group = new TGroup();
        group.update(told);
        return group;
    }

    /// <summary>
    /// With the key "faction" the list is looked for under "factions", and each entry becomes a new
    /// record.
    /// </summary>
    protected List<TGroup> ReadAll(JsonNode? reply) => [.. reply.Need(key + "s").Elements().Select(Read)];
}
