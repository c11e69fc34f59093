using Game.Backend;
using Game.Data;
using Game.Data.Stores;

namespace Game.Tests;

internal static class ReturningPlayer
{
    /// <summary>The player of the game that has just been opened has been here before: no popup welcomes him at home.</summary>
    public static void Arrive()
    {
        GWManager.instance.WaitForReplies();
        SkipLessons();
        ProfileManager.Instance.SetIsQMTWelcomPopupShown();
        StaticGameData.Instance.OfPlayer.pIsDailyRewardShown = true;
        PlayerPrefsPlus.SetInt("KEY_COMMENTARY_ONCE_POPUP_SHOWN", 1);
    }

    /// <summary>He has learned to bat, and has long spent what he got for it.</summary>
    public static void SkipLessons()
    {
        GWManager.instance.WaitForReplies();
        var player = ProfileManager.Instance;
        player.SetLegendaryFtueCompleted();
        player.SaveNewBattingModeFtue(1);
        player.SaveFtue(ProfileData.FTUEMode.LEGENDARY, SyncPoint.TAG_USER_ATTRIB);
    }
}
