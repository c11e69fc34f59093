namespace Game.Engine;

/// <summary>The steps of the tutorials that the engine has to tell apart. The numbers in between belong to other lessons.</summary>
public enum FTUEType
{
    eWelcomeInfoLegendaryFTUE = 7,
    eMoveBatsmanInfo = 9,
    eSpineBallSwipeShotInfo = 11,
    eSpineBallSwipeShotSuccess = 12,
    eBowlingDeliverySelectionWithText = 76,
    eBowlingDeliverySelectionWithHand = 77,
    eBowlingSwingSelectionWithText = 80,
    eBowlingSpeedSelectionWithText = 81,
    eBowlingFinishFTUEText = 84,
    eNone = 97,
}
