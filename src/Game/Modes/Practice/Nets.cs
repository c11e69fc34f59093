/*
 * Sets the game mode and the match data together, so neither is left over from an earlier choice;
 * the session is six balls, right-handed, against medium bowling.
 */
using Game.Match;

namespace Game.Modes;

/// <summary>Makes the nets the match that is played next.</summary>
public static class Nets
{
    public static void Choose()
    {
        ProfileManager.Instance.mCurrGameMode = GameMode.PRACTICE;
        ProfileManager.Instance.mCurrPlayingMatchData = new PracticeModeMatchData
        {
            _SelectedBattingHand = Cricketer.HAND.RIGHT,
            _SelectedBowlingType = Cricketer.BOWLING_TYPE.MEDIUM,
            _SelectedRegion = "R2",
            _StadiumSceneName = "NetPractice",
            _BallsToPlay = 6,
        };
    }
}
