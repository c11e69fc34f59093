using Game.App.Screens;

namespace Game.Hud;

/// <summary>Until the batsman has seen his shot presets, every ball begins with a hand on the pause, and the pause with one on the way to them. After the tour the match goes on.</summary>
internal sealed class BattingLesson(MatchHud hud)
{
    private const float SecondsBeforeHand = 0.5f;

    private Spotlight? light;
    private double? dueAt;

    /// <summary>The pause through which he has been led.</summary>
    private PausePopup? taughtIn;

    /// <summary>It comes in the modes that have presets, once he has played a match and knows what a shot is.</summary>
    public bool IsPending => hud.UserBats && hud.Mode.CanPause && hud.Mode.Has(HudFeatures.Presets)
        && ProfileManager.Instance.IsLegendaryFtueCompleted() && ProfileManager.Instance.IsNewBattingFtueCompleted() == 0 && ProfileManager.Instance.HasFinishedMatch;

    /// <summary>The pause lies in the light, so its key opens it too.</summary>
    public bool LightsPause => light is { IsAlive: true } && taughtIn == null;

    /// <summary>The ball waits for it.</summary>
    public bool HoldsBall => dueAt != null || light is { IsAlive: true };

    public void BallIsOffered() => dueAt = IsPending ? Clocks.Screen.Now + SecondsBeforeHand : null;

    public void Tick()
    {
        if (taughtIn is { IsAlive: true } && !IsPending && UiScreenManager.pInstance!.pCurrentScreen == taughtIn)
        {
            taughtIn = null;
            hud.Pause.Resume();
        }

        // A click that began before the hand came can still open a popup. That would lie under the shade and over the pause.
        if (light is { IsAlive: true } && hud.IsCovered && hud.Pause.Popup == null)
        {
            Close();
            BallIsOffered();
        }
        if (dueAt == null || Clocks.Screen.Now < dueAt || hud.IsCovered)
            return;
        Close();
        if (hud.WaitsForPlayer && hud._PauseButtons._ButtonPause.AcceptsInput)
            light = Spotlight.Show(hud._PauseButtons._ButtonPause, I2Utility.GetTermValue("KEY_NEW_BATTING_FTUE_TAP_ON_PAUSE"));
    }

    public void GoOnIn(PausePopup pause)
    {
        Close();
        if (!IsPending)
            return;
        taughtIn = pause;
        pause._HideOnBack = false;
        pause.ShowSettingsPanel();
        light = Spotlight.Show(pause._SettingPanel._EditPresets, I2Utility.GetTermValue("KEY_NEW_BATTING_FTUE_TAP_ON_BATTING_SETTING_BUTTON"));
    }

    public void Close()
    {
        dueAt = null;
        if (light is { IsAlive: true })
            light.Close();
    }
}
