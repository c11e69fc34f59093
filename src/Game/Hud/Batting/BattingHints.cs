using Framework.Ui;
using static Game.Engine.BallPathController;

namespace Game.Hud;

/// <summary>Tells a new player one thing at a time while he bats. What he has done once he isn't told again.</summary>
public sealed class BattingHints : Component
{
    private const string DoneKey = "KEY_BATTING_HINTS_DONE";

    /// <summary>Each scheme has so many bits; these are stored, so they stay where they are.</summary>
    private const int BitsOfScheme = 3;
    private const int BitOfRun = 30;

    /// <summary>In the order in which they are told.</summary>
    private static readonly Lesson[] Lessons = [Lesson.HitBall, Lesson.Run, Lesson.ChooseShot, Lesson.StepAcross];

    public Panel _HintPanel = null!;
    public Label _HintText = null!;

    /// <summary>What he has learned during a ball; it is stored before the next.</summary>
    private int learned;
    private Lesson? told;

    public enum Lesson
    {
        HitBall,
        ChooseShot,
        StepAcross,

        /// <summary>When not to. He has it once he was told and then had to decide.</summary>
        Run,
    }

    /// <summary>The term that tells how to hit the ball in a scheme.</summary>
    public static string HowToHit(UserInputControlType scheme) => scheme switch
    {
        UserInputControlType.Joystick => "KEY_HINT_STICK",
        UserInputControlType.JoystickPro => "KEY_HINT_STICK_AND_FEET",
        _ => "KEY_HINT_SWIPE",
    };

    /// <summary>Gives the first hint that is still new to him, for the way in which he steers the bat.</summary>
    /// <param name="scheme">Which that is.</param>
    /// <param name="runs">In the nets nobody does.</param>
    public void Show(UserInputControlType scheme, bool runs)
    {
        Store();
        foreach (var lesson in Lessons)
            if ((runs || lesson != Lesson.Run) && !IsDone(lesson, scheme) && Term(lesson, scheme) is { } term)
            {
                (_HintText.Term, told) = (term, lesson);
                _HintPanel.Object.IsActive = true;
                return;
            }
    }

    public void Hide() => _HintPanel.Object.IsActive = false;

    public void HasDone(Lesson lesson, UserInputControlType scheme)
    {
        if (lesson != Lesson.Run || told == Lesson.Run)
            learned |= Bit(lesson, scheme);
    }

    protected override void Destroyed() => Store();

    private void Store()
    {
        if ((learned & ~PlayerPrefsPlus.GetInt(DoneKey)) != 0)
            PlayerPrefsPlus.SetInt(DoneKey, PlayerPrefsPlus.GetInt(DoneKey) | learned);
    }

    /// <summary>Each scheme has to be learned anew, but he steps across and runs the same way in all.</summary>
    private static int Bit(Lesson lesson, UserInputControlType scheme) => 1 << lesson switch
    {
        Lesson.Run => BitOfRun,
        Lesson.StepAcross => (int)lesson,
        _ => (int)lesson + BitsOfScheme * (scheme - UserInputControlType.Swipe),
    };

    private static bool IsDone(Lesson lesson, UserInputControlType scheme) => (PlayerPrefsPlus.GetInt(DoneKey) & Bit(lesson, scheme)) != 0;

    private static string? Term(Lesson lesson, UserInputControlType scheme) => (lesson, scheme) switch
    {
        (Lesson.HitBall, _) => HowToHit(scheme),
        // With the plain stick he chose one when he hit the ball.
        (Lesson.ChooseShot, UserInputControlType.Joystick) => null,
        (Lesson.ChooseShot, UserInputControlType.Swipe) => "KEY_HINT_SWITCHES",
        (Lesson.ChooseShot, _) => "KEY_HINT_SHOTS",
        (Lesson.Run, _) => "KEY_HINT_RUN",
        _ => "KEY_HINT_STEP",
    };
}
