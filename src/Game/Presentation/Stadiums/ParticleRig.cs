/*
 * Waits for one of its events, lets MomentWatch hold it back until it can be seen, then plays the
 * sparks in the order of the list. GamePlayEventReceiver only notes the event; Tick asks for it,
 * has Play set the schedule, and launches what is due. Stop drops the schedule, the awaited event
 * and the running sparks together.
 */
using Framework.Graphics;
using Game.Presentation.CutScenes;
using static Game.Match.GamePlayEventBroadcasting;

namespace Game.Presentation.Stadiums;

/// <summary>Fires its sparks one after the other when something happens. All are out before the next ball.</summary>
public sealed class ParticleRig : Component
{
    public Event[] _Events = [];

    /// <summary>Cut-scenes that put it out.</summary>
    public TimelineType[] _Timeline = [];
    public Sparks[] _ParticleList = [];

    /// <summary>Seconds from one to the next.</summary>
    public float _Delay = 2;

    private readonly MomentWatch moment = new();
    /// <summary>
    /// Index of the next one to play, not of the last.
    /// </summary>
    private int mLastPlayed;
    /// <summary>
    /// Match time at which the next is due. Null while stopped, which makes the comparison in Tick
    /// false.
    /// </summary>
    private double? nextAt;

    public void Play() => (mLastPlayed, nextAt) = (0, Clocks.Match.Now);

    public void Stop()
    {
        nextAt = null;
        moment.Forget();
        foreach (var sparks in _ParticleList)
            sparks.Stop();
    }

    public void GamePlayEventReceiver(Event happened)
    {
        if (happened == Event.BOWLER_READYTO_BOWL)
            Stop();
        else if (Array.IndexOf(_Events, happened) >= 0 && !StaticGameData.bSimulationState)
            moment.Await(happened);
    }

    public void TimelineManager_OnSingleTimelineStartedEvent(TimelineType type)
    {
        if (Array.IndexOf(_Timeline, type) >= 0)
            Stop();
    }

    protected override void Enabled()
    {
        TimeLineManager.OnSingleTimelineStartedEvent.Add(TimelineManager_OnSingleTimelineStartedEvent);
        RegisterGamePlayEventCallback(GamePlayEventReceiver);
    }

    protected override void Disabled()
    {
        TimeLineManager.OnSingleTimelineStartedEvent.Remove(TimelineManager_OnSingleTimelineStartedEvent);
        UnRegisterGamePlayEventCallback(GamePlayEventReceiver);
    }

    protected override void Tick()
    {
        if (moment.HasCome() != null)
            Play();
        // Counting on from the due time, not from now, lets a long tick catch up. With a delay of
        // 0 all go in one tick; with 0.14 the last of 14 is due 1.82 s after the first.
        for (; nextAt <= Clocks.Match.Now && mLastPlayed < _ParticleList.Length; nextAt += _Delay)
            _ParticleList[mLastPlayed++].Play();
    }
}
