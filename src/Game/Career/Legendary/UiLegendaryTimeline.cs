using Framework.Ui;
using Game.App.Screens;
using Game.Home;
using Game.Presentation.Sound;

namespace Game.Career;

/// <summary>The star's story from left to right: its matches, its notes and the reward of each set.</summary>
public sealed class UiLegendaryTimeline : ModeScreen
{
    private const float UnlockSeconds = 1.6f;

    public Label _ScreenTitle = null!;
    public Label _TextWon = null!;
    public ProgressBar _Progress = null!;
    public Rows _Sets = null!;
    public Button _Earlier = null!;
    public Button _Later = null!;
    public Pager _Timeline = null!;
    public Rows _Cells = null!;

    /// <summary>Takes all clicks while a reward is unlocked or a match is about to load.</summary>
    public SceneObject _Blocker = null!;

    private List<LegendaryDetails> mSetData = [];

    /// <summary>The cells that stand so far.</summary>
    private List<UiTimelineItem> mItems = [];
    private IReadOnlyList<UiTimelineSetItem> setButtons = [];

    public UiTimelineItem Centred => _Cells.At<UiTimelineItem>(_Timeline.Page);

    /// <summary>A match has been paid for or taken up again, and its scene is coming.</summary>
    public bool IsLeaving { get; private set; }

    /// <summary>No popup lies on it, and nothing is being celebrated.</summary>
    public bool IsAtRest => !mUiHome.pIsLevelUpInProgress && !mUIManager!.GetDialog() && !RewardFlight.IsPlaying;

    protected override int Id => UiScreenID.SCREEN_LEGEND;

    private static ProfileManager Player => ProfileManager.Instance;

    private int ShownSet => mSetData[_Timeline.Page]._SetIndex;

    public override void OnBack()
    {
        if (mUiHome.IsInboxPopUpVisible())
            mUiHome.HideInboxPopup();
        else if (!IsLeaving && !RewardFlight.IsPlaying)
            mUiHome.OnClickHome();
    }

    public void NextSet() => TurnSet(1);

    public void PrevSet() => TurnSet(-1);

    public void OnSetChange(int set) => GoTo(mSetData.FindIndex(cell => cell._SetIndex == set));

    public void SetSelectedItem(LegendaryPlace place) => GoTo(mSetData.FindIndex(cell => cell.Place == place));

    public void OnItemSelectionChanged(int page)
    {
        if (mItems.Count == 0)
            return;
        var centred = _Cells.At<UiTimelineItem>(page);
        foreach (var item in mItems)
            item.IsCentred = item == centred;
        _ScreenTitle.Term = $"STORY_SET_{ShownSet + 1}";
        ShowSets();

        // Enter presses what stands in the middle, unless the keys are at work in the row of sets.
        var ui = World.Current.Ui;
        if (IsAtRest && ui.Focused?.Object.GetComponentInParents<UiTimelineSetItem>() == null && ui.Focused != _Earlier && ui.Focused != _Later)
            ui.SetFocus(Centred.Card._Button);
    }

    /// <summary>Shows every cell as the player's progress has it now.</summary>
    public void Refresh()
    {
        foreach (var item in mItems)
            item.Refresh();
        var matches = StaticGameData.Instance.GetLegendaryMatchCount();
        var won = Enumerable.Range(0, matches).Count(Player.CheckReplayMatch);
        (_TextWon.Text, _Progress.Amount) = ($"{won} / {matches}", won / (float)matches);
        ShowSets();
    }

    /// <summary>From here on nothing can be pressed.</summary>
    public void Leave() => IsLeaving = _Blocker.IsActive = true;

    /// <summary>Lets a reward come to light, once the player can see it.</summary>
    public void CallAnimation(SetRewardCard reward) => StartTask(Unlock(reward));

    internal static IEnumerator<Wait> LoadStory(Component asker) => Need(asker, FileDownloadCheckPoint.eLegendaryModeCheckPoint).GetEnumerator();

    protected override IEnumerator<Wait> LoadOwnTables() => LoadStory(this);

    protected override void Fill()
    {
        IsLeaving = _Blocker.IsActive = false;
        if (!Player.IsLegendaryDataLoaded)
            Player.InitLegendaryDataSpecific();
        Player.SaveLinearProgression(ProfileManager.NoSetPlayed, forceUpdate: true);
        if (mItems.Count == 0)
            LoadTiles();
        Refresh();
        OnItemSelectionChanged(_Timeline.Page);
        StartTask(Greet());
    }

    protected override void Enabled()
    {
        base.Enabled();
        ProfileManager.OnSetUnlock.Add(Refresh);
    }

    protected override void Disabled()
    {
        base.Disabled();
        ProfileManager.OnSetUnlock.Remove(Refresh);
    }

    private static LegendaryPlace PlaceToPlay() =>
        SavedLegendMatch.Find() ?? (Player.IsLegenaryJourneyCompleted() ? Player.CurrentPlace : Player.LastUnlockedPlace);

    private void LoadTiles()
    {
        mSetData = LegendaryDetails.All();
        setButtons = _Sets.Show<UiTimelineSetItem>(StaticGameData.Instance.GetLegendarySetOfMatchesCount());
        var place = PlaceToPlay();
        var first = mSetData.FindIndex(cell => cell.Place == place);
        List<UiTimelineItem> items = [];
        _Cells.ShowAround(first, mSetData, (UiTimelineItem item, LegendaryDetails cell) =>
        {
            item.Setup(cell, this);
            items.Add(item);
            if (mItems == items)
                item.Refresh();
        });
        // What the last match has unlocked comes to light at once, wherever it stands.
        for (var index = 0; index < mSetData.Count; index++)
            if (mSetData[index] is { IsReward: true, IsReached: true } cell && new SetReward(cell._SetIndex).State == SetRewardState.Locked)
                _Cells.At<UiTimelineItem>(index);
        _Timeline.JumpTo(first);
        mItems = items;
    }

    private void ShowSets()
    {
        for (var set = 0; set < setButtons.Count; set++)
            setButtons[set].Show(set, isShown: set == ShownSet);
    }

    private void TurnSet(int by)
    {
        if (IsReady)
            OnSetChange(ShownSet + by);
    }

    private void GoTo(int page)
    {
        if (page >= 0)
            _Timeline.GoTo(page);
    }

    private IEnumerator<Wait> Greet()
    {
        yield return Wait.For(static () => World.Current.Scenes.Find(SceneNames.Loading) == null);
        mUiHome.ShowLevelUpPopup();
        yield return Wait.For(() => IsAtRest && !_Blocker.IsActive);
        RatingPrompt.AfterMatch();
    }

    private IEnumerator<Wait> Unlock(SetRewardCard reward)
    {
        _Blocker.IsActive = true;
        yield return Wait.For(static () => World.Current.Scenes.Find(SceneNames.Loading) == null);
        yield return Wait.NextTick;
        yield return Wait.For(() => !mUiHome.pIsLevelUpInProgress);
        SoundManager.Instance?.PlayUISound(SoundManager.UISOUND.REWARD_UNLOCKED);
        reward.Reveal(UnlockSeconds);
        yield return Wait.Seconds(UnlockSeconds, Clocks.Screen);
        _Blocker.IsActive = IsLeaving;
    }
}
