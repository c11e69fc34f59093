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

/// <summary>Leads a player once through the editor, by having him press each of its controls.</summary>
internal sealed class PresetTour(BattingPresetSelectionPopup editor)
{
    /// <summary>A region in which a push off the front foot has a second shot that is free.</summary>
    private const int MidOn = 5;

    /// <summary>Long enough to see what the press has done.</summary>
    private const float PauseSeconds = 0.3f;

    public NewBattingFtueState currFtueState { get; private set; }

    public bool IsRunning => currFtueState != NewBattingFtueState.None;

    private Button Target => currFtueState switch
    {
        NewBattingFtueState.TapOnBattingPreset_1 => editor.PresetRows[0].Button,
        NewBattingFtueState.TapOnShotRegion => editor._Wheel.Spokes[MidOn].Button,
        NewBattingFtueState.TapOnShotSelection => editor.lstShotSelectionBtns[0].Button,
        NewBattingFtueState.TapOnShotType => editor._FrontFoot.NextArrow,
        NewBattingFtueState.TapOnCopyButton => editor.btnCopyPreset,
        NewBattingFtueState.TapOnBattingPreset_2 => editor.PresetRows[1].Button,
        NewBattingFtueState.TapOnResetButton => editor.btnResetPreset,
        _ => editor.btnSaveNExit,
    };

    public IEnumerator<Wait> Run()
    {
        for (currFtueState = NewBattingFtueState.TapOnBattingPreset_1; currFtueState <= NewBattingFtueState.TapOnSaveAndExitButton; currFtueState++)
        {
            editor._Controls.IsInteractable = false;
            yield return Wait.Seconds(PauseSeconds, Clocks.Screen);
            editor._Controls.IsInteractable = true;
            // A button that can't be pressed would hold him here for ever.
            if (!Target.IsInteractable)
                continue;
            var light = Spotlight.Show(Target, I2Utility.GetTermValue($"KEY_TOUR_{currFtueState}"));
            yield return Wait.For(() => !light.IsAlive);
        }
        currFtueState = NewBattingFtueState.None;
        ProfileManager.Instance.SaveNewBattingModeFtue(1);
        ProfileManager.Instance.SynchNewBattingFtue();
        editor.Hide();
    }
}
