using Framework.Input;
using Framework.Timelines;
using Game.App.Screens;
using Game.Match;
using static Game.Presentation.CutScenes.TimelineType;

namespace Game.Presentation.CutScenes;

/// <summary>
/// Plays the cut-scenes of a match, one after the other, and tells how they go. Each reports its start, its half way
/// and its end, also when it is skipped or doesn't exist: whoever waits for it is answered.
/// </summary>
public sealed class TimeLineManager : Component
{
    private static readonly PerWorld<bool> Skips = new();

    public static readonly Signal OnTimelinesPlayStartedEvent = new();

    public static readonly Signal<TimelineType> OnSingleTimelineStartedEvent = new();

    /// <summary>Comes after the next one has started.</summary>
    public static readonly Signal<TimelineType> OnSingleTimelineCompletedEvent = new();

    /// <summary>The last scene of a request between balls is over.</summary>
    public static readonly Signal OnTimelinesPlayCompletedEvent = new();

    private readonly Queue<Entry> queue = new(capacity: 8);
    private readonly Signal paused = new();
    private readonly Signal halfComplete = new();
    private readonly Signal destroyed = new();
    private readonly Cast cast = new();
    private SceneChoice choice = null!;
    private SceneGraphics graphics = null!;
    private Projector projector = null!;
    private Timeline? _ShotBindingDataObj;
    private string? mCurrStadiumName;
    private Entry? playing;
    private bool mIsHalfComplete;
    private bool isHeld;
    private long begun;

    /// <summary>The next cut-scenes asked for between balls count as played.</summary>
    public static ref bool SkipTimeline => ref Skips.Value;

    /// <summary>A cut-scene is on screen.</summary>
    public bool _IsInGameCinematic => playing != null;

    /// <summary>It is the star's shot.</summary>
    public bool _IsShotCinematicPlaying => playing is { Type: null };

    /// <summary>It is more than the wipe, behind which play goes on.</summary>
    public bool HasStoppedPlay => playing is { Type: not eTransition };

    /// <summary>The wipe has yet to cover the picture: what it is to hide hasn't happened.</summary>
    public bool IsWipingIn => playing is { Type: eTransition } && !mIsHalfComplete;

    /// <summary>Counts the scenes as they begin; none while nothing plays.</summary>
    public long? SceneNumber => playing?.Number;

    /// <summary>The player may cut it short.</summary>
    public bool CanBeSkipped => graphics._TapButton.IsActive;

    private string Stadium => mCurrStadiumName ?? ProfileManager.Instance.mCurrPlayingMatchData?._StadiumSceneName ?? "";

    public static void RemoveAllSuscriberForTimelinePlayCompletedEvent() => OnTimelinesPlayCompletedEvent.Clear();

    public static ShotsTimelineType[] GetAllShotsTimeline() => Enum.GetValues<ShotsTimelineType>();

    public void InitTimelineManager(GamePlayBase gamePlay, string stadiumSceneName)
    {
        (cast.Match, mCurrStadiumName) = (gamePlay, stadiumSceneName);
        if (gamePlay.mGameMode == GameMode.LEGEND)
            CalculateRandomShot();
    }

    /// <summary>At the toss only the captains and the umpires exist.</summary>
    public void SetAnimBeforeLoadGame(bool isBeforeLoad) => cast.IsBeforeLoad = isBeforeLoad;

    /// <summary>Plays what happens between balls: entries, exits, celebrations.</summary>
    public void PlayInGameTimeline(params TimelineType[] timelineTypeList)
    {
        if (SkipTimeline || timelineTypeList.Length == 0)
        {
            SkipTimeline = false;
            OnTimelinesPlayCompletedEvent.Raise();
            return;
        }
        OnTimelinesPlayStartedEvent.Raise();
        foreach (var (index, type) in timelineTypeList.Index())
            queue.Enqueue(new Entry(type, choice.For(type, Stadium), EndsRequest: index == timelineTypeList.Length - 1));
        StartWhenIdle();
    }

    /// <summary>Plays one that belongs to a moment of the match, such as the transition after a ball. Each has its own pace.</summary>
    public void PlayAnimation(TimelineType type, float speed = 1, bool autoDestroy = true) => PlayAnimationInSequence(new AnimationData(type, autoDestroy));

    public void PlayAnimationInSequence(params ReadOnlySpan<AnimationData> requests)
    {
        foreach (var (type, isAutoDestroy) in requests)
            if (type >= eDrs)
                queue.Enqueue(new Entry(type, choice.For(type, Stadium), Holds: !isAutoDestroy));
        StartWhenIdle();
    }

    /// <summary>A wipe that is only seen, over a cut that somebody else makes: nobody is told of it, and it goes on in a pause.</summary>
    public void Sweep()
    {
        if (playing == null)
            graphics.Sweep();
    }

    /// <summary>For the ball tracking, which plays its scenes on a stage of its own.</summary>
    public Timeline SceneFor(TimelineType type) => choice.For(type, Stadium);

    public void CalculateRandomShot() => _ShotBindingDataObj = choice.AnyShot();

    /// <summary>The star plays his shot, once. Who wants it again asks for it when it has ended.</summary>
    public void PlayShotTimeline() => Play(_ShotBindingDataObj ??= choice.AnyShot());

    /// <summary>Plays a scene for its own sake: it is no moment of the match, and the player can't skip it.</summary>
    public void Play(Timeline scene)
    {
        queue.Enqueue(new Entry(null, scene));
        StartWhenIdle();
    }

    public void CallStopShotTimeline()
    {
        if (_IsShotCinematicPlaying)
            ForceSkipAnimation();
    }

    /// <summary>Ends the cut-scene that plays or holds.</summary>
    public void ForceSkipAnimation()
    {
        if (playing is not { } ended)
            return;
        TellHalfWay();
        if (playing == ended)
            Finish(ended);
    }

    public void OnTimelineTapButtonClicked()
    {
        // The key may still be down when a replay begins.
        cast.Engine.replayKeyDownOn = true;
        ForceSkipAnimation();
    }

    public void EnableTapButton(bool isShown) => graphics._TapButton.IsActive = isShown;

    public SceneObject? GetAssignObj(BindingDataHolder.BINDING_NAME name) => cast.Find(name);

    public void RegisterAnimHalfComplete(Action callback) => halfComplete.Add(callback);

    public void UnRegisterAnimHalfComplete(Action callback) => halfComplete.Remove(callback);

    /// <summary>Called once, when everything that waits has played; after each round of the star's shot, again.</summary>
    public void RegisterAllAnimationDestroy(Action callback) => destroyed.Add(callback);

    public void UnRegisterAllAnimationDestroy(Action callback) => destroyed.Remove(callback);

    /// <summary>Called when a cut-scene has reached its last frame.</summary>
    public void RegisterAllAnimationPaused(Action callback) => paused.Add(callback);

    public void UnRegisterAllAnimationPaused(Action callback) => paused.Remove(callback);

    /// <summary>Gives the match's picture to its main camera.</summary>
    public void SetCamera()
    {
        if (cast.Engine.coreCameraScriptRef is { mainCamera.Object: { } main, userControlCamera.Object: { } lent })
            (main.IsActive, lent.IsActive) = (true, false);
    }

    protected override void Created()
    {
        choice = new SceneChoice(cast);
        graphics = World.Current.Ui.Templates.Get("InGameUI/Scenes/SceneGraphics").Create<SceneGraphics>();
        graphics.Cast = cast;
        graphics.SkipIsPressed.Add(OnTimelineTapButtonClicked);
        graphics.Clear();
        projector = new Projector(new BindingDataHolder(cast, new Stage(new SceneObject("Stage", Object))), graphics);

        // Read while the match loads, and not in the first frame of a scene.
        _ = SceneLibrary.Scenes;
    }

    // The main camera outlives the match.
    protected override void Disabled() => projector.ClearStage();

    protected override void Tick()
    {
        if (playing is not { } entry || isHeld)
            return;
        if (Clocks.Match.IsPaused && !HasStoppedPlay)
        {
            // The wipe waits unseen: it would cover what the pause shows of the ground.
            graphics.Clear();
            return;
        }
        if (CanBeSkipped && TakeSkipKey())
        {
            OnTimelineTapButtonClicked();
            return;
        }
        projector.Advance(Clocks.Screen.Delta);
        if (projector.IsHalfWay)
            TellHalfWay();
        if (playing == entry && projector.IsOver)
            ReachEnd(entry);
    }

    protected override void AfterTick() => projector.Film();

    private static bool TakeSkipKey()
    {
        var input = World.Current.Input;
        if (input.IsHeld(Key.Alt) || UiScreenManager.pInstance?.GetDialog() == true)
            return false;
        foreach (var key in SkipKeys.All)
        {
            if (!input.WentDown(key) || (key == Key.MouseLeft && (World.Current.Ui.HasPointer || input.IgnoresSome)))
                continue;
            input.Consume(key);
            return true;
        }
        return false;
    }

    private void StartWhenIdle()
    {
        if (playing == null && queue.Count > 0)
            Begin(queue.Dequeue());
    }

    private void Begin(Entry entry)
    {
        (playing, mIsHalfComplete, isHeld) = (entry with { Number = ++begun }, false, false);
        projector.Begin(entry.Scene);
        EnableTapButton(entry.IsSkippable);
        if (!entry.IsBetweenBalls)
            return;
        if (entry.Type == Stadium_Intro && cast.Figures != null)
            cast.Match!.SetAllCharcterPosOutofFrustum();
        SetCamera();
        OnSingleTimelineStartedEvent.Raise(entry.Type!.Value);
    }

    private void TellHalfWay()
    {
        if (mIsHalfComplete)
            return;
        mIsHalfComplete = true;
        halfComplete.Raise();
    }

    private void ReachEnd(Entry entry)
    {
        isHeld = entry is { Holds: true, Scene.Seconds: > 0 };
        EnableTapButton(false);
        paused.Raise();
        if (playing == entry && !isHeld)
            Finish(entry);
    }

    // Listeners come last, for they may ask for the next scenes.
    private void Finish(Entry ended)
    {
        projector.End();
        playing = null;
        if (queue.TryDequeue(out var next))
            Begin(ended.Type == eTransition && next.Type == eTransition ? next with { Scene = Timeline.Empty } : next);
        var isLast = playing == null;
        if (isLast && ended.IsSkippable)
            SkipKeys.SceneIsOver();
        if (ended.IsBetweenBalls)
            OnSingleTimelineCompletedEvent.Raise(ended.Type!.Value);
        if (isLast && ended.Type == null)
            destroyed.Raise();
        else if (isLast)
            destroyed.RaiseAndClear();
        if (ended.EndsRequest)
            OnTimelinesPlayCompletedEvent.Raise();
        if (playing == null)
            projector.ClearStage();
    }

    /// <summary>One scene in the queue.</summary>
    private readonly record struct Entry(TimelineType? Type, Timeline Scene, bool Holds = false, bool EndsRequest = false)
    {
        /// <summary>Tells two entries apart that ask for the same.</summary>
        public long Number { get; init; }

        public bool IsBetweenBalls => Type < eDrs;

        public bool IsSkippable => Type is not (null or eDrs or eTransition or eHawkEyePart_1 or eHawkEyePart_2 or eUmpireEntry);
    }
}
