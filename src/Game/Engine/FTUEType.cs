namespace Game.Engine;

/// <summary>The steps of the tutorial match and of the lessons in later matches. The numbers in between belong to other lessons.</summary>
public enum FTUEType
{
    eWelcomeInfoLegendaryFTUE = 7,
    eMoveBatsmanInfo = 9,
    eSpineBallSwipeShotInfo = 11,
    eSpineBallSwipeShotSuccess = 12,
    eJoystickControlInfo = 35,
    eJoystickControlUserInput,
    eJoystickControlButtonPress,
    eJoystickControlButtonPressSuccessful,
    eProJoystickControlInfo,
    eProJoystickControlUserInput,
    eProJoystickControlButtonPress,
    eProJoystickControlButtonPressSuccessful,
    eTutorialEndLegendaryMode,
    eResultScreenInfo,
    eHelpScreenInfoAndLoading,
    eBowlingDeliverySelectionWithText = 76,
    eBowlingDeliverySelectionWithHand,
    eBowlingPitchMarkerWithText,
    eBowlingPitchMarkerWithHand,
    eBowlingSwingSelectionWithText,
    eBowlingSpeedSelectionWithText,
    eBowlingCatchWithText = 83,
    eBowlingFinishFTUEText,
    eTapToChangeField,
    eNone = 97,
}
