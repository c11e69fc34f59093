using Game.Match;
using Game.Presentation.CutScenes;

namespace Game.Modes;

/// <summary>Plays a row of cut-scenes for a state of the match, and answers once when all of them are over.</summary>
internal sealed class CutScenes(GamePlayBase match)
{
    private Action? then;

    public void Play(TimelineType[] scenes, Action afterwards)
    {
        Forget();
        then = afterwards;
        TimeLineManager.OnTimelinesPlayCompletedEvent.Add(cbTimelineOver);
        var engine = match.pGameManagerRef.mCoreEngineRef;
        engine.setUserControlStatus(true);
        engine._TimeLineManager.PlayInGameTimeline(scenes);
    }

    public void Forget()
    {
        if (then != null)
            TimeLineManager.OnTimelinesPlayCompletedEvent.Remove(cbTimelineOver);
        then = null;
    }

    private void cbTimelineOver()
    {
        var afterwards = then;
        Forget();
        match.pGameManagerRef.mCoreEngineRef.setUserControlStatus(false);
        afterwards?.Invoke();
    }
}
