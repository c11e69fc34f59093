using Game.App.Screens;

namespace Game.Modes;

/// <summary>A race isn't kept: whoever closes the game in the middle of one has lost it, and hears so at the next start.</summary>
public static class RaceUnderWay
{
    private const string RivalKey = "KEY_RACE_UNDER_WAY";

    public static bool IsLost => Rival.Length > 0;

    private static string Rival => PlayerPrefsPlus.GetString(RivalKey);

    public static void Tell()
    {
        Dialogs.Tell("KEY_RACE_LEFT_TITLE", new("KEY_RACE_LEFT_BODY", Rival));
        End();
    }

    internal static void Begin(string rival) => PlayerPrefsPlus.SetString(RivalKey, rival);

    public static void End() => PlayerPrefsPlus.DeleteKey(RivalKey);
}
