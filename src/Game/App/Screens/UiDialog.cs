using System.Numerics;
using Framework.Tweens;
using Framework.Ui;
using Game.Presentation.Sound;

namespace Game.App.Screens;

/// <summary>
/// A popup. It slides in when it is shown, reports the button that was pressed as a number, slides out when it is
/// hidden and is destroyed when it leaves the stack.
/// </summary>
public partial class UiDialog : UiScreen
{
    public const int BTN_BACK = -1;
    public const int BTN_OK = 1;
    public const int BTN_CANCEL = 2;
    public const int BTN_YES = 3;
    public const int BTN_NO = 4;

    private const float SlideSeconds = 0.2f;
    private const float HiddenY = -1000;

    public CanvasGroup? _CanvasGroup;
    public SceneObject? _BgPanel;

    /// <summary>Slides in and out.</summary>
    public Transform? _MainPanel;

    /// <summary>Says that the popup is busy.</summary>
    public SceneObject? _LoadingBar;

    /// <summary>Tells the number of the pressed button, −1 being the back key.</summary>
    public readonly Signal<int> OnButtonPress = new();

    private readonly Signal mOnAnimOverCallBack = new();

    /// <summary>True from the moment it was told to hide: it takes no more buttons.</summary>
    public bool IsClosing { get; private set; }

    /// <summary>Opens the popup of that template.</summary>
    public static T Open<T>(string template, Action<int>? aResult = null, bool aCanDissmissFromOutSide = false, bool aIsPlaySound = true)
        where T : UiDialog => (T)UiScreenManager.pInstance!.ShowPopup(template, aResult, aCanDissmissFromOutSide, aIsPlaySound)!;

    /// <summary>Opens one that is there to be read: whatever is pressed closes it.</summary>
    public static T OpenToRead<T>(string template)
        where T : UiDialog
    {
        var popup = Open<T>(template, aCanDissmissFromOutSide: true);
        popup.OnButtonPress.Add(_ => popup.Hide());
        return popup;
    }

    public override bool DestroyOnBack() => true;

    public override bool DeActivateOnBack() => false;

    public void ButtonClick(int btnID)
    {
        if (!OnButtonPress.HasListeners || IsClosing)
            return;
        if (btnID >= 0)
            SoundManager.Instance?.PlayUISound(SoundManager.UISOUND.BUTTON_CLICK, false, 1);
        OnButtonPress.Raise(btnID);
    }

    /// <summary>Slides out and leaves the stack.</summary>
    public override void Hide()
    {
        if (mCallback != null)
            OnButtonPress.Remove(mCallback);
        DisablePopup();
    }

    /// <summary>Hides it and runs the action when it has slid out.</summary>
    public void Hide(Action aCallback)
    {
        RegisterAnimationCompleteEvent(aCallback);
        Hide();
    }

    /// <summary>Leaves the stack now, without sound or slide.</summary>
    public void HideImmediately() => HideDialog();

    /// <summary>Leaves the stack, wherever in it the dialog is, and is destroyed.</summary>
    public void HideDialog()
    {
        if (!IsAlive)
            return;
        if ((mUIManager ?? UiScreenManager.pInstance) is { } manager)
            manager.Remove(this);
        else
            Object.Destroy();
    }

    public void DisablePopup()
    {
        if (IsClosing)
            return;
        if (_MainPanel is not { } panel)
        {
            HideDialog();
            return;
        }
        IsClosing = true;
        SoundManager.Instance?.PlayUISound(SoundManager.UISOUND.INFO_DISAPPEAR, false, 1);
        Slide(panel, HiddenY).Then(() =>
        {
            AnimationComplete();
            HideDialog();
        });
    }

    public void ShowLoadingAnimation() => _LoadingBar?.IsActive = true;

    public void HideLoadingAnim() => _LoadingBar?.IsActive = false;

    public void RegisterAnimationCompleteEvent(Action? aCallback)
    {
        if (aCallback != null)
            mOnAnimOverCallBack.Add(aCallback);
    }

    public void AnimationComplete()
    {
        mOnAnimOverCallBack.Raise();
        mOnAnimOverCallBack.Clear();
    }

    protected override void Created() => WireButtons();

    protected override void Enabled()
    {
        if (_MainPanel is { } panel)
            Slide(panel, 0);
    }

    // A paused match stops its own clock only: popups move on.
    private static Tween Slide(Transform panel, float y) =>
        panel.MoveLocalTo(new Vector3(panel.LocalPosition.X, y, 0), SlideSeconds, Clocks.Screen);
}
