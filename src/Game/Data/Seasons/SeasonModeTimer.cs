namespace Game.Data;

/// <summary>A countdown of a season, by the server's clock.</summary>
public sealed class SeasonModeTimer
{
    private DateTime end;

    /// <summary>None while nothing counts down.</summary>
    public TimedProperty? _Timer { get; private set; }

    public TimeSpan Left => _Timer != null && end - GlobalTimer.Instance.GetCurrentDateTime() is { Ticks: > 0 } left ? left : TimeSpan.Zero;

    /// <param name="ended">Is also called when the clock is put back to before the start.</param>
    public void StartTimer(string id, DateTime now, DateTime until, Action ended)
    {
        DestroyTimer();
        (_Timer, end) = (new TimedProperty(), until);
        _Timer.Init(id, (long)Math.Ceiling((until - now).TotalSeconds), aMaxValue: 1, aPresistent: false, aDefaultToMax: true);
        _Timer.ValueChanged.Add((value, _) =>
        {
            if (value > 0)
                End();
        });
        _Timer.PutBack.Add(End);

        void End()
        {
            DestroyTimer();
            ended();
        }
    }

    public void DestroyTimer()
    {
        if (_Timer != null)
            GlobalTimer.Instance.UnRegisterProperty(_Timer);
        _Timer = null;
    }
}
