using Game.App.Screens;

namespace Game.Tournaments;

/// <summary>The opponent's eleven, and the last step before the match: here it is paid for.</summary>
public sealed class UIOpponentPlayingXIManagementScreen : PlayingXIScreen
{
    private bool mMatchStarted;

    protected override int Id => UiScreenID.SCREEN_QMT_OPPONENT_PLAYING_XI_MANAGEMENT;

    protected override bool IsOwn => false;

    public override void OnBack()
    {
        if (!mMatchStarted)
            mUiHome.ShowChildScreen(UiScreenID.SCREEN_QMT_PLAYING_XI_MANAGEMENT);
    }

    protected override void GoOn()
    {
        if (mMatchStarted || !Coming.Pay())
            return;
        mMatchStarted = true;
        Coming.Keep(IsOwn, _xiPlayersView.Eleven);
        Coming.Start();
    }
}
