namespace Game.Data;

/// <summary>What the running match lets others know.</summary>
public sealed partial class StaticGameData
{
    private static readonly PerWorld<bool> IsSimulating = new();

    /// <summary>A match is being simulated: no sound, no picture.</summary>
    public static ref bool bSimulationState => ref IsSimulating.Value;

    /// <summary>The match scene is open.</summary>
    public bool mIsBallPhysicsLoaded;

    /// <summary>Seconds that the player was away while an opponent was sought, beyond the countdown.</summary>
    public int _MatchMakingPauseTime;

    private bool mIsGamePlayRunning;

    public void SetGamePlayRunningStatus(bool running) => mIsGamePlayRunning = running;

    public bool GetGamePlayRunningStatus() => mIsBallPhysicsLoaded && mIsGamePlayRunning;

    public void SetCurretnSceneAsBallphysicsStatus(bool open) => mIsBallPhysicsLoaded = open;
}
