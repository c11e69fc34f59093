using Game.App.Screens;
using Game.Match;

namespace Game.Modes;

/// <summary>Races and the matches of events aren't kept: whoever closes the game in the middle of one has lost it, and hears so at the next start.</summary>
public static class MatchUnderWay
{
    private const string NoticeKey = "KEY_MATCH_UNDER_WAY";

    public static bool IsLost => Notice.Length > 0;

    private static string Notice => PlayerPrefsPlus.GetString(NoticeKey);

    public static void Tell()
    {
        Dialogs.Tell("KEY_RACE_LEFT_TITLE", Notice);
        End();
    }

    /// <param name="lost">What he hears if he never comes to its end, and then what that has cost him.</param>
    public static void Begin(params IEnumerable<LocalizationKey> lost) => PlayerPrefsPlus.SetString(NoticeKey, string.Join("\n", lost));

    /// <summary>From here on he has lost that race unless he ends it, also while it is still loading.</summary>
    public static void Begin(VersusMatchData race) => Begin([new("KEY_RACE_LEFT_BODY", race._RivalName), .. race.CostOfDefeat]);

    public static void End() => PlayerPrefsPlus.DeleteKey(NoticeKey);
}
