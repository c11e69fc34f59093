/*
 * Ties a tagged request to its answer by subscribing to a success and a failure signal at once.
 * Each overload of Await differs only in how many values the success carries; the tag check and
 * the unsubscribing lie in Waiting, which all of them share. The first signal that brings the tag
 * ends the wait on both, so just one of the two callbacks runs.
 */
namespace Game.Backend;

/// <summary>Hears the one answer to the request that was sent with a tag, whichever of the two signals brings it.</summary>
public static class OneReply
{
    public static void Await(Signal<string?> success, Signal<GWException, string?> failure, string tag, Action done, Action<GWException> failed)
    {
        var wait = new Waiting(tag, failure, failed);
        success.Add(Succeeded);
        // Set only now, because Succeeded needs the finished wait and the wait needs Succeeded to
        // remove it. Both conversions of the local function share one closure, so the delegates
        // compare equal.
        wait.Leave = () => success.Remove(Succeeded);

        void Succeeded(string? of)
        {
            if (wait.EndsWith(of))
                done();
        }
    }

    public static void Await<T>(Signal<T, string?> success, Signal<GWException, string?> failure, string tag, Action<T> done, Action<GWException> failed)
    {
        var wait = new Waiting(tag, failure, failed);
        success.Add(Succeeded);
        wait.Leave = () => success.Remove(Succeeded);

        void Succeeded(T reply, string? of)
        {
            if (wait.EndsWith(of))
                done(reply);
        }
    }

    public static void Await<T1, T2>(
        Signal<T1, T2, string?> success, Signal<GWException, string?> failure, string tag, Action<T1, T2> done, Action<GWException> failed)
    {
        var wait = new Waiting(tag, failure, failed);
        success.Add(Succeeded);
        wait.Leave = () => success.Remove(Succeeded);

        void Succeeded(T1 first, T2 second, string? of)
        {
            if (wait.EndsWith(of))
                done(first, second);
        }
    }

    private sealed class Waiting
    {
        private readonly string tag;
        private readonly Signal<GWException, string?> failure;
        private readonly Action<GWException> failed;

        public Waiting(string tag, Signal<GWException, string?> failure, Action<GWException> failed)
        {
            (this.tag, this.failure, this.failed) = (tag, failure, failed);
            failure.Add(Failed);
        }

        /// <summary>Stops hearing of successes.</summary>
        public Action Leave { get; set; } = static () => { };

        public bool EndsWith(string? of)
        {
            // Replies to other requests pass here and leave the wait standing; so does a null tag.
            if (of != tag)
                return false;
            // Both handlers go before the caller's callback runs, so a callback that sends again
            // with the same tag isn't heard by this old wait.
            failure.Remove(Failed);
            Leave();
            return true;
        }

        private void Failed(GWException error, string? of)
        {
            if (EndsWith(of))
                failed(error);
        }
    }
}
