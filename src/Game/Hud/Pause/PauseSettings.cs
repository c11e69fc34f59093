/*
 * Lets the player change sound, commentary, steering, camera and shot presets during a match.
 * Created fills the controls from the stored values, and from then on each handler hands its new
 * value straight to whatever keeps it, so there is nothing to confirm on closing. The toggles of a
 * group exclude one another only because Light sets them all.
 */
using Framework.Ui;
using Game.App.Screens;
using Game.Presentation.Sound;
using Game.Services;
using static Game.Engine.BallPathController;

namespace Game.Hud;

/// <summary>What the player may want to change in the middle of a match. Every change holds at once.</summary>
public sealed class PauseSettings : Component
{
    /// <summary>
    /// Holds 0 for the normal camera and 1 for the other, which is also the toggle's index in
    /// _Cameras.
    /// </summary>
    private const string CameraKey = "KEY_FIELD_CAMERA_TYPE";

    public Slider _SliderMusicVolume = null!;
    public Slider _SliderSoundVolume = null!;
    public Slider _SliderCommentaryVolume = null!;

    /// <summary>By the number of their language.</summary>
    public Toggle[] _Voices = [];

    /// <summary>By the number of the way to steer the bat.</summary>
    public Toggle[] lstControls = [];

    /// <summary>The normal one, then the other.</summary>
    public Toggle[] _Cameras = [];
    public SceneObject goBattingSettings = null!;
    public Button _EditPresets = null!;

    public void OnMusicSliderDrag(float volume) => SoundManager.Instance?.SetMusicVolume(volume);

    public void OnSoundSliderDrag(float volume) => SoundManager.Instance?.SetSoundVolume(volume);

    public void OnCommentarySliderDrag(float volume) => SoundManager.Instance?.SetCommentaryVolume(volume);

    /// <summary>
    /// The number is both the toggle's index and the value of the CommentaryLanguage, so the order
    /// of _Voices must follow that enum.
    /// </summary>
    public void OnCommentaryChanged(int iCommentary)
    {
        Light(_Voices, iCommentary);
        Commentator.Choose((CommentaryLanguage)iCommentary, isFirstLogin: false);
    }

    /// <summary>
    /// As with the voices, one number is index and enum value, so lstControls must stand in the
    /// order of UserInputControlType.
    /// </summary>
    public void OnControlSelected(int id)
    {
        Light(lstControls, id);
        ProfileManager.Instance.SetInputType(id);
        AnalyticsEvent.ControlChangedEvent((UserInputControlType)id);
    }

    public void OnCameraTypeClicked(bool normal)
    {
        PlayerPrefsPlus.SetInt(CameraKey, normal ? 0 : 1);
        Light(_Cameras, normal ? 0 : 1);
    }

    public void ShowBattingPresetsPopup() => UiScreenManager.pInstance!.ShowPopup("BattingShotsPresetSelectionPopup", null);

    protected override void Created()
    {
        OnControlSelected(ProfileManager.Instance.GetInputType());
        Light(_Voices, (int)Commentator.ChosenLanguage);
        Light(_Cameras, PlayerPrefsPlus.GetInt(CameraKey));
        // Only the sliders need the sound manager, so they come last and the toggles are right
        // even without it.
        if (SoundManager.Instance is not { } sounds)
            return;
        _SliderMusicVolume.SetWithoutTelling(sounds.pMusicVolume);
        _SliderSoundVolume.SetWithoutTelling(sounds.pSoundVolume);
        _SliderCommentaryVolume.SetWithoutTelling(sounds.pCommentaryVolume);
    }

    /// <summary>
    /// Setting the toggles silently keeps their change handlers from running again. A number
    /// outside the array leaves all of them dark.
    /// </summary>
    private static void Light(Toggle[] choices, int chosen)
    {
        for (var index = 0; index < choices.Length; index++)
            choices[index].SetWithoutTelling(index == chosen);
    }
}
