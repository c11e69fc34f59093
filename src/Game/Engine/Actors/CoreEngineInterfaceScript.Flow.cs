namespace Game.Engine;

/// <summary>How the match flow holds, ends and repeats a ball.</summary>
public partial class CoreEngineInterfaceScript
{
    /// <summary>Everything in the match goes by the match clock, so stopping that one stops them all as they are.</summary>
    public void CEI_setPauseStatus(bool pauseVal) => isPaused = Clocks.Match.IsPaused = pauseVal;

    /// <summary>Ends a replay at once.</summary>
    public void CEI_handleReplaySkip()
    {
        coreCameraScriptRef.resetCameraSystem();
        ballPhysicsScriptRef.resetBallToWait();
        isReplayOn = false;
    }

    /// <summary>Ends the ball for the next one. Only boundaries and wickets are worth a replay.</summary>
    public virtual void ResetGame(bool aIsReplay)
    {
        coreCameraScriptRef.resetCameraSystem();
        isReplayOn = aIsReplay && (currOutState != CEI_OUTSTATE.NOTOUT || currRunState is CEI_RUNSTATE.FOURRUNS or CEI_RUNSTATE.SIXRUNS
            or CEI_RUNSTATE.OUTCATCH or CEI_RUNSTATE.OUTBOWLED or CEI_RUNSTATE.OUTRUNOUT);
        ballPhysicsScriptRef.resetBallToWait();
    }

    public void CEI_setPowerStatus(bool val) => ballPhysicsScriptRef.batPowerStatus = val;

    protected override void Disabled() => CEI_setPauseStatus(false);
}
