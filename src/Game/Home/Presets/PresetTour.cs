using Framework.Ui;
using Game.App.Screens;

namespace Game.Home;

public enum NewBattingFtueState
{
    None,
    TapOnPause,
    TapOnBattingSettingButton,
    TapOnBattingPreset_1,
    TapOnShotRegion,
    TapOnShotSelection,
    TapOnShotType,
    TapOnCopyButton,
    TapOnBattingPreset_2,
    TapOnResetButton,
    TapOnSaveAndExitButton,
}

/// <summary>Tells a player who sees the editor for the first time what it is for. Then it is his: he may change his shots, or save and bat on with the next press.</summary>
internal sealed class PresetTour(BattingPresetSelectionPopup editor)
{
    /// <summary>Long enough to see the editor before it is darkened.</summary>
    private const float PauseSeconds = 0.3f;

    public NewBattingFtueState currFtueState { get; private set; }

    public bool IsRunning => currFtueState != NewBattingFtueState.None;

    public IEnumerator<Wait> Run()
    {
        currFtueState = NewBattingFtueState.TapOnShotRegion;
        editor._Controls.IsInteractable = false;
        yield return Wait.Seconds(PauseSeconds, Clocks.Screen);
        editor._Controls.IsInteractable = true;
        var light = Spotlight.Show(editor._Wheel.GetComponent<Widget>(), I2Utility.GetTermValue("KEY_PRESET_TOUR"));
        yield return Wait.For(() => !light.IsAlive);
        currFtueState = NewBattingFtueState.None;
        ProfileManager.Instance.SaveNewBattingModeFtue(1);
        ProfileManager.Instance.SynchNewBattingFtue();
        World.Current.Ui.SetFocus(editor.btnSaveNExit);
    }
}
