using Framework.Ui;
using Game.App.Screens;
using Game.Backend;
using Game.Match;
using Game.Services;

namespace Game.Home;

/// <summary>The screen from which every part of the game is reached. The screens of the modes lie in it, one at a time, under its top bar.</summary>
public sealed partial class UiHome : UiScreen
{
    /// <summary>Points at the foot that the tabs take from the screens of the modes. The rest of the tabs' height each screen leaves free by itself.</summary>
    private const float RoomOfTabs = 40;

    /// <summary>Begins the game anew, with whoever is signed in then.</summary>
    public static readonly Signal OnRestartAsked = new();

    private static readonly PerWorld<UiHome?> current = new();

    /// <summary>All that is seen while no child is.</summary>
    public SceneObject _Middle = null!;
    public UiHomeMiddleBar mUiHomeMiddleBar = null!;
    public UiHomeBottomBar mUiHomeBottomBar = null!;
    public UiTopBar _RefUiTopBar = null!;

    private UiScreen? mOverlayScreen;

    /// <summary>The last choice between parts of a mode that he has seen since he was at home.</summary>
    private int? choiceBefore;

    public static UiHome? Current => current.Value is { IsAlive: true } home ? home : null;

    /// <summary>Its tiles are there.</summary>
    public bool IsReady { get; private set; }

    public int ShownScreenId => mOverlayScreen?.pID ?? mID;

    protected override int Id => UiScreenID.SCREEN_HOME;

    private static ProfileManager Player => ProfileManager.Instance;

    private BarLender TopBarLender => field ??= new BarLender(_RefUiTopBar.Object);

    public bool IsHomeMiddlebarActive() => _Middle.IsActive;

    public UiHomeBottomBar GetBottomBar() => mUiHomeBottomBar;

    /// <summary>The child screen with that number. It is made when it is first asked for, and stays hidden until it is shown.</summary>
    public UiScreen GetScren(int SCREEN_ID)
    {
        if (mChildScreens?.Find(child => child.pID == SCREEN_ID) is { } made)
            return made;
        var screen = World.Current.Ui.Templates.Get(HomeScreens.Templates[SCREEN_ID]).Create<UiScreen>(Object);
        screen.Object.IsActive = false;
        screen.GetComponent<Widget>()!.Margin = new(0, 0, 0, RoomOfTabs);
        screen.Transform.SiblingIndex = mUiHomeBottomBar.Transform.SiblingIndex;
        return screen;
    }

    public override void ShowChildScreen(int SCREEN_ID)
    {
        if (mOverlayScreen is { IsActive: true } && ShownScreenId == SCREEN_ID)
            return;
        HideChildScreen();
        HideHomeMiddlePanel();
        if (!UiScreenID.PVP_SCREEN_IDS.Contains(SCREEN_ID))
            LeaveRoom();
        MainContoller.pInstance.pCurrentScreenID = SCREEN_ID;
        mOverlayScreen = GetScren(SCREEN_ID);
        mUiHomeBottomBar.Light(HomeEntries.All.FirstOrDefault(static entry => entry.Mode == Player.mCurrGameMode)?.TabOf);
        mOverlayScreen.Show();
    }

    /// <summary>He was led by that choice, and not past it by a tile or a match: one step back is there.</summary>
    public bool HasComeThrough(int choice) => choiceBefore == choice;

    public void HideChildScreen()
    {
        if (mOverlayScreen?.pID is UiScreenID.SCREEN_TOURNAMENT_MAIN_SCREEN or UiScreenID.SCREEN_PVP_LOBBY_MODE_LANDING_SCREEN)
            choiceBefore = mOverlayScreen.pID;
        mOverlayScreen?.Hide();
        mOverlayScreen = null;
    }

    public void HideHomeMiddlePanel() => _Middle.IsActive = false;

    public void ResetAllModesTopBar() => _RefUiTopBar.EnableHomeMode();

    /// <summary>For a popup that shows the balances while it is open. Rewards fly in by <see cref="RewardFlight"/>.</summary>
    public void BringTopBarFront(SceneObject parent, bool isBlocked = true, int index = -1)
    {
        TopBarLender.Lend(parent, index);
        _RefUiTopBar.SetDisable(isBlocked);
    }

    /// <summary>Before that popup is closed, or the bar goes with it.</summary>
    public void SendTopBarBehind()
    {
        TopBarLender.TakeBack();
        _RefUiTopBar.SetDisable(false);
    }

    public override bool DeActivateOnBack() => false;

    public override void OnBack()
    {
        if (pointer is { IsAlive: true })
            Notices.RefuseBackKey();
        else if (!RewardFlight.IsPlaying)
            ShowExitConfirmation();
    }

    public void ShowExitConfirmation() =>
        Dialogs.Confirm("KEY_QUIT_GAME_POPUP_TITLE", "KEY_QUIT_GAME_POPUP_INFO", World.Current.Quit);

    public void OnClickRetry() => Dialogs.Connect(static () =>
    {
        if (InternetReachabilityVerifier.IsVerified)
            OnRestartAsked.Raise();
        else
            Notices.NoInternet();
    });

    protected override void Created()
    {
        base.Created();
        current.Value = _RefUiTopBar._RefUiHome = this;
    }

    protected override void Started()
    {
        base.Started();
        AnalyticsEvent.FBScreenEvents("Game_HomeScreen", "HOMESCREEN");
        StartTask(InitData());
    }

    /// <summary>A friend's room and the line to it are kept only on the screens that lead to his match.</summary>
    private void LeaveRoom()
    {
        if (!IsInRoom)
            return;
        RealtimeLauncher.Instance.DisconnectRealtime();
        _RefUiTopBar.ResetToActualFT();
    }

    private IEnumerator<Wait> InitData()
    {
        while (Player is not ({ IsAlive: true } and ({ mIsFullUserProfileInitialized: true } or { isGameOffline: true })))
            yield return Wait.NextTick;
        Player.SynchNewBattingFtue();
        // It knows the level from which rivals can be met.
        StaticGameData.Instance.FetchBeforeClickPvpLobbyTileRelatedData();
        mUiHomeMiddleBar.MakeMiddleUIReady(this);
        mUiHomeBottomBar.MakeBottomBarReady(this);
        ResetAllModesTopBar();
        SetStartScreen();
        IsReady = true;
        AdsManager.Instance.InitAdsManager();
        // What has waited for something else to be sent: from here he may leave, and go on at another computer.
        Player.mUserProfile?.SaveAll();
        UserInbox.Instance.FetchInboxData();
        GWHelper.Instance.mAutomaticRewardHandler.LookForRewards();
        yield return Wait.For(static () => World.Current.Scenes.Find(SceneNames.Loading) == null);
        StartTask(WatchForPlayElsewhere());
        Greeter.Arrive();
        Player.SetOfflineLeagueTrophyStatusToServer(SyncPoint.TAG_USER_ATTRIB);
        // Screens open at once when their tables are read already.
        while (StaticGameData.Instance.Reader.ReadOneAhead())
            yield return Wait.NextTick;
    }

    /// <summary>Back to where the match that has just ended was begun.</summary>
    private void SetStartScreen()
    {
        Preferences.Store.Set("KEY_IS_HOME_SCREEN_LOADED", 1);
        HomeEntries.All.FirstOrDefault(static entry => entry.Mode == Player.mCurrGameMode && entry.Return != null)?.Return!(this);
        if (IsHomeMiddlebarActive())
            Player.mCurrGameMode = GameMode.NONE;
    }
}
