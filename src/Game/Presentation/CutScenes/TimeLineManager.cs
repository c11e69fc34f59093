using Framework;
using Framework.Tweens;

namespace Game.Presentation.CutScenes;

/// <summary>
/// Plays the cut-scenes of a match, one after the other, and tells how they go. A cut-scene that doesn't exist is
/// told of like any other and is over a tick later: whoever waits for it is answered.
/// </summary>
public sealed partial class TimeLineManager : Component
{
    private static readonly PerWorld<bool> Skips = new();

    /// <summary>The next cut-scenes asked for between balls count as played.</summary>
    public static ref bool SkipTimeline => ref Skips.Value;

    /// <summary>A cut-scene is on screen.</summary>
    public bool _IsInGameCinematic;

    private readonly Queue<(TimelineType Type, bool IsBetweenBalls)> queue = new();
    private readonly Signal halfComplete = new();
    private readonly Signal destroyed = new();

    public static readonly Signal<TimelineType> OnSingleTimelineStartedEvent = new();

    public static readonly Signal<TimelineType> OnSingleTimelineCompletedEvent = new();

    public static readonly Signal OnTimelinesPlayCompletedEvent = new();

    public static void RemoveAllSuscriberForTimelinePlayCompletedEvent() => OnTimelinesPlayCompletedEvent.Clear();

    /// <summary>Plays what happens between balls: entries, exits, celebrations.</summary>
    public void PlayInGameTimeline(params TimelineType[] timelineTypeList)
    {
        if (SkipTimeline)
        {
            SkipTimeline = false;
            OnTimelinesPlayCompletedEvent.Raise();
            return;
        }
        Play(timelineTypeList, isBetweenBalls: true);
    }

    /// <summary>Plays one that belongs to a moment of the match, such as the transition after a ball.</summary>
    public void PlayAnimation(TimelineType type, float speed = 1, bool autoDestroy = true) => Play([type], isBetweenBalls: false);

    public void RegisterAnimHalfComplete(Action callback) => halfComplete.Add(callback);

    public void UnRegisterAnimHalfComplete(Action callback) => halfComplete.Remove(callback);

    /// <summary>Called once, when everything that waits has played.</summary>
    public void RegisterAllAnimationDestroy(Action callback) => destroyed.Add(callback);

    public void UnRegisterAllAnimationDestroy(Action callback) => destroyed.Remove(callback);

    /// <summary>Called when a cut-scene holds on its last frame.</summary>
    public void RegisterAllAnimationPaused(Action callback) => Unbuilt.Here();

    public void UnRegisterAllAnimationPaused(Action callback) => Unbuilt.Here();

    /// <summary>Ends the cut-scene that plays or holds.</summary>
    public void ForceSkipAnimation() => Unbuilt.Here();

    /// <summary>Gives the picture back to the match's camera.</summary>
    public void SetCamera() => Unbuilt.Here();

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
            OnSingleTimelineStartedEvent.Raise(scene.Type);
        Tween.Call(Object, World.TickSeconds / 2, this, static timelines => timelines.EndScene(), Clocks.Screen);
    }

    private void EndScene()
    {
        var scene = queue.Dequeue();
        halfComplete.Raise();
        if (scene.IsBetweenBalls)
            OnSingleTimelineCompletedEvent.Raise(scene.Type);
        if (queue.Count > 0)
        {
            BeginNext();
            return;
        }
        _IsInGameCinematic = false;
        if (scene.IsBetweenBalls)
            OnTimelinesPlayCompletedEvent.Raise();
        destroyed.RaiseAndClear();
    }
}
