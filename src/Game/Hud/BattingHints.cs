using Framework;
using Framework.Ui;
using Game.Data;
using static Game.Engine.BallPathController;

namespace Game.Hud;

/// <summary>Tells a new player one thing at a time while he bats. What he has done once he isn't told again.</summary>
public sealed class BattingHints : Component
{
    private const string DoneKey = "KEY_BATTING_HINTS_DONE";

    public Panel _HintPanel = null!;
    public Label _HintText = null!;

    /// <summary>In the order in which they are told.</summary>
    public enum Lesson
    {
        HitBall,
        ChooseShot,
        StepAcross,
    }

    /// <summary>Gives the first hint that is still new to him, for the way in which he steers the bat.</summary>
    public void Show(UserInputControlType scheme)
    {
        foreach (var lesson in Enum.GetValues<Lesson>())
            if (!IsDone(lesson))
            {
                _HintText.Term = Term(lesson, scheme);
                _HintPanel.Object.IsActive = true;
                return;
            }
    }

    public void Hide() => _HintPanel.Object.IsActive = false;

    public void HasDone(Lesson lesson)
    {
        if (!IsDone(lesson))
            PlayerPrefsPlus.SetInt(DoneKey, PlayerPrefsPlus.GetInt(DoneKey) | Bit(lesson));
    }

    private static int Bit(Lesson lesson) => 1 << (int)lesson;

    private static bool IsDone(Lesson lesson) => (PlayerPrefsPlus.GetInt(DoneKey) & Bit(lesson)) != 0;

    private static string Term(Lesson lesson, UserInputControlType scheme) => (lesson, scheme) switch
    {
        (Lesson.HitBall, UserInputControlType.Joystick) => "KEY_HINT_STICK",
        (Lesson.HitBall, UserInputControlType.JoystickPro) => "KEY_HINT_STICK_AND_FEET",
        (Lesson.HitBall, _) => "KEY_HINT_SWIPE",
        (Lesson.ChooseShot, _) => "KEY_HINT_SHOTS",
        _ => "KEY_HINT_STEP",
    };
}
