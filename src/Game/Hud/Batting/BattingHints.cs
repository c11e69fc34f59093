using Framework.Ui;
using static Game.Engine.BallPathController;

namespace Game.Hud;

/// <summary>Tells a new player one thing at a time while he bats. What he has done once he isn't told again.</summary>
public sealed class BattingHints : Component
{
    private const string DoneKey = "KEY_BATTING_HINTS_DONE";

    private static readonly Lesson[] Lessons = Enum.GetValues<Lesson>();

    public Panel _HintPanel = null!;
    public Label _HintText = null!;

    /// <summary>What he has learned during a ball; it is stored before the next.</summary>
    private int learned;

    /// <summary>In the order in which they are told.</summary>
    public enum Lesson
    {
        HitBall,
        ChooseShot,
        StepAcross,
    }

    /// <summary>The term that tells how to hit the ball in a scheme.</summary>
    public static string HowToHit(UserInputControlType scheme) => scheme switch
    {
        UserInputControlType.Joystick => "KEY_HINT_STICK",
        UserInputControlType.JoystickPro => "KEY_HINT_STICK_AND_FEET",
        _ => "KEY_HINT_SWIPE",
    };

    /// <summary>Gives the first hint that is still new to him, for the way in which he steers the bat.</summary>
    public void Show(UserInputControlType scheme)
    {
        Store();
        foreach (var lesson in Lessons)
            if (!IsDone(lesson, scheme) && Term(lesson, scheme) is { } term)
            {
                _HintText.Term = term;
                _HintPanel.Object.IsActive = true;
                return;
            }
    }

    public void Hide() => _HintPanel.Object.IsActive = false;

    public void HasDone(Lesson lesson, UserInputControlType scheme) => learned |= Bit(lesson, scheme);

    protected override void Destroyed() => Store();

    private void Store()
    {
        if ((learned & ~PlayerPrefsPlus.GetInt(DoneKey)) != 0)
            PlayerPrefsPlus.SetInt(DoneKey, PlayerPrefsPlus.GetInt(DoneKey) | learned);
    }

    /// <summary>Each scheme has to be learned anew, but he steps across the same way in all.</summary>
    private static int Bit(Lesson lesson, UserInputControlType scheme) =>
        1 << (int)lesson + (lesson == Lesson.StepAcross ? 0 : Lessons.Length * (scheme - UserInputControlType.Swipe));

    private static bool IsDone(Lesson lesson, UserInputControlType scheme) => (PlayerPrefsPlus.GetInt(DoneKey) & Bit(lesson, scheme)) != 0;

    private static string? Term(Lesson lesson, UserInputControlType scheme) => (lesson, scheme) switch
    {
        (Lesson.HitBall, _) => HowToHit(scheme),
        // With the plain stick he chose one when he hit the ball.
        (Lesson.ChooseShot, UserInputControlType.Joystick) => null,
        (Lesson.ChooseShot, UserInputControlType.Swipe) => "KEY_HINT_SWITCHES",
        (Lesson.ChooseShot, _) => "KEY_HINT_SHOTS",
        _ => "KEY_HINT_STEP",
    };
}
