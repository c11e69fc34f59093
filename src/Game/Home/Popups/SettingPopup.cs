using Framework.Ui;
using Game.App.Screens;
using Game.Presentation.Cameras;
using Game.Presentation.Sound;
using Game.Services;

namespace Game.Home;

/// <summary>What the pause offers too, and beside it the quality of the picture and the whole screen or a window. Every change holds at once.</summary>
public sealed class SettingPopup : UiDialog
{
    private const int LeastHighQuality = 4;

    public Toggle _NormalQuality = null!;
    public Toggle _HighQuality = null!;
    public Toggle _FullScreen = null!;

    /// <summary>Help, account and the like, which a match has no use for.</summary>
    public SceneObject _More = null!;

    /// <summary>The level that the machine was found fit for decides how far each choice goes.</summary>
    public void OnQualityClicked(bool normal)
    {
        if (!(normal ? _NormalQuality : _HighQuality).IsOn)
            return;
        var automatic = QualitySettingHandler.AutomaticLevel;
        var level = normal ? Math.Min(automatic, LeastHighQuality - 1) : Math.Max(automatic, LeastHighQuality);
        if (!normal)
            AnalyticsEvent.GraphicsQualityChangedEvent("High");
        QualitySettingHandler.SetQualityLevel(level);
        PlayerPrefsPlus.SetInt("KEY_USERDEFINED_QUALITY_LEVEL", level);
    }

    public static void ShowBattingPresetsPopup() => UiScreenManager.pInstance!.ShowPopup(HomeEntries.Presets.Template!, null);

    public void OnFullScreen(bool on) => World.Current.Drawn.IsFullScreen = on;

    protected override void Created()
    {
        base.Created();
        var high = ChosenQuality() >= LeastHighQuality;
        _NormalQuality.SetWithoutTelling(!high);
        _HighQuality.SetWithoutTelling(high);
        ShowFullScreen();
        _More.IsActive = World.Current.Scenes.Find(SceneNames.Match) == null;
        AnalyticsEvent.CommentaryLanguageChangedEvent((CommentaryLanguage)PlayerPrefsPlus.GetInt("KEY_COMMENTARY_LANGUAGE"), isFirstLogin: false);
    }

    // The keys for it work while this is open.
    protected override void Tick() => ShowFullScreen();

    private void ShowFullScreen()
    {
        if (_FullScreen.IsOn != World.Current.Drawn.IsFullScreen)
            _FullScreen.SetWithoutTelling(World.Current.Drawn.IsFullScreen);
    }

    private static int ChosenQuality() => PlayerPrefsPlus.GetInt("KEY_USERDEFINED_QUALITY_LEVEL", -1) is >= 0 and var chosen
        ? chosen
        : QualitySettingHandler.AutomaticLevel;
}
