/*
 * Reports a start of the game to the server as a form post, and keeps it on disk when that fails.
 * StartSession builds one post and hands it to Send, whose callback passes a failed one to Keep.
 * Replay goes through the stored files later and sends each post again, taking it out of its file
 * once the server has accepted it. Both paths share Send and its set of keys, so a post that is
 * still on its way isn't sent a second time.
 */
using Game.Backend;

namespace Game.Services;

/// <summary>Tells the server that the game was started. A post that fails is kept in one of four files and sent again later.</summary>
internal sealed class SessionPosts
{
    private const string SessionAddress = "nimbo/analyticsapi/1.0/sessionstart";
    private const string RescueAddress = "rescuer/data/1.0";
    private const float SecondsAfterStart = 8;
    private const int Files = 4;
    private const int PostsInAFile = 20;
    private const string NextFullFileKey = "OfflineFileLastSaved";

    /// <summary>
    /// Keys of posts whose answer is still awaited. Send adds a key and takes it out when the
    /// transfer ends, whatever the outcome.
    /// </summary>
    private readonly HashSet<string> underWay = [];
    private readonly string sessionId = $"{DateTime.Now:yyyyMMddHHmmss}{Credentials.Draw(digits: 8)}";
    /// <summary>
    /// Set by the first post that fails and never cleared, so a later StartSession on this object
    /// uses RescueAddress. Replay keeps to SessionAddress.
    /// </summary>
    private bool isURLHavingError;

    /// <summary>
    /// False without a server address. A server on this machine may be told regardless of the
    /// settings; another one only if they allow it.
    /// </summary>
    private static bool MayTell => ServerLink.Current?.Client.BaseAddress is { } server && (server.IsLoopback || AnalyticsSettings.Shipped.TellsOtherMachines);

    public IEnumerator<Wait> StartSession()
    {
        if (!MayTell || InternetReachabilityVerifier.Instance.status
                is not (InternetReachabilityVerifier.Status.NetVerified or InternetReachabilityVerifier.Status.PendingVerification))
            yield break;
        yield return Wait.Seconds(SecondsAfterStart, Clocks.Screen);
        var post = new Post { uniqueKey = Guid.NewGuid().ToString(), formData = DescribeSession() };
        Send(isURLHavingError ? RescueAddress : SessionAddress, post, hasArrived =>
        {
            if (!hasArrived)
                Keep(post);
        });
    }

    public IEnumerator<Wait> Replay()
    {
        // The server takes them only from a player whom it knows.
        yield return Wait.For(static () => PlayerFacts.Profile?.mUserProfile != null);
        for (var file = 0; file < Files && MayTell; file++)
            foreach (var post in Read(file))
            {
                // The loop changes its variable while answers are still due, so the callback needs
                // a copy to find the right file.
                var from = file;
                Send(SessionAddress, post, hasArrived =>
                {
                    // The file is read anew, because Keep may have added posts to it since the
                    // loop loaded its list. A post that fails again simply stays.
                    if (hasArrived)
                        Write(from, Read(from).FindAll(kept => kept.uniqueKey != post.uniqueKey));
                });
                yield return Wait.EndOfTick;
            }
    }

    private static string NameOf(int file) => $"OfflineData{file}";

    private static List<Post> Read(int file) => SaveData.LoadLocalFile<List<Post>>(NameOf(file)) ?? [];

    private static void Write(int file, List<Post> posts) => SaveData.StoreLocalFile(NameOf(file), posts);

    private static void Keep(Post post)
    {
        // The first file with fewer than 20 posts takes it. The default of -1 tells "none has
        // room" from file 0.
        var file = Enumerable.Range(0, Files).FirstOrDefault(static candidate => Read(candidate).Count < PostsInAFile, -1);
        if (file < 0)
        {
            // With all four full, they take turns: a stored 3 picks file 3 and stores (3 + 1) % 4
            // = 0 for the next time. The clamp keeps a damaged setting within 0 to 3.
            file = Math.Clamp(Preferences.Store.Get(NextFullFileKey, 0), 0, Files - 1);
            Preferences.Store.Set(NextFullFileKey, (file + 1) % Files);
        }
        Write(file, [.. Read(file), post]);
    }

    private void Send(string address, Post post, Action<bool> done)
    {
        if (!underWay.Add(post.uniqueKey))
            return;
        var request = new HttpRequestMessage(HttpMethod.Post, address) { Content = new FormUrlEncodedContent(post.formData) };
        request.Headers.TryAddWithoutValidation("Authorization", GWManager.instance.nimbo_user_token);
        GWManager.instance.Send(request, transfer =>
        {
            // The key goes before the callback runs, so the same post can be sent again from then
            // on.
            underWay.Remove(post.uniqueKey);
            var hasArrived = transfer.Status is >= 200 and < 300;
            isURLHavingError |= !hasArrived;
            done(hasArrived);
        });
    }

    // The device's id is half of a guest's key, so it stays out of what is stored and sent.
    private Dictionary<string, string> DescribeSession() => new()
    {
        ["time_stamp"] = $"{DateTime.Now:yyyy-MM-dd HH:mm:ss}",
        ["device_id"] = AnalyticsEvent.Masked,
        ["session_id"] = sessionId,
        ["user_code"] = "",
        ["country"] = "Removed Facility",
        ["city"] = "Removed Facility",
        ["make_model"] = Machine.Model,
        ["OS"] = Machine.Family,
        ["language"] = "English",
        ["os_version"] = Environment.OSVersion.Version.ToString(),
        ["game_id"] = GWManager.app_id,
        ["game_version"] = $"{typeof(SessionPosts).Assembly.GetName().Version}",
        ["source_of_acquisition"] = "",
        ["param2"] = $"{Machine.Megabytes}",
        ["param3"] = Machine.Graphics,
        ["param4"] = Machine.Processor,
    };

    [StoredRecord]
    private sealed class Post
    {
        /// <summary>
        /// Identifies the post on this machine only; just formData is sent.
        /// </summary>
        public string uniqueKey = "";
        public Dictionary<string, string> formData = [];
    }
}
