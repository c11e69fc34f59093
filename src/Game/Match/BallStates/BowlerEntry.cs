using Game.Presentation.CutScenes;

namespace Game.Match;

/// <summary>In an event the bowler of each over walks in, with his card beside him. The ball waits for him.</summary>
internal sealed class BowlerEntry(GamePlayBase match, Action ready)
{
    private UICutScene? Cards => match.pGameManagerRef._UICutScene;

    public void Play()
    {
        match._IsCutScenePlaying = true;
        TimeLineManager.OnSingleTimelineStartedEvent.Add(ShowCard);
        TimeLineManager.OnSingleTimelineCompletedEvent.Add(GoOn);
        TimeLineManager.OnTimelinesPlayCompletedEvent.Add(PutPlayersBack);
        match.ShowHUD(false);
        match.pGameManagerRef.mCoreEngineRef.setUserControlStatus(true);
        match.pGameManagerRef.mCoreEngineRef._TimeLineManager.PlayInGameTimeline(TimelineType.BowlerEntry);
    }

    private void ShowCard(TimelineType type)
    {
        TimeLineManager.OnSingleTimelineStartedEvent.Remove(ShowCard);
        if (!match.IsAlive)
            return;
        var bowler = match.mBowlingLineup.GetAssignedCricketerForCurrBowler();
        Cards?.PlayerEntryCard(
            [bowler._CricketerId], showDropdown: true, I2Utility.GetTermValue("KEY_CARD_NEXT_OVER"), bowler._Name, I2Utility.GetTermValue(bowler._BowlingType.ToString()));
    }

    // The cut-scenes' listeners outlive a match that is left in the middle of this one.
    private void GoOn(TimelineType type)
    {
        TimeLineManager.OnSingleTimelineStartedEvent.Remove(ShowCard);
        TimeLineManager.OnSingleTimelineCompletedEvent.Remove(GoOn);
        if (!match.IsAlive)
            return;
        Cards?.PlayerCardExit();
        match._IsCutScenePlaying = false;
        match.ShowHUD(true);
        ready();
    }

    private void PutPlayersBack()
    {
        TimeLineManager.OnTimelinesPlayCompletedEvent.Remove(PutPlayersBack);

        // Of a cut-scene that is skipped, only this is told.
        if (match._IsCutScenePlaying)
            GoOn(TimelineType.BowlerEntry);
        match.SetAllCharcterPosOnGround();
        match.pGameManagerRef.mCoreEngineRef.ResetGame(false);
    }
}
