using Framework;
using Framework.Tweens;

namespace Game.Presentation.CutScenes;

/// <summary>
/// Plays the cut-scenes of a match, one after the other, and tells how they go. A cut-scene that doesn't exist is
/// told of like any other and is over a tick later: whoever waits for it is answered.
/// </summary>
public sealed partial class TimeLineManager : Component
{
    /// <summary>The next cut-scenes asked for between balls count as played.</summary>
    public static bool SkipTimeline;

    /// <summary>A cut-scene is on screen.</summary>
    public bool _IsInGameCinematic;

    private readonly Queue<(TimelineType Type, bool IsBetweenBalls)> queue = new();
    private Action? halfComplete;
    private Action? destroyed;

    public static event Action<TimelineType>? OnSingleTimelineStartedEvent;

    public static event Action<TimelineType>? OnSingleTimelineCompletedEvent;

    public static event Action? OnTimelinesPlayCompletedEvent;

    public static void RemoveAllSuscriberForTimelinePlayCompletedEvent() => OnTimelinesPlayCompletedEvent = null;

    /// <summary>Plays what happens between balls: entries, exits, celebrations.</summary>
    public void PlayInGameTimeline(params TimelineType[] timelineTypeList)
    {
        if (SkipTimeline)
        {
            SkipTimeline = false;
            Tell(OnTimelinesPlayCompletedEvent);
            return;
        }
        Play(timelineTypeList, isBetweenBalls: true);
    }

    /// <summary>Plays one that belongs to a moment of the match, such as the transition after a ball.</summary>
    public void PlayAnimation(TimelineType type, float speed = 1, bool autoDestroy = true) => Play([type], isBetweenBalls: false);

    public void RegisterAnimHalfComplete(Action callback) => halfComplete += callback;

    public void UnRegisterAnimHalfComplete(Action callback) => halfComplete -= callback;

    /// <summary>Called once, when everything that waits has played.</summary>
    public void RegisterAllAnimationDestroy(Action callback) => destroyed += callback;

    public void UnRegisterAllAnimationDestroy(Action callback) => destroyed -= callback;

    private static void Tell(Action? listeners) => listeners.Raise(true, static (listener, _) => listener());

    private static void Tell(Action<TimelineType>? listeners, TimelineType type) =>
        listeners.Raise(type, static (listener, played) => listener(played));

    private void Play(ReadOnlySpan<TimelineType> types, bool isBetweenBalls)
    {
        foreach (var type in types)
            queue.Enqueue((type, isBetweenBalls));
        if (!_IsInGameCinematic && queue.Count > 0)
            BeginNext();
    }

    private void BeginNext()
    {
        _IsInGameCinematic = true;
        var scene = queue.Peek();
        if (scene.IsBetweenBalls)
            Tell(OnSingleTimelineStartedEvent, scene.Type);
        Tween.Call(Object, World.TickSeconds / 2, this, static timelines => timelines.EndScene(), Clocks.Screen);
    }

    private void EndScene()
    {
        var scene = queue.Dequeue();
        Tell(halfComplete);
        if (scene.IsBetweenBalls)
            Tell(OnSingleTimelineCompletedEvent, scene.Type);
        if (queue.Count > 0)
        {
            BeginNext();
            return;
        }
        _IsInGameCinematic = false;
        if (scene.IsBetweenBalls)
            Tell(OnTimelinesPlayCompletedEvent);
        var last = destroyed;
        destroyed = null;
        Tell(last);
    }
}
