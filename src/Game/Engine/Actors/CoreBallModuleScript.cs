using Framework;
using static Game.Engine.CoreEngineInterfaceScript;

namespace Game.Engine;

/// <summary>Judges what is reported while the ball is live: bowled, stumped, run out.</summary>
public sealed class CoreBallModuleScript : Component
{
    public bool outStatus;

    /// <summary>The current delivery may still be given out here.</summary>
    public bool checkForOutOnce = true;

    public void setStartBowlingStatus(bool status) => checkForOutOnce = true;

    public void setBallThrowType(string ballType)
    {
    }

    public void resetOutStatus() => outStatus = false;

    public void setOutStatus(bool status, CEI_OUTSTATE outType) => outStatus = status;
}
