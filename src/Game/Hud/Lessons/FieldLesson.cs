/*
 * Leads the player through three spotlights: the tabs, the map once the first is answered, and the
 * save button after a fielder has moved. Each new one replaces the last in light, so IsTalking
 * speaks for the latest. End needs no lesson object: it reports the save, then stores and synchs
 * the step.
 */
using Framework.Ui;
using Game.App.Screens;
using Game.Services;

namespace Game.Hud;

/// <summary>The end of the bowling lesson: the two kinds of field, how a fielder is moved, and that the move has to be saved.</summary>
internal sealed class FieldLesson(FieldingSelectionPopUp screen)
{
    private const int LastStep = 3;

    private Spotlight? light;
    private bool hasMoved;

    public bool IsTalking => light is { IsAlive: true };

    public void Begin() => Say(screen._Tabs.GetComponent<Widget>(), "KEY_PLAY_OFF_BOWLING_FTUE_CUSTOM_FIELD_TYPE_INFO", () =>
    {
        AnalyticsEvent.FieldingFTUE("Click_First_Tap");
        AnalyticsEvent.TournamentFTUEEvent("Click_Continue_11(Click on Regular Fielding)", "");
        Say(screen._Map.GetComponent<Widget>(), "KEY_PLAY_OFF_BOWLING_FTUE_CUSTOM_FIELD_EDIT_INFO", static () => AnalyticsEvent.FieldingFTUE("Click_Second_Tap"));
    });

    public void FielderIsMoved()
    {
        // The flag stays set for the life of this object, so moving a second fielder doesn't bring
        // the save spotlight back.
        if (!hasMoved)
            light = Spotlight.Show(screen._Save_CloseBtn, "", static () => AnalyticsEvent.TournamentFTUEEvent("Click_Continue_12(Save)", ""));
        hasMoved = true;
    }

    public static void End()
    {
        AnalyticsEvent.FieldingFTUE("Click_Comfirm_Tap");
        AnalyticsEvent.TournamentFTUEEvent("Click_Saved", "");
        ProfileManager.Instance.SavePlayOffBowlingModeFtue(LastStep);
        ProfileManager.Instance.SynchPlayOffBowlingModeFtue();
    }

    private void Say(Widget? about, string term, Action then) => light = Spotlight.Show(about, I2Utility.GetTermValue(term), then);
}
