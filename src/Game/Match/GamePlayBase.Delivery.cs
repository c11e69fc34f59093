using Game.Economy;

namespace Game.Match;

/// <summary>Everything that has to be told before a ball can be bowled.</summary>
public abstract partial class GamePlayBase
{
    /// <summary>The player wants the ball bowled.</summary>
    public void StartBowling()
    {
    }

    public void LoadNextBatsMan()
    {
    }

    public void LoadNextBowler()
    {
    }

    public void LoadNextBowlerByPlayer(int index)
    {
    }

    public void SetDemandBowlerType(Cricketer.BOWLING_TYPE demandType)
    {
    }

    public void SetBowlingBattingParamForEachDelivery(bool setField)
    {
    }

    public void SetBatsmanIdentity()
    {
    }

    public void SetBowlerIdentity()
    {
    }

    public void SetAllCharcterPosOnGround()
    {
    }

    public void SetAllCharcterPosOutofFrustum()
    {
    }
}
