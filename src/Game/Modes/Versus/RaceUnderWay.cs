using Game.App.Screens;

namespace Game.Modes;

/// <summary>A race isn't kept: whoever closes the game in the middle of one has lost it, and hears so at the next start.</summary>
public static class RaceUnderWay
{
    private const string RivalKey = "KEY_RACE_UNDER_WAY";

    /// <param name="then">Follows the notice, or comes at once when there is nothing to tell.</param>
    public static void TellThen(Action then)
    {
        var rival = PlayerPrefsPlus.GetString(RivalKey);
        End();

        // Whoever has left one otherwise was told there.
        if (rival.Length == 0 || !StaticGameData.Instance.OfPlayer.mGameLunch || Dialogs.Tell("KEY_RACE_LEFT_TITLE", new("KEY_RACE_LEFT_BODY", rival), then) == null)
            then();
    }

    internal static void Begin(string rival) => PlayerPrefsPlus.SetString(RivalKey, rival);

    internal static void End() => PlayerPrefsPlus.DeleteKey(RivalKey);
}
