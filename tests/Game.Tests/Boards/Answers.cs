/*
 * Turns the backend's request-and-event style into plain calls that return a value. The overload
 * for one value listens, asks, waits for the replies and demands exactly one answer; the other two
 * relay their signals into a private one of that shape and call it.
 */
using Framework;
using Game.Backend;
using Hub = Game.Backend.Events;

namespace Game.Tests.Boards;

/// <summary>Asks the server as a screen does, and waits for the event that answers.</summary>
internal static class Answers
{
    public static GWUser Me => GWManager.User!;

    public static T To<T>(Signal<T, string?> answer, Action ask)
    {
        var heard = new List<T>();
        answer.Add(Hear);
        ask();
        GWManager.instance.WaitForReplies();
        // The listener goes before the count is checked, so a failed check leaves none behind.
        answer.Remove(Hear);
        return Assert.Single(heard);

        void Hear(T value, string? tag) => heard.Add(value);
    }

    public static void To(Signal<string?> answer, Action ask)
    {
        // This signal has no value to return, so a true stands in for it and the check for exactly
        // one answer still applies.
        var told = new Signal<bool, string?>();
        answer.Add(Pass);
        To(told, ask);
        answer.Remove(Pass);

        void Pass(string? tag) => told.Raise(true, tag);
    }

    public static (T1 First, T2 Second) To<T1, T2>(Signal<T1, T2, string?> answer, Action ask)
    {
        var both = new Signal<(T1, T2), string?>();
        answer.Add(Pass);
        var heard = To(both, ask);
        answer.Remove(Pass);
        return heard;

        void Pass(T1 first, T2 second, string? tag) => both.Raise((first, second), tag);
    }

    public static List<GWLeague> Running() => To(Hub.Leagues.OnRunningLeaguesRetrieved, static () => GWManager.FetchRunningLeagues(Me, null));

    public static List<GWNotificationMessage> News() =>
        To(Hub.Notifications.OnNotificationMsgsReceived, static () => GWManager.PollNotifications(onetime: true, null));
}
