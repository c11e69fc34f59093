/*
 * Shows the player's name, level, balances, rank and fan points, and keeps them in step with the
 * profile. Ticks wait until profile and level table are loaded; Listen then subscribes to the
 * profile's events, and from there OnUserProfileDataUpdate redraws the numbers. Each Counter
 * stores a displayed amount on the player, which may lag behind the balance until a fly-in calls
 * SetRewardAnimation. If none comes, CatchUp closes the gap after two quiet seconds. Disabling
 * ends the subscriptions, and enabling begins the wait again.
 */
using Framework.Ui;
using Game.App.Screens;
using Game.Presentation.Sound;

namespace Game.Home;

/// <summary>The strip over every screen around the match: who the player is and what he has.</summary>
public sealed partial class UiTopBar : Component
{
    private const int TicksUntilCatchingUp = 2 * World.TicksPerSecond;
    private const float CatchUpSeconds = 0.5f;

    private static readonly PerWorld<UiTopBar?> current = new();

    public Label _TextPlayerName = null!;
    public SceneObject goProfileIcon = null!;
    public LevelView _Level = null!;
    public CounterView[] _Counters = [];
    public Label _TextTournamentLevel = null!;
    public Label _TextTournamentXP = null!;
    public ProgressBar _ImageTournamentXPBar = null!;
    public Label _TextFanPointValue = null!;
    public ProgressBar _FanPointSlider = null!;
    public SceneObject _EnergyIcon = null!;
    public UiAnimation _RefUiAnimation = null!;
    public BottomUIAnimation mRefUiAnimation = null!;

    /// <summary>None for a bar over a match, which leads nowhere.</summary>
    public UiHome? _RefUiHome;

    private readonly Subscriptions listening = new();
    /// <summary>
    /// True from Listen until the bar is disabled. While it is false, data updates are ignored and
    /// each tick tries to begin.
    /// </summary>
    private bool mIsInitialised;
    private int quietTicks;

    /// <summary>The one that was made last, while it is there.</summary>
    public static UiTopBar? Current => current.Value is { IsAlive: true } bar ? bar : null;

    public BottomUIAnimation pRefUiAnimation => mRefUiAnimation;

    public bool IsScoreAnimationRunning => _RefUiAnimation.IsRunning || mRefUiAnimation.IsRunning;

    private static ProfileManager Player => ProfileManager.Instance;

    /// <summary>A bar for a screen of the match scene: it shows and counts, and nothing in it can be pressed.</summary>
    public static UiTopBar CreateLocked(SceneObject? parent, TopBarLayout layout)
    {
        var bar = World.Current.Ui.Templates.Get("TopBar").Create<UiTopBar>(parent);
        bar.Lay(layout);
        bar.SetDisable(true);
        // Lay touches neither this group nor the plus signs, so both stay off if the layout
        // changes later.
        bar._Buttons.IsActive = false;
        foreach (var counter in bar._Counters)
            counter._Plus.IsActive = false;
        return bar;
    }

    public SceneObject GetProfileBtnObj() => goProfileIcon;

    /// <summary>
    /// Finds hidden views too, so a caller that needs a visible one must check IsActive. Null means
    /// the bar has no view of that kind.
    /// </summary>
    public CounterView? ViewOf(SetRewardType kind) => Array.Find(_Counters, view => view._Kind == kind);

    /// <summary>Where a reward of that kind flies to.</summary>
    public SceneObject IconOf(SetRewardType kind) => !Layout.Shows(kind) ? goProfileIcon
        : kind == SetRewardType.ENERGY ? _EnergyIcon
        : ViewOf(kind)?._Icon.Object ?? goProfileIcon;

    /// <param name="aIsAnimation">Gains stay unshown until they fly in.</param>
    public void OnUserProfileDataUpdate(bool aIsAnimation)
    {
        if (!mIsInitialised)
            return;
        // Must come before the counters refresh: with gains held back, they would otherwise draw
        // displayed amounts that were not yet set to the balance.
        SetStartAnimationScore();
        _TextPlayerName.Text = Player.GetUserName();
        foreach (var counter in _Counters)
            counter.Refresh(aIsAnimation);
        _Level.Refresh(aIsAnimation);
        ShowRank();
        ShowFanPoints();
    }

    /// <summary>Once, before anything flies in: a bar that is made later shows what he had until now.</summary>
    public static void SetStartAnimationScore()
    {
        // The flag lies on the player and not on the bar, so a second bar does not settle gains
        // that still wait for their fly-in.
        if (Player._FirstValueAnimateCurrency)
            return;
        Player._FirstValueAnimateCurrency = true;
        foreach (var counter in Counter.All)
            counter.Settle();
    }

    /// <summary>Counts up to the balance, which holds the reward already.</summary>
    public void SetRewardAnimation(SetRewardType aSetRewardType, int aAddValue, float time)
    {
        // XP is drawn by the level view, so it takes its own way. A kind without a view is passed
        // over.
        if (aSetRewardType == SetRewardType.XP)
            _Level.CountUp(aAddValue, time);
        else
            ViewOf(aSetRewardType)?.CountUp(aAddValue, time);
    }

    /// <summary>Shows that a fee was taken. Nothing can be pressed meanwhile.</summary>
    public void AnimateCurrencyDeduction(RewardTypeEnum aRewardItemType, int aCurrencyCount)
    {
        // Without a visible view there is nothing to drop from, so no cover is laid either.
        if (Counter.Of(aRewardItemType) is not { } counter || ViewOf(counter.Kind) is not { IsActive: true } view)
            return;
        var cover = FlyIn.CreateLayer();
        var hasDropped = false;
        view.Deduct(aCurrencyCount).Then(() => hasDropped = true);
        cover.StartTask(Uncover());

        IEnumerator<Wait> Uncover()
        {
            // Also ends when the view is hidden, as the drop may then not run to its end and the
            // cover would stay over the screen.
            yield return Wait.For(() => hasDropped || !view.IsActive);
            cover.Object.Destroy();
        }
    }

    protected override void Created()
    {
        current.Value = this;
        UserInbox.Changed.Add(FollowInbox);
        // Changed tells only of later changes, so the badge is set once by hand.
        FollowInbox();
        // The bar is not listening yet, so this sets pieces and buttons but draws no numbers.
        Lay(TopBarLayout.Home);
    }

    protected override void Enabled() => Tick();

    protected override void Disabled()
    {
        listening.End();
        mIsInitialised = false;
    }

    protected override void Tick()
    {
        // Once listening, the bar stays with CatchUp until it is disabled. Before that an offline
        // player gets placeholders, and an online one is waited for until the full profile and the
        // level table are there.
        if (mIsInitialised)
            CatchUp();
        else if (Player is { IsAlive: true, isGameOffline: true })
            ShowOffline();
        else if (Player is { IsAlive: true, mIsFullUserProfileInitialized: true, mUserProfile: { } profile } && StaticGameData.Instance.GetLevelUpInfoCount() > 0)
            Listen(profile);
    }

    private void Listen(UserProfile profile)
    {
        listening.To(profile._ProfilData._ScoreSubmissionSuccessFull, (_, _) => OnUserProfileDataUpdate(true));
        listening.To(profile._ProfilData._AttribSubmissionSuccessFull, (_, _) => OnUserProfileDataUpdate(true));
        // Who has no name takes that of his club account.
        listening.To(Backend.Events.UserProfile.OnProfileRetrieved, (_, _) => _TextPlayerName.Text = Player.GetUserName());
        listening.To(profile._UserInventory.InventoryCreditted, (_, _, _) => OnUserProfileDataUpdate(true));
        listening.To(profile._UserInventory.InventoryDebited, (_, _, _) => OnUserProfileDataUpdate(true));
        // An update with the refresh tag is shown in full at once; under any other tag a gain is
        // held back for its fly-in.
        listening.To(profile._UserInventory.InventoryUpdated, (_, tag) => OnUserProfileDataUpdate(tag != UserInventory.TAG_REFRESH));
        listening.To(profile._UserWallet._WalletCreditSuccessFull, (_, tag) => OnUserProfileDataUpdate(tag != Wallet.TAG_REFRESH));
        listening.To(ProfileManager.OnProfileLevelUp, () => _Level.Refresh(leavesGain: false));
        // Set before the first update, which would otherwise return without drawing.
        mIsInitialised = true;
        OnUserProfileDataUpdate(true);
    }

    // A gain that nobody flies in would leave a wrong balance standing.
    private void CatchUp()
    {
        // Quiet means that a home screen is behind the bar, no reward animation runs and no dialog
        // is open. One tick that is not quiet starts the two seconds over.
        var isQuiet = _RefUiHome != null && !IsScoreAnimationRunning && UiScreenManager.pInstance?.GetDialog() != true;
        quietTicks = isQuiet ? quietTicks + 1 : 0;
        if (quietTicks < TicksUntilCatchingUp)
            return;
        quietTicks = 0;
        // One sound stands for all that catch up: that of the first lagging counter, in the order
        // of Counter.All, that the layout shows.
        if (Counter.All.FirstOrDefault(counter => counter.Shown < counter.Balance && Layout.Shows(counter.Kind)) is { } heard)
            SoundManager.Instance?.PlayUISound(heard.Sound, false, 1);
        // The gap is worked out before the count settles it: with 100 shown and a balance of 130,
        // 30 is passed on and the label runs from 100 to 130.
        foreach (var counter in Counter.All)
            if (counter.Shown < counter.Balance)
                SetRewardAnimation(counter.Kind, counter.Balance - counter.Shown, CatchUpSeconds);
        // Labels that have just begun to count are left alone by this; the others show their
        // balance.
        OnUserProfileDataUpdate(false);
    }

    private void ShowOffline()
    {
        // The dash doubles as the sign that the offline state is drawn, since this is called on
        // every tick while the player is offline.
        if (_TextPlayerName.Text == "-")
            return;
        (_TextPlayerName.Text, _TextTournamentLevel.Text, _TextTournamentXP.Text) = ("-", "0", "0/0");
        foreach (var counter in _Counters)
            counter.Score.Show(0);
        _Level.ShowOffline();
        // Laid again because the player is offline now, which takes away the buttons that need a
        // connection. The zeros stay, as the bar is not listening.
        Lay(Layout);
    }

    private void ShowRank()
    {
        var (rank, xp, ranks) = (Player.GetTournamentCurrRank(), Player.GetTournamentXp(), TournamentEconomyHandler.Instance.TournamentProgressionDatas);
        // The rank is an index into the list, and the threshold is that of the entry after it.
        // With 5 entries, rank 3 reads entry 4, and rank 4 is the top with a full bar and no
        // figures.
        var isTop = rank + 1 >= ranks.Count;
        var threshold = isTop ? 0 : ranks[rank + 1].XPThreshold;
        _TextTournamentLevel.Text = $"{rank}";
        _TextTournamentXP.Text = isTop ? "" : $"{xp.InFigures()}/{threshold.InFigures()}";
        _ImageTournamentXPBar.Amount = isTop ? 1 : (float)xp / Math.Max(1, threshold);
    }

    private void ShowFanPoints()
    {
        var target = StaticGameData.Instance.pGlobalDataInstance._TargetFanPoints;
        // Fan points have no entry in Counter.All, so what is displayed is set straight to the
        // balance here.
        Player.mAnimateFanPoint = Math.Max(0, Player.GetCurrUserFanPoints());
        // Points beyond the target are not written: 1200 of 1000 reads as the target on both
        // sides.
        _TextFanPointValue.Text = $"{Math.Min(Player.mAnimateFanPoint, target).InFigures()}/{target.InFigures()}";
        // At least 1 as divisor, so a target of 0 does not divide by zero.
        _FanPointSlider.Amount = (float)Player.mAnimateFanPoint / Math.Max(1, target);
    }
}
