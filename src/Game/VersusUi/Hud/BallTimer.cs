using System.Globalization;
using Framework.Ui;

namespace Game.VersusUi;

/// <summary>A race doesn't wait: after some seconds the next ball comes unasked. It counts behind popups as well.</summary>
public sealed class BallTimer : Component
{
    public float _BallThrowTime = 5;
    public Label _BallThrowTimer = null!;

    private double? endsAt;

    /// <summary>Whole seconds, rounded up: five is seen for as long as four.</summary>
    public int SecondsLeft => endsAt is { } end ? (int)Math.Ceiling(end - Clocks.Screen.Now) : 0;

    internal void Run()
    {
        endsAt = Clocks.Screen.Now + _BallThrowTime;
        Object.IsActive = true;
        Draw();
    }

    internal void Stop()
    {
        endsAt = null;
        Object.IsActive = false;
    }

    /// <returns>True once, when the time is up.</returns>
    internal bool IsUp()
    {
        if (endsAt == null)
            return false;
        Draw();
        if (SecondsLeft > 0)
            return false;
        Stop();
        return true;
    }

    private void Draw() => _BallThrowTimer.Text = SecondsLeft.ToString(CultureInfo.InvariantCulture);
}
