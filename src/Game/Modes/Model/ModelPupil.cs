using Framework.Input;
using Game.App.Screens;
using Game.Hud;
using static Game.Engine.FTUEType;

namespace Game.Modes;

/// <summary>The model player in the tutorial and in a lesson: he does what he is told.</summary>
internal static class ModelPupil
{
    /// <summary>The key that is asked of him; none outside a lesson.</summary>
    public static Key? AskedKey(MatchHud hud)
    {
        if (hud is UiIngameFTUE tutorial)
            return InTutorial(tutorial);
        if (Spotlight.IsShown || hud.BattingLesson.HoldsBall || (hud.Engine.isPaused && hud.BattingLesson.IsPending))
            return Key.Enter;
        if (UiScreenManager.pInstance!.pCurrentScreen is FieldingSelectionPopUp)
            return Key.Escape;
        if (!hud.TeachesBowling)
            return null;
        return hud.mCurrentBowlingFTUEType == eBowlingDeliverySelectionWithHand ? Key.Digit1 + hud._bowlingUIController.TaughtDelivery : Key.Enter;
    }

    private static Key InTutorial(UiIngameFTUE hud)
    {
        var step = hud._UIFTUEWaitForInput.mCurrentFTUEStatus;
        Hands.Hold(Key.Left, step == eSpineBallSwipeShotInfo);
        Hands.Hold(Key.Down, step == eSpineBallSwipeShotInfo);
        return step switch
        {
            eMoveBatsmanInfo => Key.A,
            eJoystickControlButtonPress => Key.Digit2,
            eProJoystickControlButtonPress => hud._Batting._Shots._Swipe2ButtonLoft.IsOn ? Key.Z : Key.Digit3,
            _ => Key.Enter,
        };
    }
}
