using Framework.Ui;
using Game.App.Screens;

namespace Game.Services;

/// <summary>The credits roll up and begin again; a held mouse button stops them.</summary>
public sealed class CreditPopup : UiDialog
{
    private const float SecondsBeforeRolling = 1.1f;

    public Label _TextCredit = null!;

    /// <summary>The window, and what rolls through it.</summary>
    public Widget _ScrollRect = null!;
    public Widget _TextRect = null!;

    /// <summary>Points a tick.</summary>
    public float _Speed;

    private float mTime;

    public void OnClose()
    {
        ButtonClick(BTN_OK);
        if (IsAlive)
            Hide();
    }

    protected override void Created()
    {
        base.Created();
        var version = typeof(CreditPopup).Assembly.GetName().Version!.ToString(fieldCount: 2);
        _TextCredit.Text = I2Utility.GetTermValue("KEY_CREDIT_INFO").Replace("#ver#", version, StringComparison.Ordinal);
    }

    protected override void Tick()
    {
        mTime += Clocks.Screen.Delta;
        if (mTime < SecondsBeforeRolling || World.Current.Input.IsPointerHeld)
            return;
        var height = _TextRect.Offset.Y + _Speed;
        _TextRect.Offset = new(0, height >= _TextRect.Size.Y ? -_ScrollRect.Size.Y : height);
    }
}
