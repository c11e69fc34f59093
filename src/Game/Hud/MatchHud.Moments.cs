/*
 * Keeps in a table which parts of the HUD come and go at each event. GamePlayEventReceiver does
 * the work that isn't showing or hiding, looks the event up, and has Show switch the parts named
 * there.
 */
using static Game.Match.GamePlayEventBroadcasting;

namespace Game.Hud;

// What is on the screen at each moment of a ball.
public abstract partial class MatchHud
{
    /// <summary>
    /// BOWLER_READYTO_BOWL, for example, brings Prompt and Pause (1 | 8 = 9) and removes
    /// BatsmansControls and TimingMeter (2 | 4 = 6).
    /// </summary>
    private static readonly Dictionary<Event, (Part Comes, Part Goes)> Moments = new()
    {
        [Event.BOWLER_READYTO_BOWL] = (Part.Prompt | Part.Pause, Part.BatsmansControls | Part.TimingMeter),
        [Event.BOWLER_RUNNING] = (Part.BatsmansControls, Part.Prompt),
        [Event.BOWLER_RELEASE_BALL] = (Part.TimingMeter, default),
        [Event.UMPIRE_SIGNAL_WIDE] = (default, Part.TimingMeter | Part.Pause),
    };

    /// <summary>
    /// Each value is a bit of its own, since Show tests them one by one; a new part needs the next
    /// power of two and a branch there.
    /// </summary>
    [Flags]
    private enum Part
    {
        /// <summary>Asks the player for the next ball.</summary>
        Prompt = 1,

        /// <summary>His side-steps and the kinds of shot.</summary>
        BatsmansControls = 2,
        TimingMeter = 4,
        Pause = 8,
    }

    public virtual void GamePlayEventReceiver(Event happened)
    {
        if (happened == Event.BOWLER_READYTO_BOWL)
            GetReadyForBall();
        // The hit has no entry in the table, so it ticks off the lesson and changes no parts.
        if (happened == Event.BAT_HIT_BALL)
            _Hints.HasDone(BattingHints.Lesson.HitBall, Scheme);
        if (!Moments.TryGetValue(happened, out var moment))
            return;
        Show(moment.Goes, shown: false);
        Show(moment.Comes, shown: true);
    }

    private void Show(Part parts, bool shown)
    {
        if ((parts & Part.Prompt) != 0)
            SetContinueBtnState(shown);
        // While the player bowls, a request to show ends up hiding these controls; hiding works
        // for both sides.
        if ((parts & Part.BatsmansControls) != 0)
            ShowBatsmanMoveButton(shown && UserBats);
        if ((parts & Part.TimingMeter) != 0)
            EnableBattingTimingMeter(shown && UserBats);
        if ((parts & Part.Pause) != 0)
            _ButtonPause.Object.IsActive = _ButtonSetting.Object.IsActive = shown;
    }

    private void GetReadyForBall()
    {
        Engine.mCoreBowlingScript.setBowlingSideInTrigger();
        Engine.coreCameraScriptRef.SetCamCounter();
        UpdateUIAccordingToInput();
        MakeInteractive(true);
        Engine.CEI_setNoBallStatus(false);
    }
}
