/*
 * Listens to the static timeline events while enabled, and turns them into calls on the match's
 * HUD and cut-scene cards. Each timeline that starts hides the HUD and, if somebody walks in or
 * out, fills his card from the lineups. Its end clears that card, but the HUD stays hidden until
 * the completion event for the timelines as a whole.
 */
using Game.Match;
using Game.Presentation.CutScenes;
using static Game.Presentation.CutScenes.TimelineType;

namespace Game.Modes;

/// <summary>While cut-scenes play the HUD makes room, and whoever walks in or out has his card beside him.</summary>
internal sealed class CutSceneCards : Component
{
    private GamePlayBase Match => field ??= GetComponent<GamePlayBase>()!;

    /// <summary>
    /// Null when the match has no such screen: the cards are then skipped, while the HUD still
    /// hides and returns.
    /// </summary>
    private UICutScene? Cards => Match.pGameManagerRef._UICutScene;

    protected override void Enabled()
    {
        TimeLineManager.OnSingleTimelineStartedEvent.Add(CbOnSingleIngameTimelineStarted);
        TimeLineManager.OnSingleTimelineCompletedEvent.Add(CbOnSingleIngameTimelineOver);
        TimeLineManager.OnTimelinesPlayCompletedEvent.Add(cbTimelineOver);
    }

    /// <summary>
    /// Mirrors Enabled: a handler left on these static events would still be called after the
    /// component is disabled.
    /// </summary>
    protected override void Disabled()
    {
        TimeLineManager.OnSingleTimelineStartedEvent.Remove(CbOnSingleIngameTimelineStarted);
        TimeLineManager.OnSingleTimelineCompletedEvent.Remove(CbOnSingleIngameTimelineOver);
        TimeLineManager.OnTimelinesPlayCompletedEvent.Remove(cbTimelineOver);
    }

    private void CbOnSingleIngameTimelineStarted(TimelineType type)
    {
        Match.ShowHUD(false);
        // Read as the timeline starts, so a batsman walking out must still hold his end in the
        // lineup then, or the wrong man is shown.
        var (striker, partner) = (Match.mBattingLineup._BatsManOnStrike, Match.mBattingLineup._BatsManNonStrike);
        switch (type)
        {
            case TimelineType.BowlerEntry:
                Cards?.SetBowlerInfo(Match.mBowlingLineup.GetCurrBowler());
                break;
            case Striker_Back_To_Pavilion or Nonstriker_Back_To_Pavilion:
                Cards?.SetBatsmanExitInfo(type == Striker_Back_To_Pavilion ? striker : partner);
                break;
            case Striker_Entry_To_Ground or Nonstriker_Entry_Into_Ground:
                Cards?.SetBatsmanEntryInfo(type == Striker_Entry_To_Ground ? striker : partner, isLeftCard: false);
                break;
            case Two_Batsman_Entry or Two_Batsman_Entry_Without_Fielder:
                Cards?.SetBatsmanEntryInfo(striker, isLeftCard: false);
                Cards?.SetBatsmanEntryInfo(partner, isLeftCard: true);
                break;
            // No card here; the batting script is reset instead.
            case Batsman_50_100_Celebration:
                Match.pGameManagerRef.mCoreEngineRef.mCoreBattingScript.ResetWhileRunning();
                break;
        }
    }

    private void CbOnSingleIngameTimelineOver(TimelineType type)
    {
        if (type is TimelineType.BowlerEntry or Striker_Back_To_Pavilion or Nonstriker_Back_To_Pavilion)
            Cards?.PlayerInfoPanelExit();
        else if (type is Striker_Entry_To_Ground or Nonstriker_Entry_Into_Ground or Two_Batsman_Entry or Two_Batsman_Entry_Without_Fielder)
            Cards?.FlushBatsmanEntryData();
    }

    private void cbTimelineOver() => Match.ShowHUD(true);
}
