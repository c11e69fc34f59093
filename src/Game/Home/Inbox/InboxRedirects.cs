/*
 * Follows the redirect text of a news letter when its button is pressed. Names in the table lead
 * to a screen of the home hub and close the inbox first; settings, mail and web addresses are
 * handled apart and leave the inbox open. A text that fits none of these does nothing.
 */
using Game.Services;

namespace Game.Home;

/// <summary>Where the button of a piece of news leads.</summary>
internal static class InboxRedirects
{
    /// <summary>
    /// Keys are matched exactly, case included. A new one belongs here only if its target needs the
    /// home hub and the inbox should close for it.
    /// </summary>
    private static readonly Dictionary<string, Action<UiHome>> Elsewhere = new()
    {
        ["events"] = static home => home.OnClickEvents(),
        ["pvp"] = static home => home.OnClickPvp(),
        ["fpvp"] = static home => home.OnClickLobby(),
        ["playoff"] = static home => home.OnClickSeason(false),
        ["energy"] = static home => home.OnClickStore("KEY_STORE_ENERGY"),
        ["gems"] = static home => home.OnClickStore("KEY_STORE_GEMS"),
        ["coins"] = static home => home.OnClickStore("KEY_STORE_COINS"),
        ["tickets"] = static home => home.OnClickStore("KEY_STORE_EVENT_TICKET"),
        ["packs"] = static home => home.OnClickStore("KEY_STORE_PACKS"),
        ["subscription"] = static home => home.OnClickSubscription(),
        ["cricketer"] = static home => home.OnClickPlayerCards(),
        ["legendary"] = static home => home.OnClickLegendary(),
        ["practice"] = static home => home.OnClickPracticeMode(),
    };

    public static void Follow(string redirect, UiUserInbox inbox)
    {
        var home = World.Current.Scenes.FindFirst<UiHome>();
        // Without a home hub a known name falls through to the tests below, which it does not
        // meet, so the inbox stays open.
        if (Elsewhere.TryGetValue(redirect, out var go) && home != null)
        {
            inbox.HideImmediately();
            go(home);
        }
        else if (redirect == "settings")
            home?._RefUiTopBar.OnSetting();
        else if (redirect == "email")
            GWHelper.EmailUs();
        else if (redirect.Contains("http", StringComparison.Ordinal))
            Browser.Open(redirect);
    }
}
