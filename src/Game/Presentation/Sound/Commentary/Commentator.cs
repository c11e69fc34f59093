/*
 * Connects the match to the commentator's microphone. While enabled, it takes match events and
 * cut-scenes, passes them to CommentaryCues, and gets back calls to Speak, which finds the line in
 * the chosen voice's table and says it, lets it wait or leaves it unsaid. The cues read the state
 * of play through Ball, which is null until Init has been called. BoundaryCount hears the events
 * beside the cues and counts for the achievements. Tick runs the microphone first, then the cues
 * with what they put off.
 */
using Game.Engine;
using Game.Match;
using Game.Presentation.CutScenes;
using Game.Services;
using static Game.Match.GamePlayEventBroadcasting;
using static Game.Presentation.Sound.CommentaryData;
using static Game.Presentation.Sound.CommentaryData.COMMENTARY_EVENT;
using static Game.Presentation.Sound.SoundManager;

namespace Game.Presentation.Sound;

/// <summary>Speaks about the match, in the voice that the player chose.</summary>
public sealed class Commentator : Component
{
    private const string LanguageKey = "KEY_COMMENTARY_LANGUAGE";

    private static readonly PerWorld<bool?> TakingRuns = new();

    private readonly Microphone microphone = new();
    private readonly CommentaryCues cues;
    private BoundaryCount boundaries = null!;
    private CommentaryLanguage defaultLanguage;
    private ScoreCard? mScorecardRef;
    private int mTotalOvers;
    /// <summary>
    /// Zero or less means that no target is chased. With a target of 150 and 120 runs on the card,
    /// BallFacts.Needed is 30.
    /// </summary>
    private int mTargetScore;
    private bool mMute;

    public Commentator() => cues = new CommentaryCues(this);

    /// <summary>False from when the player sends his batsmen back until he calls for a run again.</summary>
    public static bool mIsTakingRuns
    {
        get => TakingRuns.Value ?? true;
        set => TakingRuns.Value = value;
    }

    /// <summary>
    /// A stored number that names no voice, such as 7, gives English1.
    /// </summary>
    public static CommentaryLanguage ChosenLanguage =>
        (CommentaryLanguage)PlayerPrefsPlus.GetInt(LanguageKey) is var stored && Enum.IsDefined(stored) ? stored : CommentaryLanguage.English1;

    public CommentaryData _Data { get; set; } = new();

    internal bool IsSpeaking => microphone.IsOn;

    /// <summary>
    /// Looked up at first use and then kept.
    /// </summary>
    internal CoreEngineInterfaceScript Engine => field ??= World.Current.Scenes.Need<CoreEngineInterfaceScript>();

    /// <summary>None before a match is loaded.</summary>
    internal BallFacts? Ball => mScorecardRef == null ? null : BallFacts.Of(Engine, Engine.CEI_GetGamePlayBase()?.mScoreCard ?? mScorecardRef, mTotalOvers, mTargetScore);

    /// <summary>The player picks a voice, in a match or outside of one.</summary>
    public static void Choose(CommentaryLanguage language, bool isFirstLogin)
    {
        if (language == ChosenLanguage || !Enum.IsDefined(language))
            return;
        World.Current.Scenes.FindFirst<Commentator>()?.ChangeLanguage(language);
        // ChangeLanguage stores the choice too, but there may be no Commentator in the scene to do
        // so.
        PlayerPrefsPlus.SetInt(LanguageKey, (int)language);
        AnalyticsEvent.CommentaryLanguageChangedEvent(language, isFirstLogin);
    }

    /// <summary>Tells it which innings it is.</summary>
    public void Init(int aTotalOvers, int aTargetScore, ScoreCard aScorecard) =>
        (mTotalOvers, mTargetScore, mScorecardRef) = (aTotalOvers, aTargetScore, aScorecard);

    public void ChangeLanguage(CommentaryLanguage cLanguage)
    {
        // Silences him even if the voice stays the same, since this comes before the comparison.
        SoundManager.Instance?.StopCommentary();
        if (cLanguage == defaultLanguage)
            return;
        (defaultLanguage, _Data) = (cLanguage, Read(cLanguage));
        PlayerPrefsPlus.SetInt(LanguageKey, (int)cLanguage);
    }

    /// <summary>While he speaks, a milestone waits its turn, a simple dropped catch cuts in, and all else goes unsaid.</summary>
    public void Speak(COMMENTARY_EVENT aCommentaryEvent)
    {
        // When he is muted, the line isn't even looked up, so Find gives no warning.
        if (mMute || (aCommentaryEvent == FIELDING_DIVE_MISS && Engine.isReplayOn) || Find(aCommentaryEvent) is not { } line)
            return;
        // Raised before it is known whether the line can be said, so a run that goes unsaid also
        // keeps the fielding from being recalled.
        cues.IsCommentaryPlayedOnSingleDoubleRun |= aCommentaryEvent is RUN_SINGLE or RUN_TWO;
        // If he is speaking, BATSMAN_FIFTY goes to SayWhenFree, DROP_CATCH_IDLE goes to Say with a
        // delay of 1, or 0 in a legend match, and BOUNDARY_FOUR is lost. While mIsTakingRuns is
        // false, the replays of a wicket get no line.
        if (aCommentaryEvent is BATSMAN_FIFTY or BATSMAN_HUNDRED or RAVLO_HUNDRED)
            microphone.SayWhenFree(line);
        else if ((!IsSpeaking || aCommentaryEvent == DROP_CATCH_IDLE) && (mIsTakingRuns || aCommentaryEvent is not (REPLAY_BOWLED or REPLAY_CATCH or REPLAY_LBW)))
            microphone.Say(line, GameManager.pGameMode == GameMode.LEGEND ? 0 : DelayOf(aCommentaryEvent));
    }

    /// <summary>What he meant to say a little later goes unsaid; a milestone is told all the same.</summary>
    internal void DropLateLine() => microphone.DropLate();

    public void GameEventReciever(Event aGameEvent)
    {
        if (!StaticGameData.bSimulationState && GameManager.pGameMode != GameMode.FTUE_LEGEND)
            boundaries.Hear(aGameEvent, Engine.isReplayOn);
        cues.Hear(aGameEvent);
    }

    protected override void Created() => _Data = Read(defaultLanguage = ChosenLanguage);

    protected override void Enabled()
    {
        // A first match is for the coach's words.
        mMute = !ProfileManager.Instance.IsLegendaryFtueCompleted() && GameManager.pGameMode is GameMode.LEGEND or GameMode.FTUE_LEGEND;
        // Made anew at each enabling, from the record as it then stands, and before the callback
        // is registered, because GameEventReciever uses it.
        boundaries = new BoundaryCount();
        TimeLineManager.OnSingleTimelineStartedEvent.Add(SeeCutScene);
        RegisterGamePlayEventCallback(GameEventReciever);
    }

    protected override void Disabled()
    {
        TimeLineManager.OnSingleTimelineStartedEvent.Remove(SeeCutScene);
        UnRegisterGamePlayEventCallback(GameEventReciever);
    }

    protected override void Tick()
    {
        // The microphone goes first: if its Tick returns true, the afterthought is dropped before
        // cues.Tick could speak it.
        if (microphone.Tick())
            cues.DropAfterthoughts();
        cues.Tick();
    }

    /// <summary>Seconds until what he speaks of can be seen.</summary>
    private float DelayOf(COMMENTARY_EVENT line) => line switch
    {
        REPLAY_BOWLED or REPLAY_CATCH or REPLAY_LBW => 5,
        REPLAY_BOUNDARY => 3.5f,
        BOUNDARY_FOUR or BOUNDARY_SIX or FIELDING_GOOD => 2,
        PARTNERSHIP_CENTURY or COMMON_BATSMAN_CELEBRATION or REPLAY_SIX => 1,
        DROP_CATCH_IDLE => IsSpeaking ? 1 : 0.3f,
        OUT_CATCH => 0.5f,
        MISS_ON_FREEHIT => 0.3f,
        OUT_CATCH_TRIGGERED when defaultLanguage == CommentaryLanguage.Hindi => 0.3f,
        _ => 0,
    };

    private Commentary? Find(COMMENTARY_EVENT name)
    {
        if (_Data.Get(name) is >= 0 and var index)
            return _Data._CommentaryList[index];
        Log.Warning($"The commentator {defaultLanguage} has no line {name}");
        return null;
    }

    private void SeeCutScene(TimelineType scene)
    {
        cues.See(scene);
        // The crowd cheers even when he is muted, as mMute is asked only in Speak.
        if (scene is TimelineType.Ravlo_Victory_Gesture or TimelineType.Batsman_50_100_Celebration)
            SoundManager.Instance?.PlaySFXSound(SFX.CROWD_CHEER_DURING_REPLAY);
        else if (scene == TimelineType.Batsman_Win_Reaction)
            SoundManager.Instance?.PlaySFXSound(SFX.CROWD_CHEER_FOUR, duration: 2, aVolume: 0.4f, AUDIOFADETYPE.FADE_IN);
    }
}
