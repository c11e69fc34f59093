using Framework.Input;
using Framework.Tweens;
using Framework.Ui;
using Game.App.Screens;
using Game.Services;

namespace Game.Launch;

/// <summary>The very first screen on a computer. Until the player agrees nobody is signed in and nothing is recorded.</summary>
public sealed class LoadStartupScenePermission : Component
{
    private const float PulseScale = 1.3f;
    private const float PulseSeconds = 0.4f;
    private const float SecondsBetweenPulses = 0.3f;

    public Toggle _AcceptanceToggle = null!;
    public Button _IAgreeBtn = null!;

    /// <summary>Pulses until the player has found it.</summary>
    public Widget _TogBackGround = null!;
    public Widget _Tick = null!;

    /// <summary>Names the key that ticks the box: after that it agrees.</summary>
    public CanvasGroup _TickingKey = null!;

    private RunningTask? pulse;
    private TermsAndConditionPopup? privacy;

    public static bool HasConsent => PlayerPrefsPlus.GetBool(PlayerPrefsPlus.ConsentKey);

    public void OnQuit() => World.Current.Quit();

    public void OnAcceptanceChange()
    {
        pulse?.Stop();
        Tween.Stop(Object, nameof(pulse));
        _TogBackGround.Scale = new(1);
        _IAgreeBtn.IsInteractable = _Tick.IsVisible = _AcceptanceToggle.IsOn;
        _TickingKey.Alpha = _AcceptanceToggle.IsOn ? 0 : 1;
        if (_AcceptanceToggle.IsOn)
            World.Current.Ui.SetFocus(_IAgreeBtn);
    }

    public void OnPermissionAccepts()
    {
        if (!_AcceptanceToggle.IsOn)
            return;
        Object.IsActive = false;
        PlayerPrefsPlus.SetBool(PlayerPrefsPlus.ConsentKey, true);
        LoginPopup.AskOnce();
        GameScenes.Open("start");
    }

    // There is no stack of screens yet.
    public void OnPrivacy()
    {
        privacy = World.Current.Ui.Templates.Get(TermsAndConditionPopup.Template).Create<TermsAndConditionPopup>();
        privacy.SetPrivacyPolicy();
    }

    protected override void Started()
    {
        OnAcceptanceChange();
        pulse = StartTask(Pulse());
        Log.Info("The player is asked for his consent");
    }

    protected override void Tick()
    {
        var input = World.Current.Input;
        // The main button is still locked, so these keys would do nothing at all.
        var areKeysIdle = !_AcceptanceToggle.IsOn && !World.Current.Ui.IsFocusShown && privacy is not { IsAlive: true };
        if (areKeysIdle && !input.IsHeld(Key.Alt) && (input.WentDown(Key.Enter) || input.WentDown(Key.Space)))
            _AcceptanceToggle.Submit();
        if (!input.WentDown(Key.Escape))
            return;
        if (privacy is { IsAlive: true })
            privacy.Hide();
        else
            Notices.RefuseBackKey();
    }

    private IEnumerator<Wait> Pulse()
    {
        while (true)
        {
            Tween.Start(Object, PulseSeconds, t => _TogBackGround.Scale = new(float.Lerp(PulseScale, 1, MathF.Abs(2 * t - 1))), Clocks.Screen)
                .Ease(Ease.Linear).Replacing(nameof(pulse));
            yield return Wait.Seconds(PulseSeconds + SecondsBetweenPulses, Clocks.Screen);
        }
    }
}
