using Game.App.Screens;
using Game.Backend;

namespace Game.Services;

/// <summary>Tells somebody who wanted to join a server why he can't get there, on the screen and in the terminal.</summary>
public static class JoinNotice
{
    public static bool IsDue => ServerLink.Current?.Joined != null && GWHelper.Instance.Failure != null;

    /// <param name="then">Follows the dialog, or comes at once when there is nothing to tell.</param>
    public static void TellThen(Action then)
    {
        if (!IsDue)
        {
            then();
            return;
        }
        var failure = GWHelper.Instance.Failure!;
        var text = Explain(ServerLink.Current!.Joined!, failure);
        Log.Warning($"{text}");
        if (Dialogs.Tell(failure.Cause == null ? "KEY_JOIN_REFUSED_TITLE" : "KEY_NO_INTERNETPOPUP_TITLE", text, then) == null)
            then();
    }

    private static LocalizationKey Explain(Uri address, GWException failure)
    {
        if (failure.Cause is not { } cause)
            return new("KEY_JOIN_REFUSED", address, failure.err_msg);
        var reason = cause.GetBaseException().Message;
        return (cause as HttpRequestException)?.HttpRequestError switch
        {
            HttpRequestError.SecureConnectionError => new("KEY_JOIN_UNSAFE", address, reason),
            HttpRequestError.ResponseEnded => new("KEY_JOIN_CUT", address, reason),
            _ => new("KEY_JOIN_NOBODY", address, reason),
        };
    }
}
