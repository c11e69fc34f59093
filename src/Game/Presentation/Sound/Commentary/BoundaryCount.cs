using Game.Match;
using static Game.Match.GamePlayEventBroadcasting;

namespace Game.Presentation.Sound;

/// <summary>Counts the player's fours and sixes on from his record, for the achievements. The result screens write the record.</summary>
internal sealed class BoundaryCount
{
    private int mTotalFourHit = SoFar("KEY_LEGEND_TOTAL_4S") + SoFar("KEY_EVENT_TOTAL_4S");
    private int mTotalSixHit = SoFar("KEY_LEGEND_TOTAL_6S") + SoFar("KEY_EVENT_TOTAL_6S");

    private static ProfileManager Player => ProfileManager.Instance;

    /// <summary>Achievements are told when the ball is on the card: storing one is too much work for a ball in flight.</summary>
    public void Hear(Event happened, bool isReplay)
    {
        if (Player.mCurrPlayingMatchData?._currentGamePlayMode == GamePlayMode.BOWLING)
            return;
        if (happened == Event.RUN_SIX && !isReplay)
            mTotalSixHit++;
        else if (happened is Event.RUN_FOUR or Event.RUN_FOUR_OVERINFIELD && !isReplay)
            mTotalFourHit++;
        else if (happened == Event.POST_SIX)
            ProfileManager.CheckForSixAchievement(mTotalSixHit);
        else if (happened == Event.POST_FOUR)
            ProfileManager.CheckForFourAchievement(mTotalFourHit);
    }

    private static int SoFar(string score) => Player.IsGameOffline ? 0 : (int)(Player.mUserProfile?._ProfilData.GetScore(score) ?? 0);
}
