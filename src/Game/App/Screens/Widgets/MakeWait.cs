namespace Game.App.Screens;

/// <summary>Keeps a loading scene up for a moment, so that it doesn't flash by on a fast machine.</summary>
public sealed class MakeWait : Component
{
    public float _WaitTime;

    protected override void Started() => StartTask(Finish());

    private IEnumerator<Wait> Finish()
    {
        yield return Wait.Seconds(_WaitTime, Clocks.Screen);
        GetComponent<CheckStatus>()?.SetDoneStatus();
    }
}
