using Game.App.Screens;
using Game.Home;

namespace Game.Pvp;

/// <summary>A screen of the season at home.</summary>
public abstract class PvpScreen : ModeScreen
{
    /// <summary>Tickets and coins are seen to go before it goes on.</summary>
    protected const float SecondsOfPaying = 1.6f;

    protected static PvpSeasonFrameworkManager Season => PvpSeasonFrameworkManager.Instance;

    protected static PvpModeGWData Record => StaticGameData.Instance.GetPvpModeData().GetPvpModeGwData();

    protected static PvpModeGlobalData Settings => StaticGameData.Instance.mPvpModeGlobalData;

    /// <summary>Goes on when the server answers, unless no match begins any more in this round: he may have waited for the server until then.</summary>
    protected void WhenMatchesBegin(Action goOn) => Dialogs.WhenConnected(
        () =>
        {
            if (!IsActive)
                return;
            if (Season.mPlayingSeason is { IsRoundClosing: false })
                goOn();
            else
                Dialogs.Tell("KEY_PVP_ADVANCEMENT_SOON_TITLE", "KEY_PVP_NO_MATCH_NOW");
        },
        mUiHome.OnClickHome);

    /// <summary>Counts down to the last moment for a match, and from then on to the next round.</summary>
    protected static void FollowRound(Countdown shown, PvpSeasonData season)
    {
        shown._Term = "KEY_PVP_ROUND_LEFT";
        shown.Follow(() => season.RoundLeft, () =>
        {
            shown._Term = "KEY_PVP_NEXT_ROUND_IN";
            shown.Follow(() => season.NextRoundIn);
        });
    }

    protected override IEnumerator<Wait> LoadOwnTables() =>
        Need(this, FileDownloadCheckPoint.eBeforeClickPvpLobbyTile).Concat(Need(this, FileDownloadCheckPoint.ePvpModeCheckpoint)).GetEnumerator();
}
